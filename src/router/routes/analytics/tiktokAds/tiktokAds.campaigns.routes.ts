/*
 * Lists the TikTok Ads campaign pages for a detail modal: reach opens the campaign group, and
 * results and performance follow in it, so reach has to stay first.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CampaignsPerformance from '@/views/tabs/analytics/tiktokAds/campaigns/CampaignsPerformance'
import CampaignsReach from '@/views/tabs/analytics/tiktokAds/campaigns/CampaignsReach'
import CampaignsResults from '@/views/tabs/analytics/tiktokAds/campaigns/CampaignsResults'

export default detailRoutes([
  [CampaignsReach, 'evolution.tiktokAds.reach.title', { sectionKey: 'evolution.misc.campaign' }],
  [CampaignsResults, 'evolution.tiktokAds.results.title'],
  [CampaignsPerformance, 'evolution.tiktokAds.performance.title'],
])
