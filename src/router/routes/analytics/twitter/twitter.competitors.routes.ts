import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'
import { page } from '@/router/routes/analytics/twitter/twitter.routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [
    page('CompetitorGrowth'),
    'evolution.twitter.growth.title',
    { sectionKey: 'evolution.twitter.sections.community' },
  ],
  [
    page('CompetitorInteractions'),
    'evolution.twitter.interactions.title',
    { sectionKey: 'evolution.twitter.sections.tweetsPublished' },
  ],
  [page('CompetitorTweets'), 'evolution.twitter.tweets.list.title'],
])

export default routes
