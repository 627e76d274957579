/*
 * Resolves the date shortcuts under a frozen clock and compares the texts that the resulting dates
 * show.
 */
import { format } from 'date-fns'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  getDateFromShortcut,
  NEXT_DAYS_DATES_SHORTCUTS,
  SURROUNDING_DAYS_DATES_SHORTCUTS,
} from './DateResolver'

// Months count from 0, so this is 31 May: both neighbouring months are shorter, which forces the
// clamping.
beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 31, 10, 15, 42) }))
afterEach(() => vi.useRealTimers())

const shown = (date: Date) => format(date, 'yyyy-MM-dd HH:mm:ss')

it('keeps the time of day and clamps to the end of a shorter month', () => {
  expect(
    SURROUNDING_DAYS_DATES_SHORTCUTS.map(shortcut => [shortcut.key, shown(getDateFromShortcut(shortcut))]),
  ).toEqual([
    ['1MonthAgo', '2024-04-30 10:15:42'],
    ['1WeekAgo', '2024-05-24 10:15:42'],
    ['2DaysAgo', '2024-05-29 10:15:42'],
    ['yesterday', '2024-05-30 10:15:42'],
    ['today', '2024-05-31 10:15:42'],
    ['tomorrow', '2024-06-01 10:15:42'],
    ['2DaysFromToday', '2024-06-02 10:15:42'],
    ['1WeekFromToday', '2024-06-07 10:15:42'],
    ['1MonthFromToday', '2024-06-30 10:15:42'],
  ])
})

it("counts from the zone's day and sets the time on its clock", () => {
  // In Tokyo it's already 08:30 on 31 March.
  vi.setSystemTime('2024-03-30T23:30:42Z')
  // Of the last argument just 18:30 may count; its day in January must not show up.
  const [now, today, tomorrow] = NEXT_DAYS_DATES_SHORTCUTS.map(shortcut =>
    getDateFromShortcut(shortcut, 'Asia/Tokyo', new Date(2024, 0, 1, 18, 30)),
  )
  expect([now, today, tomorrow].map(date => shown(date!))).toEqual([
    '2024-03-31 18:30:42',
    '2024-03-31 18:30:42',
    '2024-04-01 18:30:42',
  ])
  // The text alone would also fit 18:30 in another zone, so the moment is compared too.
  expect(Number(tomorrow)).toBe(Date.parse('2024-04-01T09:30:42Z'))
})
