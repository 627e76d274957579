/*
 * Builds five phone illustrations as strings of SVG markup from translated words, a palette and,
 * in two of them, a language. Each function first works out the geometry and sample data that
 * repeat, then joins pieces made by the helpers of parts.mjs and svg.mjs. SVG paints in document
 * order, so a card has to come before whatever lies on it. Screen and front use the same absolute
 * coordinates, so moving something on the screen can mean moving its partner in front by hand. The
 * functions share no state, but every icon drawn is read from disk synchronously.
 */
import { badge, face, header, left, network, photo, pill, right, ring, skeleton, stars } from './parts.mjs'
import { bubble, circle, colors, columns, curve, icon, rect, text } from './svg.mjs'

/**
 * The five drawings. Each gives what the phone shows (its screen reaches from 316 to 884, and from 400 down
 * to where the phone fades out, at about 1400) and what floats in front of it.
 *
 * @typedef {{ screen: string, front: string, accent: string }} Drawing
 * @typedef {(words: import('./texts.mjs').SlideTexts, look: import('./svg.mjs').Palette, language: string) => Drawing} Draw
 */

/** @type {Draw} */
function analytics(words, look, language) {
  // These are y coordinates, not amounts: SVG's y grows downwards, so the fall from 850 to 700
  // draws a rising line.
  const heights = [850, 838, 846, 812, 818, 776, 784, 742, 700]
  // Nine points 58 apart run from x 368 to 368 + 8 * 58 = 832, the width of the grid lines. The
  // same path is stroked as the line and, closed down to y 902, filled as the area below it. The
  // dot in front sits at 832, 700, the last point, so a change to the step, the count or the last
  // height has to move the dot too.
  const line = curve(left + 28, 58, heights)
  // Gives 12,480 for English and Japanese and 12.480 for the other languages. The engagement rate
  // below swaps its decimal sign by the same test, so the two conditions have to change together.
  const number = new Intl.NumberFormat(language === 'en' || language === 'ja' ? 'en-US' : 'de-DE')
  // The const assertion keeps the names as literals, which network() needs because it takes only
  // keys of colors.
  const networks = /** @type {const} */ (['instagram', 'facebook', 'linkedin', 'youtube', 'pinterest'])
  // Heights in pixels, drawn upwards from y 1156. The tallest, 96, reaches y 1060, just under the
  // figure whose baseline is at 1042, so much taller bars would run into it.
  const bars = [34, 52, 42, 66, 58, 84, 96]
  return {
    accent: colors.teal,
    screen:
      header(words.analytics, look) +
      networks.map((name, i) => network(name, left + 32 + i * 84, 578, i ? 26 : 32)).join('') +
      rect(left, 634, 520, 296, 28, look.card) +
      text(words.followers, left + 28, 680, 24, look.muted) +
      text(number.format(12480), left + 28, 732, 46, look.title, { bold: true }) +
      `<path d="M368 790h464M368 850h464" stroke="${look.line}" stroke-width="2"/>` +
      `<path d="${line}V902H368Z" fill="${colors.teal}" opacity=".18"/>` +
      `<path d="${curve(left + 28, 58, [872, 866, 870, 858, 862, 846, 850, 838, 830])}" fill="none" stroke="${look.muted}" stroke-width="4" stroke-dasharray="4 12" stroke-linecap="round"/>` +
      `<path d="${line}" fill="none" stroke="${colors.teal}" stroke-width="8" stroke-linecap="round"/>` +
      rect(left, 954, 250, 226, 28, look.card) +
      text(words.impressions, left + 24, 998, 22, look.muted, { room: 202 }) +
      text('96K', left + 24, 1042, 36, look.title, { bold: true }) +
      bars
        .map((h, i) => rect(left + 24 + i * 30, 1156 - h, 20, h, 6, i > 4 ? colors.blue : colors.sky))
        .join('') +
      rect(610, 954, 250, 226, 28, look.card) +
      text(words.engagement, 634, 998, 22, look.muted, { room: 202 }) +
      ring(735, 1092, 54, 0.68, colors.pink, look.line) +
      text(
        '5.4%'.replace('.', language === 'en' || language === 'ja' ? '.' : ','),
        735,
        1101,
        26,
        look.title,
        { bold: true, anchor: 'middle' },
      ) +
      rect(left, 1204, 520, 220, 28, look.card) +
      photo(left + 24, 1228, 88, 'cafe', colors.yellow) +
      skeleton(left + 136, 1250, [300, 200], look),
    front:
      `<circle cx="832" cy="700" r="30" fill="${colors.teal}" opacity=".25"/>${circle(832, 700, 13, colors.teal)}` +
      pill(770, 606, 176, '+8%', colors.green, 'arrow-up'),
  }
}

