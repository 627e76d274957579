/*
 * Drives the report dialog of the analytics tab in a browser, against a service whose answers are
 * planned beforehand. One test builds a report from sections and loses the answer to its creation;
 * the other picks a template and uploads logos between failing requests. Both end with a download
 * whose name and content are checked. The helpers look for the open `ion-modal`, so the dialog has
 * to be up before they are called. A planned answer must be in place before the tap that sends its
 * request.
 */
import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'

const CREATE = 'api/report/create'

const modalOf = (page: Page) => page.locator('ion-modal')
const rowOf = (within: Page | Locator, text: string) => within.locator('ion-item:visible', { hasText: text })
const acceptOf = (within: Locator) => within.getByRole('button', { name: 'Accept' })

/** Runs the steps on the page behind a row of the modal, and comes back. */
async function configure(page: Page, row: string, steps: (config: Locator) => Promise<void>) {
  // Index 0 is the list of rows and index 1 the page pushed above it. The first page must be
  // hidden before the steps run, and the count back at one before returning; otherwise the next
  // lookup could hit a page that is still moving.
  const pages = modalOf(page).locator('ion-nav > .ion-page')
  // Two quick taps must open one page: with a second one on the stack, a single Back could not
  // bring the count down to one.
  await rowOf(modalOf(page), row).dblclick()
  await expect(pages.first()).toBeHidden()
  await steps(pages.nth(1))
  await pages.nth(1).getByRole('button', { name: 'Back' }).click()
  await expect(pages).toHaveCount(1)
}

async function pickLogo(page: Page, width: number, height: number) {
  // An untouched canvas of the wanted size yields a real PNG, the default format of toDataURL, so
  // no sample file is needed per size. The base64 data starts after the comma.
  const data = await page.evaluate(
    size => Object.assign(document.createElement('canvas'), size).toDataURL(),
    {
      width,
      height,
    },
  )
  // While the cover of the last upload fades out, the row takes no other tap.
  await expect(page.locator('ion-loading')).toHaveCount(0)
  // The wait starts before the click, since the event can fire before the click has resolved.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    rowOf(page, 'Choose a new logo').click(),
  ])
  await chooser.setFiles({
    name: 'logo.png',
    mimeType: 'image/png',
    buffer: Buffer.from(data.split(',')[1]!, 'base64'),
  })
}

