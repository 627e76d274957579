import { tz, TZDate } from '@date-fns/tz'
import { format, parseISO } from 'date-fns'

/** The newer API's date: a wall-clock time and the zone to read it in. */
export interface DateTimeInfo {
  dateTime: string
  timezone: string
}

/** A text with an offset of its own is read by that instead of the record's zone. */
export function mapDateTimeInfoToZonedTime({ dateTime, timezone }: DateTimeInfo, targetZone: string): TZDate {
  return new TZDate(parseISO(dateTime, { in: tz(timezone) }).getTime(), targetZone)
}

/** What the date's own clock shows, without an offset. */
export const mapDateToIso8601 = (date: Date) => format(date, "yyyy-MM-dd'T'HH:mm:ss")

export function mapZonedTimeToDateTimeInfo(date: Date, timezone: string): DateTimeInfo {
  return { dateTime: mapDateToIso8601(date), timezone }
}
