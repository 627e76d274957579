import { t } from '@/plugins/i18n'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videosBar, videoSeries } from '@/views/tabs/analytics/youtube/series'

export default timelinePage(
  'PublishedVideos',
  'evolution.youtube.videos.title',
  'evolution.youtube.sections.publishedVideos',
  () => ({
    network: YOUTUBE,
    footerNote: t('evolution.youtube.notice'),
    extraParams: { postsType: 'publishedInRange' },
    timelineDatasetProviders: [...videoSeries, videosBar],
  }),
)
