/**
 * Writes the pictures of the welcome slides: five drawings, for light and dark, in each language.
 * Run `node resources/slides.mjs` after a change here or in `slides/`.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { drawings } from './slides/drawings.mjs'
import { circle, rect, text } from './slides/svg.mjs'
import { texts } from './slides/texts.mjs'

const folder = new URL('../src/assets/images/slide/', import.meta.url)

/** @type {Record<string, import('./slides/svg.mjs').Palette>} */
const looks = {
  light: {
    top: '#f0f4fb',
    bottom: '#fff',
    title: '#252a30',
    text: '#4d545e',
    muted: '#7d838d',
    frame: '#252a30',
    screen: '#f4f6fa',
    card: '#fff',
    line: '#e3e8f0',
  },
  dark: {
    top: '#252a30',
    bottom: '#121417',
    title: '#fff',
    text: '#c3c9d2',
    muted: '#989aa2',
    frame: '#4a525d',
    screen: '#16191d',
    card: '#252a30',
    line: '#3b424c',
  },
}

// The picture covers the screen, so a narrow phone cuts its sides off: what matters stays within 700 of the
// middle. Wide windows would cut off the title instead; there the whole drawing shrinks.
const shrinking = [
  ['17/20', 0.88],
  ['1/1', 0.7],
  ['5/4', 0.55],
  ['8/5', 0.44],
  ['2/1', 0.35],
]
  .map(([ratio, scale]) => `@media(min-aspect-ratio:${ratio}){#c{transform:scale(${scale})}}`)
  .join('')

const latin = `-apple-system,BlinkMacSystemFont,Roboto,'Segoe UI','Helvetica Neue',Arial,sans-serif`
const fonts = {
  ja: `-apple-system,'Hiragino Sans','Noto Sans JP','Noto Sans CJK JP','Yu Gothic',Meiryo,sans-serif`,
}

for (const [language, words] of Object.entries(texts)) {
  for (const [name, look] of Object.entries(looks)) {
    const target = new URL(`${language}/${name}/`, folder)
    mkdirSync(target, { recursive: true })
    drawings.forEach((draw, i) => {
      const caption = words.captions[i]
      if (!caption) throw new Error(`Slide ${i + 1} has no caption in ${language}`)
      writeFileSync(
        new URL(`${i + 1}.svg`, target),
        slide(language, caption, look, draw(words, look, language), i),
      )
    })
  }
}

/** Which of the slides this is. */
function dots(/** @type {number} */ position, /** @type {import('./slides/svg.mjs').Palette} */ look) {
  const first = 600 - (drawings.length - 1) * 18
  return drawings
    .map((_, i) =>
      circle(first + i * 36, 1460, i === position ? 10 : 7, i === position ? look.title : look.muted),
    )
    .join('')
}

/**
 * The phone fades out under a veil in the page's colour. WebKit applies a mask to each shape by itself, so the dark
 * frame would show through the screen as a grey band. The page's own gradient ends above the veil, however far the
 * drawing shrinks.
 */
function slide(
  /** @type {string} */ language,
  /** @type {import('./slides/texts.mjs').Caption} */ caption,
  /** @type {import('./slides/svg.mjs').Palette} */ look,
  /** @type {import('./slides/drawings.mjs').Drawing} */ { screen, front, accent },
  /** @type {number} */ position,
) {
  const font = language === 'ja' ? fonts.ja : latin
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1200 1600" preserveAspectRatio="xMidYMid slice" lang="${language}" font-family="${font}">
<defs><linearGradient id="b" x2="0" y2=".58"><stop stop-color="${look.top}"/><stop offset="1" stop-color="${look.bottom}"/></linearGradient>
<linearGradient id="f" x2="0" y2=".6"><stop stop-color="${look.bottom}" stop-opacity="0"/><stop offset="1" stop-color="${look.bottom}"/></linearGradient></defs>
<style>#c{transform-origin:600px 800px}${shrinking}</style>
<path d="M0 0h1200v1600H0Z" fill="url(#b)"/>
<g id="c">
<circle cx="600" cy="960" r="480" fill="${accent}" opacity=".18"/>
${text(caption.title, 600, 218, 66, look.title, { bold: true, anchor: 'middle', room: 680 })}
${caption.lines.map((line, i) => text(line, 600, 284 + i * 46, 34, look.text, { anchor: 'middle', room: 680 })).join('')}
${rect(300, 390, 600, 1100, 84, look.frame)}${rect(314, 404, 572, 1080, 70, look.screen)}${rect(545, 422, 110, 30, 15, look.frame)}
${screen}<path d="M0 1220h1200v330H0Z" fill="url(#f)"/>
${front}
${dots(position, look)}
</g>
</svg>
`
}
