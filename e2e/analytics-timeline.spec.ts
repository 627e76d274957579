/*
 * Checks the analytics charts by recording what is painted on their canvas, since a canvas has no
 * elements to look up. A script added before the page loads wraps three drawing methods and keeps
 * the last painting in window.drawing, from which the helpers read points, dates and the number of
 * paintings. The tests combine this with the cards beside the chart and with planned, held or
 * failing answers. The clock is set before each test, so the dates expected here are fixed, and
 * drawn has to come before the points are read.
 */
import type { Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'

interface Drawing {
  /** How often a chart was painted since the start. */
  count: number
  /**
   * Labels of both axes in the order of painting: dates start with a capital letter, scale values
   * with a digit or a minus sign.
   */
  texts: string[]
  /**
   * Fill colour of the text painted last; absent until a text follows the clearing.
   */
  ink?: string
  /**
   * Centres of the whole circles. The tests use them as offsets from the canvas's corner when they
   * click.
   */
  points: { x: number; y: number; color: string }[]
}
/**
 * Tells TypeScript alone about the added property; nothing is created at run time.
 */
declare const window: { drawing: Drawing }

/** Runs in the page: notes what the last painting of a chart holds. */
function watchCanvas() {
  const context = CanvasRenderingContext2D.prototype
  // The original methods are kept so that the wrappers can pass each call on with its own context,
  // and the chart still appears.
  const { clearRect, fillText, arc } = context
  window.drawing = { count: 0, texts: [], points: [] }
  // Clearing begins a new painting, so the lists start empty while the count goes on.
  context.clearRect = function (...given) {
    window.drawing = { count: window.drawing.count, texts: [], points: [] }
    clearRect.apply(this, given)
  }
  context.fillText = function (...given) {
    // push returns the new length, so the count rises with the first text after a clearing. A
    // chart that is cleared and left blank doesn't count as painted.
    if (window.drawing.texts.push(given[0]) === 1) window.drawing.count++
    window.drawing.ink = String(this.fillStyle)
    fillText.apply(this, given)
  }
  context.arc = function (...given) {
    const [x, y, , from, to] = given
    // Takes full circles as the points of a curve; other arcs are drawn but not noted.
    if (to - from === 2 * Math.PI) window.drawing.points.push({ x, y, color: String(this.strokeStyle) })
    arc.apply(this, given)
  }
}

/**
 * A canvas gives opaque colours back as lowercase #rrggbb, so these have to be written that way to
 * compare equal. They hold for the light scheme.
 */
const BLUE = '#5c90a8'
const TEAL = '#52c79f'
const GROWTH = '/tabs/analytics/instagram/growth'
const PROFILE = '/tabs/analytics/instagram/profile'
const FOLLOWERS = 'api/stats/timeline/igFollowers'

/**
 * Shortens as the cards do: 1234 becomes 1.23K.
 */
const short = new Intl.NumberFormat('en', { notation: 'compact', maximumFractionDigits: 2 }).format
const drawing = (page: Page) => page.evaluate(() => window.drawing)
/**
 * Sorted from left to right, so that an index counts the days from the start of the range.
 */
const pointsOf = async (page: Page, color: string) =>
  (await drawing(page)).points.filter(point => point.color === color).sort((one, other) => one.x - other.x)
const datesOn = async (page: Page) => (await drawing(page)).texts.filter(text => /^[A-Z]/.test(text))
/**
 * The label stands at the start of the button's name, with the figures after it. The word boundary
 * keeps a label from matching a longer word.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}\\b`) })
/**
 * Waits for exactly this number of paintings since the page loaded, so one too many fails as well
 * as one too few.
 */
const drawn = (page: Page, count = 1) => expect.poll(async () => (await drawing(page)).count).toBe(count)

async function chooseRange(page: Page, name: string) {
  await page.locator('ion-header .calendar').click()
  await page.locator('ion-modal').getByRole('button', { name }).click()
  await expect(page.locator('ion-modal')).toHaveCount(0)
}

test.beforeEach(async ({ page, startAt }) => {
  // Runs before the page's own scripts at each load, so no painting is missed.
  await page.addInitScript(watchCanvas)
  // The last 30 days hold the clock changes of both Europe and America.
  await startAt('2026-11-10T20:00:00Z')
})

test.describe('in a zone far from the brand', () => {
  test.use({ timezoneId: 'America/Los_Angeles' })

  test('cards, trends, curves and a tapped day tell what the service said', async ({
    page,
    openAs,
    service,
  }) => {
    await openAs('marta', PROFILE)
    await drawn(page)

    const asked = await service.requests('api/stats/timeline/igwebsite_clicks')
    // The range ends yesterday: October 11 to November 9 are 30 days, and September 11 to October
    // 10 are the 30 before them, used for the trend.
    expect(asked.map(({ query }) => query.match(/start=\d+&end=\d+/)?.[0]).sort()).toEqual([
      'start=20260911&end=20261010',
      'start=20261011&end=20261109',
    ])
    // Sorting by query puts the earlier start first, hence the order of before and now. The same
    // requests are sent again to get the raw figures.
    const [before = [], now = []] = await Promise.all(
      asked
        .sort((one, other) => one.query.localeCompare(other.query))
        .map(async ({ path, query, headers }) => {
          const answer = await page.request.get(`/${path}?${query.replace('?', '')}`, { headers })
          const raw: [string, string][] = await answer.json()
          // The pairs hold time and value as texts, so the times are compared as numbers before
          // the values are taken.
          return raw.sort(([one], [other]) => Number(one) - Number(other)).map(([, value]) => Number(value))
        }),
    )
    const [total = 0, previous = 0] = [now, before].map(values => values.reduce((sum, value) => sum + value))
    // With 150 now and 120 before, this gives 25.00, and the card should show 30 (25.00%).
    const percent = (((total - previous) * 100) / previous).toFixed(2)
    await expect(card(page, 'Website clicks').locator('.value')).toHaveText(short(total))
    await expect(card(page, 'Website clicks')).toContainText(`${short(total - previous)} (${percent}%)`)

    const curve = await pointsOf(page, BLUE)
    expect(curve).toHaveLength(30)
    // Counted from October 11 as 0, point 22 is November 2, which lies after both clock changes.
    // Days counted wrongly by an hour could show another date.
    await page.locator('canvas').click({ position: curve[22]! })
    const popover = page.locator('ion-popover')
    await expect(popover.getByRole('heading')).toHaveText('November 2, 2026')
    // The last row comes from the newer API, whose points lie at another hour here.
    await expect(popover.getByRole('listitem')).toHaveText([
      /Impressions/,
      /reach/i,
      /Profile views/,
      `Website clicks${short(now[22]!)}`,
      /Posts/,
    ])
  })
})

test('cards switch their series without a request, and the chart follows the colour scheme', async ({
  page,
  openAs,
  service,
}) => {
  await openAs('marta', GROWTH)
  await drawn(page)
  await expect(card(page, 'Following')).toHaveAttribute('aria-pressed', 'false')
  expect(await pointsOf(page, TEAL)).toEqual([])

  await card(page, 'Following').click()
  await card(page, 'Followers').click()
  // One painting came from the loading and one from each click.
  await drawn(page, 3)
  expect([(await pointsOf(page, BLUE)).length, (await pointsOf(page, TEAL)).length]).toEqual([0, 30])
  await expect(page.getByRole('img', { name: /^Following, Posts.*October 11, 2026/ })).toBeVisible()

  await page.emulateMedia({ colorScheme: 'dark' })
  // The text colour changes with the scheme, so it tells when the dark painting is done.
  await expect.poll(async () => (await drawing(page)).ink).toContain('244, 245, 248')
  expect(await pointsOf(page, BLUE)).toEqual([])

  await card(page, 'Following').click()
  await card(page, 'Posts').click()
  await expect(page.getByText('Select at least one metric')).toBeVisible()
  // One request for the range and one for the period before it; the clicks added none.
  expect(await service.requests(FOLLOWERS)).toHaveLength(2)
})

test('a failing series leaves the others standing, and one day has cards but no curve', async ({
  page,
  openAs,
  service,
}) => {
  // Twice, because a series is asked for both periods.
  await service.planAnswer({ path: 'api/stats/timeline/igimpressions', status: 500, times: 2 })
  await openAs('marta', PROFILE)
  await drawn(page)
  await expect(card(page, 'Impressions')).toContainText(/No data\s*No trend data/)
  expect([(await pointsOf(page, BLUE)).length, (await pointsOf(page, TEAL)).length]).toEqual([0, 30])
  await expect(alertOf(page)).toHaveCount(0)
  await expect(page.getByText('Connection error')).toHaveCount(0)

  await chooseRange(page, 'Yesterday')
  await expect(page.getByText('too short')).toBeVisible()
  await expect(card(page, 'Impressions')).toContainText(/\d.*%\)/)

  // Five series with two periods each make ten requests; the pattern covers the paths of both
  // APIs.
  await service.planAnswer({ path: 'api/*timeline*', status: 500, times: 10 })
  await chooseRange(page, 'Last week')
  await expect(page.getByText('Connection error')).toBeVisible()
  await service.planAnswer({ path: 'api/stats/timeline/igimpressions', cut: true, times: 2 })
  await page.getByRole('button', { name: 'Retry' }).click()

  // A figure that a broken connection has kept away isn't missing for good.
  await drawn(page, 2)
  // Unlike the status 500 at the start, a broken connection keeps the message and its Retry beside
  // the chart that was drawn.
  await expect(card(page, 'Impressions')).toContainText('No data')
  await expect(page.getByText('Connection error')).toBeVisible()
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(card(page, 'Impressions')).toContainText(/\d.*%\)/)
  await expect(page.getByText('Connection error')).toHaveCount(0)
})

