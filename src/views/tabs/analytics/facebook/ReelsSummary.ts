/*
 * Describes a timeline page that sums up how a Facebook page's reels do, with four lines for
 * response and spread and bars for the reels. The bars have the same handler and text key as in
 * ReelsInteractions.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The colours follow PostsOverview, entry by entry, except that purple stands for video views here
 * and for impressions there. Whoever changes one palette should look at the other.
 */
export default timelinePage(
  'ReelsSummary',
  'evolution.facebook.page.reels.title',
  'evolution.facebook.page.sections.reelsPublished',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.reels.boxes.engagement',
        color: 'blue',
        handler: facebookPageService.reelsSummaryEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.reels.boxes.interactions',
        color: 'teal',
        handler: facebookPageService.reelsSummaryInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.reels.boxes.reach',
        color: 'pink',
        handler: facebookPageService.reelsSummaryReachTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.reels.boxes.videoViews',
        color: 'purple',
        handler: facebookPageService.reelsSummaryVideoViewsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.reels.boxes.reels',
        color: 'yellow',
        type: 'bar',
        handler: facebookPageService.pageGrowthReelsTimelineHandler,
      },
    ],
  }),
)
