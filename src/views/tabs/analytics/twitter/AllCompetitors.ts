/*
 * Sets up one table holding the tweets of the Twitter competitors together, loaded by
 * getCompetitorsTweets and shown without row images.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Likes carry the default order, so the comparison starts from the response to a tweet and not
 * from its date. No row filter is set.
 */
export default postsPage(
  'AllCompetitors',
  'evolution.twitter.tweets.list.title',
  'evolution.twitter.sections.competitors',
  () => ({
    network: TWITTER,
    imageComponent: 'none',
    dataProvider: {
      handler: twitterService.getCompetitorsTweets,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('likes', 'number', 'evolution.tables.twitter.likes', { defaultOrderBy: true }),
        metric('retweets', 'number', 'evolution.tables.twitter.retweets'),
        metric('engagement', 'number', 'evolution.tables.twitter.engagement'),
      ],
    },
  }),
)
