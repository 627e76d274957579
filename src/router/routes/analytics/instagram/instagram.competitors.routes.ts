/*
 * Lists the pages on one Instagram competitor for a detail modal, as records without a path of
 * their own.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CompetitorGrowth from '@/views/tabs/analytics/instagram/competitors/CompetitorGrowth'
import CompetitorInteractions from '@/views/tabs/analytics/instagram/competitors/CompetitorInteractions'
import CompetitorPosts from '@/views/tabs/analytics/instagram/competitors/CompetitorPosts'

/**
 * The posts list names no section and so stays in the group that interactions opens; it has to
 * come after that row.
 */
export default detailRoutes([
  [
    CompetitorGrowth,
    'evolution.facebook.page.growth.title',
    { sectionKey: 'evolution.instagram.sections.community' },
  ],
  [
    CompetitorInteractions,
    'evolution.instagram.interactions.title',
    { sectionKey: 'evolution.instagram.sections.postsPublished' },
  ],
  [CompetitorPosts, 'evolution.instagram.posts.list.title'],
])
