/*
 * Charts how often a Google My Business location was reached through maps and through search, with
 * the total as bars. The total is loaded by its own handler, so nothing here makes it equal the
 * sum of the other two.
 */
import { t } from '@/plugins/i18n'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage('Reach', 'evolution.gmb.reach.title', 'evolution.gmb.sections.location', () => ({
  network: GOOGLE_MY_BUSINESS,
  footerNote: t('evolution.gmb.notice'),
  timelineDatasetProviders: [
    {
      textKey: 'evolution.gmb.reach.boxes.maps',
      color: 'blue',
      handler: gmbService.mapsReachTimelineHandler,
    },
    {
      textKey: 'evolution.gmb.reach.boxes.search',
      color: 'pink',
      handler: gmbService.searchReachTimelineHandler,
    },
    {
      textKey: 'evolution.gmb.reach.boxes.total',
      color: 'yellow',
      type: 'bar',
      handler: gmbService.totalReachTimelineHandler,
    },
  ],
}))
