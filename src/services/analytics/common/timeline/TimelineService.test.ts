/*
 * Checks the way from raw timeline to reported figures: points are read and sorted, the previous
 * period is dated, two figures make a trend, and whole runs are played through with fake handlers.
 * A run collects what each listener hears under the position of its handler, so both the values
 * and the number of reports are tested. Most runs use November 2023 and tell the current period
 * from the previous one by its end alone. Timezone, clock and spies are changed per case and put
 * back afterwards.
 */
import { format, startOfDay, subDays } from 'date-fns'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { addAggregationToTrend, apiCall, avg, last, ratio, sum } from './aggregations'
import type { DataHandler, FirstOrderHandler, TimelineHandler, TimelineRaw } from './models'
import { series } from './series'
import { mapTimelineRawToTimelinePoints } from './timeline.mappers'
import { TimelineService, timelineService } from './TimelineService'
import { computeTrend } from './trend'

/**
 * Without an offset these texts are read as local time, so the same call gives other instants once
 * TZ is stubbed.
 */
const days = (first: string, final: string) => ({
  start: new Date(`${first}T00:00:00.000`),
  end: new Date(`${final}T23:59:59.999`),
})
const NOVEMBER = days('2023-11-01', '2023-11-30')

beforeEach(() => {
  // Failing handlers are part of the cases, and what they log would only clutter the output.
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'warn').mockReturnValue()
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
})

describe('a raw timeline', () => {
  // Both ends belong to the range: a point exactly at `start` or `end` stays, while one a
  // millisecond further out is dropped.
  const [start, end] = [NOVEMBER.start.getTime(), NOVEMBER.end.getTime()]
  const at = (time: number | string, value?: string): TimelineRaw[number] => [String(time), value]

  // The time 20231101, taken as milliseconds, lies on 1 January 1970 and not in November, whereas
  // a "0" at a real time is a value like others. A readable time with an unreadable value keeps
  // its point as NaN; an unreadable time loses it.
  it.each<[string, TimelineRaw | '', number[]]>([
    ['the mark for no data', [at('20231101', '0')], []],
    ['an empty text', '', []],
    ['a real 0 alone', [at(start, '0')], [0]],
    ['any order', [at(end, '3'), at(start, '1.5'), at(start + 1, '-2')], [1.5, -2, 3]],
    ['points just outside', [at(start - 1, '1'), at(start, '2'), at(end + 1, '3')], [2]],
    ['an unreadable time', [at(end, '2'), at('NaN', '9'), at(start, '1')], [1, 2]],
    ['missing and odd values', [at(start), at(start + 1, 'x'), at(end, '7 px')], [NaN, NaN, 7]],
  ])('with %s', (_case, raw, values) => {
    // The values are compared in sequence, which also proves the sorting by time. `toEqual` takes
    // NaN as equal to NaN.
    expect(mapTimelineRawToTimelinePoints(raw, NOVEMBER).map(point => point.value)).toEqual(values)
  })
})

describe('the previous period', () => {
  // The rows include days of 23 and 25 hours and a leap day, where counting in blocks of 24 hours
  // could land on the wrong date. The 365 days from 2024-03-01 are preceded by 365 that end on 29
  // February.
  it.each([
    ['Europe/Madrid', '2023-11-15', '2023-11-15', '2023-11-14', '2023-11-14'],
    ['Europe/Madrid', '2023-11-01', '2023-11-30', '2023-10-02', '2023-10-31'],
    ['Europe/Madrid', '2023-12-01', '2023-12-19', '2023-11-12', '2023-11-30'],
    ['Europe/Madrid', '2023-10-29', '2023-10-29', '2023-10-28', '2023-10-28'],
    ['Europe/Madrid', '2023-10-23', '2023-10-29', '2023-10-16', '2023-10-22'],
    ['Europe/Madrid', '2024-03-25', '2024-03-31', '2024-03-18', '2024-03-24'],
    ['America/Los_Angeles', '2023-11-01', '2023-11-30', '2023-10-02', '2023-10-31'],
    ['Pacific/Auckland', '2024-03-01', '2025-02-28', '2023-03-02', '2024-02-29'],
  ])('in %s of %s to %s is %s to %s', (zone, first, final, previousFirst, previousFinal) => {
    // The zone has to be set before `days` is called, because that is where the local midnights
    // are worked out.
    vi.stubEnv('TZ', zone)
    expect(TimelineService.getPreviousDateRange(days(first, final))).toEqual(
      days(previousFirst, previousFinal),
    )
  })

  it('keeps its length after a first day whose midnight the clocks skip', () => {
    vi.stubEnv('TZ', 'America/Santiago')
    // Midnight of 3 September doesn't exist there, so the range starts at 01:00. Up to the end of
    // 9 September that is six full days; six days back from 2 September is 27 August, and the
    // start of that day is 00:00 again.
    const { start, end } = TimelineService.getPreviousDateRange(days('2023-09-03', '2023-09-09'))
    expect([start, end].map(date => format(date, 'MM-dd HH:mm'))).toEqual(['08-27 00:00', '09-02 23:59'])
  })
})

