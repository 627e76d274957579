/*
 * Checks the calendar's values without rendering anything: what the pickers are given, what an
 * answer turns into, and how bounds and shortcuts follow from the clock. `pick` plays the user and
 * `getSelection` gives the outcome. The zone cases expect a device in Madrid, so that its wall
 * clock differs from the brand's and a mix-up of the two shows.
 */
import { TZDate } from '@date-fns/tz'
import { format } from 'date-fns'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { NEXT_DAYS_DATES_SHORTCUTS } from '@/services/range/DateResolver'
import {
  type CalendarRestriction,
  getEndBounds,
  getSelectedDate,
  getStartBounds,
  getWholeMonthKey,
  type QvCalendarProps,
} from './calendar'
import { formatShortcutKey, getShortcuts } from './calendar-shortcuts'
import { useCalendarValues } from './useCalendarValues'

/**
 * `format` reads a `TZDate` in its own zone, so this gives the brand's wall clock and not the
 * device's.
 */
const shown = (date?: Date) => date && format(date, 'yyyy-MM-dd HH:mm:ss')

afterEach(() => vi.useRealTimers())

/** Opens a picker of the calendar, answers it, and gives what the picker got. */
function pick(calendar: ReturnType<typeof useCalendarValues>, key: string, answer?: string) {
  // The picker's values are read before the answer is taken, so what is returned is what the
  // picker opened with.
  const { take, ...picker } = calendar.rows.value.find(row => row.key === key)!.getPicker()
  if (answer) take(answer)
  return picker
}

