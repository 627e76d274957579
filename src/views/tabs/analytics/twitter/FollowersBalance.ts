/*
 * Plots followers won and lost on Twitter over time, against bars of published tweets.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The follower total is requested with visible: false and so has no text key or colour. Its
 * handler is the one that draws the visible followers line on the Growth page. Removing the entry
 * would also remove those figures from what this page loads.
 */
export default timelinePage(
  'FollowersBalance',
  'evolution.twitter.followers.title',
  'evolution.twitter.sections.community',
  () => ({
    network: TWITTER,
    timelineDatasetProviders: [
      { visible: false, handler: twitterService.growthFollowersTimelineHandler },
      {
        textKey: 'evolution.twitter.followers.boxes.acquired',
        color: 'blue',
        handler: twitterService.acquiredFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.followers.boxes.lost',
        color: 'pink',
        handler: twitterService.lostFollowersTimelineHandler,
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
