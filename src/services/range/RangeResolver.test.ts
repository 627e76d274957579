/*
 * Checks which days the range shortcuts cover, how months are generated, and what becomes of a
 * stored choice on another device or when it can't be resolved. Where the result depends on the
 * current day, the test passes that day in, so the real date doesn't matter.
 */
import { format } from 'date-fns'
import { afterEach, expect, it, vi } from 'vitest'
import { getDateFromShortcut } from './DateResolver'
import type { DateRange, RangeConfig } from './models'
import {
  getDateRangeFromRangeConfig,
  getDateRangeFromShortcut,
  getPreviousMonthsRangeShortcuts,
  getRangeShortcutFromKey,
  getSurroundingMonthsDatesShortcuts,
} from './RangeResolver'

// Without this, the stubbed zone and the silenced console would carry over into the tests that
// follow.
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
})

/** The days of a range that must run from the first moment of its first day to the last of its last. */
function days({ start, end }: DateRange) {
  // Checked here, so that a test comparing days also covers the times at both ends.
  expect([format(start, 'HH:mm:ss.SSS'), format(end, 'HH:mm:ss.SSS')]).toEqual([
    '00:00:00.000',
    '23:59:59.999',
  ])
  return `${format(start, 'yyyy-MM-dd')} ${format(end, 'yyyy-MM-dd')}`
}

// The days are chosen for their edges. On the first of a month `currentMonth` still shows the
// month of yesterday, and 31 May less three months has to end up on 28 February.
it.each([
  ['yesterday', '2024-03-01', '2024-02-29 2024-02-29'],
  ['lastWeek', '2024-03-11', '2024-03-04 2024-03-10'],
  ['currentMonth', '2024-03-15', '2024-03-01 2024-03-14'],
  ['currentMonth', '2024-03-01', '2024-02-01 2024-02-29'],
  ['last30Days', '2024-04-10', '2024-03-11 2024-04-09'],
  ['previousMonth', '2024-01-31', '2023-12-01 2023-12-31'],
  ['last3Months', '2023-06-01', '2023-02-28 2023-05-31'],
  ['last6Months', '2024-06-01', '2023-11-30 2024-05-31'],
  ['last12Months', '2024-03-01', '2023-02-28 2024-02-29'],
  ['1WeekFromToday', '2024-03-28', '2024-03-28 2024-04-04'],
  ['previousCurrentNextMonth', '2024-01-31', '2023-12-01 2024-02-29'],
])('%s on %s', (key, today, range) => {
  const shortcut = getRangeShortcutFromKey(key)!
  // One minute past midnight, so a start that wasn't cut to the beginning of its day would show.
  expect(days(getDateRangeFromShortcut(shortcut, new Date(`${today}T00:01`)))).toBe(range)
})

it('lists the whole months before the current one, latest first', () => {
  // From the 31st, going back by months clamps to 29 February on the way; no month may be skipped
  // or repeated by that.
  const months = getPreviousMonthsRangeShortcuts(10, new Date(2024, 2, 31, 12))
  expect(months.map(({ key }) => key).join()).toBe(
    '202402,202401,202312,202311,202310,202309,202308,202307,202306,202305',
  )
  // Resolved without a `now`: a generated month stays February 2024 whenever the test runs.
  expect(days(getDateRangeFromShortcut(months[0]!))).toBe('2024-02-01 2024-02-29')
  expect(getPreviousMonthsRangeShortcuts(0)).toEqual([])
})

it("gives the first days of the surrounding months on the asking clock's own calendar", () => {
  const months = getSurroundingMonthsDatesShortcuts(15, new Date(2024, 5, 20, 2, 35, 9))
  expect(months).toHaveLength(15)
  // Fifteen entries reach seven months to either side of June 2024.
  expect([months[0]!.key, months[14]!.key]).toEqual(['202311', '202501'])
  for (const zone of [undefined, 'Pacific/Honolulu', 'Pacific/Auckland']) {
    const date = getDateFromShortcut(months[0]!, zone)
    expect(format(date, 'yyyy-MM-dd HH:mm:ss')).toBe('2023-11-01 02:35:00')
  }
})

it.each(['Europe/Madrid', 'Europe/London', 'Pacific/Honolulu', 'Pacific/Auckland'])(
  'keeps the days of a fixed range that was stored in Madrid on a device in %s, also beside a shortcut',
  zone => {
    // Has to precede the resolving, which reads the days by the device's clock.
    vi.stubEnv('TZ', zone)
    // The offsets differ because Madrid changes its clocks on 31 March. As a moment, the start
    // would be 13:00 on 29 February in Honolulu.
    const fixedRange = { start: '2024-03-01T00:00:00+01:00', end: '2024-03-31T23:59:59+02:00' }
    const range = getDateRangeFromRangeConfig({ fixedRange, rangeShortcutKey: 'yesterday' })
    expect(days(range)).toBe('2024-03-01 2024-03-31')
  },
)

it.each<[string, RangeConfig]>([
  ['nothing', {}],
  ['an unknown key', { rangeShortcutKey: 'someday' }],
  ['a generated month', { rangeShortcutKey: '202301' }],
  ['damaged dates', { fixedRange: { start: 'x', end: '2024-03-31T23:59:59+02:00' } }],
])('falls back to the last 30 days for %s', (_case, config) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(days(getDateRangeFromRangeConfig(config, new Date(2024, 3, 10)))).toBe('2024-03-11 2024-04-09')
  expect(warn).toHaveBeenCalledOnce()
  // The last call is its list of arguments, so the message must be one of them in full, at
  // whatever position.
  expect(warn.mock.lastCall).toContain(`Cannot resolve range: ${JSON.stringify(config)}`)
})
