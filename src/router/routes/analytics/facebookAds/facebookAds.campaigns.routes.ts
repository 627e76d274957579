import { page } from '@/router/routes/analytics/facebookAds/facebookAds.routes'
import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [page('CampaignsReach'), 'evolution.facebook.ads.reach.title', { sectionKey: 'evolution.misc.campaign' }],
  [page('CampaignsResults'), 'evolution.facebook.ads.results.title'],
  [page('CampaignsPerformance'), 'evolution.facebook.ads.performance.title'],
])

export default routes
