import { addDays, eachDayOfInterval } from 'date-fns'
import { mapDateTimeInfoToZonedTime, toDayKey } from '@/services/range/dateTimeInfo.mappers'
import type { DateRange } from '@/services/range/models'
import type { ScheduledPost, ScheduledPostsByDay } from '@/services/scheduler/models'
import type { Brand } from '@/services/settings/brand/models'
import { getBrowserTimezone } from '@/utils/timezone'

/** One calendar day of the brand. */
export interface PlannerDay {
  /** "2030-05-01". */
  key: string
  /** Its first moment, on the brand's clock. */
  date: Date
  /** The first moment of the next day. */
  end: Date
  timezone: string
  /** Earliest first. */
  posts: ScheduledPost[]
}

export const getPlannerTimezone = (brand: Brand) => brand.timezone || getBrowserTimezone()

/**
 * The day that the date's own clock shows, as a plain date. Days are counted on those: date-fns moves a zoned date
 * through the device's clock, and skips a day or never ends where that changes at midnight.
 */
export const toCalendarDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12)

export const isWithinDay = ({ date, end }: PlannerDay, moment: number) => +date <= moment && moment < +end

/** Every day of the range, with or without posts. */
export function getPlannerDays(
  range: DateRange,
  timezone: string,
  posts?: ScheduledPostsByDay,
): PlannerDay[] {
  const keys = eachDayOfInterval({ start: range.start, end: addDays(range.end, 1) }).map(toDayKey)
  const starts = keys.map(key =>
    mapDateTimeInfoToZonedTime({ dateTime: `${key}T00:00:00`, timezone }, timezone),
  )
  return keys.slice(0, -1).map((key, at) => ({
    key,
    date: starts[at]!,
    end: starts[at + 1]!,
    timezone,
    posts: posts?.get(key) ?? [],
  }))
}
