/*
 * Describes a timeline page with the clicks on a Facebook page and its views as lines, and its
 * posts and reels as bars. The handlers give the figures; the entries add only a text key and a
 * look.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The entries without a type count on the defaults in emptySeries, which make them lines, active
 * and visible.
 */
export default timelinePage(
  'Clicks',
  'evolution.facebook.page.clicksOnPage.title',
  'evolution.facebook.page.sections.clicksOnPage',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.clicksOnPage.boxes.callToAction',
        color: 'blue',
        handler: facebookPageService.callToActionTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.clicksOnPage.boxes.website',
        color: 'teal',
        handler: facebookPageService.websiteClicksTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.clicksOnPage.boxes.pageViews',
        color: 'purple',
        handler: facebookPageService.pageViewsTimelineHandler,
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
