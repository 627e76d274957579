import { randomUUID } from 'node:crypto'

const ROUNDS = 11

/** Opens a phone's window on a slowed processor, with a world of its own in the demo service, and no page yet. */
export const opener = (browser, app) =>
  async function open({ slowdown = 4, user, seeds, remembered = {} } = {}) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-US' })
    await context.addCookies([{ name: 'demo', value: randomUUID(), url: app }])
    await context.request.post(`${app}/demo/reset`, { data: { seeds } })
    const entries = { lastSliderVersionSeen: 2, ...remembered }
    if (user) {
      const answer = await context.request.get(`${app}/api/v2/settings/users/tokens`, {
        headers: { Authorization: `Basic ${btoa(`${user}:demo`)}` },
        params: { type: 'PRIVATE', code_challenge: '0'.repeat(64) },
      })
      const { data } = await answer.json()
      entries.authData = { userId: data.userId, userName: user, userToken: data.token }
    }
    await context.addInitScript(given => {
      for (const [key, value] of Object.entries(given)) {
        localStorage.setItem(`CapacitorStorage.${key}`, JSON.stringify(value))
      }
    }, entries)

    const page = await context.newPage()
    const session = await context.newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    return { page, session, close: () => context.close() }
  }

const SCRIPT = ['FunctionCall', 'RunMicrotasks', 'EvaluateScript']

/**
 * The action's own figures and, as `ms`, the script that ran meanwhile. By the thread's own clock, which other work
 * on the machine doesn't move. Chromium's counter omits promises.
 */
export async function withScriptTime(page, action) {
  const browser = page.context().browser()
  await browser.startTracing(page, { categories: ['devtools.timeline', 'v8.execute'] })
  const figures = await action()
  const { traceEvents } = JSON.parse(await browser.stopTracing())
  let end = 0
  let ms = 0
  for (const event of traceEvents.filter(({ name }) => SCRIPT.includes(name)).sort((a, b) => a.ts - b.ts)) {
    if (event.ts < end || !event.tdur) continue
    end = event.ts + event.dur
    ms += event.tdur / 1000
  }
  return { ms, ...figures }
}

const median = values => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/**
 * Runs the measured thing and its yardstick in turns, so that a busy moment hits both, and prints the medians. Each
 * run gives its figures by their units; `ms` is the one compared, against the `most` that is allowed.
 */
export async function compare(title, runs, most) {
  const results = Object.entries(runs).map(([name, run]) => ({ name, run, rounds: [] }))
  for (let round = 0; round < ROUNDS; round++) {
    for (const { run, rounds } of results) rounds.push(await run())
  }
  console.log(`\n${title}`)
  const [measured, yardstick] = results.map(({ name, rounds }) => {
    const value = unit => median(rounds.map(figures => figures[unit]))
    const figures = Object.keys(rounds[0]).map(unit => `${value(unit).toFixed(0).padStart(6)} ${unit}`)
    console.log(`  ${name.padEnd(16)}${figures.join('')}`)
    return value('ms')
  })
  const ratio = measured / yardstick
  const verdict = most === undefined ? '' : `, ${ratio <= most ? 'within' : 'MORE THAN'} the ${most} allowed`
  console.log(`  ${ratio.toFixed(2)} times as long${verdict}`)
}

const ALLOWED_GROWTH = 0.1

/** Does one thing a few times, then many, and prints how much more memory the many leave behind. */
export async function compareHeap(title, session, [few, many], repeat) {
  console.log(`\n${title}`)
  const sizes = []
  for (const [times, done] of [
    [few, 0],
    [many, few],
  ]) {
    for (let time = done; time < times; time++) await repeat(time)
    // Elements go only at the collection after that of the scripts which held them.
    for (let pass = 0; pass < 3; pass++) await session.send('HeapProfiler.collectGarbage')
    const { usedSize } = await session.send('Runtime.getHeapUsage')
    const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters')
    console.log(
      `  ${`${times} times`.padEnd(16)}${Math.round(usedSize / 1024)} kB, ${nodes} nodes, ${jsEventListeners} listeners`,
    )
    sizes.push(usedSize)
  }
  const growth = sizes[1] / sizes[0] - 1
  const verdict = growth <= ALLOWED_GROWTH ? 'within' : 'MORE THAN'
  console.log(`  ${(growth * 100).toFixed(1)}% more, ${verdict} the ${ALLOWED_GROWTH * 100}% allowed`)
}
