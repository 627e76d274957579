/*
 * Checks the planner's date arithmetic from end to end: the ranges to load, the moments at which a
 * brand's days begin, the hours shown in a day, the filling of a month's weeks and the reuse of
 * filtered records. The cases lean on days when clocks change and on ends of months, where adding
 * a fixed number of hours or days would go wrong.
 */
import { TZDate } from '@date-fns/tz'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { toDayKey } from '@/services/range/dateTimeInfo.mappers'
import { aPost } from '@/test/builders'
import { getMonthSurroundings, splitIntoMonths } from '../calendar/month'
import { getShownHours } from '../day/hours'
import { createDayFilter, toPostFilter } from '../filters/post-filter'
import { getDayBasedSchedulerHandler, monthBasedSchedulerHandler } from '../scheduler-section.helpers'
import { getPlannerDays, toCalendarDay } from './days'

const NEW_YORK = 'America/New_York'
/**
 * Noon on the device's clock, far enough from midnight that a clock change there can't move it to
 * another day.
 */
const plain = (key: string) => new Date(`${key}T12:00:00`)

// The stubbed TZ would otherwise stay in force for the tests that follow.
afterEach(() => vi.unstubAllEnvs())

describe('ranges', () => {
  it.each([
    ['agenda', getDayBasedSchedulerHandler(7, 7), '03-24 03-30, 03-31 04-06, 04-07 04-13'],
    ['day view', getDayBasedSchedulerHandler(1, 3), '03-30 03-30, 03-31 04-02, 04-03 04-05'],
    ['calendar', monthBasedSchedulerHandler, '02-01 02-28, 03-01 04-30, 05-01 05-31'],
  ])('of the %s meet without a gap', (_view, handler, expected) => {
    // The last day of a month with 31 days, so that the calendar's step to a shorter month is
    // covered as well.
    const first = handler.getInitRange(plain('2030-03-31'))
    const ranges = [handler.getPreviousRange(first.start), first, handler.getNextRange(first.end)]
    // Cuts the year off: "2030-03-31" becomes "03-31".
    const texts = ranges.map(({ start, end }) => [start, end].map(day => toDayKey(day).slice(5)).join(' '))
    expect(texts.join(', ')).toBe(expected)
  })
})

// Santiago and Beirut change their clocks at midnight.
describe.each(['Asia/Tokyo', 'Europe/Madrid', 'America/Santiago', 'Asia/Beirut'])(
  'on a device in %s',
  device => {
    it.each([NEW_YORK, 'Australia/Sydney', 'America/Santiago'])(
      'every day of %s begins when its clock says so',
      zone => {
        vi.stubEnv('TZ', device)
        // Swedish dates are written like the keys, as in "2030-05-01", so the two can be compared
        // as texts.
        const dayThere = new Intl.DateTimeFormat('sv', { timeZone: zone })
        const days = getPlannerDays({ start: plain('2030-01-01'), end: plain('2030-12-31') }, zone)
        // 2030 is no leap year, so a day that was skipped or came twice would change the count.
        expect(days).toHaveLength(365)
        // A day is right when its moment falls on it in the brand's zone, the millisecond before
        // still falls on another day, and the way back to a plain date gives the same key.
        const wrong = days.filter(
          ({ key, date }) =>
            dayThere.format(+date) !== key ||
            dayThere.format(+date - 1) === key ||
            toDayKey(toCalendarDay(date)) !== key,
        )
        expect(wrong).toEqual([])
      },
    )
  },
)

describe('the hours of a day', () => {
  it.each([
    [
      'that is over are those with posts',
      '2030-05-01',
      '2030-05-03T00:00Z',
      ['13:30', '18:00', '18:59'],
      '9:1 14:2',
    ],
    ['under way begin at the present one', '2030-05-01', '2030-05-02T02:10Z', ['13:30'], '9:1 22:0 23:0'],
    ['in spring lack one', '2030-03-10', '2030-03-12T00:00Z', ['06:59', '07:00'], '1:1 3:1'],
    [
      'in autumn have one twice',
      '2030-11-03',
      '2030-11-05T00:00Z',
      ['05:30', '06:30', '07:30'],
      '1:1 1:1 2:1',
    ],
  ])('%s', (_case, key, now, times, expected) => {
    // The times are in UTC and the posts carry New York's clock: in May 13:30 becomes 9:30, and
    // both 18:00 and 18:59 fall into the hour from 14.
    const posts = times.map(time => aPost({ date: new TZDate(`${key}T${time}Z`, NEW_YORK) }))
    const [day] = getPlannerDays({ start: plain(key), end: plain(key) }, NEW_YORK, new Map([[key, posts]]))
    const hours = getShownHours(day!, Date.parse(now))
    // Each hour reads as "hour:posts". On 3 November 05:30 and 06:30 UTC are both 1:30 in New
    // York, which gives "1:1" twice, while on 10 March 07:00 UTC is already 3:00.
    expect(hours.map(hour => `${hour.start.getHours()}:${hour.posts.length}`).join(' ')).toBe(expected)
  })
})

it.each([
  ['2026-02-10', 0, [], []],
  ['2026-02-10', 1, [26, 27, 28, 29, 30, 31], [1]],
  ['2030-05-31', 0, [28, 29, 30], [1]],
] as const)(
  'the month of %s, with weeks from day %i, is filled up',
  (key, weekStartsOn, leading, trailing) => {
    // The range covers two months, and the first is the one examined. February 2026 runs from a
    // Sunday to a Saturday, so it needs no filling until weeks begin on Monday.
    const [month] = splitIntoMonths(
      getPlannerDays(monthBasedSchedulerHandler.getInitRange(plain(key)), NEW_YORK),
    )
    expect(getMonthSurroundings(month!, weekStartsOn)).toMatchObject({ leading, trailing })
  },
)

it('filtered days and their months stay the same records until their posts change', () => {
  const posts = [aPost({ networks: ['facebook'] }), aPost({ networks: ['instagram'] })]
  const range = monthBasedSchedulerHandler.getInitRange(plain('2030-05-01'))
  const days = getPlannerDays(range, NEW_YORK, new Map([['2030-05-10', posts]]))
  const filterDay = createDayFilter(toPostFilter({ networks: ['facebook'] }))
  const before = splitIntoMonths(days.map(filterDay))

  // A single day in June gets a new record, while those of May are passed on as they are.
  const changed = days.map(day => (day.key === '2030-06-10' ? { ...day, posts } : day))
  const [may, june] = splitIntoMonths(changed.map(filterDay), before)
  // Compares identity, not content: an equal copy of May would fail here.
  expect(may).toBe(before[0])
  expect(june![9]!.posts).toEqual([posts[0]])
})
