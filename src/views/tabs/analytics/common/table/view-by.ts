import type { TableData, TableOrderBy } from '@/services/analytics/common/table/models'
import type { TableColumn } from './models'

export const isSameColumn = (a: TableColumn, b?: TableColumn) =>
  a.key === b?.key && a.metricKey === b?.metricKey

export const getDefaultColumn = (columns: TableColumn[]) =>
  columns.find(column => column.defaultOrderBy && column.visible !== false) ?? columns[0]

/** The columns to view the rows by: the optional ones come last, and only those that a row has a value for. */
export function getOfferedColumns(columns: TableColumn[], rows: TableData[]): TableColumn[] {
  const hasValues = ({ metricKey }: TableColumn) =>
    metricKey && rows.some(row => row.metrics[metricKey] != null)
  return [
    ...columns.filter(column => !column.optional && column.visible !== false),
    ...columns.filter(column => column.optional && hasValues(column)),
  ]
}

/** By the column, the largest first unless it says otherwise; equal rows by their date, the newest first. */
export function getSortingData(column?: TableColumn): TableOrderBy {
  const { key, metricKey, reverseOrderBy = false } = column ?? {}
  const thenByDate = key !== 'date'
  return {
    properties: metricKey ? [metricKey] : [],
    propertiesAscs: metricKey ? [reverseOrderBy] : [],
    fallbackProperties: [...(key ? [key] : []), ...(thenByDate ? ['date' as const] : [])],
    fallbackPropertiesAscs: [...(key ? [reverseOrderBy] : []), ...(thenByDate ? [false] : [])],
  }
}
