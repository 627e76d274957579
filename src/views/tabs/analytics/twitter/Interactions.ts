/*
 * Plots the ways people respond to tweets, from likes to link clicks, as separate series over
 * time, against bars of published tweets.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Each kind of response has its own handler and colour, so one can be added or dropped without
 * touching the rest. Yellow bars stay reserved for the number of tweets. Their handler,
 * growthTweetsTimelineHandler, also feeds the Growth, FollowersBalance, Summary and BasicSummary
 * pages, so a change to it reaches all of them.
 */
export default timelinePage(
  'Interactions',
  'evolution.twitter.interactions.title',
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
        textKey: 'evolution.twitter.interactions.boxes.replies',
        color: 'pink',
        handler: twitterService.repliesTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.interactions.boxes.quotes',
        color: 'purple',
        handler: twitterService.quotesTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.interactions.boxes.profileClicks',
        color: 'cyan',
        handler: twitterService.profileClicksTimelineHandler,
      },
      {
        textKey: 'evolution.twitter.interactions.boxes.linkClicks',
        color: 'green',
        handler: twitterService.linkClicksTimelineHandler,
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
