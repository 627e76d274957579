import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'

export default rowPostsPage(
  'CompetitorTweets',
  'evolution.twitter.tweets.list.title',
  'evolution.twitter.sections.tweetsPublished',
  competitor => ({
    network: TWITTER,
    filter: 'idCompetitor',
    filterValue: competitor.id,
    imageComponent: 'none',
    dataProvider: {
      handler: twitterService.getCompetitorPosts,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('likes', 'number', 'evolution.tables.twitter.likes'),
        metric('retweets', 'number', 'evolution.tables.twitter.retweets'),
        metric('engagement', 'number', 'evolution.tables.twitter.engagement'),
      ],
    },
  }),
)
