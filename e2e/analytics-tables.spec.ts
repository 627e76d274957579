/*
 * Drives the analytics tables for posts, campaigns, competitors and videos in a browser, along
 * with the dialogs that open above them. A test signs in on a route with openAs, acts through the
 * small locator helpers, and compares what the page shows with the requests that reached the
 * service. An answer has to be planned before the action whose request it should meet, and a held
 * one stays away until its name is released. Expectations that retry do the waiting; figures reads
 * just once, so it relies on a settled list.
 */
import type { Locator, Page } from '@playwright/test'
import { pick } from './editing.ts'
import { alertOf, closeAlert, expect, test } from './fixtures.ts'

const POSTS = 'api/stats/instagram/posts'
const COMPETITORS = 'api/v2/analytics/competitors'

/**
 * Dialogs hold lists of the same class, such as a competitor's posts, so the ion-tabs prefix keeps
 * the count to the page's own rows.
 */
const rows = (page: Page) => page.locator('ion-tabs ion-list.rows ion-item')
/**
 * Dialogs can be stacked, and the one opened last stands last in the document, so this is the
 * upper one.
 */
const modal = (page: Page) => page.locator('ion-modal').last()
/**
 * Without exact, a name also matches as a part: 'Add' would find 'Add competitor' too, and a click
 * on two matches fails.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Reads the rows as they are at this moment, without waiting. Rows that carry no figure give an
 * empty list, and a text that isn't a plain number becomes NaN.
 */
const figures = async (page: Page) => (await rows(page).locator('.value').allTextContents()).map(Number)
/**
 * Sorts a copy, since sort works in place and the check would otherwise compare a list with
 * itself. The comparison is numeric: [9, 80, 10] gives [80, 10, 9].
 */
const descending = (values: number[]) => [...values].sort((a, b) => b - a)

/**
 * The name matches as a part, so the button is found whichever order it shows at the time, such as
 * 'View by: Date'.
 */
const viewBy = (page: Page, label: string) => pick(page.getByRole('button', { name: 'View by' }), label)
const openCompetitors = (page: Page) => page.locator('ion-item', { hasText: 'List of competitors' }).click()

async function switchTo(page: Page, brand: string) {
  // While one page slides over another, both have the button.
  const opener = page.getByRole('button', { name: 'Change brand' })
  await expect(opener).toHaveCount(1)
  await opener.click()
  await modal(page).locator('ion-item', { hasText: brand }).click()
  // A picker that is still closing would be taken by modal() for the next dialog.
  await expect(page.locator('ion-modal')).toHaveCount(0)
}

test('a thousand posts come by twenties, and are sorted anew without a request', async ({
  openAs,
  page,
  service,
}) => {
  await service.reset({ seeds: ['many-posts'] })
  await openAs('marta', '/tabs/analytics/instagram/posts')
  await expect(rows(page)).toHaveCount(20)
  await rows(page).last().scrollIntoViewIfNeeded()
  await expect(rows(page)).toHaveCount(40)
  const comments = await figures(page)
  expect(comments).toEqual(descending(comments))

  await viewBy(page, 'Organic Saved')
  // The fall from 40 rows back to 20 tells that the new order has been drawn, so the figures can
  // be read.
  await expect(rows(page)).toHaveCount(20)
  const saved = await figures(page)
  expect(saved).toEqual(descending(saved))
  // Guards against a choice that changes nothing, as the comments' own order would also pass the
  // check for falling figures.
  expect(saved).not.toEqual(comments.slice(0, 20))

  await rows(page).first().click()
  await expect(modal(page).locator('.summary-card', { hasText: 'Organic Saved' })).toContainText(
    String(saved[0]),
  )
  await expect(modal(page).getByRole('link', { name: 'Open' })).toHaveAttribute('href', /^https:/)
  await button(page, 'Close').click()
  await viewBy(page, 'Date')
  // In the order by date the rows carry no figure at all.
  expect(await figures(page)).toEqual([])
  // The one request covers the first rows, the twenty that scrolling added and both new orders.
  expect(await service.requests(POSTS)).toHaveLength(1)
})

