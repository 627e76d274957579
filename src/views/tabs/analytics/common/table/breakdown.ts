import { t } from '@/plugins/i18n'
import type { TableData } from '@/services/analytics/common/table/models'
import type { SummaryCardSecondaryItem } from '@/services/analytics/common/timeline/models'
import type { ItemizedMetricLabel } from './models'

/** The organic and the promoted share of a boosted post's figure. */
export function getTrafficItems(row: TableData, metricKey: string): SummaryCardSecondaryItem[] {
  if (!row.promoted) return []
  return [
    { text: t('common.traffic.organic'), value: row.organicMetrics?.[metricKey] },
    { text: t('common.traffic.promoted'), value: row.promotedMetrics?.[metricKey] },
  ].filter(({ value }) => value != null)
}

/** What a figure is made of. An entry with the value 0 only names what was counted. */
export function getItemizedItems(
  row: TableData,
  metricKey: string,
  label: ItemizedMetricLabel = (_metricKey, text) => text,
): SummaryCardSecondaryItem[] {
  return (row.itemizedMetrics?.[metricKey] ?? [])
    .filter(({ text, value }) => text || value)
    .map(({ text, value, kind }) => ({
      text: text && label(metricKey, text),
      value: value || undefined,
      kind,
    }))
}
