import { fraction, hash } from './hash.ts'

/** What is measured, and about how much of it there is in a day, or at the end of one for a stock. */
export interface Metric {
  name: string
  typical: number
  /** How fast a stock grows beside the brand as a whole, which is 1. */
  pace?: number
}

const DAY = 24 * 60 * 60 * 1000
export const dayNumber = (day: string) => Date.parse(day) / DAY

export const shiftDay = (day: string, days: number) =>
  new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10)

/** All days from the first to the last, as `yyyy-MM-dd`. */
export function daysBetween(first: string, last: string): string[] {
  const count = Math.max(0, dayNumber(last) - dayNumber(first) + 1)
  return Array.from({ length: count }, (_, index) => shiftDay(first, index))
}

/** How large a brand is beside others: 0.5 to 1.5. */
const size = (brandId: number) => 0.5 + fraction(`size/${brandId}`)

/** Every so many days one post of a brand gets talked about, so any month has a story to tell. */
const HIT_EVERY = 24

/** The day on the brand's own calendar of hits, the number of its latest hit, and how many days ago that was. */
export function storyOn(brandId: number, day: string) {
  const number = dayNumber(day) + (hash(`story/${brandId}`) % HIT_EVERY)
  return { number, hit: Math.floor(number / HIT_EVERY), since: number % HIT_EVERY }
}

/** How much more attention than usual a brand gets: it leaps on the day of a hit and fades within a week. */
export function buzzOn(brandId: number, day: string): number {
  const { hit, since } = storyOn(brandId, day)
  return 1 + (0.7 + 1.1 * fraction(`hit/${brandId}/${hit}`) ** 2) * Math.exp(-since / 2.5)
}

/** Slow growth around 1, with better and worse seasons. */
function growthOn(brandId: number, day: string): number {
  const { number, hit, since } = storyOn(brandId, day)
  // Half of the growth comes steadily, half in the days after a hit.
  const grown = (number + HIT_EVERY * (hit + 1 - Math.exp(-(since + 1) / 2.5))) / 2
  const years = (grown - dayNumber('2026-01-01')) / 365
  return Math.max(0.1, 1 + 0.3 * years + 0.008 * Math.sin(number / 29))
}

/** What happened on a day: livelier at the end of the week and after a hit, never nothing. */
export function countOn(brandId: number, { name, typical }: Metric, day: string): number {
  const rhythm = [1.1, 0.85, 0.88, 0.94, 1, 1.12, 1.2][new Date(day).getUTCDay()]!
  const chance = 0.88 + 0.24 * fraction(`${brandId}/${name}/${day}`)
  const usual = typical * size(brandId) * growthOn(brandId, day)
  return Math.max(1, Math.round(usual * rhythm * buzzOn(brandId, day) * chance))
}

/** A stock at the end of a day, such as followers: it grows, fastest after a hit, and on a few days it shrinks. */
export function stockOn(brandId: number, { name, typical, pace = 1 }: Metric, day: string): number {
  const wobble = 0.0009 * fraction(`${brandId}/${name}/${day}`)
  return Math.max(1, Math.round(typical * size(brandId) * (growthOn(brandId, day) ** pace + wobble)))
}

/** How a stock changed since the day before: `gained - lost` is exactly the difference. */
export function changeOn(brandId: number, metric: Metric, day: string) {
  const balance = stockOn(brandId, metric, day) - stockOn(brandId, metric, shiftDay(day, -1))
  const turnover = Math.round(
    stockOn(brandId, metric, day) * 0.001 * fraction(`lost/${brandId}/${metric.name}/${day}`),
  )
  const lost = turnover + Math.max(0, -balance)
  return { gained: balance + lost, lost }
}

/** Divides a whole number by weight: countries, ages, sources. The parts add up to it again. */
export function split<Part extends string>(
  total: number,
  weights: Record<Part, number>,
): Record<Part, number> {
  const entries = Object.entries<number>(weights)
  const whole = entries.reduce((sum, [, weight]) => sum + weight, 0)
  let weightSoFar = 0
  let given = 0
  return Object.fromEntries(
    entries.map(([part, weight]) => {
      weightSoFar += weight
      const share = Math.round((total * weightSoFar) / whole) - given
      given += share
      return [part, share]
    }),
  ) as Record<Part, number>
}
