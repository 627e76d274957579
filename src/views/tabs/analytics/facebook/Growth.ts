/*
 * Describes the timeline page for the growth of a Facebook page. It offers four lines and the bars
 * for posts and reels, but starts with just the followers and the bars active.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * An entry with active false is still a full one: loadSeries hands over its handler like the
 * others and keeps its points, since visible stays true. Setting visible to false instead would
 * leave its data empty, though the handler would still be passed on.
 */
export default timelinePage(
  'Growth',
  'evolution.facebook.page.growth.title',
  'evolution.facebook.page.sections.pageOverview',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.growth.boxes.likes',
        color: 'blue',
        active: false,
        handler: facebookPageService.pageGrowthLikesTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.growth.boxes.followers',
        color: 'teal',
        handler: facebookPageService.pageGrowthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.growth.boxes.impressions',
        color: 'pink',
        active: false,
        handler: facebookPageService.pageGrowthImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.growth.boxes.pageViews',
        color: 'purple',
        active: false,
        handler: facebookPageService.pageGrowthPageViewsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.growth.boxes.postsAndReels',
        color: 'yellow',
        type: 'bar',
        handler: facebookPageService.pageGrowthPostsAndReelsTimelineHandler,
      },
    ],
  }),
)
