import type { NetworkKey } from '@/services/settings/brand/models'

const DEFAULT_SIDE = 1280

export const isDocumentType = (type?: string) => type === 'pdf' || type === 'doc' || type === 'presentation'

export const isDocument = (medium?: { type?: string }) => isDocumentType(medium?.type)

const smallestSide = (networks: readonly NetworkKey[], sides: Partial<Record<NetworkKey, number>>) =>
  Math.min(...networks.map(network => sides[network] ?? DEFAULT_SIDE))

/** The longest side of a picture that all these networks take, in pixels. Without a network, `Infinity`. */
export const getMaxImageResolution = (networks: readonly NetworkKey[], auto: boolean): number =>
  smallestSide(networks, { facebook: 2048, instagram: auto ? 1440 : 3840, gmb: 2120, pinterest: 1500 })

/** The same for a video's cover. */
export const getMaxThumbnailResolution = (networks: readonly NetworkKey[]): number =>
  smallestSide(networks, { instagram: 1920 })
