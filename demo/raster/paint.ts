/** Paints the service's drawings into pixels: networks, and so the post editor, take no SVG. */
import { ellipse, numbersIn, path, rectangle, thickened } from './outlines.ts'
import type { Point } from './outlines.ts'

/** Three bytes for each pixel, row by row. */
export interface Bitmap {
  width: number
  height: number
  /**
   * The pixel at x, y begins at byte (y * width + x) * 3.
   */
  pixels: Uint8Array
}

type Move = (point: Point) => Point

/**
 * The transform written last meets the point first, and `outer` comes at the end. `translate(100)
 * scale(-1 1)` takes x from 30 to -30 and then to 70.
 */
function moveOf(transform: string, outer: Move): Move {
  return [...transform.matchAll(/(\w+)\((.*?)\)/g)].reduce<Move>((then, [, kind, values = '']) => {
    // `b` has no default because it differs: a lone scale holds for both axes, a lone translation
    // leaves y alone.
    const [a = 0, b, c = 0] = numbersIn(values)
    if (kind === 'scale') return ([x, y]) => then([x * a, y * (b ?? a)])
    if (kind === 'translate') return ([x, y]) => then([x + a, y + (b ?? 0)])
    const [cos, sin, centreX] = [Math.cos((a * Math.PI) / 180), Math.sin((a * Math.PI) / 180), b ?? 0]
    return ([x, y]) =>
      then([centreX + (x - centreX) * cos - (y - c) * sin, c + (x - centreX) * sin + (y - c) * cos])
  }, outer)
}

/** Red, green, blue and opacity of `#rgb`, `#rgba`, `#rrggbb` or `#rrggbbaa`. */
export function channelsOf(colour: string): [number, number, number, number] {
  // Short forms double each digit, so `#fa0` becomes `#ffaa00`.
  const digits = colour.length < 7 ? colour.replace(/\w/g, '$&$&') : colour
  const [r = 0, g = 0, b = 0, a = 255] = Buffer.from(digits.slice(1), 'hex')
  return [r, g, b, a / 255]
}

/** So many lines are looked at in each row of pixels, for smooth edges. */
const LINES = 4

/** For each line, where the polygons' edges cross it and which way. */
function crossingsOf(polygons: Point[][], height: number) {
  const crossings = new Map<number, [x: number, way: number][]>()
  for (const polygon of polygons) {
    for (const [index, [x1, y1]] of polygon.entries()) {
      const [x2, y2] = polygon[(index + 1) % polygon.length]!
      const last = Math.min(height, Math.max(y1, y2)) * LINES - 0.5
      for (let line = Math.max(0, Math.ceil(Math.min(y1, y2) * LINES - 0.5)); line < last; line++) {
        if (!crossings.has(line)) crossings.set(line, [])
        const x = x1 + ((x2 - x1) * ((line + 0.5) / LINES - y1)) / (y2 - y1)
        crossings.get(line)!.push([x, Math.sign(y2 - y1)])
      }
    }
  }
  return crossings
}

function fill({ width, height, pixels }: Bitmap, polygons: Point[][], colour: string) {
  const [red, green, blue, opacity] = channelsOf(colour)
  // Coverage is gathered from the crossings of a row's four lines, then summed from left to right
  // while blending. Areas count as inside wherever the winding isn't 0, so overlapping strokes
  // aren't painted twice.
  const crossings = crossingsOf(polygons, height)
  // By how much more each pixel of a row is covered than the one to its left.
  const steps = new Float32Array(width + 2)
  for (const row of new Set([...crossings.keys()].map(line => Math.floor(line / LINES)))) {
    // Starts the wrong way round, so that any crossing narrows it to a real range.
    let [left, right] = [width, 0]
    for (let line = row * LINES; line < (row + 1) * LINES; line++) {
      let winding = 0
      for (const [at, way] of crossings.get(line)?.sort((a, b) => a[0] - b[0]) ?? []) {
        // Differs from 0 only where the winding leaves or reaches 0: a quarter more on entering, a
        // quarter less on leaving.
        const change = (Math.abs(Math.sign(winding + way)) - Math.abs(Math.sign(winding))) / LINES
        winding += way
        // Crossings outside are moved to the edge rather than dropped, or a shape that begins left
        // of the picture would never be entered.
        const x = Math.min(width, Math.max(0, at))
        const pixel = Math.floor(x)
        // A shape entered at 3.25 covers three quarters of pixel 3 and all of pixel 4, so the
        // change is split 0.75 to 0.25 between them.
        steps[pixel]! += change * (1 - (x - pixel))
        steps[pixel + 1]! += change * (x - pixel)
        left = Math.min(left, pixel)
        right = Math.max(right, Math.min(width - 1, pixel))
      }
    }
    for (let x = left, covered = 0, at = (row * width + left) * 3; x <= right; x++, at += 3) {
      const share = (covered += steps[x]!) * opacity
      // The array cuts off fractions, so adding 0.5 rounds.
      pixels[at]! += (red - pixels[at]!) * share + 0.5
      pixels[at + 1]! += (green - pixels[at + 1]!) * share + 0.5
      pixels[at + 2]! += (blue - pixels[at + 2]!) * share + 0.5
    }
    // The same array serves the next row, which must start from nothing.
    steps.fill(0)
  }
}

function polygonsOf(tag: string, attributes: Record<string, string>): Point[][] {
  // An absent attribute becomes `NaN`. That's provided for with `stroke-width`, where it means a
  // filled path; the others must be there for the shapes that read them.
  const [x, y, cx, cy, r, rx, ry, width, height, pen] = 'x y cx cy r rx ry width height stroke-width'
    .split(' ')
    .map(name => Number(attributes[name]))
  if (tag === 'circle') return [ellipse([cx!, cy!], r!)]
  if (tag === 'ellipse') return [ellipse([cx!, cy!], rx!, ry)]
  if (tag === 'rect') return [rectangle([x!, y!], width!, height!, rx!)]
  const lines = path(attributes.d!)
  return pen ? lines.flatMap(line => thickened(line, pen)) : lines
}

/** The shorter side of the picture is 100 long in the drawing. */
export function paint(drawing: string, width: number, height: number): Bitmap {
  // Pixels start black, so a drawing has to bring its own background.
  const bitmap = { width, height, pixels: new Uint8Array(width * height * 3) }
  // The innermost group's move is last. Each already includes those around it, so a shape needs
  // just one.
  const moves = [moveOf(`scale(${Math.min(width, height) / 100})`, point => point)]
  // Shapes are painted in the order of the text, later ones on top. Tags other than groups,
  // circles, ellipses and rectangles are read as paths and need a `d`.
  for (const [, tag = '', text = ''] of drawing.matchAll(/<(\/?\w+)(.*?)>/g)) {
    const attributes = Object.fromEntries([...text.matchAll(/(\S+)="(.*?)"/g)].map(pair => pair.slice(1)))
    const move = moves.at(-1)!
    if (tag === 'g') moves.push(moveOf(attributes.transform, move))
    else if (tag === '/g') moves.pop()
    else {
      const polygons = polygonsOf(tag, attributes).map(polygon => polygon.map(move))
      fill(bitmap, polygons, attributes.stroke ?? attributes.fill)
    }
  }
  return bitmap
}
