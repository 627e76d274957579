/*
 * Lists the Facebook Ads campaign pages in the order in which a detail modal shows them. Their
 * paths are empty because the modal pushes them onto its own stack.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CampaignsPerformance from '@/views/tabs/analytics/facebookAds/campaigns/CampaignsPerformance'
import CampaignsReach from '@/views/tabs/analytics/facebookAds/campaigns/CampaignsReach'
import CampaignsResults from '@/views/tabs/analytics/facebookAds/campaigns/CampaignsResults'

export default detailRoutes([
  [CampaignsReach, 'evolution.facebook.ads.reach.title', { sectionKey: 'evolution.misc.campaign' }],
  [CampaignsResults, 'evolution.facebook.ads.results.title'],
  [CampaignsPerformance, 'evolution.facebook.ads.performance.title'],
])
