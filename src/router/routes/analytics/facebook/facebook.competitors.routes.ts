/*
 * Defines the detail screens of a Facebook competitor, in menu order, for `detailRoutes`. An entry
 * with a `sectionKey` opens a group; the posts list has none and so stays in the group that the
 * interactions opened.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CompetitorGrowth from '@/views/tabs/analytics/facebook/competitors/CompetitorGrowth'
import CompetitorInteractions from '@/views/tabs/analytics/facebook/competitors/CompetitorInteractions'
import CompetitorPosts from '@/views/tabs/analytics/facebook/competitors/CompetitorPosts'

export default detailRoutes([
  [
    CompetitorGrowth,
    'evolution.facebook.page.growth.title',
    { sectionKey: 'evolution.facebook.page.sections.pageOverview' },
  ],
  [
    CompetitorInteractions,
    'evolution.facebook.page.interactions.title',
    { sectionKey: 'evolution.facebook.page.sections.postsPublished' },
  ],
  [CompetitorPosts, 'evolution.facebook.page.posts.list.title'],
])
