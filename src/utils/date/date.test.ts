/*
 * Checks that a conversion keeps the moment and changes only the clock it's read on, and that
 * comparisons use the right clock. `shown` makes that clock visible, since date-fns formats a
 * `TZDate` in its own zone. One group stops the current time with fake timers; the other tests
 * bring their own dates.
 */
import { TZDate } from '@date-fns/tz'
import { addDays, format } from 'date-fns'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { dateToTimezone } from '@/utils/date'
import {
  isAfterNow,
  isBeforeNow,
  isSameDate,
  isSameHourAsNow,
  isTimeAfter,
  isTimeBefore,
  isToday,
  now,
} from './date'

const shown = (date: Date) => format(date, 'yyyy-MM-dd HH:mm:ss.SSS')

describe('dateToTimezone', () => {
  it("shows the moment on the zone's clock, however often it's converted", () => {
    // Madrid is an hour ahead of UTC in winter, so 23:30 becomes 00:30 of the new year, and the
    // half second is cut off.
    const madrid = dateToTimezone('2023-12-31T23:30:15.500Z', 'Europe/Madrid')
    expect(shown(madrid)).toBe('2024-01-01 00:30:15.000')
    expect(dateToTimezone(madrid, 'Europe/Madrid')).toEqual(madrid)
    expect(shown(dateToTimezone(madrid, 'America/New_York'))).toBe('2023-12-31 18:30:15.000')
    expect(shown(addDays(madrid, 1))).toBe('2024-01-02 00:30:15.000')
  })

  it('keeps the second run of the hour that autumn repeats', () => {
    // New York's clocks go back at 06:00 UTC, so 1:30 occurs at 05:30 and again at 06:30 UTC. This
    // is the second.
    const moment = new Date('2024-11-03T06:30:00Z')
    expect(Number(dateToTimezone(moment, 'America/New_York'))).toBe(Number(moment))
  })

  it('leaves the date alone for a zone that nobody knows', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {})
    const moment = new Date(1234)
    // `toBe` asks for the very same object, so here the milliseconds aren't cut off either.
    expect(dateToTimezone(moment, 'Europe/Atlantis')).toBe(moment)
    expect(error).toHaveBeenCalledOnce()
  })
})

describe('beside the current time', () => {
  // 20:30 on 5 March in New York, 02:30 on 6 March in Madrid.
  beforeEach(() => vi.useFakeTimers({ now: new Date('2024-03-06T01:30:15.500Z') }))
  afterEach(() => vi.useRealTimers())

  const newYork = 'America/New_York'

  it("reads the zone's clock", () => {
    expect(shown(now(newYork))).toBe('2024-03-05 20:30:15.000')
    expect(now().getMilliseconds()).toBe(500)
  })

  // On New York's clock these are 20:59 and 01:00 on 5 March, 20:30 on 4 March, and midnight as 6
  // March begins.
  it.each([
    ['the same hour', '2024-03-06T01:59:00Z', true, true],
    ['earlier that day', '2024-03-05T06:00:00Z', true, false],
    ['that hour of the day before', '2024-03-05T01:30:00Z', false, false],
    ['the next day there', '2024-03-06T05:00:00Z', false, false],
  ])('finds the day and hour of the zone: %s', (_case, text, today, sameHour) => {
    // The zone passed in decides, not the clock that the date carries.
    for (const date of [new Date(text), new TZDate(text, newYork), new TZDate(text, 'Asia/Tokyo')]) {
      expect(isToday(date, newYork)).toBe(today)
      expect(isSameHourAsNow(date, newYork)).toBe(sameHour)
    }
    // Without a zone the date's own clock counts, here New York's again.
    expect(isToday(new TZDate(text, newYork))).toBe(today)
  })

  it('compares moments, whatever their clocks', () => {
    // The moment is 15 seconds past 01:30 UTC, so 01:30 is over and 01:31 still to come.
    for (const zone of [undefined, newYork, 'Asia/Tokyo']) {
      expect(isBeforeNow(new TZDate('2024-03-06T01:30:00Z', newYork), zone)).toBe(true)
      expect(isAfterNow(new Date('2024-03-06T01:30:00Z'), zone)).toBe(false)
      expect(isAfterNow(new TZDate('2024-03-06T01:31:00Z', newYork), zone)).toBe(true)
    }
  })
})

it('compares days on the clock of the zoned date, in either order', () => {
  // On New York's clock these are 23:30 and 20:00 on 5 March, then 09:00 on 6 March. In UTC all
  // three share a day, so the wrong clock would show.
  const lateInNewYork = new TZDate('2024-03-06T04:30:00Z', 'America/New_York')
  const sameEvening = new Date('2024-03-06T01:00:00Z')
  const nextMorning = new Date('2024-03-06T14:00:00Z')
  expect([isSameDate(lateInNewYork, sameEvening), isSameDate(sameEvening, lateInNewYork)]).toEqual([
    true,
    true,
  ])
  expect([isSameDate(lateInNewYork, nextMorning), isSameDate(nextMorning, lateInNewYork)]).toEqual([
    false,
    false,
  ])
  expect(isSameDate(sameEvening)).toBe(false)
})

it('compares times of day to the minute, whatever the day', () => {
  // The seconds don't count: 10:15:59 is before 10:20, though a day later, and not after 10:15.
  const [monday, sunday] = [new Date(2024, 2, 4, 10, 15, 59), new Date(2024, 2, 3, 10, 20)]
  expect([isTimeBefore(monday, sunday), isTimeAfter(sunday, monday)]).toEqual([true, true])
  expect(isTimeAfter(monday, new Date(2024, 2, 4, 10, 15))).toBe(false)
})
