/*
 * Charts conversations, bookings and food orders of a Google My Business location, with their
 * total as bars. The total has its own service handler and isn't added up here, so a new kind of
 * action needs a look at that handler too. The notice is translated inside the settings function,
 * hence not yet on import.
 */
import { t } from '@/plugins/i18n'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage(
  'Actions',
  'evolution.gmb.actions.title',
  'evolution.gmb.sections.location',
  () => ({
    network: GOOGLE_MY_BUSINESS,
    footerNote: t('evolution.gmb.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.gmb.actions.boxes.conversations',
        color: 'blue',
        handler: gmbService.conversationsActionsTimelineHandler,
      },
      {
        textKey: 'evolution.gmb.actions.boxes.booking',
        color: 'teal',
        handler: gmbService.bookingsActionsTimelineHandler,
      },
      {
        textKey: 'evolution.gmb.actions.boxes.foodOrders',
        color: 'pink',
        handler: gmbService.foodOrdersActionsTimelineHandler,
      },
      {
        textKey: 'evolution.gmb.actions.boxes.total',
        color: 'yellow',
        type: 'bar',
        handler: gmbService.totalActionsTimelineHandler,
      },
    ],
  }),
)
