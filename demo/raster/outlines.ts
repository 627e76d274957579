/** Turns the elements of the service's own drawings into polygons. It knows no more of SVG than they use. */
export type Point = [x: number, y: number]

/**
 * Points for each Bézier curve, whatever its size. Arcs choose their own number by radius.
 */
const STEPS = 14

/**
 * Leaves out the start, which callers already have, and includes the end: a count of 4 gives the
 * shares 0.25, 0.5, 0.75 and 1.
 */
const along = (count: number, pointAt: (share: number) => Point) =>
  Array.from({ length: count }, (_, index) => pointAt((index + 1) / count))

/**
 * Angles are in radians, and a positive turn runs clockwise on screen because y points down.
 * Larger radii get more points, 98 for a full circle of radius 38. A radius of 0 gives just the
 * centre, so a `rectangle` without rounding gets its four plain corners.
 */
const arc = ([x, y]: Point, rx: number, ry: number, from: number, turn: number) =>
  along(Math.ceil(Math.abs(turn) * Math.sqrt(rx) * 2.5) + 1, share => [
    x + rx * Math.cos(from + turn * share),
    y + ry * Math.sin(from + turn * share),
  ])

export const ellipse = (centre: Point, rx: number, ry = rx) => arc(centre, rx, ry, 0, 2 * Math.PI)

export function rectangle([x, y]: Point, width: number, height: number, r: number): Point[] {
  const [left, top, right, bottom] = [x + r, y + r, x + width - r, y + height - r]
  // prettier-ignore
  const corners: Point[] = [[right, bottom], [left, bottom], [left, top], [right, top]]
  return corners.flatMap((corner, index) => arc(corner, r, r, (index * Math.PI) / 2, Math.PI / 2))
}

/**
 * Draws each pair of neighbours together until one point is left, so two points make a line, three
 * a quadratic and four a cubic curve. Halfway along (0,0), (10,0), (10,10) come (5,0) and (10,5),
 * then (7.5,2.5).
 */
function curve(points: Point[], share: number): Point {
  if (points.length === 1) return points[0]!
  const between = points.slice(1).map(([x, y], index): Point => {
    const [fromX, fromY] = points[index]!
    return [fromX + (x - fromX) * share, fromY + (y - fromY) * share]
  })
  return curve(between, share)
}

/**
 * Reads only the first radius and the two flags, so arcs are parts of circles. Start and end must
 * differ, since the distance between them is a divisor.
 */
function circularArc([x1, y1]: Point, [x2, y2]: Point, [radius = 0, , , large, sweep]: number[]): Point[] {
  const half = Math.hypot(x2 - x1, y2 - y1) / 2
  // A radius too short to span both points grows to half their distance, which also keeps the root
  // below from being negative.
  const r = Math.max(radius, half)
  const aside = ((large === sweep ? -1 : 1) * Math.sqrt(r * r - half * half)) / (2 * half)
  const [x, y] = [(x1 + x2) / 2 - aside * (y2 - y1), (y1 + y2) / 2 + aside * (x2 - x1)]
  const from = Math.atan2(y1 - y, x1 - x)
  const turn = (Math.atan2(y2 - y, x2 - x) - from + 2 * Math.PI) % (2 * Math.PI)
  // `turn` is the clockwise way from start to end. Without the sweep flag the arc takes the rest
  // of the circle, backwards.
  return arc([x, y], r, r, from, sweep ? turn : turn - 2 * Math.PI)
}

/**
 * Numbers may touch, as in `-2-3 2-4`, where the sign alone begins a new one. The flags of an arc
 * need a space between them, or `01` would be read as one number.
 */
export const numbersIn = (text: string) => (text.match(/-?(\d+\.?\d*|\.\d+)(e-?\d+)?/g) ?? []).map(Number)

const ARGUMENTS: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7 }

/** One list of points for each stroke of the pen. */
export function path(data: string): Point[][] {
  const lines: Point[][] = []
  let pen: Point = [0, 0]
  let handle = pen
  for (const [, letter = '', text = ''] of data.matchAll(/([mlhvcsqtaz])([^mlhvcsqtaz]*)/gi)) {
    let command = letter.toLowerCase()
    // Closing also puts the pen back at the stroke's start, from where a relative command goes on.
    if (command === 'z') lines.at(-1)!.push((pen = lines.at(-1)![0]!))
    // A letter may be followed by several sets of numbers, and each pass takes one set.
    for (const numbers = numbersIn(text); numbers.length;) {
      const given = numbers.splice(0, ARGUMENTS[command])
      const [x, y] = letter === letter.toLowerCase() ? pen : [0, 0]
      const points: Point[] = []
      if (command === 'h') points.push([x + given[0]!, pen[1]])
      if (command === 'v') points.push([pen[0], y + given[0]!])
      // The smooth commands leave out their first handle: it's the previous one mirrored at the
      // pen. After a straight line the handle equals the pen, and so does its mirror image.
      if (command === 's' || command === 't') points.push([2 * pen[0] - handle[0], 2 * pen[1] - handle[1]])
      // An arc's end point comes after its two radii, rotation and two flags.
      for (let i = command === 'a' ? 5 : 0; i + 1 < given.length; i += 2) {
        points.push([x + given[i]!, y + given[i + 1]!])
      }
      const [start, end] = [pen, points.at(-1)!]
      if (command === 'm') lines.push([end])
      else if (command === 'a') lines.at(-1)!.push(...circularArc(start, end, given))
      else
        lines.at(-1)!.push(...along(points.length > 1 ? STEPS : 1, share => curve([start, ...points], share)))
      handle = points.at(-2) ?? end
      pen = end
      // Further pairs after a move are lines. `letter` stays, so they remain relative or absolute
      // as the move was.
      if (command === 'm') command = 'l'
    }
  }
  return lines
}

/** A line with round ends and joints, as polygons that all wind the same way, so that they add up. */
export const thickened = (line: Point[], width: number): Point[][] =>
  line.slice(1).map((to, index) => {
    const from = line[index]!
    // Points at a right angle to the segment. Half a circle round each end, joined by the
    // polygon's straight sides, makes the whole outline. A segment without length becomes a round
    // dot.
    const side = Math.atan2(to[1] - from[1], to[0] - from[0]) - Math.PI / 2
    const cap = (centre: Point, angle: number): Point[] => [
      [centre[0] + (width / 2) * Math.cos(angle), centre[1] + (width / 2) * Math.sin(angle)],
      ...arc(centre, width / 2, width / 2, angle, Math.PI),
    ]
    return [...cap(to, side), ...cap(from, side + Math.PI)]
  })
