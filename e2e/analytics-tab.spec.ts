/*
 * Walks through the analytics tab in a browser: its list of pages, the count of reports, and one
 * chart as brand, range and tab change. Planned answers are used up in the order in which they
 * were planned, so each test lines them up before the requests that will take them. The helpers
 * look only at the page on top and wait for modals and page changes to finish, since a check made
 * halfway could read the page that is leaving.
 */
import type { Page } from '@playwright/test'
import { alertOf, closeAlert, drag, expect, test } from './fixtures.ts'

const REPORTS = 'api/report/list'
const TYPES = 'api/stats/instagram/posts/types'
const TYPES_PAGE = '/tabs/analytics/instagram/types'

/**
 * Pages left behind stay in the document with a hidden class, and during a change two can be
 * visible. The last one is on top.
 */
const shown = (page: Page) => page.locator('ion-tabs .ion-page:not(.ion-page-hidden)').last()
const rows = (page: Page) => shown(page).locator('ion-item')
const row = (page: Page, text: string | RegExp) => rows(page).filter({ hasText: text }).first()
/**
 * Only the status of each report is given, which is enough for the count and its spinner.
 */
const reportsOf = (...statuses: string[]) => ({
  path: REPORTS,
  status: 200,
  body: statuses.map(status => ({ status })),
})

/**
 * Serves both brands and date ranges, as both are chosen from a modal. It returns only when the
 * modal is gone, so that the next step doesn't click into it.
 */
async function pick(page: Page, opener: string | RegExp, choice: string) {
  await shown(page).getByRole('button', { name: opener }).click()
  await page.locator('ion-modal ion-item', { hasText: choice }).click()
  await expect(page.locator('ion-modal')).toHaveCount(0)
}

async function openTab(page: Page, name: string) {
  await page.locator('ion-tab-button', { hasText: name }).click()
  // Waits for the change of pages to end, because `shown` could otherwise pick the wrong one of
  // two.
  await expect(page.locator('ion-tabs .ion-page:not(.ion-page-hidden)')).toHaveCount(1)
  await expect(page.locator('ion-tab-button.tab-selected')).toHaveText(name)
}

test('the tab leads to the pages that serve the connection', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics', 105)
  await expect(row(page, 'Connect new network')).toBeVisible()
  // Checked after a row that is surely there, as a count of zero would also hold on a page still
  // loading.
  await expect(row(page, 'Instagram')).toHaveCount(0)
  await shown(page).getByRole('link', { name: 'Facebook Page' }).click()
  await expect(row(page, 'Sala Corcho').getByRole('link')).toHaveAttribute('href', /^https?:/)
  await expect(row(page, 'Gender')).toBeVisible()

  await pick(page, 'Change brand: Sala Corcho', 'Huerto de la Cebada')
  await expect(row(page, 'Huerto de la Cebada')).toBeVisible()
  await expect(row(page, 'Growth')).toBeVisible()
  await expect(row(page, 'Gender')).toHaveCount(0)

  await pick(page, 'Change brand: Huerto de la Cebada', 'Obrador Nube')
  // From a page of a network, a brand without any network leads back to the tab's first page.
  await expect(page).toHaveURL(/\/tabs\/analytics$/)
  await expect(shown(page)).toContainText('No networks connected yet!')
  await shown(page).getByRole('link', { name: 'Instagram' }).click()
  await expect(page).toHaveURL(/\/tabs\/settings\/brand\/connections$/)
  await openTab(page, 'Analytics')
  await expect(shown(page)).toContainText('No networks connected yet!')
})

test('large text on a narrow screen takes the room of the pictures beside it', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics', 105)
  const picture = row(page, 'Facebook').locator('ion-avatar')
  await expect(picture).toBeVisible()
  // Doubles the usual 16 pixels. The wider window below brings the picture back at the same text
  // size, so it's the width relative to the text that decides.
  await page.addStyleTag({ content: 'html { font-size: 32px }' })
  await expect(picture).toBeHidden()
  await page.setViewportSize({ width: 844, height: 390 })
  await expect(picture).toBeVisible()
})

test('reports are counted until the last is made, and anew at each visit', async ({
  openAs,
  page,
  service,
}) => {
  // The first answer has one of three still running, so 2 are counted and the spinner stays. The
  // second has none running, which ends the asking. The failure is kept for the next visit.
  await service.planAnswer(reportsOf('RUNNING', 'FINISHED', 'FAILED'))
  await service.planAnswer(reportsOf('FINISHED', 'FINISHED', 'FAILED'))
  await service.planAnswer({ path: REPORTS, status: 500 })
  await openAs('marta', '/tabs/analytics')
  const count = row(page, 'Generated reports')
  await expect(count).toContainText('2 Reports')
  await expect(count.locator('ion-spinner')).toBeVisible()
  await expect(count).toContainText('3 Reports')
  await expect(count.locator('ion-spinner')).toHaveCount(0)

  await openTab(page, 'Settings')
  // The wait starts together with the tab change, so the answer can't slip by. Once the failed
  // answer is in, the old count must still stand, without an alert.
  await Promise.all([page.waitForResponse(`**/${REPORTS}*`), openTab(page, 'Analytics')])
  await expect(count).toContainText('3 Reports')
  await expect(alertOf(page)).toHaveCount(0)
  // Two requests on the first visit and one on the second: asking stopped when no report was
  // running.
  expect(await service.requests(REPORTS)).toHaveLength(3)
})

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true })

  test('a pull loads the brand and its reports again', async ({ openAs, page, service }) => {
    await service.planAnswer(reportsOf('FINISHED', 'FINISHED'))
    await service.planAnswer(reportsOf('FINISHED', 'FINISHED', 'FINISHED'))
    await openAs('marta', '/tabs/analytics')
    await expect(row(page, '2 Reports')).toBeVisible()
    await drag(page, [200, 200], [0, 400])
    await expect(row(page, '3 Reports')).toBeVisible()
    // One request from opening the app and one from the pull.
    expect(await service.requests('api/admin/simpleProfiles')).toHaveLength(2)
  })
})

