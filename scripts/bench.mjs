// Times the scenes in bench/scenes, each beside its yardstick on the same machine. `npm run bench -- start` runs one.
import { chromium } from '@playwright/test'
import { readdirSync } from 'node:fs'
import { build, preview } from 'vite'
import { compare, opener } from './bench/measure.mjs'
import { ensureChromium, findChromium } from './chromium.mjs'

const PORT = Number(process.env.BENCH_PORT ?? 4190)
const OUT = `${process.cwd()}/.build/bench-${PORT}`

async function serve(name, port, options, input) {
  const config = { logLevel: 'warn', ...options }
  const outDir = `${OUT}/${name}`
  await build({ ...config, build: { outDir, emptyOutDir: true, rolldownOptions: { input } } })
  await preview({ ...config, build: { outDir }, preview: { port, strictPort: true } })
  return `http://localhost:${port}`
}

const app = await serve('app', PORT)

/** The address of a page of bench/pages, built alone: shared files would slow it down. */
let lastPort = PORT
async function yardstick(name) {
  const root = 'scripts/bench/pages'
  const options = { root, configFile: false, logLevel: 'error' }
  return `${await serve(name, ++lastPort, options, `${root}/${name}.html`)}/${name}.html`
}

ensureChromium()
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] })
const all = readdirSync('scripts/bench/scenes').map(file => file.replace(/\.mjs$/, ''))
for (const name of process.argv.length > 2 ? process.argv.slice(2) : all) {
  const { default: scene } = await import(`./bench/scenes/${name}.mjs`)
  await scene({ app, yardstick, open: opener(browser, app), compare })
}
await browser.close()
process.exit()
