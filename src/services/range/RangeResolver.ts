/*
 * Turns range shortcuts and stored choices into concrete days on the device's clock. A shortcut's
 * resolver gives rough ends, which `getDateRangeFromShortcut` then widens to whole days, so
 * resolvers needn't care about the time. `getDateRangeFromRangeConfig` builds on that: it tries
 * the fixed range or else the listed shortcut, and resorts to the last 30 days when neither
 * resolves. The month shortcuts are generated from a count and a date, and can't be found again by
 * key.
 */
import {
  addDays,
  addMonths,
  endOfDay,
  endOfMonth,
  format,
  isValid,
  parseISO,
  set,
  startOfDay,
  startOfMonth,
  subDays,
  subMonths,
  subYears,
  transpose,
} from 'date-fns'
import { getLogger } from '@/plugins/logger'
import type { DateRange, DateShortcut, RangeConfig, RangeShortcut } from '@/services/range/models'

const logger = getLogger('RangeResolver')

export const MONTHS_KEY_FORMAT = 'yyyyMM'

/** The whole calendar month before the date's. */
function getPreviousMonthRange(referenceDate: Date): DateRange {
  // Clamped, so 31 March leads to 29 February and not back into March.
  const month = subMonths(referenceDate, 1)
  return { start: startOfMonth(month), end: endOfMonth(month) }
}

const RANGE_SHORTCUT_YESTERDAY: RangeShortcut = {
  key: 'yesterday',
  resolver: ({ yesterday, max }) => ({ start: yesterday, end: max }),
}
const RANGE_SHORTCUT_LAST_WEEK: RangeShortcut = {
  key: 'lastWeek',
  // The seven days up to yesterday, not a calendar week: on a Wednesday it starts on the Wednesday
  // before.
  resolver: ({ yesterday, max }) => ({ start: subDays(yesterday, 6), end: max }),
}
export const RANGE_SHORTCUT_CURRENT_MONTH: RangeShortcut = {
  key: 'currentMonth',
  // The month of yesterday, not of today: on 1 March it would otherwise start after its own end on
  // 29 February.
  resolver: ({ yesterday, max }) => ({ start: startOfMonth(yesterday), end: max }),
}
export const RANGE_SHORTCUT_LAST_30_DAYS: RangeShortcut = {
  key: 'last30Days',
  // 29, since yesterday counts too: on 10 April it runs from 11 March to 9 April.
  resolver: ({ yesterday, max }) => ({ start: subDays(yesterday, 29), end: max }),
}
export const RANGE_SHORTCUT_PREVIOUS_MONTH: RangeShortcut = {
  key: 'previousMonth',
  resolver: ({ now }) => getPreviousMonthRange(now),
}
const RANGE_SHORTCUT_LAST_3_MONTHS: RangeShortcut = {
  key: 'last3Months',
  // Clamps in a shorter month: with 31 May 2023 as yesterday it starts on 28 February.
  resolver: ({ yesterday, max }) => ({ start: subMonths(yesterday, 3), end: max }),
}
const RANGE_SHORTCUT_LAST_6_MONTHS: RangeShortcut = {
  key: 'last6Months',
  resolver: ({ yesterday, max }) => ({ start: subMonths(yesterday, 6), end: max }),
}
const RANGE_SHORTCUT_LAST_12_MONTHS: RangeShortcut = {
  key: 'last12Months',
  resolver: ({ yesterday, max }) => ({ start: subYears(yesterday, 1), end: max }),
}
const RANGE_SHORTCUT_WEEK_FROM_NOW: RangeShortcut = {
  key: '1WeekFromToday',
  // Eight days in all, as today and the last day both count: 28 March to 4 April.
  resolver: ({ now }) => ({ start: now, end: addDays(now, 7) }),
}
const RANGE_SHORTCUT_PREVIOUS_CURRENT_NEXT_MONTHS: RangeShortcut = {
  key: 'previousCurrentNextMonth',
  resolver: ({ now }) => ({ start: startOfMonth(subMonths(now, 1)), end: endOfMonth(addMonths(now, 1)) }),
}

export const PREVIOUS_PERIODS_RANGE_SHORTCUTS: readonly RangeShortcut[] = [
  RANGE_SHORTCUT_YESTERDAY,
  RANGE_SHORTCUT_LAST_WEEK,
  RANGE_SHORTCUT_CURRENT_MONTH,
  RANGE_SHORTCUT_LAST_30_DAYS,
  RANGE_SHORTCUT_PREVIOUS_MONTH,
  RANGE_SHORTCUT_LAST_3_MONTHS,
  RANGE_SHORTCUT_LAST_6_MONTHS,
  RANGE_SHORTCUT_LAST_12_MONTHS,
]

