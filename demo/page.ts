/*
 * Renders the service's own small HTML pages as text. `page` puts the title and content into one
 * frame together with the style and the logo, and `choice`, `mark` and `icon` make pieces to pass
 * into it. The `html` template escapes the plain values put into it, so names and titles appear as
 * text, while results of other `html` calls and of `raw` go in as markup. Hence `raw` belongs only
 * around the style sheet and files from disk, and text from a request has to reach a page through
 * `html`.
 */
import { readFileSync } from 'node:fs'
import { html, raw } from 'hono/html'

/**
 * What the `html` template returns: markup already marked as escaped, or a promise of it. A plain
 * string doesn't fit the type, which keeps unescaped text from being passed as content.
 */
type Content = ReturnType<typeof html>

/**
 * Goes into the page through `raw`: a browser doesn't decode entities inside `style`, so the `>`
 * of `main > a`, once escaped, would break that rule. Colours that change with the dark scheme are
 * custom properties, redefined in one media query, so a new one needs both values.
 */
const STYLE = `
  :root { color-scheme: light dark; font: 16px/1.45 system-ui, sans-serif;
    --ground: #f2f4f8; --card: #fff; --text: #1b1f27; --note: #5c6473; --line: #dde1e8; --link: #0066d6 }
  @media (prefers-color-scheme: dark) {
    :root { --ground: #101216; --card: #1c1f26; --text: #f1f3f7; --note: #a3abba; --line: #353a46; --link: #7db1ff }
    header svg { filter: invert(1) }
  }
  * { box-sizing: border-box }
  body { max-width: 28rem; margin: 0 auto; padding: clamp(1rem, 4vh, 5rem) 1rem 1rem;
    background: var(--ground); color: var(--text); overflow-wrap: anywhere; text-wrap: pretty }
  header svg { display: block; height: 1.5rem; margin: 0 auto 1rem }
  main { padding: 1.5rem; border-radius: 1rem; background: var(--card); box-shadow: 0 2px 16px #00000014 }
  footer { margin-top: 1rem; color: var(--note); font-size: .8125rem; text-align: center }
  h1 { margin: 0 0 .5rem; font-size: 1.375rem; line-height: 1.25; text-align: center }
  h2 { margin: 1rem 0 0; color: var(--note); font-size: .8125rem; font-weight: 600 }
  p { margin: 0 0 1rem; color: var(--note); text-align: center }
  strong { color: var(--text) }
  a { color: var(--link) }
  main > a { display: block; padding: .625rem; text-align: center }
  ul { padding-inline-start: 1.25rem }
  li { margin-block: .5rem }
  button, input { display: block; width: 100%; min-height: 44px; margin-top: .5rem; padding: .5rem 1rem;
    border: 1px solid var(--line); border-radius: .75rem; background: none; color: inherit; font: inherit }
  button { border-color: transparent; background: #0066d6; color: #fff; font-weight: 600; cursor: pointer }
  :focus-visible { outline: 2px solid var(--link); outline-offset: 2px }
  .quiet, .choice { background: none; color: inherit }
  .quiet { color: var(--link) }
  .choice { display: flex; align-items: center; gap: .75rem; padding: .5rem .75rem;
    border-color: var(--line); text-align: start }
  .quiet:hover, .choice:hover { background: var(--ground) }
  .choice img { flex: none; width: 40px; height: 40px; border-radius: 50% }
  .choice small { display: block; color: var(--note); font-size: .8125rem; font-weight: 400 }
  .grid { display: grid; grid-template-columns: 1fr 1fr; column-gap: .5rem }
  .grid .choice { font-size: .8125rem; font-weight: 400; line-height: 1.2 }
  .marks { display: flex; align-items: center; justify-content: center; gap: .75rem; margin-bottom: 1rem }
  .mark { display: grid; width: 56px; height: 56px; place-items: center; border-radius: 1rem;
    color: #fff; font-size: 1.5rem; font-weight: 700 }
  .mark svg { width: 32px; height: 32px; fill: currentColor }
  .ionicon-fill-none { fill: none; stroke: currentColor }
  .marks > svg { width: 24px; height: 24px; color: var(--note) }
  .notice { padding: .5rem .75rem; border-radius: .75rem; background: #f5a62326; color: inherit; font-size: .875rem }
`

/**
 * Paths are relative to this module, wherever the process was started. The file is read again at
 * each call, which blocks until it's done, and a name without a file throws. `raw` keeps the SVG
 * from being escaped into visible text.
 */
const fileOf = (path: string) => raw(readFileSync(new URL(path, import.meta.url), 'utf8'))

/** One of the icon set that the app uses, by its name, or with a leading slash one of the app's own. */
export const icon = (name: string) =>
  fileOf(
    name.startsWith('/')
      ? `../src/assets/images/icons${name}`
      : `../node_modules/ionicons/dist/svg/${name}.svg`,
  )

/** An icon on a coloured tile. */
export const mark = (name: string, color: string) =>
  html`<span class="mark" style="background: ${color}">${icon(name)}</span>`

/** What a button that stands for an account shows. */
export const choice = (picture: string, name: string, note: string) =>
  html`<img src="${picture}" alt="" /><span>${name} <small>${note}</small></span>`

/** The frame of the service's own few pages. `marks` stand above the title. */
export const page = (title: string, content: Content, marks?: Content) =>
  html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <link rel="icon" href="data:," />
      <title>${title}</title>
      <style>
        ${raw(STYLE)}
      </style>
      <header>${fileOf('../src/assets/images/logo-quorvella.svg')}</header>
      <main>
        ${marks && html`<div class="marks" aria-hidden="true">${marks}</div>`}
        <h1>${title}</h1>
        ${content}
      </main>
      <footer>Demo service: all people and accounts are made up.</footer>
    </html>`
