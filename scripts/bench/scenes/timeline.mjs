// The script that a page with five series over twelve months takes, compared with Chart.js drawing them alone.
import { withScriptTime } from '../measure.mjs'

/** Runs in the page: a painting of a chart begins with a cleared canvas and writes labels. */
function countDrawings() {
  const context = CanvasRenderingContext2D.prototype
  const { clearRect, fillText } = context
  let blank = true
  window.drawings = 0
  context.clearRect = function (...given) {
    blank = true
    clearRect.apply(this, given)
  }
  context.fillText = function (...given) {
    if (blank) window.drawings++
    blank = false
    fillText.apply(this, given)
  }
}

/** Runs in the page: ends when the chart is drawn and nothing moves or waits any more. */
function settled() {
  return new Promise(resolve => {
    const look = () => {
      const moving = document.getAnimations().some(animation => animation.playState === 'running')
      if (window.drawings && !moving) requestIdleCallback(() => resolve(window.drawings))
      else setTimeout(look, 300)
    }
    setTimeout(look, 300)
  })
}

const scriptOf = (page, action) =>
  withScriptTime(page, async () => {
    await page.evaluate(...action)
    return { drawings: await page.evaluate(settled) }
  })

const pointsOf = answer =>
  answer.data?.[0].values.map(({ dateTime, value }) => ({ x: Date.parse(dateTime), y: value })) ??
  answer.map(([time, value]) => ({ x: Number(time), y: Number(value) })).sort((a, b) => a.x - b.x)

export default async function ({ app, yardstick, open, compare }) {
  const chartAlone = await yardstick('chart')
  let answers = []

  /** The app on the list of Instagram's pages, with everything fetched that it loads while idle. */
  async function openList() {
    const rangeConfig = { rangeShortcutKey: 'last12Months' }
    const { page, close } = await open({ user: 'marta', remembered: { rangeConfig } })
    await page.addInitScript(countDrawings)
    await page.goto(`${app}/tabs/analytics/instagram`, { waitUntil: 'networkidle' })
    return {
      page,
      close,
      entry: await page.locator('ion-item', { hasText: /^\s*Profile\s*$/ }).elementHandle(),
    }
  }

  /** From the requests to cards and chart. The page opened without data, so Chart.js is as cold as the yardstick's. */
  async function load() {
    const { page, close, entry } = await openList()
    await page.request.post(`${app}/demo/answers`, {
      data: { path: 'api/*timeline*', status: 500, times: 10 },
    })
    await entry.click()
    await page.getByText('Connection error').hover()
    const refresher = await page.locator('ion-content:has(.empty-state) ion-refresher').elementHandle()
    const received = []
    page.on('response', answer => answer.url().includes('timeline') && received.push(answer.json()))
    const pull = element => void setTimeout(() => element.dispatchEvent(new CustomEvent('ionRefresh')))
    const figures = await scriptOf(page, [pull, refresher])
    answers = await Promise.all(received)
    await close()
    return figures
  }

  /** For information: with the router, the header and Ionic's transition, which every page pays for. */
  async function opening() {
    const { page, close, entry } = await openList()
    const figures = await scriptOf(page, [item => void setTimeout(() => item.click()), entry])
    await close()
    return figures
  }

  async function alone() {
    const lastWeek = Date.now() - 7 * 86_400_000
    const series = answers
      .map(answer => ({ type: answer.data ? 'bar' : 'line', data: pointsOf(answer) }))
      .filter(({ data }) => data.at(-1).x > lastWeek)
    const { page, close } = await open()
    await page.addInitScript(countDrawings)
    await page.goto(chartAlone)
    const given = await page.evaluateHandle(JSON.stringify(series))
    const figures = await scriptOf(page, [all => void setTimeout(() => window.draw(all)), given])
    await close()
    return figures
  }

  const runs = { 'a load': load, 'Chart.js alone': alone, 'opening and load': opening }
  await compare('The script of a timeline over twelve months', runs, 1.5)
}
