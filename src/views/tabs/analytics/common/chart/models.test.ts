/*
 * Checks how a dataset becomes legend entries with percentages, and how those entries become the
 * slices of a doughnut.
 */
import { expect, it } from 'vitest'
import { getSlices } from '@/components/charts/wrappers/doughnut'
import { type Distribution, entriesOf } from './models'

// A count of 1 in a total of 4 gives 25. A total of 0 becomes the share itself, so nothing is
// divided by 0.
it.each([
  ['counts get their share of the total', { a: 1, b: 3 }, false, [25, 75]],
  ['counts of nothing get no share', { a: 0, b: 0 }, false, [0, 0]],
  ['counts may come as text', { a: '10', b: '30' }, false, [25, 75]],
  ['percentages stay as they are', { a: 12.5, b: 30 }, true, [12.5, 30]],
])('%s', (_case, dataset, isPercent, percents) => {
  expect(entriesOf(dataset as Distribution, isPercent).map(({ percent }) => percent)).toEqual(percents)
})

// With two colours the last slice gathers what is left: 3 + 2 gives "Others 5".
it.each([
  [3, ['a 5', 'b 3', 'c 2']],
  [2, ['a 5', 'Others 5']],
])('a doughnut of %i colours has the slices %j', (max, slices) => {
  const entries = entriesOf({ a: 5, b: 3, c: 2 }, false)
  expect(getSlices(entries, max, 'Others').map(({ label, value }) => `${label} ${value}`)).toEqual(slices)
})
