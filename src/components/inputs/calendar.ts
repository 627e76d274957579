import { TZDate } from '@date-fns/tz'
import {
  addDays,
  addMinutes,
  addYears,
  constructFrom,
  endOfDay,
  format,
  isSameDay,
  max,
  min,
  startOfDay,
  subDays,
  subMinutes,
} from 'date-fns'
import { mapDateToIso8601, readOnClock } from '@/services/range/dateTimeInfo.mappers'
import { getDateFromShortcut } from '@/services/range/DateResolver'
import type { DateRange, DateShortcut, RangeShortcut } from '@/services/range/models'
import { now as currentTime, isTimeAfter, isTimeBefore } from '@/utils/date/date'

export type CalendarMode = 'date' | 'datetime' | 'date-range' | 'datetime-range'
export type CalendarRestriction = 'none' | 'past' | 'future'

export interface QvCalendarProps {
  /** The value in the modes `date` and `datetime`. */
  date?: Date
  /** The value in the range modes. */
  range?: DateRange
  /** The shortcut that the range stands for. */
  rangeShortcutKey?: string
  shortcutsList?:
    | 'previous-months'
    | 'previous-periods'
    | 'surrounding-periods'
    | 'surrounding-dates'
    | 'surrounding-months-dates'
    | 'next-dates'
  restrictTo?: CalendarRestriction
  mode?: CalendarMode
  /** Whose clock counts; without it the date's own, which is the device's for a plain date. */
  timezone?: string
}

/** What the user chose: a date, a range or a shortcut. Beside a date shortcut the date gives the time of day. */
export interface CalendarSelection {
  fixedDate?: Date
  fixedRange?: DateRange
  dateShortcut?: DateShortcut
  rangeShortcut?: RangeShortcut
}

/** How far from the current time a restricted time stays. */
export const TIME_MARGIN_MINUTES = 0

export const getClockZone = ({ timezone, date }: QvCalendarProps) =>
  timezone || (date instanceof TZDate ? date.timeZone : undefined)

/** Ionic's picker knows no zones: it gets what the date's clock shows … */
export const toPickerText = mapDateToIso8601

/** … and what it answers is a time on that same clock. */
export const fromPickerText = readOnClock

export interface Bounds {
  min?: Date
  max?: Date
}

const EARLIEST = '2010-01-01T00:00:00'

const earliestTime = (now: Date) => addMinutes(now, TIME_MARGIN_MINUTES)
const latestTime = (now: Date) => subMinutes(now, TIME_MARGIN_MINUTES)

export const getDateBounds = (restrictTo: CalendarRestriction, now: Date): Bounds => ({
  min: restrictTo === 'future' ? now : fromPickerText(EARLIEST, now),
  max: restrictTo === 'past' ? now : addYears(now, 10),
})

export function getTimeBounds(date: Date, restrictTo: CalendarRestriction, now: Date): Bounds {
  if (restrictTo === 'none') return {}
  const today = isSameDay(now, date)
  return {
    min: today && restrictTo === 'future' ? earliestTime(now) : startOfDay(date),
    max: today && restrictTo === 'past' ? latestTime(now) : endOfDay(date),
  }
}

/** Unlike a single date, a restricted range can't hold today. */
export const getStartBounds = (restrictTo: CalendarRestriction, now: Date, end?: Date): Bounds => ({
  min: restrictTo === 'future' ? addDays(now, 1) : fromPickerText(EARLIEST, now),
  max: end,
})

export const getEndBounds = (restrictTo: CalendarRestriction, now: Date, start?: Date): Bounds => ({
  min: start,
  max: restrictTo === 'past' ? subDays(now, 1) : addYears(now, 10),
})

/** A time of today on the forbidden side of the current one becomes the current one. */
export function correctTime(date: Date, restrictTo: CalendarRestriction, now: Date): Date {
  if (!isSameDay(now, date)) return date
  if (restrictTo === 'future' && isTimeBefore(date, earliestTime(now))) return earliestTime(now)
  if (restrictTo === 'past' && isTimeAfter(date, latestTime(now))) return latestTime(now)
  return date
}

/** Setting the seconds to 0 would move a time in the hour that autumn repeats to its first run. */
export const cutSeconds = (date: Date) => constructFrom(date, Math.floor(Number(date) / 60_000) * 60_000)

/** The date that a selection stands for at this moment. */
export function getSelectedDate(
  { fixedDate, dateShortcut }: CalendarSelection,
  { mode, restrictTo, timezone }: QvCalendarProps,
): Date | undefined {
  if (!dateShortcut) return fixedDate
  const date = getDateFromShortcut(dateShortcut, timezone, fixedDate)
  if (mode !== 'datetime') return date
  const now = currentTime(timezone)
  if (restrictTo === 'future') return max([date, earliestTime(now)])
  if (restrictTo === 'past') return min([date, latestTime(now)])
  return date
}

/** The key of the month that the days fill from its first to its last, if they do. */
export function getWholeMonthKey(start: Date, end: Date): string | undefined {
  const month = format(start, 'yyyyMM')
  const isWhole = start.getDate() === 1 && format(end, 'yyyyMM') === month && addDays(end, 1).getDate() === 1
  return isWhole ? month : undefined
}
