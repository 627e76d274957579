import { page } from '@/router/routes/analytics/googleAds/googleAds.routes'
import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [page('CampaignsReach'), 'evolution.googleAds.reach.title', { sectionKey: 'evolution.misc.campaign' }],
  [page('CampaignsResults'), 'evolution.googleAds.results.title'],
  [page('CampaignsPerformance'), 'evolution.googleAds.performance.title'],
  [page('CampaignsRevenue'), 'evolution.facebook.ads.revenue.title'],
  [
    page('CampaignsKeywords'),
    'evolution.googleAds.keywords.list.title',
    { sectionKey: 'evolution.googleAds.sections.keywords' },
  ],
])

export default routes
