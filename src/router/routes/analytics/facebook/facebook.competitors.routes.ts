import { page } from '@/router/routes/analytics/facebook/facebook.routes'
import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [
    page('CompetitorGrowth'),
    'evolution.facebook.page.growth.title',
    { sectionKey: 'evolution.facebook.page.sections.pageOverview' },
  ],
  [
    page('CompetitorInteractions'),
    'evolution.facebook.page.interactions.title',
    { sectionKey: 'evolution.facebook.page.sections.postsPublished' },
  ],
  [page('CompetitorPosts'), 'evolution.facebook.page.posts.list.title'],
])

export default routes
