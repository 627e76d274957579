/*
 * Checks the arithmetic behind the timeline chart without drawing one: how far it pans, which days
 * and values are labelled, and what a tap lists. The ranges are built in local time, as the axis
 * code works with local days and months.
 */
import { eachDayOfInterval, format } from 'date-fns'
import { expect, it } from 'vitest'
import type { TimelineDataset } from '@/services/analytics/common/timeline/models'
import { labelledTicks, limitsOf } from './time-axis'
import { valueLabel, valuesAt } from './timeline-configuration'

/**
 * A count past 31 rolls over into later months: 40 ends on November 9. The end is the last
 * millisecond of its day, so the difference in full days is one less than the count.
 */
const days = (count: number) => ({
  start: new Date(2023, 9, 1),
  end: new Date(2023, 9, count, 23, 59, 59, 999),
})

// Two days differ by one full day, which gives 1 + floor((4 - 1) / 2) = 2 days of margin. From
// four days on, one is left.
it.each([
  [2, 2],
  [3, 2],
  [4, 1],
  [30, 1],
])('a range of %d days can be panned %d beyond its ends', (count, margin) => {
  const { start, end } = days(count)
  const { min, max } = limitsOf({ start, end }, 'days')
  expect([start.getTime() - min, max - end.getTime()]).toEqual([margin * 86_400_000, margin * 86_400_000])
})

// With the margins, 40 days become 42, and 80 pixels of 360 cover 9.3 of them, so each tenth day
// from October 1 qualifies. October 1 itself is too close to the edge. For a year the step is 82
// days, which turns into the first of each third month.
it.each([
  [7, 360, 'Oct 1, Oct 3, Oct 5, Oct 7'],
  [40, 360, 'Oct 11, Oct 21, Oct 31'],
  [365, 360, 'Jan 1, Apr 1, Jul 1'],
])('%d days in %d pixels are labelled %s', (count, width, labels) => {
  const { min, max } = limitsOf(days(count), 'days')
  const labelled = labelledTicks({ min, max, width }, days(count).start, 'days')
  const kept = eachDayOfInterval({ start: min, end: max }).filter(day => labelled({ value: day.getTime() }))
  expect(kept.map(day => format(day, 'MMM d')).join(', ')).toBe(labels)
})

// One value that abbreviating would round makes the whole axis write its numbers out: 12,402 is no
// multiple of 10, and 1,205,000 none of 10,000.
it.each([
  [[0, 5000, 10_000], '0 5K 10K'],
  [[12_400, 12_402, 12_404], '12,400 12,402 12,404'],
  [[1_200_000, 1_205_000], '1,200,000 1,205,000'],
  [[0, 0.5, 1], '0 0.5 1'],
])('the values %j are labelled %s', (values, labels) => {
  const ticks = values.map(value => ({ value }))
  expect(values.map(value => valueLabel(value, ticks)).join(' ')).toBe(labels)
})

it('a tapped day lists every series with a point on it, at any hour, losses in pink', () => {
  const one = (name: string, date: Date, value: number, active = true): TimelineDataset => ({
    name,
    type: 'bar',
    hexColor: '#5c90a8',
    active,
    visible: true,
    data: [{ date, value }],
  })
  const datasets = [
    one('loss', new Date(2023, 9, 5, 12), -5),
    one('next day', new Date(2023, 9, 6), 1),
    one('switched off', new Date(2023, 9, 5, 3), 0, false),
  ]
  expect(valuesAt(new Date(2023, 9, 5, 12), datasets, 'days', false).data).toEqual([
    { name: 'loss', color: '#c65880', value: -5 },
    { name: 'switched off', color: '#5c90a8', value: 0 },
  ])
})