/** @type {Draw} */
function planner(words, look, language) {
  // Both formatters are fixed to UTC because the dates they get are midnight UTC. In a time zone
  // west of it, 1 February would be formatted as 31 January, giving the wrong month and shifted
  // weekdays.
  const day = new Intl.DateTimeFormat(language, { weekday: 'narrow', timeZone: 'UTC' })
  const month = new Intl.DateTimeFormat(language, { month: 'long', timeZone: 'UTC' }).format(
    new Date('2027-02-01'),
  )
  // Keyed by the day of the month, counted from 1, with one dot for each colour. Days left out get
  // no dots.
  const planned = /** @type {Record<number, string[]>} */ ({
    2: [colors.instagram],
    4: [colors.facebook, colors.linkedin],
    9: [colors.instagram, colors.youtube],
    11: [colors.yellow],
    12: [colors.instagram, colors.facebook],
    16: [colors.facebook],
    18: [colors.instagram, colors.facebook, colors.linkedin],
    19: [colors.linkedin],
    23: [colors.youtube],
    25: [colors.instagram, colors.yellow],
  })
  // Takes an index from 0, not a day number. Weekdays and days share it, which keeps each letter
  // centred above its dates.
  const column = (/** @type {number} */ i) => left + 44 + (i % 7) * 72
  // February 2027 fills four weeks from Monday to Sunday.
  const days = Array.from({ length: 28 }, (_, i) => {
    // Rows start at 716, 784, 852 and 920. A fifth would start at 988, below the card's end at
    // 962.
    const y = 716 + Math.floor(i / 7) * 68
    const chosen = i + 1 === 18
    // Spreads the dots 13 apart around the column's middle: two sit at -6.5 and +6.5, three at
    // -13, 0 and +13. On the chosen day they turn white to show on the dark tile.
    const dots = (planned[i + 1] ?? []).map((color, k, all) =>
      circle(column(i) + (k - (all.length - 1) / 2) * 13, y + 18, 5, chosen ? '#fff' : color),
    )
    // The tile comes first so that number and dots are painted over it. Other days set no fill and
    // inherit colour, size and anchor from the group around them. Day 18 has index 17, so it lands
    // in row 2, column 3, at x 600 and y 852.
    return (
      (chosen ? rect(column(i) - 30, y - 32, 60, 62, 20, colors.deep) : '') +
      `<text x="${column(i)}" y="${y}"${chosen ? ' fill="#fff" font-weight="700"' : ''}>${i + 1}</text>` +
      dots.join('')
    )
  })
  // Months count from 0 in Date.UTC, so 1 is February. Its first day in 2027 is a Monday, hence
  // seven days from there give the letters in the grid's order.
  const weekdays = Array.from(
    { length: 7 },
    (_, i) => `<text x="${column(i)}" y="654">${day.format(new Date(Date.UTC(2027, 1, i + 1)))}</text>`,
  )
  // Draws the card without its networks, which the caller adds afterwards so that they lie on top.
  // Their y is the card's plus 99, level with the clock icon: 986 gives 1085 and 1158 gives 1257.
  const post = (
    /** @type {number} */ y,
    /** @type {number} */ i,
    /** @type {string} */ time,
    /** @type {string} */ glyph,
    /** @type {string} */ color,
  ) =>
    rect(left, y, 520, 148, 28, look.card) +
    photo(left + 20, y + 20, 108, glyph, color) +
    text(words.posts[i] ?? '', left + 148, y + 52, 27, look.title, { bold: true, room: 350 }) +
    icon('time-outline', left + 162, y + 99, 28, look.muted) +
    text(time, left + 184, y + 108, 25, look.muted)
  // The month's first letter is raised because some languages write month names in lower case, as
  // in Spanish "febrero". The last card is left empty, as it reaches past the point where the
  // phone fades out.
  return {
    accent: colors.yellow,
    screen:
      header(words.planner, look) +
      rect(left, 552, 520, 410, 28, look.card) +
      text(month[0]?.toLocaleUpperCase(language) + month.slice(1), left + 28, 602, 28, look.title, {
        bold: true,
      }) +
      `<g font-size="21" text-anchor="middle" fill="${look.muted}">${weekdays.join('')}</g>` +
      `<g font-size="25" text-anchor="middle" fill="${look.title}">${days.join('')}</g>` +
      post(986, 0, '9:00', 'cafe', colors.yellow) +
      network('instagram', 690, 1085, 20) +
      network('facebook', 740, 1085, 20) +
      network('linkedin', 790, 1085, 20) +
      post(1158, 1, '18:30', 'musical-notes', colors.purple) +
      network('instagram', 740, 1257, 20) +
      network('youtube', 790, 1257, 20) +
      rect(left, 1330, 520, 148, 28, look.card),
    front:
      `<path d="M916 796C930 700 900 640 838 610" fill="none" stroke="${colors.yellow}" stroke-width="6" stroke-dasharray="2 16" stroke-linecap="round"/>` +
      circle(906, 862, 52, colors.yellow) +
      icon('paper-plane', 902, 866, 50, '#fff'),
  }
}

