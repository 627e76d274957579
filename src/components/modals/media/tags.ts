import { clamp } from '@vueuse/core'
import type { Point } from '@/components/layout/media-frame'
import type { MediaTag } from './models'

export type Placed<Tag> = Tag & Point

/** Within the medium, and in its middle where nothing else is known. */
export function withinMedium({ x, y }: Partial<Point>): Point {
  const limit = (fraction?: number) => clamp(fraction ?? 0.5, 0, 1)
  return { x: limit(x), y: limit(y) }
}

/** A label stands once on a medium. */
export function addTag<Tag extends MediaTag>(tags: Tag[], tag: Tag) {
  if (tag.label && !tags.some(({ label }) => label === tag.label)) tags.push(tag)
}