export const SURROUNDING_PERIODS_RANGE_SHORTCUTS: readonly RangeShortcut[] = [
  RANGE_SHORTCUT_WEEK_FROM_NOW,
  RANGE_SHORTCUT_PREVIOUS_CURRENT_NEXT_MONTHS,
  RANGE_SHORTCUT_LAST_WEEK,
  RANGE_SHORTCUT_CURRENT_MONTH,
  RANGE_SHORTCUT_LAST_30_DAYS,
  RANGE_SHORTCUT_PREVIOUS_MONTH,
  RANGE_SHORTCUT_LAST_3_MONTHS,
]

/** The whole months before the current one, the latest first. */
export function getPreviousMonthsRangeShortcuts(count: number, now = new Date()): RangeShortcut[] {
  return Array.from({ length: Math.max(0, count) }, (_, months) => {
    // `months` starts at 0 and `getPreviousMonthRange` takes off one more, so the current month is
    // left out.
    const range = getPreviousMonthRange(subMonths(now, months))
    // Fixed at creation: unlike the listed shortcuts, it ignores the moment it's resolved with.
    return { key: format(range.start, MONTHS_KEY_FORMAT), resolver: () => range }
  })
}

/** The first days of the months around the current one, oldest first; an even count gives one more. */
export function getSurroundingMonthsDatesShortcuts(count: number, now = new Date()): DateShortcut[] {
  // 15 gives 7 and so 15 entries, from -7 to 7; 4 gives 2 and so 5 entries.
  const half = Math.trunc(count / 2)
  return Array.from({ length: Math.max(0, 2 * half + 1) }, (_, index) => {
    const month = startOfMonth(addMonths(now, index - half))
    // Seconds stay at the zero that `startOfMonth` has set: 02:35:09 becomes 02:35:00.
    const date = set(month, { hours: now.getHours(), minutes: now.getMinutes() })
    return {
      key: format(date, MONTHS_KEY_FORMAT),
      // On the asker's clock: the same moment could still lie in the month before there.
      resolver: asked => transpose(date, asked.now),
    }
  })
}

/** Whole days on the device's clock. */
export function getDateRangeFromShortcut(rangeShortcut: RangeShortcut, now = new Date()): DateRange {
  const yesterday = subDays(now, 1)
  // `max` is the latest day with which ranges of the past may end; today, still unfinished, is
  // left out.
  const { start, end } = rangeShortcut.resolver({ now, yesterday, max: yesterday })
  return { start: startOfDay(start), end: endOfDay(end) }
}

/** Finds the listed shortcuts only, no generated month. */
export const getRangeShortcutFromKey = (key: string): RangeShortcut | undefined =>
  [...PREVIOUS_PERIODS_RANGE_SHORTCUTS, ...SURROUNDING_PERIODS_RANGE_SHORTCUTS].find(
    shortcut => shortcut.key === key,
  )

export const getRangeShortcutFromRangeConfig = ({
  rangeShortcutKey,
}: RangeConfig): RangeShortcut | undefined =>
  rangeShortcutKey ? getRangeShortcutFromKey(rangeShortcutKey) : undefined

/**
 * The days that the texts name, wherever the device is by now: as moments they'd begin or end on another day there.
 * Nothing for a damaged stored value.
 */
function getDateRangeFromISORange(fixedRange: NonNullable<RangeConfig['fixedRange']>): DateRange | undefined {
  // The first ten characters are the day, such as `2024-03-31`. Without time and offset,
  // `parseISO` reads it as midnight on the device's clock.
  const [start, end] = [fixedRange.start, fixedRange.end].map(text => parseISO(text.slice(0, 10)))
  const range = { start: startOfDay(start!), end: endOfDay(end!) }
  // `parseISO` doesn't throw on a damaged text but gives an invalid date, which passes through
  // `startOfDay` and `endOfDay` unnoticed.
  return isValid(range.start) && isValid(range.end) ? range : undefined
}

/** Resolves the stored choice anew: a shortcut's days move on with the calendar. */
export function getDateRangeFromRangeConfig(rangeConfig: RangeConfig, now = new Date()): DateRange {
  const shortcut = getRangeShortcutFromRangeConfig(rangeConfig)
  // A damaged fixed range isn't replaced by the shortcut stored beside it, but by the default
  // below.
  const range = rangeConfig.fixedRange
    ? getDateRangeFromISORange(rangeConfig.fixedRange)
    : shortcut && getDateRangeFromShortcut(shortcut, now)
  if (range) return range

  logger.warn(`Cannot resolve range: ${JSON.stringify(rangeConfig)}`)
  return getDateRangeFromShortcut(RANGE_SHORTCUT_LAST_30_DAYS, now)
}
