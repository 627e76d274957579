import { differenceInCalendarDays, min, transpose } from 'date-fns'
import type { TimelinePoint, TrendData } from '@/services/analytics/common/timeline/models'
import { toDayKey } from '@/services/range/dateTimeInfo.mappers'
import type { DateRange } from '@/services/range/models'
import { now } from '@/utils/date/date'

const MOST_LATE_DAYS = 3

/**
 * How many days at the end of a period still wait for their value: Pinterest's figures, for one, come two days late.
 * Where a day before them has none either, the series leaves out its zeros, and nothing is late. Nor is it after a
 * longer gap, or in a period that is long over.
 */
export function countLateDays(
  points: TimelinePoint[] = [],
  { start, end }: DateRange,
  timezone?: string,
): number {
  // The days are the brand's, but "yesterday" is chosen on the device's calendar, which may be a day behind.
  const device = new Date()
  const today = min([device, transpose(now(timezone), device)])
  const dates = points.filter(({ value }) => Number.isFinite(value)).map(({ date }) => date)
  const latest = dates.at(-1)
  if (!latest || differenceInCalendarDays(today, end) > 1) return 0
  const lateDays = differenceInCalendarDays(end, latest)
  // First, since it spares most series the slow count of their days.
  if (lateDays <= 0 || lateDays > MOST_LATE_DAYS) return 0
  const hasGaps = new Set(dates.map(toDayKey)).size <= differenceInCalendarDays(latest, start)
  return hasGaps ? 0 : lateDays
}

/** There is none when either value is missing, zero or not finite. */
export function computeTrend(value?: number, previous?: number): TrendData | undefined {
  if (!value || !previous || !Number.isFinite(value) || !Number.isFinite(previous)) return undefined
  const absolute = value - previous
  const trend = absolute > 0 ? 'Upward' : absolute < 0 ? 'Downward' : 'Steady'
  return { absolute, percent: (absolute * 100) / previous, trend }
}
