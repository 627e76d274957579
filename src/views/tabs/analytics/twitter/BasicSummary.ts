/*
 * Plots likes, retweets, total interactions and published tweets over time.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Title and section keys are the same as on the Summary page, so only the page name tells the two
 * apart. Summary shows engagement and impressions where this page shows likes and retweets; the
 * interactions and tweets series are alike in both and should be changed together.
 */
export default timelinePage(
  'BasicSummary',
  'evolution.twitter.summary.title',
  'evolution.twitter.sections.tweetsPublished',
  () => ({
    network: TWITTER,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitter.interactions.boxes.likes',
        color: 'blue',
        handler: twitterService.likesTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.interactions.boxes.retweets',
        color: 'teal',
        handler: twitterService.retweetsTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.summary.boxes.interactions',
        color: 'pink',
        handler: twitterService.summaryInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.summary.boxes.tweets',
        color: 'yellow',
        type: 'bar',
        handler: twitterService.growthTweetsTimelineHandler,
      },
    ],
  }),
)