/** @type {Draw} */
function inbox(words, look) {
  // The order matches words.messages, which is read by the same index. After name and network come
  // the four colours in the order face() takes them, then the time.
  const people = /** @type {const} */ ([
    ['Emma', 'instagram', '#f6d9c9', '#7a3b1d', '#f2b795', colors.pink, '10:24'],
    ['Noah', 'facebook', '#cfe3ec', '#2b2320', '#b97a55', colors.deep, '9:58'],
    ['Sofia', 'instagram', '#e6d8ec', '#1f1b24', '#e8ab84', colors.purple, '9:12'],
    ['Kenji', 'gmb', '#d3efe3', '#26221f', '#f0c19c', colors.green, '8:40'],
  ])
  const row = (/** @type {number} */ i) => {
    const person = people[i]
    if (!person) return ''
    const [name, from, back, hair, skin, shirt, time] = person
    // From the third row on, 190 more is added to leave room for the reply bubble in front, which
    // covers y 884 to 1044. The rows start at 562, 712, 1052 and 1202; without the gap the third
    // would start at 862, behind the bubble.
    const y = 562 + (i < 2 ? i * 150 : 190 + i * 150)
    const unread = i < 2
    return (
      face(left + 48, y + 56, 46, back, hair, skin, shirt, i % 2 ? 2 : 20) +
      network(from, left + 82, y + 90, 17, look.screen) +
      text(name, left + 118, y + 46, 29, look.title, { bold: true }) +
      text(time, right, y + 44, 22, unread ? colors.blue : look.muted, { anchor: 'end' }) +
      text(words.messages[i] ?? '', left + 118, y + 86, 25, unread ? look.text : look.muted, { room: 352 }) +
      (unread ? circle(right - 10, y + 78, 9, colors.blue) : '') +
      rect(left + 118, y + 126, 402, 2, 1, look.line)
    )
  }
  return {
    accent: colors.pink,
    screen: header(words.inbox, look) + [0, 1, 2, 3].map(row).join('') + stars(left + 118, 1352),
    front:
      `<path d="M452 884h440a40 40 0 0 1 40 40v104a16 16 0 0 1-16 16H452a40 40 0 0 1-40-40v-80a40 40 0 0 1 40-40Z" fill="${colors.deep}"/>` +
      text(words.reply, 452, 958, 34, '#fff', { bold: true, room: 440 }) +
      text('10:25', 858, 1012, 22, '#cfe3ec', { anchor: 'end' }) +
      icon('checkmark-done-outline', 884, 1005, 30, '#cfe3ec') +
      circle(286, 760, 42, colors.pink) +
      icon('heart', 286, 763, 44, '#fff'),
  }
}

