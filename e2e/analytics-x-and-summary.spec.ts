/*
 * Runs the analytics pages of X and the summary across networks in a browser against a demo
 * service whose answers can be planned. The clock is set before each test, so periods start from
 * the same day. Both tests hold an answer back with `planAnswer`, look at what the page shows
 * meanwhile, and let it go with `release`. The recorded requests then tell what the app asked for.
 */
import { alertOf, expect, test } from './fixtures.ts'

test.beforeEach(({ startAt }) => startAt('2026-04-14T10:00:00Z'))

test('X on a free plan has the basic pages and columns, and a failed follow shows', async ({
  openAs,
  page,
  service,
}) => {
  const content = page.locator('ion-tabs ion-content:visible')
  await service.changeConnection({ brandId: 601, connect: 'twitter' })
  await openAs('finn', '/tabs/analytics/twitter/summary')
  // The address asked for ends in `/summary`, so this passes only once the app has moved from
  // there to the network's first page.
  await expect(page).toHaveURL(/twitter$/)
  await expect(content.getByText('Posts published in period')).toHaveCount(1)
  await expect(content.getByRole('link', { name: 'Summary' })).toHaveAttribute('href', /basic-summary$/)
  await expect(content.getByRole('link', { name: 'Interactions' })).toHaveCount(0)

  await content.getByRole('link', { name: 'List of posts' }).first().click()
  await expect(page.getByRole('button', { name: 'View by: Likes' })).toBeVisible()
  await page.goBack()

  await content.getByRole('link', { name: 'Acquisition' }).click()
  const row = content.locator('ion-item', { has: page.getByRole('button', { name: /^Follow @/ }) }).first()
  const handle = await row.getByText(/^@/).innerText()
  // The refusal is held back because the button turns to Unfollow before the service has answered.
  // An immediate 500 could turn it back before the next line has seen it.
  await service.planAnswer({ path: 'api/stats/twitter/follow', status: 500, hold: 'follow' })
  await row.getByRole('button').dblclick()
  await expect(page.getByRole('button', { name: `Unfollow ${handle}`, exact: true }).first()).toBeVisible()
  await expect(content.locator('ion-item ion-spinner')).toBeVisible()
  await service.release('follow')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(page.getByRole('button', { name: `Follow ${handle}`, exact: true }).first()).toBeVisible()
  // The wildcard also matches an unfollow, so a second tap that undid the first would raise the
  // count to 2.
  expect(await service.requests('api/stats/twitter/*follow')).toHaveLength(1)

  // The brand has no ad account, so this page has no series at all.
  await page.goto('/tabs/analytics/summary/ads-spent')
  await expect(content.getByText('No data was found')).toBeVisible()
})

test("the summary waits for no slow network, and a campaign leads to its own network's pages", async ({
  openAs,
  page,
  service,
}) => {
  const SLOW = 'api/stats/timeline/twitterFollowers'
  // Two answers are held because the page asks for this period and for the one before. With a
  // single one held, the other could arrive early.
  await service.planAnswer({ path: SLOW, hold: 'slow', times: 2 })
  await openAs('marta', '/tabs/analytics/summary', 101)
  await page.getByRole('link', { name: 'Followers' }).click()
  const card = (name: string) => page.locator('.summary-card', { hasText: name })
  await expect(card('Instagram')).toContainText(/\d/)
  await expect(page.getByRole('img', { name: /Instagram/ })).toBeVisible()
  // Without the followers of X the total stays below the thousands, so a missing K shows that the
  // held figures are not in it yet.
  await expect(card('Followers')).not.toContainText(/\dK/)
  await service.release('slow')
  await expect(card('Followers')).toContainText(/\dK/)
  expect(await service.requests(SLOW), 'this period and the one before').toHaveLength(2)
  await page.goBack()

  // Prices have no total, so the networks' cards stand alone.
  await page.getByRole('link', { name: 'Performance (CPM)' }).click()
  // A list of patterns demands exactly these three cards in this order, so a total card would fail
  // the test.
  await expect(page.locator('.summary-card')).toHaveText([/Google Ads/, /Facebook Ads/, /TikTok Ads/])
  await page.goBack()

  await page.getByRole('link', { name: 'List of campaigns' }).click()
  await page.locator('ion-item', { hasText: 'Performance max' }).first().click()
  await page.locator('ion-modal').getByText('Revenue').click()
  // The request leaves some time after the tap, so the recorded list is asked again until its
  // first entry carries a campaign's id.
  await expect
    .poll(async () => (await service.requests('api/stats/timeline/adwords_Roas')).at(0)?.query)
    .toMatch(/campaignid=\d+/)
})