test("strangers' texts and links are harmless, and a long text unfolds", async ({
  openAs,
  page,
  service,
}) => {
  // The tags take 8 characters and the y's fill up to 179. The emoji after them takes two UTF-16
  // units, so a cut at 180 units would split it; the expected teaser ends before it instead.
  const teaser = '<b>x</b>'.padEnd(179, 'y')
  const body = [
    { content: `${teaser}🎉 the end`, url: 'javascript:alert(1)', type: 'HOLOGRAM', comments: 2 },
    {},
  ]
  await service.planAnswer({ path: POSTS, status: 200, body })
  await openAs('marta', '/tabs/analytics/instagram/posts')
  await expect(rows(page).last()).toHaveText(/No image\s*Without text\s*-/)
  await rows(page).first().click()
  await expect(modal(page).getByRole('heading', { level: 1 })).toHaveText('Post')
  await expect(modal(page).getByText(`${teaser}...`, { exact: true })).toBeVisible()
  // The javascript: address must not become a link, whereas an https one gives the 'Open' link in
  // the test above.
  await expect(modal(page).getByRole('link')).toHaveCount(0)
  await button(page, 'Show more').click()
  await expect(modal(page).getByText(`${teaser}🎉 the end`)).toBeVisible()
})

test("another brand never shows the former one's rows", async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/analytics/instagram/competitors')
  await expect(rows(page).first()).toContainText('Tostadero Norte')
  // Planned after the first brand's list has arrived, so it meets the request that the change of
  // brand sends.
  await service.planAnswer({ path: `${COMPETITORS}/instagram`, status: 500, hold: 'list' })
  await switchTo(page, 'Lumbre Brooklyn')
  await expect(page.getByRole('progressbar')).toBeVisible()
  await expect(button(page, 'Add competitor')).toBeDisabled()
  await service.release('list')
  await closeAlert(page)
  await expect(rows(page)).toHaveCount(0)
  await expect(button(page, 'Add competitor')).toBeDisabled()
  // The failure was planned for one request, so this second one gets the service's own list.
  await button(page, 'Retry').click()
  await expect(rows(page)).toHaveCount(5)
})

test("a campaign's page asks for that campaign, and leads back to its detail", async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/analytics/facebookAds/campaigns')
  const spent = await rows(page).first().locator('.value').innerText()
  await rows(page).first().click()
  // A double click must not open the results twice; the count of requests at the end would show
  // it.
  await modal(page).getByRole('button', { name: 'Results' }).dblclick()
  await expect(modal(page).getByRole('button', { name: /^Spent/ })).toContainText(spent)
  const back = modal(page).getByRole('button', { name: 'Back' })
  // Hovering waits until the button stands still and can be reached, which the scripted clicks
  // below don't do by themselves.
  await back.hover()
  // Both clicks fall into one task, with no drawing between them. The second must not lead a
  // further step back and close the campaign.
  await back.evaluate((control: HTMLElement) => {
    control.click()
    control.click()
  })
  // Given a list, toHaveText also demands the same number of elements, so a second heading left
  // over from the results would fail.
  await expect(modal(page).getByRole('heading', { level: 1 })).toHaveText(['Campaign'])
  await expect(modal(page).getByRole('button', { name: 'Results' })).toBeFocused()
  expect(await service.requests('api/stats/facebookads/campaigns')).toHaveLength(1)
})

test("a competitor's post opens above the competitor, and the browser leads back step by step", async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/analytics/facebook')
  await openCompetitors(page)
  await rows(page).filter({ hasText: 'Café Mirlo' }).click()
  await modal(page).getByRole('button', { name: 'List of posts' }).click()
  await modal(page).locator('ion-list.rows ion-item').first().click()
  await expect(page.locator('ion-modal')).toHaveCount(2)
  await expect(modal(page)).toContainText('Café Mirlo')
  await modal(page).getByRole('button', { name: 'Close' }).click()
  await expect(page.locator('ion-modal')).toHaveCount(1)
  await expect(modal(page).locator('ion-list.rows')).toBeVisible()
  await page.goBack()
  // The first step back stays within the remaining dialog, from the posts to the competitor; the
  // next one closes it.
  await expect(modal(page).locator('ion-list.rows')).toHaveCount(0)
  await expect(modal(page).getByRole('heading', { level: 1 })).toHaveText(['Competitor detail'])
  await page.goBack()
  await expect(page.locator('ion-modal')).toHaveCount(0)
  await expect(page).toHaveURL(/competitors$/)
})

