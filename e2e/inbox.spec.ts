/*
 * Tests the inbox in a browser against the demo service, from paging and refreshing to search and
 * the notice about missing permissions. Where a test needs special data or a failing answer, it
 * prepares the service first and then opens the app as marta. Later steps change things on the
 * service's side or count the requests there, to see how the list reacts. Checks that something is
 * absent wait for rows first, since an empty list would satisfy them too.
 */
import type { Page } from '@playwright/test'
import { clickLast } from './connecting.ts'
import { expect, test } from './fixtures.ts'

const rowsOf = (page: Page) => page.locator('ion-item-sliding')
/**
 * Exact, because "Filters" would otherwise match "Save filters" as well.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('the list pages, refreshes without a jump, resolves by a swipe and remembers its filter', async ({
  page,
  openAs,
  service,
}) => {
  const now = '2026-04-14T16:00:00Z'
  await service.reset({ now })
  // Gives the page the same moment as the service, and a clock that the test can push forward. It
  // has to be installed before the app sets its timers.
  await page.clock.install({ time: now })
  // Reviews fail while the other sources answer: the message has to appear and the first twenty
  // rows must come all the same.
  await service.planAnswer({ path: 'api/v2/inbox/reviews', status: 500, times: 2 })
  await openAs('marta', '/tabs/inbox', 101)
  const rows = rowsOf(page)
  await expect(page.getByText('Could not retrieve Google Business Profile reviews')).toBeVisible()
  await expect(rows).toHaveCount(20)
  // A handle keeps to this very row, whereas index 19 would mean another one as soon as a row is
  // added above.
  const watched = (await rows.nth(19).elementHandle())!
  const { y, tapped } = await watched.evaluate(async row => {
    const scroller = await row.closest('ion-content')!.getScrollElement()
    scroller.scrollTop = scroller.scrollHeight
    const { x, y, height } = row.getBoundingClientRect()
    // A finger may come before the browser has drawn the row.
    return { y, tapped: !!document.elementFromPoint(x + 100, y + height / 2)?.closest('ion-item') }
  })
  expect(tapped).toBe(true)
  // Index 24 exists once there are at least 25 rows, so scrolling to the end has loaded more. The
  // watched row must not have moved by then.
  await expect(rows.nth(24)).toBeAttached()
  expect(Math.abs((await watched.boundingBox())!.y - y)).toBeLessThan(2)

  await service.customerWrites({ blogId: 101, provider: 'INSTAGRAM', text: 'Are you open?' })
  // Sets off the periodic refresh without a real wait of 30 seconds.
  await page.clock.fastForward(30_000)
  const news = rows.filter({ hasText: 'Are you open?' })
  await expect(news.getByLabel('Unread')).toBeAttached()
  expect(Math.abs((await watched.boundingBox())!.y - y)).toBeLessThan(2)

  // By a drag, since a row measures its actions on the way.
  await news.hover({ position: { x: 300, y: 30 } })
  // Read after the hover, which may have scrolled the row. The mouse goes from 300 to 160 pixels,
  // 140 to the left, and the row then has to settle at an open amount of 160 by itself, hence the
  // polling.
  const start = (await news.boundingBox())!
  await page.mouse.down()
  await page.mouse.move(start.x + 160, start.y + 30, { steps: 8 })
  await page.mouse.up()
  await expect.poll(() => news.evaluate((row: HTMLIonItemSlidingElement) => row.getOpenAmount())).toBe(160)
  await news.getByRole('button', { name: 'Resolved' }).click()
  await expect(news.getByLabel('Resolved')).toBeVisible()

  await button(page, 'Filters').click()
  await page.getByRole('checkbox', { name: 'Comments' }).click()
  await page.getByRole('radio', { name: 'All' }).click()
  await button(page, 'Save filters').click()
  await expect(page.locator('.filtered')).toBeAttached()
  await expect(rows).toHaveCount(20)
  await expect(button(page, 'Filters')).toBeFocused()
  await page.reload()
  // The filter has to outlast the reload: the resolved message still shows, and comments stay
  // away.
  await expect(rows).toHaveCount(20)
  await expect(news.getByLabel('Resolved')).toBeVisible()
  await expect(rows.getByLabel('Comment')).toHaveCount(0)

  // An old conversation shows the time of its new reply, so it must stand under that day.
  await rows.getByLabel('Private message').last().click()
  await page.getByRole('textbox').fill('Sorry for the wait')
  await button(page, 'Send').click()
  await page.goBack()
  await expect(page.locator('.days section', { hasText: 'Sorry for the wait' })).toContainText('Today')
})

test('a conversation that names no network does not keep the others away', async ({
  page,
  openAs,
  service,
}) => {
  // The record lacks a provider, and only the request for facebook gets it. The rows of the other
  // networks must still fill a page.
  await service.planAnswer({
    path: 'api/v2/inbox/conversations',
    query: { provider: 'facebook' },
    status: 200,
    body: { data: [{ id: 'nowhere', self: 'us', status: 'PENDING' }] },
  })
  await openAs('marta', '/tabs/inbox', 101)
  await expect(rowsOf(page)).toHaveCount(20)
})

test("a search marks strangers' markup as text, and the tab bar comes back however it ends", async ({
  page,
  openAs,
  service,
}) => {
  await service.reset({ seeds: ['odd-records'] })
  await openAs('marta', '/tabs/settings', 101)
  const tabBar = page.locator('ion-tab-bar')
  async function search(text: string) {
    await button(page, 'Search').click()
    // The typing goes to whatever holds the focus, so it must not start earlier.
    await expect(page.getByRole('searchbox')).toBeFocused()
    await page.keyboard.type(text)
    await expect(rowsOf(page)).toHaveCount(1)
    await expect(tabBar).toBeHidden()
  }

  await page.getByRole('tab', { name: 'Inbox' }).click()
  await search('tom & j')
  await expect(rowsOf(page).locator('.name')).toHaveText('<b>Tom & Jerry</b>')
  // These elements are the search's own marks, which ignore case but keep the original letters.
  // Had the name been inserted as markup, a bold "Tom & Jerry" would be among them.
  await expect(rowsOf(page).locator('b')).toHaveText(['Tom & J', 'Tom & J'])
  await page.goBack()
  await expect(tabBar).toBeVisible()

  // This conversation's id holds "/", "?" and "#".
  await page.getByRole('tab', { name: 'Inbox' }).click()
  await search('neither a name')
  await rowsOf(page).click()
  await expect(rowsOf(page)).toBeHidden()
  // The last match, since the hidden list may hold the same text.
  await expect(page.getByText('I have neither a name nor a picture.').last()).toBeVisible()
  await expect(tabBar).toBeHidden()
  await page.goBack()
  await expect(tabBar).toBeVisible()
  await expect(rowsOf(page)).toHaveCount(20)
})

test("the notice of a picked brand's missing permissions stays until its network has them", async ({
  page,
  openAs,
  service,
}) => {
  await openAs('marta', '/tabs/inbox', 101)
  await page.getByRole('button', { name: 'Change brand' }).click()
  await page.getByText('Kino Muza').click()
  const notice = page.locator('ion-modal')
  await expect(notice).toHaveText([/We do not have enough permissions.*We cannot read or send/])
  const instagram = rowsOf(page).getByLabel('Instagram')
  await expect(rowsOf(page).first()).toBeAttached()
  await expect(instagram).toHaveCount(0)

  async function logIn(choice: string) {
    // Listens before the click, or the popup could open unnoticed.
    const window = page.waitForEvent('popup')
    await notice.getByText('We do not have enough permissions').click()
    await clickLast((await window).getByRole('button', { name: choice }))
  }
  const checks = () => service.requests('api/v2/inbox/conversations/authorizations')
  const before = (await checks()).length
  await logIn('Cancel')
  // Closing the window without logging in still makes the app check again, once. The notice must
  // survive that, as the next login starts from it.
  await expect.poll(checks).toHaveLength(before + 1)
  await expect(rowsOf(page).first()).toBeAttached()
  await logIn('Marta')
  await expect(notice).toHaveCount(0)
  await expect(instagram.first()).toBeVisible()
})
