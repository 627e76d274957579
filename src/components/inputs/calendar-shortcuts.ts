import type { CalendarRestriction, QvCalendarProps } from '@/components/inputs/calendar'
import { d, t, te } from '@/plugins/i18n'
import { getLogger } from '@/plugins/logger'
import { NEXT_DAYS_DATES_SHORTCUTS, SURROUNDING_DAYS_DATES_SHORTCUTS } from '@/services/range/DateResolver'
import type { DateShortcut, RangeShortcut } from '@/services/range/models'
import {
  getPreviousMonthsRangeShortcuts,
  getSurroundingMonthsDatesShortcuts,
  PREVIOUS_PERIODS_RANGE_SHORTCUTS,
  RANGE_SHORTCUT_CURRENT_MONTH,
  SURROUNDING_PERIODS_RANGE_SHORTCUTS,
} from '@/services/range/RangeResolver'

const logger = getLogger('QvCalendarModal')

type ShortcutsList = NonNullable<QvCalendarProps['shortcutsList']>

const FITTING_LISTS: Record<Exclude<CalendarRestriction, 'none'>, ShortcutsList[]> = {
  past: ['previous-months', 'previous-periods'],
  future: ['next-dates'],
}

/** On the first day of a month the current one has no day behind it yet. */
const getPreviousPeriods = (now: Date) =>
  PREVIOUS_PERIODS_RANGE_SHORTCUTS.filter(
    shortcut => shortcut !== RANGE_SHORTCUT_CURRENT_MONTH || now.getDate() !== 1,
  )

/** The dates or the ranges that the list offers; none for a list that the restriction doesn't allow. */
export function getShortcuts(
  list: ShortcutsList | undefined,
  restrictTo: CalendarRestriction,
  now: Date,
): { dates?: readonly DateShortcut[]; ranges?: readonly RangeShortcut[] } {
  if (restrictTo !== 'none' && (!list || !FITTING_LISTS[restrictTo].includes(list))) {
    logger.warn(`${list} shortcuts not supported when calendar is restricted to ${restrictTo}`)
    return {}
  }
  switch (list) {
    case 'previous-months':
      return { ranges: getPreviousMonthsRangeShortcuts(10) }
    case 'previous-periods':
      return { ranges: getPreviousPeriods(now) }
    case 'surrounding-periods':
      return { ranges: SURROUNDING_PERIODS_RANGE_SHORTCUTS }
    case 'surrounding-dates':
      return { dates: SURROUNDING_DAYS_DATES_SHORTCUTS }
    case 'surrounding-months-dates':
      return { dates: getSurroundingMonthsDatesShortcuts(15, now) }
    case 'next-dates':
      return { dates: NEXT_DAYS_DATES_SHORTCUTS }
    default:
      return {}
  }
}

/** A generated month has no text of its own: its key holds year and month. */
export function formatShortcutKey(key: string): string {
  const textKey = `common.date.shortcuts.${key}`
  return te(textKey) ? t(textKey) : d(new Date(Number(key.slice(0, 4)), Number(key.slice(4)) - 1), 'months')
}
