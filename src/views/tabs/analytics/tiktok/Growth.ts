/*
 * Charts the followers of a TikTok account together with the number of videos published, so that
 * growth can be read against activity. The videos are bars, which sets them apart from the
 * followers.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage(
  'Growth',
  'evolution.tiktok.growth.title',
  'evolution.tiktok.sections.community',
  () => ({
    network: TIKTOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.tiktok.growth.boxes.folllowers',
        color: 'blue',
        handler: tiktokService.followersTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: tiktokService.videosTimelineHandler,
      },
    ],
  }),
)
