/*
 * Sets up the TikTok views page, which plots views as a blue series against yellow bars of
 * published videos, each loaded by its own tiktokService handler.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The config sits in a function, so its objects are built when timelinePage calls it, not on
 * import.
 */
export default timelinePage(
  'Views',
  'evolution.tiktok.views.title',
  'evolution.tiktok.sections.videosPublished',
  () => ({
    network: TIKTOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.tiktok.views.boxes.views',
        color: 'blue',
        handler: tiktokService.viewsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.views.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: tiktokService.videosTimelineHandler,
      },
    ],
  }),
)
