/*
 * Describes a timeline page that sums up how a Facebook page's posts do, with four lines for
 * response and spread and bars for the posts. It is the counterpart for posts of what ReelsSummary
 * shows for reels.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The bars have the same handler as in Interactions but a text key of their own, so a new text
 * must be set for each, while a change to the handler reaches both.
 */
export default timelinePage(
  'PostsOverview',
  'evolution.facebook.page.posts.title',
  'evolution.facebook.page.sections.postsPublished',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.posts.boxes.engagement',
        color: 'blue',
        handler: facebookPageService.postsEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.posts.boxes.interactions',
        color: 'teal',
        handler: facebookPageService.postsInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.posts.boxes.reach',
        color: 'pink',
        handler: facebookPageService.postsReachTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.posts.boxes.impressions',
        color: 'purple',
        handler: facebookPageService.postsImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.posts.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: facebookPageService.pageGrowthPostsTimelineHandler,
      },
    ],
  }),
)
