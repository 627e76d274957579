/*
 * Describes a timeline page for the likes and actions on a Facebook page's reels, as lines beside
 * bars for the reels themselves.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The title key is the one that Interactions has for posts; only the section key sets the two
 * pages' headings apart. A new title text would thus show on both.
 */
export default timelinePage(
  'ReelsInteractions',
  'evolution.facebook.page.interactions.title',
  'evolution.facebook.page.sections.reelsPublished',
  () => ({
    network: FACEBOOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.interactions.boxes.likes',
        color: 'teal',
        handler: facebookPageService.reelsInteractionsLikesTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.interactions.boxes.actions',
        color: 'pink',
        handler: facebookPageService.reelsInteractionsActionsTimelineHandler,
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
