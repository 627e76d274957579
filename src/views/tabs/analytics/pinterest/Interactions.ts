/*
 * Defines the Pinterest chart of clicks, outbound clicks and saves, with the number of pins as
 * bars and the same footer note as the other Pinterest pages.
 */
import { t } from '@/plugins/i18n'
import { pinterestService } from '@/services/analytics/pinterest/PinterestService'
import { PINTEREST } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Clicks and outbound clicks are separate series with separate handlers, and nothing here adds or
 * subtracts them. The bars come from the impressions handler for pins, so they show the same
 * figures as on the other two charts.
 */
export default timelinePage(
  'Interactions',
  'evolution.pinterest.interactions.title',
  'evolution.pinterest.sections.community',
  () => ({
    network: PINTEREST,
    footerNote: t('evolution.pinterest.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.pinterest.interactions.boxes.clicks',
        color: 'blue',
        handler: pinterestService.interactionsClicksTimelineHandler,
      },
      {
        textKey: 'evolution.pinterest.interactions.boxes.outboundClicks',
        color: 'teal',
        handler: pinterestService.interactionsOutboundClicksTimelineHandler,
      },
      {
        textKey: 'evolution.pinterest.interactions.boxes.saves',
        color: 'pink',
        handler: pinterestService.interactionsSavesTimelineHandler,
      },
      {
        textKey: 'evolution.pinterest.interactions.boxes.pins',
        color: 'yellow',
        type: 'bar',
        handler: pinterestService.impressionsPinsTimelineHandler,
      },
    ],
  }),
)
