/*
 * Charts the views of a TikTok profile together with the videos published, as bars, so that a rise
 * in visits can be set against new videos. Both series load through handlers of the same service.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage(
  'Profile',
  'evolution.tiktok.profile.title',
  'evolution.tiktok.sections.account',
  () => ({
    network: TIKTOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.tiktok.profile.boxes.profileViews',
        color: 'blue',
        handler: tiktokService.profileViewsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.profile.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: tiktokService.videosTimelineHandler,
      },
    ],
  }),
)
