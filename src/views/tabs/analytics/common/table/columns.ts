import { t } from '@/plugins/i18n'
import type { SortField } from '@/services/analytics/common/table/models'
import type { ValueKind } from '@/services/analytics/common/timeline/models'
import type { ColumnFlags, FieldColumn, MetricColumn } from './models'

/** A column that only sorts the rows, by one of their own fields. */
export function field(
  key: SortField,
  kind: FieldColumn['kind'],
  labelKey: string,
  flags?: ColumnFlags,
): FieldColumn {
  return { key, kind, label: t(labelKey), ...flags }
}

/** A column whose value stands at the end of each row, and on a card in the row's detail. */
export function metric(
  metricKey: string,
  kind: ValueKind,
  labelKey: string,
  flags?: ColumnFlags,
): MetricColumn {
  return { metricKey, kind, label: t(labelKey), ...flags }
}
