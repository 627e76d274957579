/*
 * Charts website, phone and driving directory clicks of a Google My Business location, with the
 * total as bars. The total comes from its own handler rather than from the three datasets above
 * it. The notice is translated when the settings function runs, not when the module is loaded.
 */
import { t } from '@/plugins/i18n'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage(
  'Clicks',
  'evolution.gmb.clicks.title',
  'evolution.gmb.sections.location',
  () => ({
    network: GOOGLE_MY_BUSINESS,
    footerNote: t('evolution.gmb.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.gmb.clicks.boxes.website',
        color: 'blue',
        handler: gmbService.websiteClicksTimelineHandler,
      },
      {
        textKey: 'evolution.gmb.clicks.boxes.phone',
        color: 'teal',
        handler: gmbService.phoneClicksTimelineHandler,
      },
      {
        textKey: 'evolution.gmb.clicks.boxes.drivingDirectory',
        color: 'pink',
        handler: gmbService.drivingDirectoryClicksTimelineHandler,
      },
      {
        textKey: 'evolution.gmb.clicks.boxes.total',
        color: 'yellow',
        type: 'bar',
        handler: gmbService.totalClicksTimelineHandler,
      },
    ],
  }),
)
