/*
 * Builds the timeline page for subscriber movement: those gained in blue and those lost in pink,
 * with a handler for each, beside the shared bar of videos. The options come from a function, so
 * `t` runs when they are asked for and not while the module loads.
 */
import { t } from '@/plugins/i18n'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videosBar } from '@/views/tabs/analytics/youtube/series'

export default timelinePage(
  'Subscribers',
  'evolution.youtube.subscribers.title',
  'evolution.youtube.sections.community',
  () => ({
    network: YOUTUBE,
    footerNote: t('evolution.youtube.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.youtube.subscribers.boxes.gained',
        color: 'blue',
        handler: youtubeService.gainedSubscribersTimelineHandler,
      },
      {
        textKey: 'evolution.youtube.subscribers.boxes.lost',
        color: 'pink',
        handler: youtubeService.lostSubscribersTimelineHandler,
      },
      videosBar,
    ],
  }),
)
