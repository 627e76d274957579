/*
 * Defines a timeline page that sets the followers won against those lost, as two lines, beside
 * bars for posts and reels. Each line has a handler of its own; no difference is worked out here.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The bars share their handler and text key with Clicks and Growth, so a change to either shows
 * there too.
 */
export default timelinePage(
  'FollowersBalance',
  'evolution.facebook.page.followers.title',
  'evolution.facebook.page.sections.pageOverview',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.followers.boxes.acquired',
        color: 'blue',
        handler: facebookPageService.acquiredFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.followers.boxes.lost',
        color: 'pink',
        handler: facebookPageService.lostFollowersTimelineHandler,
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