describe("on a brand's clock, with the device in Madrid", () => {
  // There it's half past midnight on 6 March.
  beforeEach(() => vi.useFakeTimers({ now: new Date('2024-03-05T23:30:15Z') }))

  // The columns are the zone, its wall clock, the end of its day, and the instant of 20:15 on that
  // day. New York is five hours behind UTC, so 20:15 on the 5th is 01:15Z on the 6th. Tokyo is
  // nine ahead, which gives 11:15Z. Without a zone the device's counts, one hour ahead: 19:15Z.
  it.each([
    ['America/New_York', '2024-03-05T18:30:15', '2024-03-05T23:59:59', '2024-03-06T01:15:00Z'],
    ['Asia/Tokyo', '2024-03-06T08:30:15', '2024-03-06T23:59:59', '2024-03-06T11:15:00Z'],
    [undefined, '2024-03-06T00:30:15', '2024-03-06T23:59:59', '2024-03-06T19:15:00Z'],
  ])('picks a time of today in %s', (timezone, now, endOfDay, instant) => {
    const date = timezone ? TZDate.tz(timezone) : new Date()
    const calendar = useCalendarValues({ mode: 'datetime', date, timezone, restrictTo: 'future' })
    expect(pick(calendar, 'date')).toMatchObject({ date: now, minDate: now })
    expect(pick(calendar, 'time', `${now.slice(0, 10)}T20:15:00`)).toMatchObject({
      date: now,
      minDate: now,
      maxDate: endOfDay,
    })
    expect(calendar.getSelection()).toEqual({ fixedDate: expect.any(Date) })
    // Compared as an instant, since a wall-clock time alone wouldn't show which zone it was taken
    // in.
    expect(Number(calendar.getSelection()!.fixedDate)).toBe(Date.parse(instant))
  })

  it('takes a time that only the device skips, and keeps the second run of an hour', () => {
    const inTokyo = useCalendarValues({
      mode: 'datetime',
      date: TZDate.tz('Asia/Tokyo'),
      timezone: 'Asia/Tokyo',
    })
    // Madrid's clocks jump from 02:00 to 03:00 on this night, so 02:30 doesn't exist there. Tokyo
    // has no summer time, and the answer must survive as it is.
    pick(inTokyo, 'date', '2024-03-31T02:30:00')
    expect(shown(inTokyo.getSelection()!.fixedDate)).toBe('2024-03-31 02:30:00')

    const timezone = 'America/New_York'
    // New York's clocks go back at 06:00Z on this day, so 06:30Z is the second 01:30. The first
    // was at 05:30Z, and a date rebuilt from its wall clock could land there.
    const date = new TZDate('2024-11-03T06:30:00Z', timezone)
    const untouched = useCalendarValues({ mode: 'datetime', date, timezone }).getSelection()!.fixedDate
    expect(Number(untouched)).toBe(Number(date))
  })

  it('keeps a time of the night in which both the device and the brand change their clocks', () => {
    // Both zones change at 01:00Z on the 27th. London goes from 02:00 back to 01:00, so 02:30
    // comes once there, at 02:30Z. In Madrid it comes twice, at 00:30Z and 01:30Z, neither of
    // which is right.
    vi.setSystemTime('2024-10-26T10:00:00Z')
    const props = { mode: 'datetime', date: TZDate.tz('Europe/London'), timezone: 'Europe/London' } as const
    const calendar = useCalendarValues(props)
    pick(calendar, 'date', '2024-10-27T02:30:00')
    const { fixedDate } = calendar.getSelection()!
    const dateShortcut = NEXT_DAYS_DATES_SHORTCUTS.find(({ key }) => key === 'tomorrow')
    // The second date comes from the shortcut: tomorrow is the 27th, and the time is that of
    // `fixedDate`, so both must be the same instant.
    for (const date of [fixedDate, getSelectedDate({ fixedDate, dateShortcut }, props)]) {
      expect(Number(date)).toBe(Date.parse('2024-10-27T02:30:00Z'))
    }
  })

  // It's 18:30:15 on the 5th in New York. 14:00Z is 09:00 there: over on the 5th, so 'future'
  // raises it to 18:30, but still ahead on the 6th, so it stands. 02:00Z on the 6th is 21:00 on
  // the 5th, which 'past' lowers to 18:30.
  it.each<[CalendarRestriction, string, string]>([
    ['future', '2024-03-05T14:00:00Z', '2024-03-05 18:30:00'],
    ['future', '2024-03-06T14:00:00Z', '2024-03-06 09:00:00'],
    ['past', '2024-03-06T02:00:00Z', '2024-03-05 18:30:00'],
    ['none', '2024-03-05T14:00:00Z', '2024-03-05 09:00:00'],
  ])('%s: opened on %s, shows and returns %s', (restrictTo, opened, returned) => {
    const timezone = 'America/New_York'
    const date = new TZDate(opened, timezone)
    const calendar = useCalendarValues({ mode: 'datetime', date, timezone, restrictTo })
    // The row, the picker and the selection must agree, so that the user gets the time that was
    // shown.
    expect(calendar.rows.value[1]!.value).toBe(returned.includes('09:00') ? '9:00 AM' : '6:30 PM')
    expect(pick(calendar, 'time').date.slice(11, 16)).toBe(returned.slice(11, 16))
    expect(shown(calendar.getSelection()!.fixedDate)).toBe(returned)
  })

  // A shortcut takes hours and minutes from the chosen time and seconds from the clock: tomorrow
  // with 09:00 gives 09:00:15. Today at 09:00 is over for 'future' and at 21:00 still ahead for
  // 'past', so both give 18:30:15, the present moment. In the mode 'date' the time isn't held
  // against the clock.
  it.each<[string, Partial<QvCalendarProps>, string, string | undefined, string]>([
    ['now when today is over', { restrictTo: 'future' }, 'today', '09:00', '2024-03-05 18:30:15'],
    ['tomorrow at the chosen time', { restrictTo: 'future' }, 'tomorrow', '09:00', '2024-03-06 09:00:15'],
    [
      'a mere day as it comes',
      { restrictTo: 'future', mode: 'date' },
      'today',
      '09:00',
      '2024-03-05 09:00:15',
    ],
    ['now when today is still ahead', { restrictTo: 'past' }, 'today', '21:00', '2024-03-05 18:30:15'],
    ["the zone's tomorrow", {}, 'tomorrow', undefined, '2024-03-06 18:30:15'],
  ])('a shortcut gives %s', (_case, props, key, time, result) => {
    const timezone = 'America/New_York'
    // Asked for with 'none', because 'next-dates' doesn't fit 'past' and would come back without
    // dates. The restriction under test goes to `getSelectedDate` instead.
    const dateShortcut = getShortcuts('next-dates', 'none', new Date()).dates!.find(one => one.key === key)
    // Only the time of this date matters, as its day in January appears in no result. The offset
    // is New York's in winter.
    const fixedDate = time ? new TZDate(`2024-01-01T${time}:00-05:00`, timezone) : undefined
    expect(
      shown(getSelectedDate({ dateShortcut, fixedDate }, { mode: 'datetime', timezone, ...props })),
    ).toBe(result)
  })
})