// The percentage is relative to the previous value: -3 against 150 is -2. Against -10 it comes out
// negative although the value rose, so the direction follows the absolute change. A 0 on either
// side gives no trend.
it.each([
  [15, 10, { absolute: 5, percent: 50, trend: 'Upward' }],
  [147, 150, { absolute: -3, percent: -2, trend: 'Downward' }],
  [10, 10, { absolute: 0, percent: 0, trend: 'Steady' }],
  [5, -10, { absolute: 15, percent: -150, trend: 'Upward' }],
  [0, 10, undefined],
  [10, 0, undefined],
  [NaN, 10, undefined],
  [10, Infinity, undefined],
  [10, undefined, undefined],
])('the trend of %d against %d', (value, previous, trend) => {
  expect(computeTrend(value, previous)).toEqual(trend)
})

describe('a run', () => {
  // Ranges in these runs may start on different days, but the current one ends with November and
  // the previous one earlier.
  const isCurrent = (range: { end: Date }) => range.end >= NOVEMBER.end
  // All points carry the first day of their range, so these series suit cases where only values
  // and their number matter. Cases about single days use `daily`.
  const values =
    (now: number[], before: number[] = []): DataHandler =>
    async range =>
      (isCurrent(range) ? now : before).map(value => ({ date: range.start, value }))
  // Without a second body both periods get the same answer, and the change is 0.
  const answering =
    <Body>(now: Body, before = now) =>
    async (range: { end: Date }) => ({ status: 200, data: isCurrent(range) ? now : before })
  const refused = () => Promise.reject(new Error('refused'))
  // Unlike `refused`, this throws before there is any promise to reject.
  const throwing = () => {
    throw new Error('thrown')
  }

  /** For each handler what was reported: the number of points, the figures, the changes. */
  async function run(handlers: TimelineHandler[], computeTrends = true, range = NOVEMBER) {
    // Lists rather than single values, so that a second report, or none at all, shows up in the
    // comparison.
    const reports = handlers.map(() => ({
      points: [] as number[],
      figures: [] as unknown[],
      changes: [] as unknown[],
    }))
    timelineService.processTimelineDataProviders(
      range,
      undefined,
      computeTrends,
      handlers,
      (index, points) => reports[index]!.points.push(points.length),
      (index, aggregation) => reports[index]!.figures.push(aggregation?.value),
      (index, trend) => reports[index]!.changes.push(trend?.absolute),
    )
    // Every handler here settles without a timer.
    await new Promise(resolve => setImmediate(resolve))
    return reports
  }

  const none = values([])
  // The expected figures come from these values. Cost over views is 5 / 2000 * 1000 = 2.5, before
  // that 4 / 4000 * 1000 = 1, so the change is 1.5. Followers fell from 100 to 85, so lost plus
  // that change is 40 - 15 = 25, or 55 with the multiplier -1. The series zero has a figure but no
  // trend.
  const inputs = [
    series('cost', values([2, 3], [4]), sum),
    series('views', values([2000], [4000]), sum),
    series('zero', values([0], [0]), sum),
    series('followers', values([90, 85], [100]), last),
    series('lost', values([40], [1]), sum),
    series('empty', none, sum),
  ]
  // There is no handler of the first order, so the only figure reported is the ratio.
  const second = (...given: Parameters<typeof ratio>) =>
    series('own', none, undefined, { second: ratio(...given) })
  // The trend is compared before the third order is reached, and with no earlier figure under this
  // key it is undefined.
  const third = (...given: Parameters<typeof addAggregationToTrend>) =>
    series('own', none, undefined, { third: addAggregationToTrend(...given) })

  it.each<[string, TimelineHandler, number | undefined, number | undefined]>([
    ['a sum', series('own', values([1, 2, 3], [4]), sum), 6, 2],
    ['a sum with late days', series('own', values([1, 2, NaN], [4, NaN]), sum), 3, -1],
    ['a sum of nothing', series('own', values([], [4]), sum), undefined, undefined],
    ['a sum without any value', series('own', values([NaN], [4]), sum), undefined, undefined],
    ['a last value before late days', series('own', values([3, 5, NaN], [9, 6, NaN]), last), 5, -1],
    ['a mean beside late days', series('own', values([2, 4, NaN], [1, NaN]), avg), 3, 2],
    ['a figure of the service', series('own', refused, apiCall(answering(1.25, 1))), 1.25, 0.25],
    ['a figure that comes as text', series('own', refused, apiCall(answering('1.25', '1'))), 1.25, 0.25],
    ['an empty answer', series('own', none, apiCall(answering(''))), undefined, undefined],
    [
      'a field of an answer',
      series(
        'own',
        none,
        apiCall(answering({ own: 7 }), (_key, body) => body.own),
      ),
      7,
      0,
    ],
    ['a refused figure', series('own', values([1]), apiCall(refused)), undefined, undefined],
    ['a ratio, listed before its inputs', second('cost', 'views', 1000), 2.5, 1.5],
    ['a ratio of 0', second('zero', 'views'), 0, undefined],
    ['a ratio to 0', second('cost', 'zero'), undefined, undefined],
    ['a ratio to an empty series', second('cost', 'empty'), undefined, undefined],
    ['a ratio of an unknown series', second('other', 'views'), undefined, undefined],
    ['a ratio of itself', second('own', 'views'), undefined, undefined],
    ['an addition, which has no trend', third('lost', 'followers'), 25, undefined],
    ['an addition with a multiplier', third('lost', 'followers', -1), 55, undefined],
    ['an addition without a trend to add', third('lost', 'zero'), undefined, undefined],
  ])('reports %s', async (_case, handler, figure, change) => {
    // The handler under test stands first, so it must find inputs that are listed after it. The
    // match ignores the points but requires exactly one figure and one change.
    const [own] = await run([handler, ...inputs])
    expect(own).toMatchObject({ figures: [figure], changes: [change] })
  })

  describe('compares a sum without the days that are still to come', () => {
    /** The days of a period, each with its value: "-" is a day that the service leaves out, "x" one without value. */
    const daily =
      (now: string, before: string): DataHandler =>
      async range =>
        [...(isCurrent(range) ? now : before)].flatMap((value, index, { length }) =>
          value === '-' ? [] : { date: subDays(range.end, length - 1 - index), value: Number(value) },
        )

    /** By how much the last days of November differ from as many before them. */
    async function changeOf(now: string, before: string, summary = sum) {
      // The length of the text sets the length of the period: seven characters start it on 24
      // November, and the previous period becomes the seven days before.
      const range = { ...NOVEMBER, start: startOfDay(subDays(NOVEMBER.end, now.length - 1)) }
      const [own] = await run([series('own', daily(now, before), summary)], true, range)
      return own!.changes
    }

    // With two late days, 2 * 5 = 10 is compared with "22222" of "2222299", so the change is 0.
    // Where the gap isn't accepted as late, the whole previous period counts: "222----" gives 6 -
    // 14 = -8. Only sums are shortened: the last value is 6 - 9, and the mean 4 - 21 / 7.
    it.each<[string, string, string, string, number | undefined, FirstOrderHandler?]>([
      ['two late days', '12-01T12:00', '22222--', '2222299', 0],
      ['late days with a mark', '12-01T12:00', '22222xx', '2222299', 0],
      ['three late days up to today', '11-30T12:00', '2222---', '2222999', 0],
      ['days of 0', '12-01T12:00', '2222200', '2222222', -4],
      ['more than three days', '12-01T12:00', '222----', '2222222', -8],
      ['a gap before the last day', '12-01T12:00', '2222--2', '2222222', -4],
      ['empty days after others without any', '12-01T12:00', '1-12---', '-1-2-2-', -1],
      ['a period that was over before yesterday', '12-02T12:00', '22222--', '2222222', -4],
      ['nothing left to compare with', '12-01T12:00', '22222--', '-----22', undefined],
      ['no value at all', '12-01T12:00', 'xx', '22', undefined],
      ['a last value', '12-01T12:00', '23456--', '1111119', -3, last],
      ['a mean', '12-01T12:00', '44444--', '1111188', 1, avg],
    ])('%s', async (_case, time, now, before, change, summary) => {
      // Only the date is faked; `run` waits on a real `setImmediate` and would hang if that were
      // replaced too.
      vi.useFakeTimers({ now: new Date(`2023-${time}`), toFake: ['Date'] })
      expect(await changeOf(now, before, summary)).toEqual([change])
    })

    it.each([
      ["the brand's yesterday", 'America/New_York', '12-02T03:00'],
      ["the device's yesterday", 'Pacific/Auckland', '12-01T20:00'],
    ])('up to %s', async (_case, timezone, time) => {
      vi.useFakeTimers({ now: new Date(`2023-${time}`), toFake: ['Date'] })
      // The brand must be in place before the run, which reads its timezone as it starts.
      statusManager.setCurrentBrand(aBrand({ timezone }))
      // If the last day counts as late, 4 is compared with 4. If it didn't, the 9 would make the
      // change -9.
      expect(await changeOf('22-', '229')).toEqual([0])
    })
  })

  // The three ways to fail are a rejected promise, an error thrown at the call, and an answer
  // without points.
  it.each([refused, throwing, async () => undefined])(
    'goes on beside a series that fails (%#)',
    async failing => {
      expect(await run([series('bad', failing, sum), series('good', values([1, 2], [1]), sum)])).toEqual([
        { points: [0], figures: [undefined], changes: [undefined] },
        { points: [2], figures: [3], changes: [2] },
      ])
    },
  )

  it('compares the first figure of a series whose card then shows the third', async () => {
    // The sum is 5 against 2, a change of 3, and the third order then reports 5 + 3 = 8. Had the
    // trend used the replaced figure, it would not be 3.
    const handler = series('own', values([5], [2]), sum, { third: addAggregationToTrend('own', 'own') })
    expect(await run([handler])).toEqual([{ points: [1], figures: [5, 8], changes: [3] }])
  })

  it('starts both periods at once, and reports a series while another is still out', async () => {
    // This promise never settles, so anything that waited for all series would leave the fast one
    // unreported.
    const slow = vi.fn<DataHandler>(() => new Promise(() => {}))
    // Not awaited yet: the calls checked next must already have been made in the synchronous part
    // of the run.
    const running = run([series('slow', slow, sum), series('fast', values([1], [3]), sum)])
    expect(slow.mock.calls.map(([range]) => range)).toEqual([NOVEMBER, days('2023-10-02', '2023-10-31')])
    expect(await running).toEqual([
      { points: [], figures: [], changes: [] },
      { points: [1], figures: [1], changes: [-2] },
    ])
  })

  it('without trends leaves out the previous period and the third order', async () => {
    const data = vi.fn(values([1]))
    const reports = await run(
      [series('own', data, sum, { third: addAggregationToTrend('own', 'own') })],
      false,
    )
    expect(reports).toEqual([{ points: [1], figures: [1], changes: [] }])
    // A second call would be the request for the previous period.
    expect(data).toHaveBeenCalledOnce()
  })
})