test('a report by sections is made once although its answer is lost, and is saved when it is ready', async ({
  openAs,
  page,
  service,
  startAt,
}) => {
  // The clock settles two values below: the row is called April 14, and the report runs from
  // 20260301 to 20260331, the month before.
  await startAt('2026-04-14T10:00:00Z')
  await service.changeConnection({ brandId: 102, connect: 'linkedinPerson' })
  await openAs('marta', '/tabs/analytics', 102)
  await rowOf(page, 'Create new report').click()
  const modal = modalOf(page)
  await expect(rowOf(modal, 'LinkedIn').getByRole('button')).toBeDisabled()
  await modal.getByRole('radio', { name: 'PPT' }).click()
  await configure(page, 'Configure all sections', config =>
    config.getByRole('switch', { name: 'Hide' }).click(),
  )
  // With every section hidden there is nothing to report on, so Accept stays disabled until
  // Instagram is switched on again.
  await expect(acceptOf(modal)).toBeDisabled()
  await configure(page, 'Instagram', async config => {
    await config.getByRole('switch').click()
    await config.getByRole('radio', { name: 'Reach' }).click()
    await config.getByRole('radio', { name: '50' }).click()
    // The keyboard stays in the modal.
    await page.keyboard.press('Tab')
    await expect(config.getByRole('button', { name: 'Back' })).toBeFocused()
  })
  await expect(rowOf(modal, 'Instagram')).toContainText('Reach, 50 rows')

  // The service makes the report and still answers 504, so the app can't tell from the answer that
  // it exists. One request for the list passes and the next fails, which leads to the alert with
  // Retry.
  await service.planAnswer({ path: CREATE, carriedOut: true, status: 504 })
  await service.planAnswer({ path: 'api/report/list', skip: 1, status: 503 })
  await acceptOf(modal).dblclick()
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(modal).toHaveCount(0)
  const report = rowOf(page, 'April 14')
  await expect(report.locator('ion-spinner')).toBeVisible()
  await page.request.post('/demo/clock', { data: { by: 12_000 } })
  // Leaves out the first seven fields of the body and flattens the rest to names and values, so
  // the order of the fields matters here. A single string in the result means a single creation,
  // in spite of the double tap, the 504 and the Retry.
  const sent = (await service.posted(CREATE)).map(({ body }) =>
    Object.entries(body as object)
      .slice(7)
      .flat(),
  )
  expect(sent.map(fields => fields.join(' '))).toEqual([
    'month 20260301 reportFormat pptx igCheckbox on igRankingField reach igPostsCount 50',
  ])

  await expect(report).toContainText('pptx', { timeout: 10_000 })
  // The status is a success, so the app has to notice from the answer itself that this is no
  // report. The route serves one request, and Retry then gets the real file.
  await page.route('**/*.pptx', route => route.fulfill({ contentType: 'text/html', body: '<h1>Oops</h1>' }), {
    times: 1,
  })
  await report.click()
  await expect(alertOf(page)).toContainText('could not be downloaded')
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    alertOf(page).getByRole('button', { name: 'Retry' }).click(),
  ])
  expect(download.suggestedFilename()).toBe('report-20260301-20260331.pptx')
  expect(readFileSync(await download.path())).toEqual(readFileSync('demo/areas/reports/report.pptx'))
})

test('a report by template, with a logo, although both failed to load at first', async ({
  openAs,
  page,
  service,
}) => {
  await service.planAnswer({ path: 'api/stats/report/reporttemplateName', status: 500 })
  await service.planAnswer({ path: 'api/profile/report/sections', status: 500 })
  await openAs('marta', '/tabs/analytics')
  await rowOf(page, 'Create new report').click()
  const modal = modalOf(page)
  // Nobody has tapped Retry: the dialog has to get over both failed requests by itself.
  await expect(acceptOf(modal)).toBeEnabled()

  // A height of 173 is refused at a width of 600, while 172 passes at 1200 and 86 at 600.
  await pickLogo(page, 600, 173)
  await expect(alertOf(page)).toContainText('Resolution error')
  await acceptOf(alertOf(page)).click()
  await pickLogo(page, 1200, 172)
  const logo = modal.getByRole('img', { name: 'Logo' })
  await expect(logo).toHaveJSProperty('naturalWidth', 1200)
  // The logo is stored but the connection breaks before the answer. The picture must still change,
  // from a width of 1200 to 600, and no alert may appear.
  await service.planAnswer({ path: 'api/stats/report/updatereportlogo', carriedOut: true, cut: true })
  await pickLogo(page, 600, 86)
  await expect(logo).toHaveJSProperty('naturalWidth', 600)
  await expect(page.locator('ion-alert')).toHaveCount(0)

  await configure(page, 'Template', config => config.getByRole('radio', { name: 'Monthly review' }).click())
  await acceptOf(modal).click()
  await expect(modal).toHaveCount(0)
  expect(await service.posted(CREATE)).toMatchObject([{ body: { templateid: '12', reportFormat: 'pdf' } }])

  const [download] = await Promise.all([page.waitForEvent('download'), rowOf(page, 'pdf').first().click()])
  // The clock isn't set in this test, so the dates are matched by their shape.
  expect(download.suggestedFilename()).toMatch(/^report-\d{8}-\d{8}\.pdf$/)
  // Latin-1 turns each byte into one character, which lets a pattern read the start of a binary
  // file.
  expect(readFileSync(await download.path(), 'latin1')).toMatch(/^%PDF-/)
})
