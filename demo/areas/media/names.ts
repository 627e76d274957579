/** The addresses of the media that the service draws or has filmed. A name tells all that's needed to make one. */
import { isMotif, motifs, VARIANTS } from '../../photos.ts'
import type { Motif } from '../../photos.ts'

/** The three hosts that `.env.demo` names to the app, and one that it knows nothing of. */
export const LEGACY = '/demo/legacy-media'
export const STREAM = '/demo/stream'
export const DELIVERY = '/demo/delivery/Lm4bQ7rT2wXk9ZcV1nHs0A'
export const STOCK = '/demo/stock'

/** In pixels. A portrait is as tall as Instagram's feed allows, upright is for stories and reels. */
export const shapes = {
  square: [960, 960],
  portrait: [960, 1200],
  wide: [1280, 720],
  upright: [720, 1280],
} as const

export type Shape = keyof typeof shapes

export const clipShapes = { wide: [640, 360], upright: [540, 960], square: [480, 480] } as const

export type ClipShape = keyof typeof clipShapes

export const CLIP_SECONDS = 5

export interface Subject {
  motif: Motif
  variant: number
  shape: Shape
}

/** Word characters only, as the identifiers of streamed videos have. */
export const nameOf = ({ motif, variant, shape }: Subject) => `${motif}_${variant}_${shape}`

export function subjectOf(name: string): Subject | undefined {
  const [, motif = '', variant, shape = ''] = /^([a-z]+)_(\d\d?)_([a-z]+)$/.exec(name) ?? []
  if (!isMotif(motif) || !Object.hasOwn(shapes, shape)) return undefined
  return { motif, variant: Number(variant), shape: shape as Shape }
}

/** Each motif was filmed once in each shape. */
export const clipOf = (motif: Motif, shape: ClipShape) => ({
  motif,
  shape,
  variant: (motifs.indexOf(motif) * 7 + Object.keys(clipShapes).indexOf(shape) * 15) % VARIANTS,
})

export const storedPicture = (subject: Subject) => `${LEGACY}/planner/${nameOf(subject)}.png`

export const storedAnimation = (subject: Subject) => `${LEGACY}/planner/${nameOf(subject)}.gif`

export const streamedVideo = (subject: Subject) => `${STREAM}/${nameOf(subject)}/downloads/default.mp4`