test('a chart follows the range, but asks for nothing while it is hidden', async ({
  openAs,
  page,
  service,
  startAt,
}) => {
  // Fixes the dates below. The range first shown is the 30 days up to yesterday, February 8 to
  // March 9, and the last week begins on March 3.
  await startAt('2026-03-10T10:00:00Z')
  await openAs('marta', '/tabs/analytics')
  await row(page, 'Instagram').click()
  await row(page, 'Types').click()
  await expect(shown(page).getByRole('img', { name: /^Doughnut chart: \w/ })).toBeVisible()

  // Makes the shares easy to check: 3,000 of 4,000 is 75% and 1,000 is 25%.
  await service.planAnswer({ path: TYPES, status: 200, body: { IMAGE: 3000, VIDEO: 1000 } })
  await pick(page, /Feb 8, 2026 – Mar 9, 2026/i, 'Last week')
  await expect(rows(page)).toHaveText([/3,000\s*75.00%/, /1,000\s*25.00%/])
  // Picks the range that is already set, which must not send another request.
  await pick(page, /Mar 3, 2026 – Mar 9, 2026/i, 'Last week')

  await openTab(page, 'Settings')
  await row(page, 'Brand settings').click()
  await expect(page).toHaveURL(/settings\/brand$/)
  await pick(page, 'Change brand', 'Lumbre Brooklyn')
  await expect(shown(page).locator('h1')).toHaveText('Lumbre Brooklyn')
  // Reduces each request to its brand and first day, such as `101 20260208`.
  const asked = async () =>
    (await service.requests(TYPES)).map(({ query }) => {
      const fields = new URLSearchParams(query)
      return `${fields.get('blogId')} ${fields.get('start')}`
    })
  // The brand has changed by now, but the chart is hidden behind the settings, so there is no
  // request for brand 102 yet.
  expect(await asked()).toEqual(['101 20260208', '101 20260303'])

  await openTab(page, 'Analytics')
  await expect(page).toHaveURL(TYPES_PAGE)
  // Polled because the request follows the return to the tab. It has the new brand and keeps the
  // chosen week.
  await expect.poll(asked).toEqual(['101 20260208', '101 20260303', '102 20260303'])
})

test("a brand's chart never stands under another's name", async ({ openAs, page, service }) => {
  await openAs('marta', TYPES_PAGE)
  await expect(page.locator('canvas')).toBeVisible()
  // Holding the answer keeps the page in the state between two brands, where the old chart must be
  // gone already.
  await service.planAnswer({ path: TYPES, hold: 'types' })
  await pick(page, 'Change brand', 'Lumbre Brooklyn')
  await expect(shown(page)).toContainText('Lumbre Brooklyn')
  await expect(shown(page).getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  await expect(page.locator('canvas')).toHaveCount(0)
  await service.release('types')
  await expect(page.locator('canvas')).toBeVisible()

  await shown(page).getByRole('button', { name: 'Back' }).click()
  await expect(page).toHaveURL(/analytics\/instagram$/)
})

test('a brand without the network leads away from the chart, and its refusal is not reported', async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/analytics/instagram')
  await row(page, 'Types').click()
  await expect(page.locator('canvas')).toBeVisible()
  // Waits for the new brand's request to be answered, so that its refusal has arrived before the
  // test looks for an alert.
  await Promise.all([page.waitForResponse(`**/${TYPES}*`), pick(page, 'Change brand', 'Obrador Nube')])
  await expect(shown(page)).toContainText('No networks connected yet!')
  await openTab(page, 'Settings')
  await expect(page.locator('ion-alert')).toHaveCount(0)
})

test('a chart that fails says so, and keeps what it had', async ({ openAs, page, service }) => {
  const accept = async () => {
    // The alert offers no Retry of its own; the page has that button.
    await expect(alertOf(page).getByRole('button', { name: 'Retry' })).toHaveCount(0)
    await closeAlert(page)
  }
  // Taken in this order: the first load fails, Retry gets a zero, and the change of range fails
  // again.
  await service.planAnswer({ path: TYPES, status: 500 })
  await service.planAnswer({ path: TYPES, status: 200, body: { IMAGE: 0 } })
  await service.planAnswer({ path: TYPES, status: 500 })
  await openAs('marta', TYPES_PAGE)
  await accept()
  // A failure must not look like an empty result.
  await expect(shown(page)).not.toContainText('No data')
  await shown(page).getByRole('button', { name: 'Retry' }).click()
  // Zero of a total of zero has to read as 0.00%, not as a failed division.
  await expect(rows(page)).toHaveText([/0\s*0.00%/])

  // The clock isn't set in this test, so the range's button is found by its dash instead of by
  // dates.
  await pick(page, / – /, 'Last week')
  await accept()
  await expect(rows(page)).toHaveText([/0\s*0.00%/])
})