it('gives a mere day its first moment, and the time of the picker after a pick', () => {
  // Left alone, 14:30 falls back to midnight. An answer of the picker keeps the time it came with.
  const calendar = useCalendarValues({ mode: 'date', date: new Date(2024, 2, 5, 14, 30) })
  expect([shown(calendar.getSelection()!.fixedDate), calendar.getTime()]).toEqual([
    '2024-03-05 00:00:00',
    undefined,
  ])
  pick(calendar, 'date', '2024-03-07T14:30:00')
  expect(shown(calendar.getSelection()!.fixedDate)).toBe('2024-03-07 14:30:00')
})

// Today is 5 March and belongs to neither restriction: 'past' stops the end at the 4th, 'future'
// lets the start begin on the 6th. The other end of the range, 20 March or 1 March, is the
// remaining bound.
it.each<[CalendarRestriction, string, string]>([
  ['none', '2010-01-01 to 2024-03-20', '2024-03-01 to 2034-03-05'],
  ['past', '2010-01-01 to 2024-03-20', '2024-03-01 to 2024-03-04'],
  ['future', '2024-03-06 to 2024-03-20', '2024-03-01 to 2034-03-05'],
])('bounds a range by its other end and by the restriction: %s', (restrictTo, start, end) => {
  const now = new Date(2024, 2, 5, 12)
  const days = ({ min, max }: { min?: Date; max?: Date }) =>
    [min, max].map(date => date && format(date, 'yyyy-MM-dd')).join(' to ')
  expect(days(getStartBounds(restrictTo, now, new Date(2024, 2, 20)))).toBe(start)
  expect(days(getEndBounds(restrictTo, now, new Date(2024, 2, 1)))).toBe(end)
})

it('makes one picked day a range from its first to its last moment', () => {
  const range = { start: new Date(2024, 2, 1), end: new Date(2024, 2, 9) }
  const calendar = useCalendarValues({ range })
  // The start moves onto the day of the end. As that end was midnight, the range would be empty if
  // it weren't stretched to the day's last millisecond.
  pick(calendar, 'start', '2024-03-09T00:00:00')
  const { start, end } = calendar.getSelection()!.fixedRange!
  expect([start, end]).toEqual([new Date(2024, 2, 9), new Date(2024, 2, 9, 23, 59, 59, 999)])
})

// 2024 is a leap year, so February is whole only up to the 29th. The last case starts and ends
// like whole months but spans two.
it.each([
  [new Date(2024, 1, 1), new Date(2024, 1, 29), '202402'],
  [new Date(2024, 1, 2), new Date(2024, 1, 29), undefined],
  [new Date(2024, 1, 1), new Date(2024, 1, 28), undefined],
  [new Date(2024, 0, 1), new Date(2024, 1, 29), undefined],
])('finds whole months: %s to %s', (start, end, key) => {
  expect(getWholeMonthKey(start, end)).toBe(key)
})

describe('shortcuts', () => {
  // Undefined when neither dates nor ranges came back, which tells a refused list from an empty
  // one.
  const keys = (...parameters: Parameters<typeof getShortcuts>) => {
    const { dates, ranges } = getShortcuts(...parameters)
    return (dates ?? ranges)?.map(({ key }) => key)
  }

  it('leave out the current month on its first day', () => {
    expect(keys('previous-periods', 'past', new Date(2024, 2, 1))).not.toContain('currentMonth')
    expect(keys('previous-periods', 'past', new Date(2024, 2, 2))![2]).toBe('currentMonth')
  })

  it('must fit the restriction', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
    expect(keys('next-dates', 'past', new Date())).toBeUndefined()
    // `lastCall` is the array of arguments, so the message may stand among others that the logger
    // adds.
    expect(warn.mock.lastCall).toContain(
      'next-dates shortcuts not supported when calendar is restricted to past',
    )
    expect(keys('next-dates', 'future', new Date())).toHaveLength(6)
    // Still the one warning from the refused list: a fitting one logs nothing.
    expect(warn).toHaveBeenCalledOnce()
  })

  it('have a text, or show their month', () => {
    // '202402' has no text, so it is cut into 2024 and 02, and the month less one is 1, February
    // for `Date`.
    expect(['2DaysFromToday', '202402'].map(formatShortcutKey)).toEqual([
      '2 days from today',
      'February 2024',
    ])
  })
})
