import { BEST_HOURS_SUPPORTED_NETWORKS } from '@/services/scheduler/best-hours'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'
import { BEST_HOURS_COLOR_SMOOTHING_FACTOR } from '../scheduler-section.helpers'

/** The brand's networks that can have best hours, each once, in the order of its connections. */
export function getBestHoursNetworks({ connections }: Pick<Brand, 'connections'>) {
  const counting = connections.filter(({ network, kind }) => {
    const kinds = BEST_HOURS_SUPPORTED_NETWORKS.get(network.key)
    return kinds ? kind && kinds.includes(kind) : BEST_HOURS_SUPPORTED_NETWORKS.has(network.key)
  })
  return [...new Set(counting.map(({ network }) => network))]
}

/** The user's choice, or the last network with data where theirs has none. `null` is the choice of no shading. */
export function pickBestHoursNetwork(chosen: NetworkKey | null | undefined, withData: NetworkKey[]) {
  if (chosen === null || (chosen && withData.includes(chosen))) return chosen
  return [...BEST_HOURS_SUPPORTED_NETWORKS.keys()].filter(key => withData.includes(key)).at(-1) ?? chosen
}

/** A theme's colour as strong as the grade, from 0 to 100, deserves. */
export const getShade = (color: string, grade: number) =>
  `color-mix(in srgb, var(--qv-color-${color}) ${grade * BEST_HOURS_COLOR_SMOOTHING_FACTOR}%, transparent)`
