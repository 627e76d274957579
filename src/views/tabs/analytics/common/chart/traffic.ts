import { t } from '@/plugins/i18n'
import type { DateRange } from '@/services/range/models'
import type { Network } from '@/services/settings/brand/models'
import type { ChartPageSettings } from './models'

/** The doughnut that splits a count of the period into its organic and its promoted part. */
export const trafficChart = (
  network: Network,
  handler: (range: DateRange, timezone: string) => Promise<{ organic: number; promoted: number }>,
): ChartPageSettings => ({
  network,
  ignoresDateRange: false,
  isPercent: false,
  customColorArray: ['blue', 'yellow'],
  dataProvider: { handler, labelCallback: part => t(`common.traffic.${part}`) },
})
