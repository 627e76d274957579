import { tzOffset } from '@date-fns/tz'
import type { HttpResponse } from '@/api/http'
import type { ListBody } from '@/api/v2/analytics/list-query'
import { toFigure } from '@/services/analytics/common/figure'
import type { ExtraParams } from '@/services/analytics/common/timeline/models'
import type { DayRange, TimeRange } from '@/services/BaseService'
import { type DateTimeInfo, mapDateTimeInfoToZonedTime } from '@/services/range/dateTimeInfo.mappers'
import type { RowMapper, RowsHandler, TableData } from './models'
import { tableService } from './TableService'

/** The record's fields that hold numbers. */
type FigureOf<Raw> = {
  [Key in keyof Raw]-?: Raw[Key] extends number | null | undefined ? Key : never
}[keyof Raw] &
  string

/** A name that row and record share, or the row's names with the record's. */
type Names<Key> = Key | Record<string, Key>

/**
 * Reads the figures that the record has, and leaves null and missing ones out:
 * `present(raw, 'likes', 'comments', { reach: 'impressionsUnique' })`.
 */
export function present<Raw extends object, Key extends FigureOf<Raw>>(
  raw: Raw | null | undefined,
  ...names: Names<Key>[]
): Record<string, number> {
  const metrics: Record<string, number> = {}
  const copy = (name: string, rawName: Key) => {
    const value = toFigure(raw?.[rawName])
    if (value !== undefined) metrics[name] = value
  }
  for (const entry of names) {
    if (typeof entry === 'string') copy(entry, entry)
    else for (const name in entry) copy(name, entry[name] as Key)
  }
  return metrics
}

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

const offsets = new Map<string, number>()

function offsetOn(day: number, timezone: string) {
  const key = timezone + day
  const offset = offsets.get(key) ?? tzOffset(timezone, new Date(day * DAY))
  offsets.set(key, offset)
  return offset
}

/** Asking `Intl` about every row costs more than all the rest of a table, so only days near a clock change do. */
function instantOf(info: DateTimeInfo): number {
  if (!info.dateTime) return NaN
  const wallClock = Date.parse(`${info.dateTime}Z`)
  if (wallClock) {
    const day = Math.floor(wallClock / DAY)
    const offset = offsetOn(day - 1, info.timezone)
    if (offset === offsetOn(day + 2, info.timezone)) return wallClock - offset * MINUTE
  }
  return mapDateTimeInfoToZonedTime(info, info.timezone).getTime()
}

/** A row's date, on the device's clock, from either API. A missing or unreadable one is no date. */
export function rowDate(raw?: number | string | DateTimeInfo | null): Date | undefined {
  if (raw == null) return undefined
  const date = new Date(typeof raw === 'object' ? instantOf(raw) : raw)
  return Number.isNaN(date.getTime()) ? undefined : date
}

/** A list of the older API. A request that takes only the days leaves the page's filter out. */
export const olderRows =
  <Raw, Row extends Partial<TableData> = TableData>(
    request: (days: DayRange, extra?: ExtraParams) => Promise<HttpResponse<Raw[]>>,
    mapper: RowMapper<Raw, Row>,
  ): RowsHandler<Row> =>
  (range, timezone, order, extra) =>
    tableService.getTableData(range, timezone, (days: DayRange) => request(days, extra), mapper, order)

/** A list of the newer API, which takes the range as wall-clock times and their zone apart. */
export const newerRows =
  <Raw>(
    request: (
      times: TimeRange,
      timezone: string,
      extra?: ExtraParams,
    ) => Promise<HttpResponse<ListBody<Raw>>>,
    mapper: RowMapper<Raw>,
  ): RowsHandler =>
  (range, timezone, order, extra) =>
    tableService.getTableData(
      range,
      timezone,
      times => request(times, timezone, extra),
      mapper,
      order,
      tableService.getApiRangeISO8601LocalFormat,
      body => body.data,
    )
