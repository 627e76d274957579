// How long a table of 1,000 posts takes to open and to be sorted anew, compared with one of 20.

/** Runs in the page: the time from a tap until the rows are painted with another figure than before. */
function timeTap(target) {
  const shown = () => document.querySelector('ion-list.rows ion-item.hydrated .figure')?.textContent
  const before = shown()
  const start = performance.now()
  target.click()
  return new Promise(resolve => {
    // First in line after the painting: a timer would also wait for the pictures that have arrived meanwhile.
    const stop = () =>
      window.scheduler.postTask(() => resolve({ ms: performance.now() - start }), {
        priority: 'user-blocking',
      })
    const look = () => (shown() && shown() !== before ? stop() : requestAnimationFrame(look))
    requestAnimationFrame(look)
  })
}

/** Runs in the page: ends when nothing moves any more. */
const settled = () => Promise.allSettled(document.getAnimations().map(({ finished }) => finished))

export default async function ({ app, open, compare }) {
  for (const network of ['instagram', 'facebook']) {
    const sortings = { 'many-posts': [], 'twenty-posts': [] }

    async function opening(seed) {
      const { page, close } = await open({ user: 'marta', seeds: [seed] })
      await page.goto(`${app}/tabs/analytics/${network}`)
      const entry = page.locator('ion-item', { hasText: 'List of posts' }).first()
      await entry.waitFor()
      await page.waitForLoadState('networkidle')
      const figures = await entry.evaluate(timeTap)

      await page.getByRole('button', { name: 'View by' }).click()
      await page.getByRole('spinbutton').press('ArrowUp')
      await page.evaluate(settled)
      sortings[seed].push(await page.getByRole('button', { name: 'Accept' }).evaluate(timeTap))
      await close()
      return figures
    }

    const both = run => ({ '1,000 posts': () => run('many-posts'), '20 posts': () => run('twenty-posts') })
    await compare(`The posts of ${network}, from the tap to their rows`, both(opening), 1.5)
    await compare(
      'The same rows in another order',
      both(seed => sortings[seed].pop()),
      1.5,
    )
  }
}
