/*
 * Plots mentions of the brand on Twitter over time, against bars of tweets.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The bars use mentionsTweetsTimelineHandler, not the growthTweetsTimelineHandler of the other
 * Twitter timelines, so a change to that one does not reach this page.
 */
export default timelinePage(
  'Mentions',
  'evolution.twitter.mentions.title',
  'evolution.twitter.sections.community',
  () => ({
    network: TWITTER,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitter.interactions.boxes.mentions',
        color: 'blue',
        handler: twitterService.mentionsMentionsTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.growth.boxes.tweets',
        color: 'yellow',
        type: 'bar',
        handler: twitterService.mentionsTweetsTimelineHandler,
      },
    ],
  }),
)
