/*
 * Plots engagement, impressions, interactions and published tweets over time as the fuller of the
 * two Twitter summaries.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Engagement and impressions are also the figures that the Tweets table shows only with the
 * advanced analytics permission, while BasicSummary does without them. Both summaries share their
 * title and section keys.
 */
export default timelinePage(
  'Summary',
  'evolution.twitter.summary.title',
  'evolution.twitter.sections.tweetsPublished',
  () => ({
    network: TWITTER,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitter.summary.boxes.engagement',
        color: 'blue',
        handler: twitterService.summaryEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.summary.boxes.impressions',
        color: 'teal',
        handler: twitterService.summaryImpressionsTimelineHandler,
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
