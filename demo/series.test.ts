// @vitest-environment node
import { expect, it } from 'vitest'
import { changeOn, countOn, daysBetween, split, stockOn } from './series.ts'

const followers = { name: 'followers', typical: 4200 }
/**
 * So small a typical value would show if some day were rounded down to 0.
 */
const clicks = { name: 'clicks', typical: 2 }
/**
 * 14 days of February and 14 of March, so the month changes between places 13 and 14.
 */
const month = daysBetween('2026-02-15', '2026-03-14')

it('lists every day once, across months', () => {
  expect(month).toHaveLength(28)
  expect(month.slice(13, 15)).toEqual(['2026-02-28', '2026-03-01'])
  // A range that ends before it begins is empty, not an error.
  expect(daysBetween('2026-03-02', '2026-03-01')).toEqual([])
})

it('has something for every day, the same each time, and its own for each brand and metric', () => {
  const series = (brandId: number, name: string) =>
    month.map(day => countOn(brandId, { name, typical: 900 }, day))
  expect(Math.min(...month.map(day => countOn(101, clicks, day)))).toBeGreaterThan(0)
  expect(series(101, 'views')).toEqual(series(101, 'views'))
  expect(series(101, 'views')).not.toEqual(series(102, 'views'))
  expect(series(101, 'views')).not.toEqual(series(101, 'reach'))
})

it('explains a stock by what was gained and lost', () => {
  for (const [index, day] of month.entries()) {
    const { gained, lost } = changeOn(101, followers, day)
    expect(Math.min(gained, lost)).toBeGreaterThanOrEqual(0)
    // The first day has none before it in the list to start from.
    if (index)
      expect(stockOn(101, followers, month[index - 1]!) + gained - lost).toBe(stockOn(101, followers, day))
  }
})

// The weights add up to 12, which divides none of these totals, and a total of 1 can't even give
// each part something. Rounding each share by itself could therefore miss the sum.
it.each([[1], [10], [4199]])('divides %i without a rest', total => {
  const parts = split(total, { ES: 5, PT: 3, FR: 3, other: 1 })
  expect(Object.values(parts).reduce((sum, part) => sum + part)).toBe(total)
  expect(Math.min(...Object.values(parts))).toBeGreaterThanOrEqual(0)
})
