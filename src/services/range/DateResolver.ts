/*
 * Turns a date shortcut into a concrete date. A shortcut's resolver merely shifts the `now` that
 * it's handed, and `getDateFromShortcut` supplies that `now` for the wanted zone, so the day is
 * counted there and not on the device. A given time of day is put on last, once the day is
 * settled.
 */
import { addDays, addMonths, addWeeks, format, subDays, subMonths, subWeeks } from 'date-fns'
import { readOnClock, toDayKey } from '@/services/range/dateTimeInfo.mappers'
import type { DateShortcut } from '@/services/range/models'
import { now as currentTime } from '@/utils/date/date'

/**
 * A day that the earlier month lacks becomes its last: 31 May gives 30 April.
 */
const DATE_SHORTCUT_1_MONTH_AGO: DateShortcut = { key: '1MonthAgo', resolver: ({ now }) => subMonths(now, 1) }
const DATE_SHORTCUT_1_WEEK_AGO: DateShortcut = { key: '1WeekAgo', resolver: ({ now }) => subWeeks(now, 1) }
const DATE_SHORTCUT_2_DAYS_AGO: DateShortcut = { key: '2DaysAgo', resolver: ({ now }) => subDays(now, 2) }
const DATE_SHORTCUT_YESTERDAY: DateShortcut = { key: 'yesterday', resolver: ({ now }) => subDays(now, 1) }
export const DATE_SHORTCUT_NOW: DateShortcut = { key: 'now', resolver: ({ now }) => now }
const DATE_SHORTCUT_TODAY: DateShortcut = { key: 'today', resolver: ({ now }) => now }
const DATE_SHORTCUT_TOMORROW: DateShortcut = { key: 'tomorrow', resolver: ({ now }) => addDays(now, 1) }
const DATE_SHORTCUT_2_DAYS_FROM_TODAY: DateShortcut = {
  key: '2DaysFromToday',
  resolver: ({ now }) => addDays(now, 2),
}
const DATE_SHORTCUT_1_WEEK_FROM_TODAY: DateShortcut = {
  key: '1WeekFromToday',
  resolver: ({ now }) => addWeeks(now, 1),
}
const DATE_SHORTCUT_1_MONTH_FROM_TODAY: DateShortcut = {
  key: '1MonthFromToday',
  // Clamps as well: 31 May gives 30 June, not 1 July.
  resolver: ({ now }) => addMonths(now, 1),
}

export const SURROUNDING_DAYS_DATES_SHORTCUTS: readonly DateShortcut[] = [
  DATE_SHORTCUT_1_MONTH_AGO,
  DATE_SHORTCUT_1_WEEK_AGO,
  DATE_SHORTCUT_2_DAYS_AGO,
  DATE_SHORTCUT_YESTERDAY,
  DATE_SHORTCUT_TODAY,
  DATE_SHORTCUT_TOMORROW,
  DATE_SHORTCUT_2_DAYS_FROM_TODAY,
  DATE_SHORTCUT_1_WEEK_FROM_TODAY,
  DATE_SHORTCUT_1_MONTH_FROM_TODAY,
]

/**
 * The order matters to callers that pick by position, as the test does with the first three.
 */
export const NEXT_DAYS_DATES_SHORTCUTS: readonly DateShortcut[] = [
  DATE_SHORTCUT_NOW,
  DATE_SHORTCUT_TODAY,
  DATE_SHORTCUT_TOMORROW,
  DATE_SHORTCUT_2_DAYS_FROM_TODAY,
  DATE_SHORTCUT_1_WEEK_FROM_TODAY,
  DATE_SHORTCUT_1_MONTH_FROM_TODAY,
]

/** The shortcut's date on the clock of the zone, with the hour and minute that the clock of `time` shows. */
export function getDateFromShortcut(dateShortcut: DateShortcut, timezone?: string | null, time?: Date): Date {
  const date = dateShortcut.resolver({ now: currentTime(timezone) })
  // Day and seconds come from the resolved date, hour and minute from `time`: 1 April at 08:30:42
  // with 18:30 gives `2024-04-01T18:30:42`. `date` is passed along because `readOnClock` takes the
  // zone from it.
  return time ? readOnClock(`${toDayKey(date)}T${format(time, 'HH:mm')}:${format(date, 'ss')}`, date) : date
}
