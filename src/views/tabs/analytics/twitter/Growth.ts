/*
 * Plots Twitter followers, accounts followed and second-level followers over time, against bars of
 * published tweets.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Only followers and tweets are left without active: false; the other two keep their text keys and
 * colours. The tweets label is borrowed from the followers group of keys, as on the Interactions
 * page, so rewording it there changes both pages.
 */
export default timelinePage(
  'Growth',
  'evolution.twitter.growth.title',
  'evolution.twitter.sections.community',
  () => ({
    network: TWITTER,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitter.growth.boxes.followers',
        color: 'blue',
        handler: twitterService.growthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.growth.boxes.following',
        color: 'teal',
        active: false,
        handler: twitterService.growthFollowingTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.growth.boxes.2ndLevelFollowers',
        color: 'pink',
        active: false,
        handler: twitterService.growthSecondLevelFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.followers.boxes.tweets',
        color: 'yellow',
        type: 'bar',
        handler: twitterService.growthTweetsTimelineHandler,
      },
    ],
  }),
)
