import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'
import { page } from '@/router/routes/analytics/youtube/youtube.routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [
    page('CompetitorGrowth'),
    'evolution.youtube.growth.title',
    { sectionKey: 'evolution.youtube.sections.community' },
  ],
  [
    page('CompetitorVideosList'),
    'evolution.youtube.videos.list.title',
    { sectionKey: 'evolution.youtube.sections.videos' },
  ],
])

export default routes
