/*
 * Describes a timeline page for what people do with a Facebook page's posts, with one line for
 * each kind of interaction and bars for the posts. The figures come from separate handlers, and no
 * sum of them is made here.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The bars count posts without reels, by another handler than in Growth and Clicks. The two have
 * text keys of their own, so handler and key must change together.
 */
export default timelinePage(
  'Interactions',
  'evolution.facebook.page.interactions.title',
  'evolution.facebook.page.sections.postsPublished',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.interactions.boxes.reactions',
        color: 'blue',
        handler: facebookPageService.reactionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.interactions.boxes.comments',
        color: 'teal',
        handler: facebookPageService.commentsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.interactions.boxes.shared',
        color: 'pink',
        handler: facebookPageService.sharedTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.interactions.boxes.clicks',
        color: 'purple',
        handler: facebookPageService.clicksTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: facebookPageService.pageGrowthPostsTimelineHandler,
      },
    ],
  }),
)
