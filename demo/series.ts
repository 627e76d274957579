import { fraction } from './hash.ts'

/** What is measured, and about how much of it there is in a day, or at the end of one for a stock. */
export interface Metric {
  name: string
  typical: number
}

const DAY = 24 * 60 * 60 * 1000
const dayNumber = (day: string) => Date.parse(day) / DAY

/** All days from the first to the last, as `yyyy-MM-dd`. */
export function daysBetween(first: string, last: string): string[] {
  const count = Math.max(0, dayNumber(last) - dayNumber(first) + 1)
  return Array.from({ length: count }, (_, index) =>
    new Date(Date.parse(first) + index * DAY).toISOString().slice(0, 10),
  )
}

/** How large a brand is beside others: 0.5 to 1.5. */
const size = (brandId: number) => 0.5 + fraction(`size/${brandId}`)

/** What happened on a day: livelier at the end of the week, never nothing. */
export function countOn(brandId: number, { name, typical }: Metric, day: string): number {
  const weekday = new Date(day).getUTCDay()
  const rhythm = [1.1, 0.8, 0.85, 0.95, 1, 1.25, 1.3][weekday]!
  const chance = 0.6 + 0.8 * fraction(`${brandId}/${name}/${day}`)
  return Math.max(1, Math.round(typical * size(brandId) * rhythm * chance))
}

/** A stock at the end of a day, such as followers: it grows slowly, with better and worse weeks. */
export function stockOn(brandId: number, { name, typical }: Metric, day: string): number {
  const years = (Date.parse(day) - Date.parse('2025-01-01')) / (365 * DAY)
  const phase = 2 * Math.PI * fraction(`phase/${brandId}/${name}`)
  const growth = 1.12 ** years * (1 + 0.01 * Math.sin(phase + (years * 365) / 9))
  return Math.max(1, Math.round(typical * size(brandId) * growth))
}

/** How a stock changed since the day before: `gained - lost` is exactly the difference. */
export function changeOn(brandId: number, metric: Metric, day: string) {
  const before = new Date(Date.parse(day) - DAY).toISOString().slice(0, 10)
  const balance = stockOn(brandId, metric, day) - stockOn(brandId, metric, before)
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
