// How long a user waits for the first screen, compared with an empty Ionic Vue page on the same machine.
import { chromium } from '@playwright/test'
import { build, preview } from 'vite'
import { ensureChromium, findChromium } from './chromium.mjs'

const ROUNDS = 10
const LOGS = { logLevel: 'warn' }

async function serve(outDir, port, root) {
  const options = { ...LOGS, root, configFile: root ? false : undefined }
  await build({ ...options, build: { outDir, emptyOutDir: true } })
  await preview({ ...options, build: { outDir }, preview: { port, strictPort: true } })
  return `http://localhost:${port}/`
}

const pages = {
  app: await serve('.build/bench', 4190),
  'empty page': await serve(`${process.cwd()}/.build/bench-empty`, 4191, 'scripts/bench'),
}

/** Runs in the page: the first screen can be used once a tap on one of its buttons would arrive. */
function watchFirstScreen() {
  const look = () => {
    const button = document.querySelector('.ion-page:not(.ion-page-invisible) ion-button.hydrated')
    const { x, y, width, height } = button?.getBoundingClientRect() ?? {}
    const hit = width && document.elementFromPoint(x + width / 2, y + height / 2)
    if (hit && (hit === button || button.contains(hit))) setTimeout(() => (window.usable = performance.now()))
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

async function open(browser, url, slowdown) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Network.enable')
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  let bytes = 0
  session.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength))

  await page.addInitScript(() => localStorage.setItem('CapacitorStorage.lastSliderVersionSeen', '2'))
  await page.addInitScript(watchFirstScreen)
  await page.goto(url, { waitUntil: 'commit' })
  const time = await page.waitForFunction(() => window.usable).then(usable => usable.jsonValue())
  const loaded = bytes
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  await context.close()
  return { time, bytes: loaded, heap: usedSize }
}

const median = values => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

ensureChromium()
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] })
for (const slowdown of [1, 4]) {
  const runs = Object.fromEntries(Object.keys(pages).map(name => [name, []]))
  for (let round = 0; round < ROUNDS; round++) {
    for (const [name, url] of Object.entries(pages)) runs[name].push(await open(browser, url, slowdown))
  }
  console.log(`\nProcessor slowed ${slowdown} times`)
  const times = Object.entries(runs).map(([name, results]) => {
    const value = key => median(results.map(result => result[key]))
    const [time, bytes, heap] = [value('time'), value('bytes'), value('heap')]
    console.log(
      `  ${name.padEnd(10)}  ${time.toFixed(0).padStart(5)} ms  ${(bytes / 1024).toFixed(0).padStart(5)} KB  ${(heap / 1048576).toFixed(1).padStart(5)} MB heap`,
    )
    return time
  })
  console.log(`  the app takes ${(times[0] / times[1]).toFixed(2)} times as long`)
}
await browser.close()
process.exit()
