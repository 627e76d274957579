/*
 * Checks the order and the totals of the summaries, and what `loadSeries` gives for a hidden
 * series and for one without a usable value.
 */
import { expect, it } from 'vitest'
import { sum } from '@/services/analytics/common/timeline/aggregations'
import { series } from '@/services/analytics/common/timeline/series'
import { byValueDesc, loadSeries, totalsOf } from './timeline-series'

it('orders by value, ties as given, those without one last', () => {
  // The two values of 20, at 1 and 4, keep their order, and -5 still comes before the missing
  // ones.
  const summaries = [8, 20, -5, undefined, 20, undefined].map((value, index) => ({ value, index }))
  expect(byValueDesc(summaries).map(summary => summary.index)).toEqual([1, 4, 0, 2, 3, 5])
})

it('adds up the values, and the previous ones where there is a trend', () => {
  const summaries = [{ value: 10, trendAbsolute: 0 }, { value: 5, trendAbsolute: 1 }, { value: 7 }, {}]
  // The previous total is (10 - 0) + (5 - 1) = 14; the 7 has no trend and counts only towards the
  // 22.
  expect(totalsOf(summaries)).toEqual({ total: 22, previousTotal: 14 })
})

it('gives an invisible series no points, and one without any value no figure', async () => {
  const date = new Date()
  const handler = (key: string, value: number) => series(key, async () => [{ date, value }], sum)
  // The hidden series still gets its figure of 3, while `NaN` ends as `undefined` and no longer
  // counts as loading.
  const providers = [{ handler: handler('hidden', 3), visible: false }, { handler: handler('unknown', NaN) }]

  const load = loadSeries(providers, { start: date, end: date }, undefined, false)
  await load.drawable
  await expect
    .poll(() => load.series)
    .toMatchObject([
      { data: [], value: 3 },
      { data: [{ value: NaN }], value: undefined, loadingValue: false },
    ])
})
