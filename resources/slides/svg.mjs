import { readFileSync } from 'node:fs'

/**
 * @typedef {object} Palette
 * @property {string} top the page's background, from top
 * @property {string} bottom … to bottom
 * @property {string} title
 * @property {string} text
 * @property {string} muted
 * @property {string} frame the phone's body
 * @property {string} screen
 * @property {string} card
 * @property {string} line dividers and empty parts of charts
 */

export const colors = {
  facebook: '#1877f2',
  instagram: '#e53c5f',
  linkedin: '#0073b1',
  youtube: '#f00',
  pinterest: '#e60023',
  tiktok: '#010101',
  twitter: '#0f141a',
  gmb: '#3189f9',
  pdf: '#de231b',
  ppt: '#f65314',
  blue: '#5c90a8',
  deep: '#467b93',
  teal: '#52c79f',
  green: '#25927d',
  pink: '#c65880',
  yellow: '#e6a735',
  purple: '#895e8b',
  sky: '#92bccf',
}

/** The speech bubble of the product's logo, as wide as `size`, around the given middle. */
export function bubble(/** @type {number} */ x, /** @type {number} */ y, /** @type {number} */ size) {
  const r = size / 2
  const corner = size / 10
  return `M${x} ${y - r}a${r} ${r} 0 0 0 0 ${size}h${r - corner}a${corner} ${corner} 0 0 0 ${corner}-${corner}V${y}a${r} ${r} 0 0 0-${r}-${r}Z`
}

/** Three rising columns, the inside of the product's logo. */
export function columns(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ size,
  /** @type {string} */ color,
) {
  const step = round(size * 0.2)
  const height = size * 0.33
  const d = [0.18, 0.57, 1].map(
    (part, i) => `M${round(x + (i - 1) * step)} ${round(y + height / 2)}v${round(-height * part)}`,
  )
  return `<path d="${d.join('')}" fill="none" stroke="${color}" stroke-width="${round(size * 0.11)}" stroke-linecap="round"/>`
}

export function rect(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ width,
  /** @type {number} */ height,
  /** @type {number} */ radius,
  /** @type {string} */ fill,
) {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`
}

export function circle(
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ r,
  /** @type {string} */ fill,
) {
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`
}

/**
 * One line of text that shrinks when it would be wider than `room`.
 *
 * @param {string} content
 * @param {number} x
 * @param {number} y
 * @param {number} size
 * @param {string} fill
 * @param {{ bold?: boolean, anchor?: 'middle' | 'end', room?: number }} [options]
 */
export function text(content, x, y, size, fill, { bold = false, anchor, room = Infinity } = {}) {
  const fitting = round(Math.min(size, room / widthInEms(content, bold)))
  const attributes = `${bold ? ' font-weight="700"' : ''}${anchor ? ` text-anchor="${anchor}"` : ''}`
  return `<text x="${x}" y="${y}" font-size="${fitting}" fill="${fill}"${attributes}>${content}</text>`
}

/** A glyph of the app's icon set, or one of the app's own pictures when the name begins with "/". */
export function icon(
  /** @type {string} */ name,
  /** @type {number} */ x,
  /** @type {number} */ y,
  /** @type {number} */ size,
  /** @type {string} */ color,
) {
  const file = name.startsWith('/')
    ? new URL(`../../src/assets/images/icons${name}`, import.meta.url)
    : new URL(`../../node_modules/ionicons/dist/svg/${name}.svg`, import.meta.url)
  const shapes = readFileSync(file, 'utf8')
    .replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    .replaceAll('\n', '')
    .replaceAll(
      'class="ionicon-fill-none ionicon-stroke-width"',
      'fill="none" stroke="currentColor" stroke-width="32"',
    )
    .replaceAll('class="ionicon-fill-none"', 'fill="none" stroke="currentColor"')
  const scale = round(size / 512, 4)
  return `<g transform="translate(${round(x - size / 2)} ${round(y - size / 2)})scale(${scale})" fill="${color}" color="${color}">${shapes}</g>`
}

/** A smooth line through evenly spaced heights. */
export function curve(/** @type {number} */ x, /** @type {number} */ step, /** @type {number[]} */ heights) {
  return heights
    .map((y, i) => {
      const before = heights[i - 1]
      if (before === undefined) return `M${x} ${y}`
      const left = x + (i - 1) * step
      return `C${round(left + step / 2)} ${before} ${round(left + step / 2)} ${y} ${left + step} ${y}`
    })
    .join('')
}

export function round(/** @type {number} */ value, digits = 1) {
  return Number(value.toFixed(digits))
}

/** System fonts differ, so the guess is on the wide side. */
function widthInEms(/** @type {string} */ content, /** @type {boolean} */ bold) {
  const ems = [...content].reduce(
    (sum, sign) => sum + (sign > '\u2fff' ? 1 : /[il.,:;'!| ]/.test(sign) ? 0.3 : 0.56),
    0,
  )
  return bold ? ems * 1.06 : ems
}
