/*
 * Lists the Google Ads campaign pages for a detail modal, imported directly because a detail
 * record holds the component itself and not a function that loads it.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CampaignsKeywords from '@/views/tabs/analytics/googleAds/campaigns/CampaignsKeywords'
import CampaignsPerformance from '@/views/tabs/analytics/googleAds/campaigns/CampaignsPerformance'
import CampaignsReach from '@/views/tabs/analytics/googleAds/campaigns/CampaignsReach'
import CampaignsResults from '@/views/tabs/analytics/googleAds/campaigns/CampaignsResults'
import CampaignsRevenue from '@/views/tabs/analytics/googleAds/campaigns/CampaignsRevenue'

/**
 * The first four pages form the campaign group, and keywords opens its own. The revenue title is a
 * Facebook Ads key, so changing that text changes it here too.
 */
export default detailRoutes([
  [CampaignsReach, 'evolution.googleAds.reach.title', { sectionKey: 'evolution.misc.campaign' }],
  [CampaignsResults, 'evolution.googleAds.results.title'],
  [CampaignsPerformance, 'evolution.googleAds.performance.title'],
  [CampaignsRevenue, 'evolution.facebook.ads.revenue.title'],
  [
    CampaignsKeywords,
    'evolution.googleAds.keywords.list.title',
    { sectionKey: 'evolution.googleAds.sections.keywords' },
  ],
])
