/*
 * Defines the Pinterest chart that sets impressions against the number of pins, drawn as bars,
 * above a translated footer note.
 */
import { t } from '@/plugins/i18n'
import { pinterestService } from '@/services/analytics/pinterest/PinterestService'
import { PINTEREST } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The handler for pins also feeds the Engagement and Interactions pages, but each page has its own
 * text key for the series. A new label has to be set in all three.
 */
export default timelinePage(
  'Impressions',
  'evolution.pinterest.impressions.title',
  'evolution.pinterest.sections.community',
  () => ({
    network: PINTEREST,
    footerNote: t('evolution.pinterest.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.pinterest.impressions.boxes.impressions',
        color: 'blue',
        handler: pinterestService.impressionsImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.pinterest.impressions.boxes.pins',
        color: 'yellow',
        type: 'bar',
        handler: pinterestService.impressionsPinsTimelineHandler,
      },
    ],
  }),
)