test('a competitor is added, starred and removed once each, whatever becomes of the answers', async ({
  openAs,
  page,
  service,
}) => {
  const path = `${COMPETITORS}/instagram*`
  await openAs('marta', '/tabs/analytics/instagram/competitors')
  await button(page, 'Add competitor').click()
  const name = modal(page).getByRole('textbox')
  await name.fill('nobody')
  await button(page, 'Add').click()
  await expect(alertOf(page)).toContainText('not available anymore in Instagram')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  // The service adds the competitor but answers 504, so the success reported below can't be taken
  // from the answer's status.
  await service.planAnswer({ path, method: 'POST', carriedOut: true, status: 504 })
  await name.fill('casacanela')
  await button(page, 'Add').click()
  await expect(page.locator('ion-toast')).toContainText('Changes successfully saved')
  const added = rows(page).filter({ hasText: 'Casa Canela' })

  await added.click()
  // A status of 200 with data false counts as a failure too, and here Retry does send the change
  // again.
  await service.planAnswer({ path, method: 'PATCH', status: 200, body: { data: false } })
  await button(page, 'Favorite').click()
  await expect(alertOf(page)).toContainText('Could not update competitor')
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(added.getByRole('img', { name: 'Favorite' })).toBeVisible()

  await added.click()
  await service.planAnswer({ path, method: 'DELETE', carriedOut: true, status: 502 })
  // With the reading of the list failing as well, the page can't learn at once whether the removal
  // took place, and has to offer Retry.
  await service.planAnswer({ path, method: 'GET', status: 502 })
  await button(page, 'Remove').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Remove' }).click()
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(rows(page)).toHaveCount(5)

  const changes = (await service.requests(path)).filter(({ method }) => method !== 'GET')
  // The two POSTs are 'nobody' and 'casacanela', the two PATCHes the refused star and its
  // repetition. There is one DELETE although Retry was pressed, because the removal had been
  // carried out.
  expect(changes.map(({ method }) => method)).toEqual(['POST', 'POST', 'PATCH', 'PATCH', 'DELETE'])
})

test('a competitor that a colleague has removed leaves the list, be it starred or removed', async ({
  openAs,
  page,
  service,
}) => {
  const path = `/${COMPETITORS}/instagram`
  // Listening starts before the page opens, or the answer could pass unnoticed. It supplies the
  // ids for the removals below.
  const answer = page.waitForResponse(`**${path}?*`)
  await openAs('marta', '/tabs/analytics/instagram/competitors')
  const { data: competitors } = await (await answer).json()
  const headers = { 'X-QV-Auth': (await service.credentials('marta')).userToken }
  // Removes the competitor through the API, behind the page's back, and then opens the row that
  // the page still shows from its older list.
  const openRemoved = async ({ id, displayName }: { id: number; displayName: string }) => {
    const params = { blogId: 101, competitorId: id }
    await expect(await page.request.delete(path, { headers, params })).toBeOK()
    await rows(page).filter({ hasText: displayName }).click()
  }

  await openRemoved(competitors[0])
  await button(page, 'Favorite').click()
  await expect(page.locator('ion-toast')).toContainText('This competitor has already been removed')
  await expect(rows(page)).toHaveCount(4)

  await openRemoved(competitors[1])
  await button(page, 'Remove').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Remove' }).click()
  await expect(rows(page)).toHaveCount(3)
  // Removing what is already gone counts as done, so no alert may remain.
  await expect(page.locator('ion-modal, ion-alert')).toHaveCount(0)
})

