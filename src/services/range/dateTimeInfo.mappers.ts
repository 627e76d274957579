import { TZDate, tzOffset } from '@date-fns/tz'
import { format, parseISO } from 'date-fns'
import { millisecondsInDay, millisecondsInMinute } from 'date-fns/constants'

/** The newer API's date: a wall-clock time and the zone to read it in. */
export interface DateTimeInfo {
  dateTime: string
  timezone: string
}

const ENDS_WITH_OFFSET = /[T ].*(?:Z|[+-]\d\d(?::?\d\d)?)$/

/**
 * By hand: date-fns passes the text through the device's clock, and is an hour off around the device's own change
 * of clocks. A time that autumn repeats is its first run, one that spring skips lies after the gap.
 */
function toInstant({ dateTime, timezone }: DateTimeInfo): number {
  if (ENDS_WITH_OFFSET.test(dateTime)) return parseISO(dateTime).getTime()
  const wallClock = parseISO(`${dateTime}Z`).getTime()
  const offsetAt = (instant: number) => tzOffset(timezone, new Date(instant)) * millisecondsInMinute
  const before = offsetAt(wallClock - millisecondsInDay)
  if (Number.isNaN(before)) return parseISO(dateTime).getTime()
  if (offsetAt(wallClock - before) === before) return wallClock - before
  const after = offsetAt(wallClock + millisecondsInDay)
  return wallClock - (offsetAt(wallClock - after) === after ? after : before)
}

/**
 * A text with an offset of its own is read by that instead of the record's zone. The device's clock stands in for
 * a zone that the platform doesn't know.
 */
export function mapDateTimeInfoToZonedTime(info: DateTimeInfo, targetZone: string): TZDate {
  const instant = toInstant(info)
  const zoned = new TZDate(instant, targetZone)
  return Number.isNaN(zoned.getTime()) ? new TZDate(instant) : zoned
}

/** The moment at which the clock of the given date shows this text. */
export function readOnClock(dateTime: string, clock: Date): Date {
  const timezone = clock instanceof TZDate && clock.timeZone
  return timezone ? mapDateTimeInfoToZonedTime({ dateTime, timezone }, timezone) : parseISO(dateTime)
}

/** What the date's own clock shows, without an offset. */
export const mapDateToIso8601 = (date: Date) => format(date, "yyyy-MM-dd'T'HH:mm:ss")

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** The day that the date's own clock shows: "2030-05-01". By hand, since date-fns copies a zoned date many times. */
export const toDayKey = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`

export function mapZonedTimeToDateTimeInfo(date: Date, timezone: string): DateTimeInfo {
  return { dateTime: mapDateToIso8601(date), timezone }
}
