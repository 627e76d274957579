import { page } from '@/router/routes/analytics/instagram/instagram.routes'
import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [
    page('CompetitorGrowth'),
    'evolution.facebook.page.growth.title',
    { sectionKey: 'evolution.instagram.sections.community' },
  ],
  [
    page('CompetitorInteractions'),
    'evolution.instagram.interactions.title',
    { sectionKey: 'evolution.instagram.sections.postsPublished' },
  ],
  [page('CompetitorPosts'), 'evolution.instagram.posts.list.title'],
])

export default routes
