export interface Point {
  x: number
  y: number
}

/** A tap on a medium, from its top left corner. */
export interface ImageClickEvent {
  /** In pixels. */
  imageCoordinates: Point
  /** In fractions of its width and height. */
  percentCoordinates: Point
}

const fraction = (part: number, whole: number) => Number((part / whole).toFixed(4))

export function getCoordinatesFromMouseEvent({ target, clientX, clientY }: MouseEvent): ImageClickEvent {
  const { left, top, width, height } = (target as Element).getBoundingClientRect()
  const [x, y] = [clientX - left, clientY - top]
  return { imageCoordinates: { x, y }, percentCoordinates: { x: fraction(x, width), y: fraction(y, height) } }
}

/** For the classes of `media-frame.css`: a square of this side, or else a frame of the medium's proportions. */
export const frameStyle = (size?: number, ratio?: number) =>
  size ? { width: `${size}px`, height: `${size}px` } : { '--ratio': ratio || 1 }
