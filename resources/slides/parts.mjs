import { circle, colors, icon, rect, round, text } from './svg.mjs'

/** @typedef {import('./svg.mjs').Palette} Palette */

/** The edges of what the phone's screen shows. */
export const left = 340
export const right = 860

/** A screen's title, with the brand's picture where the app has it. */
export function header(/** @type {string} */ title, /** @type {Palette} */ look) {
  return (
    text(title, left, 516, 42, look.title, { bold: true, room: 420 }) +
    circle(right - 28, 500, 28, colors.green) +
    icon('cafe', right - 28, 500, 32, '#fff')
  )
}

/** A picture as posts have it. */
export function photo(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ size,
  /** @type {string} */ glyph,
  /** @type {string} */ color,
) {
  return rect(x, y, size, size, 18, color) + icon(glyph, x + size / 2, y + size / 2, size * 0.56, '#fff')
}

export function skeleton(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number[]} */ widths,
  /** @type {Palette} */ look,
) {
  return widths.map((width, i) => rect(x, y + i * 34, width, 16, 8, look.line)).join('')
}

export function ring(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ r,
  /** @type {number} */ part,
  /** @type {string} */ color,
  /** @type {string} */ rest,
) {
  const whole = 2 * Math.PI * r
  const common = `cx="${x}" cy="${y}" r="${r}" fill="none" stroke-width="16"`
  return `<circle ${common} stroke="${rest}"/><circle ${common} stroke="${color}" stroke-linecap="round" stroke-dasharray="${Math.round(whole * part)} 999" transform="rotate(-90 ${x} ${y})"/>`
}

export function pill(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ width,
  /** @type {string} */ label,
  /** @type {string} */ color,
  /** @type {string} */ glyph,
) {
  return (
    rect(x, y, width, 68, 34, color) +
    icon(glyph, x + 40, y + 34, 34, '#fff') +
    text(label, x + 66, y + 46, 34, '#fff', { bold: true })
  )
}

export function stars(/** @type {number} */ x, /** @type {number} */ y) {
  return [0, 1, 2, 3, 4].map(i => icon('star', x + 14 + i * 34, y, 28, colors.yellow)).join('')
}

/** A document's sign on a small tilted card. */
export function badge(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {string} */ file,
  /** @type {string} */ color,
  /** @type {Palette} */ look,
  /** @type {number} */ tilt,
) {
  return `<g transform="rotate(${tilt} ${x} ${y})">${rect(x - 66, y - 66, 132, 132, 32, look.card)}${icon(file, x, y, 88, color)}</g>`
}

/** A network's mark on a disc of its colour. */
export function network(
  /** @type {keyof typeof colors} */ name,
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ r,
  ring = 'none',
) {
  const glyph = name === 'twitter' ? '/logo-x-twitter.svg' : name === 'gmb' ? '/logo-gmb.svg' : `logo-${name}`
  const disc = `<circle cx="${x}" cy="${y}" r="${r}" fill="${colors[name]}" stroke="${ring}" stroke-width="${round(r / 6)}"/>`
  return disc + icon(glyph, x, y, r * 1.1, '#fff')
}

/** Somebody's portrait: shoulders, head and hair on a disc. */
export function face(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ r,
  /** @type {string} */ back,
  /** @type {string} */ hair,
  /** @type {string} */ skin,
  /** @type {string} */ shirt,
  /** @type {number} */ hairLength,
) {
  return `<g transform="translate(${x} ${y})scale(${round(r / 50, 3)})">${circle(0, 0, 50, back)}<path fill="${hair}" d="M-22-8a22 24 0 0 1 44 0v${hairLength}h-44Z"/><path fill="${skin}" d="M-8 8H8v20H-8Z"/><ellipse cy="-4" rx="16" ry="19" fill="${skin}"/><path fill="${hair}" d="M-17-6c4-12 18-8 22-14 6 2 11 6 12 14 4-24-10-24-17-24s-21 2-17 24Z"/><path fill="${shirt}" d="M-38 32C-30 18-14 20 0 20s30-2 38 12a50 50 0 0 1-76 0Z"/></g>`
}
