/*
 * Charts the likes, comments and shares of TikTok videos, with the number of videos as bars behind
 * them. The combined interactions join them just for accounts that aren't business ones.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { isTiktokBusiness } from '@/views/tabs/analytics/tiktok/business'

/**
 * The options come from a function, so isTiktokBusiness is read when that function runs and not on
 * import, when the account might not be known yet. For a business account the combined series
 * stays in the list with visible set to false.
 */
export default timelinePage(
  'Interactions',
  'evolution.tiktok.interactions.title',
  'evolution.tiktok.sections.videosPublished',
  () => ({
    network: TIKTOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.tiktok.interactions.boxes.interactions',
        color: 'blue',
        visible: !isTiktokBusiness.value,
        handler: tiktokService.interactionsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.interactions.boxes.likes',
        color: 'teal',
        handler: tiktokService.likesTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.interactions.boxes.comments',
        color: 'pink',
        handler: tiktokService.commentsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.interactions.boxes.shares',
        color: 'purple',
        handler: tiktokService.sharesTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.interactions.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: tiktokService.videosTimelineHandler,
      },
    ],
  }),
)
