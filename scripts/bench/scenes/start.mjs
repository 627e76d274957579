// How long a user waits until the app can be tapped, compared with an empty Ionic Vue page.

/** Runs in the page: a screen can be used once a tap on the given part of it would arrive. */
function watchFor(selector) {
  const look = () => {
    const button = document.querySelector(selector)
    const { x, y, width, height } = button?.getBoundingClientRect() ?? {}
    const hit = width && document.elementFromPoint(x + width / 2, y + height / 2)
    if (hit && button.contains(hit)) setTimeout(() => (window.usable = performance.now()))
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

/** Runs in the page, afterwards: the browser's own network log would slow down every request that it watches. */
const bytesUntilUsable = () =>
  performance
    .getEntriesByType('resource')
    .filter(({ responseEnd }) => responseEnd <= window.usable)
    .reduce((sum, { transferSize }) => sum + transferSize, 0)

const SHOWN = '.ion-page:not(.ion-page-invisible)'

export default async function ({ app, yardstick, open, compare }) {
  async function start(url, selector, user) {
    const { page, close } = await open({ user })
    await page.addInitScript(watchFor, selector)
    await page.goto(url, { waitUntil: 'commit' })
    const ms = await page.waitForFunction(() => window.usable).then(usable => usable.jsonValue())
    const figures = { ms, KB: (await page.evaluate(bytesUntilUsable)) / 1024 }
    await close()
    return figures
  }

  const button = `${SHOWN} ion-button.hydrated`
  const emptyPage = await yardstick('empty')
  const empty = () => start(emptyPage, button)
  await compare('The first start, until the sign-in', { app: () => start(app, button), 'empty page': empty })
  await compare(
    'The daily start, signed in, until the tabs',
    { app: () => start(app, `${SHOWN} ion-tab-button.hydrated`, 'marta'), 'empty page': empty },
    1.6,
  )
  await compare('The same, until the list of networks', {
    app: () => start(app, `${SHOWN} ion-item.hydrated`, 'marta'),
    'empty page': empty,
  })
}