test('a line of zeros lies at the foot of its scale', async ({ page, openAs, service }) => {
  // Without a zone the text is read as local time, and noon leaves half a day on either side.
  const body = ['2026-11-01T12:00', '2026-11-02T12:00'].map(day => [String(Date.parse(day)), '0'])
  await service.planAnswer({ path: FOLLOWERS, status: 200, body, times: 2 })
  await openAs('marta', GROWTH)
  await drawn(page)
  // A flat line gives no range of its own; the scale must run from 0 to 1, with no negative label.
  expect((await drawing(page)).texts.filter(text => /^-?\d/.test(text))).toEqual(['0', '1'])
})

test("neither the last brand's figures nor a late answer show under another brand", async ({
  page,
  openAs,
  service,
}) => {
  await openAs('marta', GROWTH)
  await drawn(page)
  const value = card(page, 'Followers').locator('.value')
  const own = await value.innerText()
  async function switchTo(position: number) {
    await page.locator('ion-header').getByRole('button', { name: /brand/i }).click()
    await page.locator('ion-modal ion-item').nth(position).click()
    await expect(page.locator('ion-modal')).toHaveCount(0)
  }

  // Holds both periods of the second brand, so its figures stay pending while the first brand
  // returns.
  await service.planAnswer({ path: FOLLOWERS, hold: 'other brand', times: 2 })
  await switchTo(1)
  await expect(page.getByText('Loading')).toBeVisible()
  await expect(value).toHaveText('')
  // The former curve has been cleared, and nothing was painted in its place.
  expect(await drawing(page)).toMatchObject({ count: 1, points: [] })

  await switchTo(0)
  await drawn(page, 2)
  // Listening starts before the release, or the late answer could arrive unnoticed.
  const late = page.waitForResponse(answer => answer.url().includes(FOLLOWERS))
  await service.release('other brand')
  await (await late).finished()
  // Calls for one more painting after the late answer has ended, so that a wrongly accepted figure
  // would have had time to show.
  await card(page, 'Following').click()
  await drawn(page, 3)
  await expect(value).toHaveText(own)
})