/** @type {Draw} */
function reports(words, look) {
  const bars = [64, 92, 80, 118, 104, 142, 168]
  // The report is white paper whatever the palette, so its text and empty bars have fixed colours
  // instead of those of look.
  const ink = '#252a30'
  const faint = '#e3e8f0'
  const rows = /** @type {const} */ (['instagram', 'facebook', 'linkedin'])
  return {
    accent: colors.blue,
    screen:
      header(words.reports, look) +
      rect(372, 566, 456, 1000, 20, '#fff') +
      `<path d="M372 640v-54a20 20 0 0 1 20-20h416a20 20 0 0 1 20 20v54Z" fill="${colors.deep}"/>` +
      `<path d="${bubble(418, 603, 42)}" fill="#fff"/>${columns(418, 603, 42, colors.deep)}` +
      text('Café Luna', 454, 613, 28, '#fff', { bold: true }) +
      text(words.summary, 404, 698, 32, ink, { bold: true, room: 390 }) +
      rect(404, 722, 230, 12, 6, faint) +
      bars.map((h, i) => rect(404 + i * 34, 948 - h, 22, h, 6, i === 6 ? colors.teal : colors.sky)).join('') +
      rect(404, 956, 226, 4, 2, faint) +
      ring(730, 862, 62, 0.62, colors.pink, colors.yellow) +
      text('62%', 730, 872, 28, ink, { bold: true, anchor: 'middle' }) +
      rows
        .map((name, i) => {
          const y = 1022 + i * 78
          // Pairs with rows by index and is measured against a track of 330, which it must not
          // exceed. A row without a width gets an empty track.
          const width = [250, 186, 120][i] ?? 0
          return (
            network(name, 426, y, 22) +
            rect(466, y - 9, 330, 18, 9, faint) +
            rect(466, y - 9, width, 18, 9, colors[name])
          )
        })
        .join('') +
      rect(404, 1250, 392, 12, 6, faint) +
      rect(404, 1282, 392, 12, 6, faint) +
      rect(404, 1314, 240, 12, 6, faint),
    front:
      badge(312, 800, '/file-pdf.svg', colors.pdf, look, -8) +
      badge(888, 1010, '/file-ppt.svg', colors.ppt, look, 8),
  }
}

/** @type {Draw} */
function start(words, look) {
  // Each key picks the mark and colour, while the label beside it is shown as it stands in every
  // language.
  const rows = /** @type {const} */ ([
    ['instagram', 'Instagram'],
    ['facebook', 'Facebook'],
    ['linkedin', 'LinkedIn'],
    ['youtube', 'YouTube'],
    ['pinterest', 'Pinterest'],
  ])
  return {
    accent: colors.green,
    screen:
      `<path d="${bubble(600, 594, 176)}" fill="${colors.green}"/>${columns(600, 594, 176, '#fff')}` +
      text('Quorvella', 600, 746, 40, look.title, { bold: true, anchor: 'middle' }) +
      text(words.networks, 600, 788, 25, look.muted, { anchor: 'middle', room: 500 }) +
      rect(left, 826, 520, 700, 28, look.card) +
      rows
        .map(([name, label], i) => {
          // With 108 between rows, the divider at y + 53 falls about midway between two of them.
          // The fifth row is at 1316, still above the fade.
          const y = 884 + i * 108
          return (
            network(name, left + 60, y, 32) +
            text(label, left + 116, y + 10, 30, look.title) +
            icon('checkmark-circle', right - 48, y, 50, colors.teal) +
            rect(left + 116, y + 53, 404, 2, 1, look.line)
          )
        })
        .join(''),
    front:
      network('twitter', 304, 690, 42, look.card) +
      network('tiktok', 896, 560, 42, look.card) +
      network('gmb', 900, 790, 34, look.card) +
      icon('sparkles', 724, 520, 56, colors.yellow),
  }
}

/**
 * The order is that of the captions in texts.mjs, from analytics to start, so a drawing that is
 * moved, added or removed needs the same change there in each language.
 */
export const drawings = [analytics, planner, inbox, reports, start]
