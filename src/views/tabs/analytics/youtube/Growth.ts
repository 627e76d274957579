import { t } from '@/plugins/i18n'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videosBar } from '@/views/tabs/analytics/youtube/series'

export default timelinePage(
  'Growth',
  'evolution.youtube.growth.title',
  'evolution.youtube.sections.community',
  () => ({
    network: YOUTUBE,
    footerNote: t('evolution.youtube.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.youtube.growth.boxes.subscribers',
        color: 'blue',
        handler: youtubeService.growthSubscribersTimelineHandler,
      },
      {
        textKey: 'evolution.youtube.growth.boxes.videoViews',
        color: 'teal',
        active: false,
        handler: youtubeService.growthVideoViewsTimelineHandler,
      },
      {
        textKey: 'evolution.youtube.growth.boxes.revenue',
        color: 'purple',
        active: false,
        handler: youtubeService.growthRevenueTimelineHandler,
      },
      videosBar,
    ],
  }),
)