test("a tapped day's figures don't outlast the session", async ({ page, openAs, service }) => {
  // This end belongs to the earlier period, so the current curve is drawn and can be tapped while
  // the refusal waits.
  await service.planAnswer({ path: FOLLOWERS, query: { end: 20261010 }, status: 401, hold: 'refusal' })
  await openAs('marta', GROWTH)
  await drawn(page)
  await page.locator('canvas').click({ position: (await pointsOf(page, BLUE))[10]! })
  await expect(page.locator('ion-popover').getByRole('heading')).toBeVisible()
  await service.release('refusal')
  await expect(page).toHaveURL(/login/)
  await expect(page.locator('ion-popover')).toHaveCount(0)
})

test.describe('on a page that scrolls', () => {
  test.use({ hasTouch: true, viewport: { width: 360, height: 560 } })

  // The scrolling element lies in the shadow tree of ion-content, which Playwright's CSS selectors
  // reach into.
  const scrolled = (page: Page) =>
    page.locator('ion-content:has(canvas) .inner-scroll').evaluate(content => content.scrollTop)

  async function middleOfChart(page: Page) {
    await drawn(page)
    // Hovering scrolls the canvas into view, so the box is measured afterwards. It also puts the
    // mouse where the wheel should work.
    await page.locator('canvas').hover()
    const { x, y, width, height } = (await page.locator('canvas').boundingBox())!
    return { x: x + width / 2, y: y + height / 2, left: x, top: y }
  }

  test('the mouse zooms with Control and pans without a popover; the wheel alone scrolls', async ({
    page,
    openAs,
  }) => {
    await openAs('marta', PROFILE)
    const { left, top } = await middleOfChart(page)
    const whole = await datesOn(page)

    await page.keyboard.down('Control')
    // Turns the wheel again without a pause until fewer than 20 of the 30 days are left.
    await expect(async () => {
      await page.mouse.wheel(0, -100)
      expect((await pointsOf(page, BLUE)).length).toBeLessThan(20)
    }).toPass({ intervals: [0] })
    await page.keyboard.up('Control')
    const zoomed = await datesOn(page)
    expect(zoomed).not.toEqual(whole)

    // The drag begins right on a point, where a press mistaken for a tap would open the popover.
    const held = (await pointsOf(page, BLUE))[3]!
    await page.mouse.move(left + held.x, top + held.y)
    await page.mouse.down()
    await page.mouse.move(left + held.x + 150, top + held.y, { steps: 5 })
    await page.mouse.up()
    expect(await datesOn(page)).not.toEqual(zoomed)
    expect(await scrolled(page)).toBe(0)

    await page.mouse.wheel(0, 200)
    await expect.poll(() => scrolled(page)).toBeGreaterThan(0)
    await expect(page.locator('ion-popover')).toHaveCount(0)
  })

  test('fingers pinch and pan up to the limits; a swipe upwards scrolls', async ({
    page,
    context,
    openAs,
  }) => {
    await openAs('marta', PROFILE)
    const { x, y } = await middleOfChart(page)
    // Playwright's own touchscreen just taps, so moving fingers are sent through the DevTools
    // protocol, which Chromium alone offers.
    const session = await context.newCDPSession(page)
    /** Each finger goes from the first distance to the second, counted from the middle. */
    async function touch(axis: 'x' | 'y', ...fingers: [from: number, to: number][]) {
      // Step 0 puts the fingers down and eight moves follow. From -15 to -140, step 4 lies at
      // -77.5.
      for (let step = 0; step <= 8; step++) {
        const touchPoints = fingers.map(([from, to], id) => {
          const distance = from + ((to - from) * step) / 8
          return axis === 'x' ? { id, x: x + distance, y } : { id, x, y: y + distance }
        })
        await session.send('Input.dispatchTouchEvent', {
          type: step ? 'touchMove' : 'touchStart',
          touchPoints,
        })
      }
      await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    }

    await expect(async () => {
      await touch('x', [-15, -140], [15, 140])
      // The pinch is centred, and the middle of the range falls between October 25 and 26, so the
      // dates left are in the late twenties of October.
      expect((await datesOn(page)).join()).toMatch(/^(Oct 2\d,?){3,4}$/)
      expect((await pointsOf(page, BLUE)).length).toBeLessThan(7)
    }).toPass({ intervals: [0] })
    await expect(async () => {
      await touch('x', [-100, 150])
      expect((await datesOn(page))[0]).toBe('Oct 11')
    }).toPass({ intervals: [0] })
    // Further swipes the same way must not go beyond the first day.
    await touch('x', [-100, 150])
    await touch('x', [-100, 150])
    expect((await datesOn(page))[0]).toBe('Oct 11')

    await touch('y', [60, -60])
    await expect.poll(() => scrolled(page)).toBeGreaterThan(0)
  })
})
