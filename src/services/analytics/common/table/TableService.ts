import type { HttpResponse } from '@/api/http'
import { BaseService, type DayRange } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import { sort } from '@/utils/array/arrayutils'
import type { RowMapper, TableData, TableOrderBy } from './models'
import { mapRawArrayToTableDataArray } from './table.mappers'

/** Dates compare several times faster as numbers, and a null counts as 0. */
function comparable(value: unknown) {
  return value === undefined || typeof value === 'string' ? value : Number(value)
}

export class TableService extends BaseService {
  readonly logName = 'TableService'

  /** Without converters the range goes out as days, and the answer's body is the list. */
  async getTableData<Raw, Row extends Partial<TableData> = TableData, Range = DayRange, Body = Raw[]>(
    dateRange: DateRange,
    timezone: string,
    handler: (range: Range) => Promise<HttpResponse<Body>>,
    mapper: RowMapper<Raw, Row>,
    tableOrderBy?: TableOrderBy,
    rangeConverter = this.getApiRangeDateFormat as (range: DateRange) => Range,
    responseConverter = (body: Body) => body as Raw[] | null | undefined,
  ): Promise<Row[]> {
    const range = rangeConverter(dateRange)
    const body = await this.call(() => handler(range)).catch(this.throwServiceError)
    if (!body) return []
    const rows = mapRawArrayToTableDataArray(responseConverter(body), mapper, timezone)
    this.sortTableData(rows, tableOrderBy)
    return rows
  }

  /** In place. Rows without a value come first in ascending order; equal rows keep their order. */
  sortTableData(rows: Partial<TableData>[], order?: TableOrderBy): void {
    if (!order) return
    const { properties = [], propertiesAscs, fallbackProperties = [], fallbackPropertiesAscs } = order
    // Each value is read once, not at every comparison.
    const columns = [
      ...properties.map(key => rows.map(row => comparable(row.metrics?.[key]))),
      ...fallbackProperties.map(key => rows.map(row => comparable(row[key]))),
    ]
    const entries = rows.map((row, position) => ({ row, position }))
    sort(
      entries,
      columns.map(values => entry => values[entry.position]),
      [
        ...properties.map((_, index) => this.getAsc(index, propertiesAscs)),
        ...fallbackProperties.map((_, index) => this.getAsc(index, fallbackPropertiesAscs)),
      ],
    )
    entries.forEach(({ row }, position) => (rows[position] = row))
  }

  getAsc(index: number, flags?: boolean[]): boolean {
    return flags?.[index] ?? true
  }
}

export const tableService = new TableService()
