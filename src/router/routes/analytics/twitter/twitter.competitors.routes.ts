/*
 * Lists the pages on one Twitter competitor for a detail modal, as records without a path.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CompetitorGrowth from '@/views/tabs/analytics/twitter/competitors/CompetitorGrowth'
import CompetitorInteractions from '@/views/tabs/analytics/twitter/competitors/CompetitorInteractions'
import CompetitorTweets from '@/views/tabs/analytics/twitter/competitors/CompetitorTweets'

/**
 * Growth stands alone in the community group. The list of tweets relies on coming after
 * interactions, whose section it shares.
 */
export default detailRoutes([
  [
    CompetitorGrowth,
    'evolution.twitter.growth.title',
    { sectionKey: 'evolution.twitter.sections.community' },
  ],
  [
    CompetitorInteractions,
    'evolution.twitter.interactions.title',
    { sectionKey: 'evolution.twitter.sections.tweetsPublished' },
  ],
  [CompetitorTweets, 'evolution.twitter.tweets.list.title'],
])
