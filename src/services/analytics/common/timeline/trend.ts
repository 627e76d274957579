import { differenceInCalendarDays, min, transpose } from 'date-fns'
import type { TimelinePoint, TrendData } from '@/services/analytics/common/timeline/models'
import type { DateRange } from '@/services/range/models'
import { now } from '@/utils/date/date'

const MOST_LATE_DAYS = 3

/**
 * How many days at the end of a period still wait for their value: Pinterest's figures, for one, come two days late.
 * Some networks send no zeros, so a longer gap counts as none, and so does one in a period that is long over.
 */
export function countLateDays(points: TimelinePoint[] = [], { end }: DateRange, timezone?: string): number {
  // The days are the brand's, but "yesterday" is chosen on the device's calendar, which may be a day behind.
  const device = new Date()
  const today = min([device, transpose(now(timezone), device)])
  const latest = points.findLast(({ value }) => Number.isFinite(value))
  if (!latest || differenceInCalendarDays(today, end) > 1) return 0
  const days = differenceInCalendarDays(end, latest.date)
  return days <= MOST_LATE_DAYS ? days : 0
}

/** There is none when either value is missing, zero or not finite. */
export function computeTrend(value?: number, previous?: number): TrendData | undefined {
  if (!value || !previous || !Number.isFinite(value) || !Number.isFinite(previous)) return undefined
  const absolute = value - previous
  const trend = absolute > 0 ? 'Upward' : absolute < 0 ? 'Downward' : 'Steady'
  return { absolute, percent: (absolute * 100) / previous, trend }
}
