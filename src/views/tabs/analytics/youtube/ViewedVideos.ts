/*
 * Builds the timeline page of viewed videos from the shared `videoSeries`. The series name no post
 * type themselves; the page supplies it through `extraParams`, here `all`.
 */
import { t } from '@/plugins/i18n'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videoSeries } from '@/views/tabs/analytics/youtube/series'

export default timelinePage(
  'ViewedVideos',
  'evolution.youtube.videos.title',
  'evolution.youtube.sections.visitedVideos',
  () => ({
    network: YOUTUBE,
    footerNote: t('evolution.youtube.notice'),
    extraParams: { postsType: 'all' },
    timelineDatasetProviders: videoSeries,
  }),
)
