/*
 * Charts the total of photos and videos of a Google My Business profile as bars. It is the sole
 * dataset, and the notice below it is translated when the settings function runs.
 */
import { t } from '@/plugins/i18n'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage(
  'PhotosAndVideos',
  'evolution.gmb.photosAndVideos.title',
  'evolution.gmb.sections.photosAndVideos',
  () => ({
    network: GOOGLE_MY_BUSINESS,
    footerNote: t('evolution.gmb.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.gmb.photosAndVideos.boxes.total',
        color: 'yellow',
        type: 'bar',
        handler: gmbService.totalPhotosAndVideosTimelineHandler,
      },
    ],
  }),
)
