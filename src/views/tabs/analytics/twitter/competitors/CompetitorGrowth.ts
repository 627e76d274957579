import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

export default rowTimelinePage(
  'CompetitorGrowth',
  'evolution.twitter.growth.title',
  'evolution.twitter.sections.community',
  competitor => ({
    network: TWITTER,
    filter: 'twcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitter.growth.boxes.followers',
        color: 'blue',
        handler: twitterService.competitorGrowthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.growth.boxes.following',
        color: 'teal',
        active: false,
        handler: twitterService.competitorGrowthFollowingTimelineHandler,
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
