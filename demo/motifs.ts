/** What the pictures of posts show: flat drawings on a field of 100 by 100. */
import { hash } from './hash.ts'

/** The wall, a shade of it, the table, and the colour of the thing shown. */
export type Palette = [wall: string, shade: string, table: string, accent: string]

const CREAM = '#fffaf0'
const COFFEE = '#4a2a1a'
const CRUST = '#dd9a45'
const BAKED = '#b56a28'
const LEAF = '#4c9a5f'

/**
 * Gives SVG markup as text, in units of the 100 by 100 field. Strings joined later are painted
 * later and cover earlier ones.
 */
export const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`
const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`
/**
 * `round` sets only `rx`, and SVG uses it for both axes. Half the height gives a pill, as 5 does
 * for the cup handle of height 10 in `latte`.
 */
export const box = (x: number, y: number, width: number, height: number, fill: string, round = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`
export const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`
/**
 * Without `none` as the fill, SVG would fill the path black. The round caps reach half the width
 * beyond each end.
 */
export const line = (path: string, color: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * A list of transforms works from right to left: `translate(78 81) rotate(70) scale(.55)` shrinks,
 * then turns, then puts in place.
 */
export const moved = (transform: string, ...parts: string[]) =>
  `<g transform="${transform}">${parts.join('')}</g>`
export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('')

const shadow = (width: number) => oval(50, 80, width, 3.5, '#0003')
const plate = (fill: string) =>
  circle(52, 53, 38, '#0002') + circle(50, 50, 38, fill) + circle(50, 50, 30, '#0000000d')
const steam = (x: number, y: number) => times(3, i => line(`M${x + i * 8} ${y}c-5-6 5-9 0-16`, '#fffc', 2))
/**
 * Centred on 0, 0 so that a rotation turns it about its own middle; callers have to move it into
 * the field.
 */
const bean = (fill: string) => oval(0, 0, 6.5, 9, fill) + line('M0-8c-3 5 3 10 0 16', '#2a160c', 1.2)
/**
 * All sizes are shares of `r`. Four diameters at 0, 45, 90 and 135 degrees make eight segments,
 * and their ends at 0.8 r run past the flesh at 0.78 r into the pale ring.
 */
const orange = (x: number, y: number, r: number) =>
  circle(x, y, r, '#f28c1b') +
  circle(x, y, r * 0.87, '#fff1d0') +
  circle(x, y, r * 0.78, '#fbab35') +
  times(4, i =>
    moved(`rotate(${i * 45} ${x} ${y})`, line(`M${x - r * 0.8} ${y}h${r * 1.6}`, '#fff1d0', r / 16)),
  )

/**
 * Returns parts in the order of painting, back to front. `variant` has to be a whole number from 0
 * up: `hills` uses its remainder as an index into a list of colours.
 */
export type Drawing = (palette: Palette, variant: number) => string[]

/** Seen from the side, standing on a table. */
export const standing = {
  cup: ([, , , accent]) => [
    shadow(30),
    oval(50, 77, 29, 4.5, CREAM),
    line('M68 51c15-3 15 17-3 16', accent, 4.5),
    shape('M28 45h44v10c0 14-9 22-22 22s-22-8-22-22z', accent),
    oval(50, 45, 22, 5, CREAM),
    oval(50, 45.5, 19, 3.6, COFFEE),
    steam(42, 35),
  ],
  filter: ([, , , accent]) => [
    shadow(24),
    line('M65 54c13 0 13 16 4 18', '#fffc', 3),
    shape('M39 45h22l10 28q2 7-6 7h-30q-8 0-6-7z', '#fffb'),
    shape('M35 62h30l4 12q1 4-4 4h-30q-5 0-4-4z', COFFEE),
    shape('M30 16h40l-4 8h-32z', CREAM),
    shape('M29 22h42l-14 21h-14z', accent),
    box(35, 42, 30, 4, accent, 2),
    line('M42 26l4 13M58 26l-4 13M50 26v13', '#fff5', 1.2),
    line('M50 49v2M50 56v1', COFFEE, 2),
  ],
  // The straw comes before the drink, which hides its lower end. Odd variants have the darker
  // coffee.
  iced: ([, , , accent], variant) => [
    shadow(20),
    line('M52 66l7-50 11-4', accent, 3),
    shape('M32 26h36l-4 51q0 3-3 3h-22q-3 0-3-3z', '#fff8'),
    shape('M34.5 34h31l-3.3 43h-24.4z', variant % 2 ? '#8a4b24' : '#b9793f'),
    shape('M36.2 57q7-6 14 0t13.6 0l-1.6 20h-24.4z', '#f7e6cb'),
    moved('rotate(14 44 40)', box(39, 34, 10, 10, '#fff7', 2)),
    moved('rotate(-18 56 46)', box(51, 42, 10, 10, '#fff6', 2)),
    orange(32, 27, 10),
  ],
  // The `#0002` shapes darken the right side of whatever lies below, so the shading suits any
  // accent.
  moka: ([, , , accent]) => [
    shadow(24),
    line('M65 31h9q4 0 3 5l-3 14', '#2b2320', 4.5),
    shape('M38 56h24l6 24h-36z', '#d5d8dc'),
    shape('M54 56h8l6 24h-11z', '#0002'),
    shape('M25 28h42l-5 25h-24l-4-16z', accent),
    shape('M56 28h11l-5 25h-8z', '#0002'),
    box(37, 52, 26, 5, '#8d939a', 1),
    shape('M33 28l17-8 17 8z', '#e8eaec'),
    circle(50, 18, 3, '#2b2320'),
    circle(44, 65, 1.8, CRUST),
    line('M23 23c-5-5 4-8-1-14', '#fffc', 2),
  ],
  bag: ([, , , accent]) => [
    shadow(28),
    shape('M33 23h34l4 57h-42z', accent),
    shape('M62 23h5l4 57h-8z', '#0002'),
    box(32, 18, 36, 8, accent, 1.5),
    line('M33 26h34', '#0003', 1),
    box(37, 39, 24, 31, CREAM, 2),
    shape('M49 43c1 5 6 6 6 11a6 6 0 0 1-12 0c0-3 2-4 3-6 1 2 3 1 3-5z', '#e2694a'),
    line('M42 63.5h14M45 66.5h8', COFFEE, 1.2),
    moved('translate(78 81) rotate(70) scale(.55)', bean('#6b3d22')),
    moved('translate(21 83) rotate(-50) scale(.55)', bean('#6b3d22')),
  ],
  cake: ([, , , accent], variant) => [
    shadow(36),
    oval(50, 76, 37, 6.5, CREAM),
    box(24, 48, 52, 27, variant % 2 ? '#c98545' : '#f6d58c', 2),
    times(2, i => box(24, 55 + i * 9, 52, 3.5, '#fff3dc')),
    shape('M24 49l38-14q12 3 14 14z', variant % 2 ? '#fff3dc' : '#8a4b24'),
    circle(57, 37, 5, '#c9303e'),
    line('M57 33q1-6 6-8', LEAF, 1.3),
    line('M30 86h42M72 84h9M72 88h9M72 84v4', accent, 1.5),
  ],
  // Leaves fan out from -72 to 72 degrees in steps of 24 about a point behind the pot's rim. The
  // shift applies before the turn, so odd leaves sit 7 closer to that point, along their own
  // stems. The pot comes last and hides where the stems meet.
  plant: ([, , , accent]) => [
    shadow(18),
    times(7, i =>
      moved(
        `rotate(${i * 24 - 72} 50 60) translate(0 ${(i % 2) * 7})`,
        line('M50 54v-18', '#2f6b43', 1.4),
        shape('M50 42c-11-7-8-21 0-29 8 8 11 22 0 29z', i % 2 ? '#7cc08a' : LEAF),
        line('M50 40v-19', '#fff5', 0.8),
      ),
    ),
    shape('M37 60h26l-3 20h-20z', accent),
    box(35, 56, 30, 6, CREAM, 2),
  ],
  churros: ([, , , accent]) => [
    shadow(34),
    times(4, i =>
      moved(
        `rotate(${i * 11 - 17} 37 78)`,
        line(`M37 70v-${46 + (i % 2) * 6}`, CRUST, 7),
        line(`M37 70v-${45 + (i % 2) * 6}`, BAKED, 1.2),
      ),
    ),
    shape('M21 48l32 4-7 28h-18z', CREAM),
    line('M80 63c10-1 10 11-1 11', accent, 3),
    shape('M55 59h26v10q0 11-13 11t-13-11z', accent),
    oval(68, 59, 13, 3.2, COFFEE),
    line('M68 52c-4-5 4-7 0-13', '#fffc', 1.8),
  ],
  // Each wheel is two half circles, since SVG draws nothing for an arc that ends where it starts.
  // They begin at x 12 and 58, and the radius of 15 puts the hubs at 27 and 73, where the frame
  // ends.
  bicycle: ([, , , accent]) => [
    shadow(38),
    times(2, i => line(`M${12 + i * 46} 64a15 15 0 1 0 30 0a15 15 0 1 0-30 0`, CREAM, 2.6)),
    line('M27 64l12-21h27l-18 21zM48 64l-11-27M73 64l-9-30h-7', accent, 3),
    line('M32 36h10', COFFEE, 3.5),
    circle(48, 64, 3, COFFEE),
    box(71, 26, 6, 10, CREAM, 1) + circle(80, 31, 4, LEAF),
    box(68, 34, 17, 11, CRUST, 2),
    line('M70 38h13M70 41.5h13', BAKED, 0.8),
  ],
  shop: ([, , , accent]) => [
    box(14, 16, 72, 64, CREAM, 1.5),
    box(32, 20, 36, 8, COFFEE, 2),
    line('M39 24h22', CRUST, 1.6),
    box(20, 42, 36, 26, '#ffd98a', 1),
    line('M38 43v25M20 68h36', COFFEE, 1.4),
    times(2, i => line(`M${29 + i * 18} 44v7`, COFFEE, 0.7) + circle(29 + i * 18, 53, 2.5, '#fff')),
    box(62, 42, 18, 38, accent, 1) + box(65, 48, 12, 15, '#ffd98a', 1) + circle(65.5, 67, 1, CREAM),
    times(8, i => shape(`M${10 + i * 10} 32h10v8a5 5 0 0 1-10 0z`, i % 2 ? '#f3e3c8' : accent)),
    times(3, i => circle(26 + i * 12, 73, 5.5, LEAF)),
    box(19, 74, 38, 7, BAKED, 1),
  ],
} satisfies Record<string, Drawing>

/** Seen from above, or filling the picture. */
export const lying = {
  // The handle goes under the cup and turns by 37 degrees a variant, so 2 puts it at 74. Odd
  // variants show a heart. Even ones show four arcs whose widths of 26, 20.8, 15.6 and 10.4 shrink
  // as their starts move in, which keeps each centred on x 50.
  latte: ([, , , accent], variant) => [
    plate(accent),
    moved(`rotate(${variant * 37} 50 50)`, box(70, 45, 16, 10, CREAM, 5)),
    circle(50, 50, 27, CREAM),
    circle(50, 50, 23.5, '#8a4b24'),
    circle(50, 50, 21, '#bd7b3f'),
    variant % 2
      ? shape('M50 65c-22-14-14-33 0-23 14-10 22 9 0 23z', CREAM) +
        line('M50 58c-11-8-8-15 0-10 8-5 11 2 0 10', '#bd7b3f', 1)
      : times(4, i =>
          line(`M${37 + i * 2.6} ${56 - i * 5}q${13 - i * 2.6} ${16 - i * 3} ${26 - i * 5.2} 0`, CREAM, 3.2),
        ) +
        circle(50, 37, 3, CREAM) +
        line('M50 38v29', CREAM, 1),
  ],
  croissant: () => [
    plate(CREAM),
    shape('M22 64c-4-20 10-32 28-32s32 12 28 32c-2 4-6 2-8-2-4-7-11-8-20-8s-16 1-20 8c-2 4-6 6-8 2z', BAKED),
    shape('M25 47q4-11 16-14l3 23q-7 1-11 5zM75 47q-4-11-16-14l-3 23q7 1 11 5z', CRUST),
    shape('M39 32q11-6 22 0l-4 25q-7 3-14 0z', '#ebb261'),
    line('M39 32l4 25M61 32l-4 25M25 47l8 14M75 47l-8 14', BAKED, 1.2),
    line('M46 35q4-2 8 0M32 43l4-4M68 43l-4-4', '#fbe3b3', 1.6),
    times(4, i => circle(42 + i * 6, 70 + (i % 2) * 4, 0.9, CRUST)),
  ],
  // Grain `i` starts 22 − i above the middle, and each is turned 137 degrees further: 0, 137, 274,
  // then 51. The angles don't repeat within 16 grains, so the sugar looks scattered yet is the
  // same each time.
  bun: ([, , , accent]) => [
    plate(accent),
    circle(51, 52, 26, '#0002'),
    circle(50, 50, 26, CRUST),
    line(
      'M50 50a3 3 0 0 1 6 0a7 7 0 0 1-14 0a10 10 0 0 1 20 0a14 14 0 0 1-28 0a17 17 0 0 1 34 0a20 20 0 0 1-22 20',
      '#8a4b24',
      2.6,
    ),
    times(16, i => moved(`rotate(${i * 137} 50 50)`, box(50, 28 + i, 2.2, 1.5, CREAM, 0.6))),
  ],
  toast: () => [
    plate(CREAM),
    box(26, 28, 48, 44, BAKED, 12),
    box(28.5, 30.5, 43, 39, '#f0cf94', 10),
    times(5, i => line(`M${35 + i * 7.5} 36q-5 14 0 28`, i % 2 ? '#b5d06b' : '#7fae4b', 6)),
    shape('M43 43c5-9 21-6 22 3s1 16-10 16-17-11-12-19z', '#fff'),
    circle(54, 50, 6, '#f8ae1f') + circle(52, 48, 1.5, '#fff9'),
    times(9, i => moved(`rotate(${i * 137} 50 50)`, circle(50, 32 + i, 0.7, '#c9303e'))),
  ],
  beans: (_, variant) => [
    times(25, i => {
      // One hash serves both tilt and colour, so a variant's picture is the same whenever it's
      // drawn.
      const chance = hash(`${variant}/${i}`)
      // Rows of five, 22 apart, with odd rows shifted by 11 to fill the gaps. Bean 7 is in column
      // 2 of row 1, at 44 + 11 = 55 across and 22 + 6 = 28 down.
      const place = `${(i % 5) * 22 + (Math.floor(i / 5) % 2) * 11} ${Math.floor(i / 5) * 22 + 6}`
      return moved(
        `translate(${place}) rotate(${chance % 180})`,
        bean(['#6b3d22', '#8a5230', '#a5683a'][chance % 3]!),
      )
    }),
  ],
  oranges: () => [
    times(3, i =>
      moved(`rotate(${i * 125 + 20} 50 50)`, shape('M50 30c-10-6-7-18 0-25 7 7 10 19 0 25z', LEAF)),
    ),
    circle(69, 36, 17, '#f28c1b') + circle(73, 31, 1.4, '#2f6b43'),
    orange(38, 46, 23),
    orange(66, 71, 16),
  ],
  // The sleeve takes the table's colour. A groove stops 0.1 short of a full circle, because an arc
  // back to its own start would vanish; starts of 18, 23 and 28 with radii of 27, 22 and 17 share
  // the centre 45.
  record: ([, , table, accent]) => [
    box(12, 16, 80, 72, '#0002', 6),
    box(10, 14, 80, 72, table, 6),
    circle(45, 50, 31, '#211d1f'),
    times(3, i => line(`M${18 + i * 5} 50a${27 - i * 5} ${27 - i * 5} 0 1 0 0-.1`, '#fff2', 0.7)),
    circle(45, 50, 10, accent) + circle(45, 50, 1.4, CREAM),
    line('M81 25v26l-15 13', CREAM, 2.2),
    circle(81, 25, 4.5, CREAM) + circle(82, 78, 2.5, accent),
  ],
  hills: (_, variant) => [
    box(0, 0, 100, 100, ['#cfe4f2', '#f5c9c0', '#f6d9b8'][variant % 3]!),
    circle(28 + variant * 4, 30, 13, '#ffd166'),
    shape('M0 56l22-22 18 17 22-25 38 34v40h-100z', '#7fa8a0'),
    shape('M0 64q28-20 56-4t44-4v44h-100z', '#5c9a6b'),
    box(68, 54, 12, 8, CREAM) + shape('M66 55l8-7 8 7z', '#c8553d'),
    shape('M0 74q40-14 100 6v20h-100z', '#35714b'),
    times(12, i => {
      // Two rows of six bushes, the second 8 to the right, each bush 1 lower than its left
      // neighbour as the slope falls. Bush 8 is at 7 + 32 + 8 = 47 across and 78 + 12 + 2 = 92
      // down.
      const [x, y] = [7 + (i % 6) * 16 + Math.floor(i / 6) * 8, 78 + Math.floor(i / 6) * 12 + (i % 6)]
      return (
        circle(x, y, 4.5, '#24543a') +
        circle(x + 1.5, y - 1, 1, '#ef6a55') +
        circle(x - 1.5, y + 1, 1, '#ef6a55')
      )
    }),
  ],
} satisfies Record<string, Drawing>

export type Motif = keyof typeof standing | keyof typeof lying
