// How long the calendar and the agenda take to open with 1,000 posts in the month, compared with 30, and how
// scrolling through the full agenda compares with a plain Ionic list of the same posts.

/** In pixels: through the first week and into the second, which is loaded on the way. */
const DISTANCE = 30_000

/** Runs in the page: the time from a tap until the view is painted with its posts. */
function timeTap(target, drawn) {
  const isDrawn = () =>
    document.querySelector(drawn)?.closest('.ion-page').matches(':not(.ion-page-invisible)')
  const start = performance.now()
  target.click()
  return new Promise(resolve => {
    const stop = () =>
      window.scheduler.postTask(() => resolve({ ms: performance.now() - start }), {
        priority: 'user-blocking',
      })
    const look = () => (isDrawn() ? stop() : requestAnimationFrame(look))
    requestAnimationFrame(look)
  })
}

/** Runs in the page: scrolls as a quick thumb does. The browser tells only of tasks over 50 ms. */
async function timeScrolling(content, distance) {
  const scroller = await content.getScrollElement()
  const tasks = []
  new PerformanceObserver(list => tasks.push(...list.getEntries())).observe({ type: 'longtask' })
  for (let gone = 0; gone < distance; gone += 120) {
    scroller.scrollTop += 120
    await new Promise(requestAnimationFrame)
  }
  return { ms: Math.max(50, ...tasks.map(({ duration }) => duration)), 'long tasks': tasks.length }
}

export default async function ({ app, yardstick, open, compare }) {
  async function enter(view, drawn, seed) {
    const { page, close } = await open({ user: 'marta', seeds: [seed] })
    const answers = []
    page.on('response', answer => answer.url().includes('scheduler/posts') && answers.push(answer))
    await page.goto(`${app}/tabs/scheduler`)
    const entry = page.locator('ion-item', { hasText: view })
    await entry.waitFor()
    await page.waitForLoadState('networkidle')
    return { page, close, answers, figures: await entry.evaluate(timeTap, drawn) }
  }

  for (const [view, drawn] of [
    ['Calendar', '[data-day] .qv-logo'],
    ['Agenda', 'button.post'],
  ]) {
    const opening = seed => async () => {
      const { figures, close } = await enter(view, drawn, seed)
      await close()
      return figures
    }
    const runs = { '1,000 posts': opening('full-planner'), '30 posts': opening('light-planner') }
    await compare(`${view}, from the tap to its posts`, runs, 2)
  }

  const list = await yardstick('list')
  let posts
  const scroll = page => page.locator('ion-content').last().evaluate(timeScrolling, DISTANCE)
  await compare('The longest task while scrolling, which may be 50 ms longer', {
    async Agenda() {
      const { page, close, answers } = await enter('Agenda', 'button.post', 'full-planner')
      await page.locator('button.post').nth(30).waitFor()
      const figures = await scroll(page)
      posts = (await Promise.all(answers.map(answer => answer.json()))).flatMap(({ data }) => data)
      await close()
      return figures
    },
    async 'Plain list'() {
      const { page, close } = await open()
      await page.addInitScript(given => Object.assign(window, { posts: given }), posts)
      await page.goto(list)
      await page
        .locator('ion-item.hydrated')
        .nth(posts.length - 1)
        .waitFor()
      const figures = await scroll(page)
      await close()
      return figures
    },
  })
}
