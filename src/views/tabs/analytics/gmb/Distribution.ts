/*
 * Shows how a Google My Business location's impressions are distributed over their sources, as a
 * chart of absolute numbers for the chosen date range.
 */
import { textOr } from '@/plugins/i18n'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Distribution',
  'evolution.gmb.impressions.title',
  'evolution.gmb.sections.location',
  () => ({
    network: GOOGLE_MY_BUSINESS,
    ignoresDateRange: false,
    isPercent: false,
    customColorArray: ['pink', 'blue'],
    dataProvider: {
      handler: range => gmbService.getDistributionStats(range),
      // The texts are keyed in capitals: a source of maps looks for MAPS, with maps as the
      // fallback.
      labelCallback: source => textOr(`evolution.gmb.impressions.boxes.${source.toUpperCase()}`, source),
    },
  }),
)