test('a slow add is the only one, and reaches the table after its search and its page were left', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/analytics/facebook')
  await openCompetitors(page)
  // No status is planned, just a delay: once released, the add succeeds as usual.
  await service.planAnswer({ path: `${COMPETITORS}/facebook`, method: 'POST', hold: 'add' })
  await button(page, 'Add competitor').click()
  await modal(page).getByRole('searchbox').fill('canela')
  await modal(page).getByText('Casa Canela').click()
  // As it does by itself after twenty seconds.
  await expect(page.locator('ion-loading')).toBeVisible()
  await page.locator('ion-loading').evaluate((overlay: HTMLIonLoadingElement) => overlay.dismiss())
  await button(page, 'Close').click()
  await expect(page.locator('ion-modal')).toHaveCount(0)
  await button(page, 'Back').click()
  await expect(rows(page)).toHaveCount(0)
  await openCompetitors(page)
  await expect(rows(page)).toHaveCount(5)
  // The page has been opened anew, yet it still knows of the pending add and admits no second one.
  await expect(button(page, 'Add competitor')).toBeDisabled()
  await service.release('add')
  await expect(page.locator('ion-toast')).toContainText('Changes successfully saved')
  // The sixth row appears on the open page, without it being left or loaded again.
  await expect(rows(page)).toHaveCount(6)
  await expect(button(page, 'Add competitor')).toBeEnabled()
})

test('the free plan neither adds beyond its limit nor removes', async ({ openAs, page }) => {
  await openAs('finn', '/tabs/analytics/instagram/competitors')
  await button(page, 'Add competitor').click()
  await expect(alertOf(page)).toContainText('Cannot add more than 5 competitors.')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await rows(page).first().click()
  await button(page, 'Remove').click()
  await expect(alertOf(page)).toContainText('Cannot remove competitors.')
})

test("TikTok's columns, series and pages follow the kind of the brand's account", async ({
  openAs,
  page,
  service,
}) => {
  await service.changeConnection({ brandId: 102, connect: 'tiktok' })
  // Ionic keeps pages that were left in the document, hidden, so their cards must not be counted.
  const cards = page.locator('.summary-card:visible')
  const entries = page.locator('ion-content:visible ion-item > .label')
  await openAs('marta', '/tabs/analytics/tiktok/videos')
  await viewBy(page, 'Reach')
  await switchTo(page, 'Lumbre Brooklyn')
  // The order by Reach chosen for the former brand can't stay, as this account's videos have no
  // such figure.
  await expect(button(page, 'View by: Date')).toBeVisible()
  await rows(page).first().click()
  await expect(cards).toHaveText([/^Views/, /^Likes/, /^Comments/, /^Shares/])
  await button(page, 'Close').click()

  await button(page, 'Back').click()
  await expect(entries).toHaveText([
    'Growth',
    'Balance of Followers',
    'Views',
    'Interactions',
    'List of videos',
  ])
  await entries.getByText('Interactions').click()
  // The same open page goes from five cards to the four below when the brand changes.
  await expect(cards).toHaveCount(5)
  await switchTo(page, 'Café Lumbre')
  await expect(cards).toHaveText([/^Likes/, /^Comments/, /^Shares/, /^Videos/])
})

test.describe('on iOS', () => {
  test.use({ platform: 'ios', viewport: { width: 320, height: 568 } })

  test('the order keeps its last line whole in large text', async ({ openAs, page, remember }) => {
    await remember({ userDeviceData: { id: 7, label: 'iPhone' } })
    await openAs('marta', '/tabs/analytics/instagram/posts')
    const order = page.locator('.view-by')
    await expect(order).toBeVisible()
    await page.addStyleTag({ content: 'html { font-size: 32px }' })
    // Heights come with fractions of a pixel. The whole box must exceed its text by more than 6
    // pixels: 39 beside 32 passes, 38 doesn't.
    const heightOf = (part: Locator) => part.evaluate(element => element.getBoundingClientRect().height)
    // A line is only as high as its letters' size, so the tail of a g hangs out of it.
    expect(await heightOf(order)).toBeGreaterThan((await heightOf(order.locator('> span'))) + 6)
  })
})
