import { page } from '@/router/routes/analytics/tiktokAds/tiktokAds.routes'
import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [page('CampaignsReach'), 'evolution.tiktokAds.reach.title', { sectionKey: 'evolution.misc.campaign' }],
  [page('CampaignsResults'), 'evolution.tiktokAds.results.title'],
  [page('CampaignsPerformance'), 'evolution.tiktokAds.performance.title'],
])

export default routes
