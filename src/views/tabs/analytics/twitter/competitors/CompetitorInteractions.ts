import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

export default rowTimelinePage(
  'CompetitorInteractions',
  'evolution.twitter.interactions.title',
  'evolution.twitter.sections.tweetsPublished',
  competitor => ({
    network: TWITTER,
    filter: 'twcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitter.interactions.boxes.likes',
        color: 'blue',
        handler: twitterService.competitorLikesTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.interactions.boxes.retweets',
        color: 'teal',
        handler: twitterService.competitorRetweetsTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.growth.boxes.tweets',
        color: 'yellow',
        type: 'bar',
        handler: twitterService.competitorGrowthTweetsTimelineHandler,
      },
    ],
  }),
)
