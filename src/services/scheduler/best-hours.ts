import type { BestTimesRaw } from '@/api/v1/PlannerRepository'
import type { BestHours } from '@/services/scheduler/models'
import type { ConnectionKind, NetworkKey } from '@/services/settings/brand/models'

/** Where a network has best hours for some kinds of connection only, those kinds are listed. */
export const BEST_HOURS_SUPPORTED_NETWORKS: ReadonlyMap<NetworkKey, readonly ConnectionKind[] | undefined> =
  new Map<NetworkKey, ConnectionKind[] | undefined>([
    ['twitter', undefined],
    ['facebook', undefined],
    ['instagram', undefined],
    ['tiktok', ['company']],
  ])

/** The week's worst hour gets 0 and its best 100. Nothing where the service had too little data. */
export function mapBestTimesRawToBestHours(raw?: BestTimesRaw): BestHours | undefined {
  // Members with whole numbers for names come in ascending order.
  const days = Object.values(raw ?? {}).map(day => Object.values(day))
  const max = Math.max(0, ...days.flat())
  if (max === 0) return undefined
  const min = Math.min(...days.flat())
  return days.map(day => day.map(grade => (max === min ? 0 : Math.ceil(((grade - min) / (max - min)) * 100))))
}
