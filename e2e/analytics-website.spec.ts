/*
 * Covers the website pages of the analytics: visitors' sources, today's activity and the readers
 * of the moment. The tests plan failures, press Retry and count requests to show that a list is
 * asked for again when needed and not more often.
 */
import { expect, test } from './fixtures.ts'

test('a source opens its addresses once, page by page; a failed list offers Retry', async ({
  openAs,
  page,
  service,
}) => {
  const path = 'api/stats/distribution/sources'
  await service.planAnswer({ path, status: 500 })
  await openAs('marta', '/tabs/analytics/web/traffic-source')
  await page.getByRole('button', { name: 'Retry' }).click()

  // Direct has no addresses to open, so this click must send nothing.
  await page.getByRole('button', { name: 'Direct' }).click()
  await page.getByRole('button', { name: 'Pinterest' }).dblclick()
  const popover = page.locator('ion-popover')
  // Each press adds up to 50 addresses: 50, 100, then the last 20, after which the button is gone.
  for (const shown of [50, 100]) {
    await expect(popover.locator('.count')).toHaveCount(shown)
    await popover.getByRole('button', { name: 'Show more' }).click()
  }
  await expect(popover.locator('.count')).toHaveCount(120)
  await expect(popover.getByText('Show more')).toHaveCount(0)
  // The failed list, its repetition and one request for Pinterest, despite the double click.
  expect(await service.requests(path)).toHaveLength(3)
})

test('real-time figures are asked for again at a return, without the visits excluded meanwhile', async ({
  openAs,
  page,
  service,
  startAt,
}) => {
  await startAt('2026-04-14T10:00:00Z')
  await openAs('marta', '/tabs/analytics')
  await page.getByRole('link', { name: 'Web / Blog' }).click()
  await page.getByRole('link', { name: 'Activity' }).last().click()
  const pageViews = page.locator('.summary-card .value').first()
  await expect(pageViews).toHaveText(/\d/)
  const before = await pageViews.innerText()
  await page.getByRole('switch', { name: 'Exclude my visits' }).click()
  // The exclusion must have reached the service before the page is left, or the return could bring
  // the old figure.
  await expect.poll(() => service.posted('api/v2/settings/brands/ip-filters')).toHaveLength(1)

  await page.getByRole('tab', { name: 'Settings' }).click()
  await expect(pageViews).toBeHidden()
  await page.getByRole('tab', { name: 'Analytics' }).click()
  // Until it's asked for again, the former figure still stands there.
  await expect.poll(() => service.requests('api/stats/rt/values')).toHaveLength(2)
  // An empty card would also differ from the former figure, so a digit is awaited first.
  await expect(pageViews).toHaveText(/\d/)
  await expect(pageViews).not.toHaveText(before)
  expect(await service.requests('api/stats/rt/values')).toHaveLength(2)
})

test('the number of readers shows also while the list of what they read fails', async ({
  openAs,
  page,
  service,
}) => {
  // Fails the list alone; the number comes by another request and must not wait for it.
  await service.planAnswer({ path: 'api/stats/rt/distribution/currentpageviews', status: 500 })
  await openAs('marta', '/tabs/analytics/web/activity-now')
  await expect(page.locator('.reading')).toHaveText(/\d/)
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.locator('.count').first()).toBeVisible()
})

test('large text breaks beside a switch, which cuts nothing off', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics/web/activity-today')
  const label = page.locator('ion-toggle [part=label]')
  await expect(label).toBeVisible()
  await page.addStyleTag({ content: 'html { font-size: 48px }' })
  // Content wider than its box makes scrollWidth the larger: 300 in a box of 280 would give 20.
  expect(await label.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0)
})
