import { changeOn, countOn, stockOn } from '../../series.ts'
import type { Account } from './accounts.ts'

/**
 * A figure over some days, or nothing if they give none. A timeline asks it for one day at a time and an
 * aggregation for all of them at once, so the two can't disagree.
 */
export type Measure = (account: Account, days: string[]) => number | undefined

export const rounded = (value: number) => Math.round(value * 100) / 100

export const sumOf = <T>(items: T[], amount: (item: T) => number) =>
  items.reduce((sum, item) => sum + amount(item), 0)

export function tally(keys: (string | number)[]) {
  const counts: Record<string, number> = {}
  for (const key of keys) counts[key] = (counts[key] ?? 0) + 1
  return counts
}

export const daily =
  (amount: (account: Account, day: string) => number): Measure =>
  (account, days) =>
    rounded(sumOf(days, day => amount(account, day)))

const metricOf = ({ scale }: Account, name: string, typical: number) => ({ name, typical: typical * scale })

/** Something that happens about so often in a day. */
export const count = (name: string, typical: number) =>
  daily((account, day) => countOn(account.seed, metricOf(account, name, typical), day))

/** Something that is there, such as followers: the figure of the last day, and the ways in which it changed. */
export function stock(name: string, typical: number, pace?: number) {
  const metric = (account: Account) => ({ ...metricOf(account, name, typical), pace })
  const change = (account: Account, day: string) => changeOn(account.seed, metric(account), day)
  const level: Measure = (account, days) =>
    days.length ? stockOn(account.seed, metric(account), days.at(-1)!) : undefined
  const gained = daily((account, day) => change(account, day).gained)
  const lost = daily((account, day) => change(account, day).lost)
  const balance: Measure = (account, days) => gained(account, days)! - lost(account, days)!
  return { level, gained, lost, balance }
}

export const total =
  (...parts: Measure[]): Measure =>
  (account, days) =>
    sumOf(parts, part => part(account, days) ?? 0)

export const divide = (part: number, whole: number, factor = 1) =>
  whole ? rounded((part * factor) / whole) : undefined

export const ratio =
  (part: Measure, whole: Measure, factor = 1): Measure =>
  (account, days) =>
    divide(part(account, days) ?? 0, whole(account, days) ?? 0, factor)

/** Figures that only some accounts have. For the others the service knows the metric, but has no data. */
export const onlyIf = (has: (account: Account) => boolean, measures: Record<string, Measure>) =>
  Object.fromEntries(
    Object.entries(measures).map(([name, measure]): [string, Measure] => [
      name,
      (account, days) => (has(account) ? measure(account, days) : undefined),
    ]),
  )
