export interface ChartEntry {
  label: string
  value: number
}

export const totalOf = (entries: ChartEntry[]) => entries.reduce((sum, { value }) => sum + value, 0)

/** At most `max` slices: where there are more entries, the last slice stands for all the rest. */
export function getSlices(entries: ChartEntry[], max: number, othersLabel: string): ChartEntry[] {
  if (entries.length <= max) return entries
  return [...entries.slice(0, max - 1), { label: othersLabel, value: totalOf(entries.slice(max - 1)) }]
}
