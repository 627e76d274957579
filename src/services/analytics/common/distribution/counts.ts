import type { DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import type { Count } from './models'

export type Entry = Count & { key: string }

/** In the order of the answer, which may bring its numbers as text. */
export const entriesOf = (raw: DistributionRaw): Entry[] =>
  Object.entries(raw || {}).map(([key, value]) => ({ key, value: Number(value) }))

/** The largest first; equal ones stay in the order of the answer. */
export const countsOf = (raw: DistributionRaw): Entry[] =>
  entriesOf(raw).sort((one, other) => other.value - one.value)

/** Entries that a list then leaves out count towards the total, so its shares may add up to less than 100. */
export function sharesOf(raw: DistributionRaw): Entry[] {
  const entries = countsOf(raw)
  const total = entries.reduce((sum, { value }) => sum + value, 0)
  return entries.map(entry => ({ ...entry, percent: total && (entry.value * 100) / total }))
}
