// The longest task of a refresh and of a search among 2,000 conversations, and whether a refresh moves the list.

const ROUNDS = 5
const MOST = 100
/**
 * Counted from zero, so this is the hundredth row. It has to be 19 plus a multiple of 20: the loop
 * below steps 19, 39, 59, 79, 99 and would stop short of any other value.
 */
const SCROLLED_TO = 99

/** Runs in the page: lets the scene fire the list's timer. Playwright's clock would replace `performance`, too. */
function catchRefreshTimer() {
  const real = window.setTimeout
  window.setTimeout = (work, wait, ...rest) => {
    // The latest timer of exactly 30 seconds wins. It is also really set, so calling
    // `window.refresh` comes on top of its own run.
    if (wait === 30_000) window.refresh = work
    return real(work, wait, ...rest)
  }
  new PerformanceObserver(list => window.tasks?.push(...list.getEntries())).observe({ type: 'longtask' })
}

/** The browser tells only of tasks over 50 ms. */
async function longestTask(page, action) {
  // Ending on `.tasks` hands back an empty array instead of the whole window, which would have to
  // be serialised.
  await page.evaluate(() => Object.assign(window, { tasks: [] }).tasks)
  await action()
  await page.waitForTimeout(2000)
  // Durations of 62.4 and 118.7 give 119; with no entries the result is 50, which stands for "50
  // or less".
  return page.evaluate(() => Math.round(Math.max(50, ...window.tasks.map(({ duration }) => duration))))
}

export default async function ({ app, open }) {
  const longest = { Refresh: [], Search: [] }
  let moved = 0

  for (let round = 0; round < ROUNDS; round++) {
    const remembered = { blogId: 101, inboxFilterStatus: { 101: 'all' } }
    const { page, close } = await open({ user: 'marta', seeds: ['full-inbox'], remembered })
    // Before `goto`, so that the timer is wrapped before the app's own scripts set one.
    await page.addInitScript(catchRefreshTimer)
    await page.goto(`${app}/tabs/inbox`)
    const rows = page.locator('ion-item-sliding')
    for (let last = 19; last <= SCROLLED_TO; last += 20)
      await rows.nth(last).evaluate(row => row.scrollIntoView())
    await rows.nth(SCROLLED_TO + 20).waitFor()
    await page.waitForTimeout(2000)

    // A handle stays with this very element, while `nth(99)` would find another row once a new
    // conversation has come in above.
    const watched = await rows.nth(SCROLLED_TO).elementHandle()
    const before = await watched.boundingBox()
    const text = 'Is the terrace open?'
    await page.request.post(`${app}/demo/inbox`, { data: { blogId: 101, provider: 'INSTAGRAM', text } })
    longest.Refresh.push(
      await longestTask(page, async () => {
        await page.evaluate(() => window.refresh())
        // Looking twice a second, not at every frame, keeps the reading of the whole list's text
        // from adding much to the tasks measured.
        await page.waitForFunction(
          wanted => document.querySelector('.days').textContent.includes(wanted),
          text,
          { polling: 500 },
        )
      }),
    )
    moved = Math.max(moved, Math.abs((await watched.boundingBox()).y - before.y))

    await page.getByLabel('Search', { exact: true }).click()
    await page.locator('ion-searchbar input:focus').waitFor()
    longest.Search.push(
      await longestTask(page, async () => {
        await page.keyboard.type('the')
        await page.waitForResponse(/inbox\/reviews/)
      }),
    )
    await close()
  }

  console.log('\nThe longest task among 2,000 conversations')
  for (const [name, values] of Object.entries(longest)) {
    // Sorted as numbers, since the default order would put 100 before 62. Of five values, index 2
    // is the median.
    const median = values.sort((a, b) => a - b)[ROUNDS >> 1]
    console.log(
      `  ${name.padEnd(16)}${String(median).padStart(6)} ms, ${median <= MOST ? 'within' : 'MORE THAN'} the ${MOST} allowed`,
    )
  }
  console.log(`  A refresh moved the rows in view by ${Math.round(moved)} px`)
}
