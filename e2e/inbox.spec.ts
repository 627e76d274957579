import type { Page } from '@playwright/test'
import { clickLast } from './connecting.ts'
import { expect, test } from './fixtures.ts'

const rowsOf = (page: Page) => page.locator('ion-item-sliding')
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('the list pages, refreshes without a jump, resolves by a swipe and remembers its filter', async ({
  page,
  openAs,
  service,
}) => {
  await service.reset({ now: new Date().toISOString() })
  await page.clock.install()
  await service.planAnswer({ path: 'api/v2/inbox/reviews', status: 500, times: 2 })
  await openAs('marta', '/tabs/inbox', 101)
  const rows = rowsOf(page)
  await expect(page.getByText('Could not retrieve Google Business Profile reviews')).toBeVisible()
  await expect(rows).toHaveCount(20)
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows.nth(24)).toBeAttached()

  const watched = (await rows.nth(19).elementHandle())!
  const { y } = (await watched.boundingBox())!
  await service.customerWrites({ blogId: 101, provider: 'INSTAGRAM', text: 'Are you open?' })
  await page.clock.fastForward(30_000)
  const news = rows.filter({ hasText: 'Are you open?' })
  await expect(news.getByLabel('Unread')).toBeAttached()
  expect(Math.abs((await watched.boundingBox())!.y - y)).toBeLessThan(2)

  await news.scrollIntoViewIfNeeded()
  await news.evaluate((row: HTMLIonItemSlidingElement) => row.open('end'))
  await news.getByRole('button', { name: 'Resolved' }).click()
  await expect(news.getByLabel('Resolved')).toBeVisible()

  await button(page, 'Filters').click()
  await page.getByRole('checkbox', { name: 'Comments' }).click()
  await page.getByRole('radio', { name: 'All' }).click()
  await button(page, 'Save filters').click()
  await expect(page.locator('.filtered')).toBeAttached()
  await page.reload()
  await expect(rows).toHaveCount(20)
  await expect(news.getByLabel('Resolved')).toBeVisible()
  await expect(rows.getByLabel('Comment')).toHaveCount(0)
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
    await expect(page.getByRole('searchbox')).toBeFocused()
    await page.keyboard.type(text)
    await expect(rowsOf(page)).toHaveCount(1)
    await expect(tabBar).toBeHidden()
  }

  await page.getByRole('tab', { name: 'Inbox' }).click()
  await search('tom & j')
  await expect(rowsOf(page).locator('.name')).toHaveText('<b>Tom & Jerry</b>')
  await expect(rowsOf(page).locator('b')).toHaveText(['Tom & J', 'Tom & J'])
  await page.goBack()
  await expect(tabBar).toBeVisible()

  // This conversation's id holds "/", "?" and "#".
  await page.getByRole('tab', { name: 'Inbox' }).click()
  await search('neither a name')
  await rowsOf(page).click()
  await expect(rowsOf(page)).toBeHidden()
  await expect(page.getByText('I have neither a name nor a picture.').last()).toBeVisible()
  await expect(tabBar).toBeHidden()
  await page.goBack()
  await expect(tabBar).toBeVisible()
  await expect(rowsOf(page)).toHaveCount(20)
})

test("the notice of a picked brand's missing permissions connects its network again", async ({
  page,
  openAs,
}) => {
  await openAs('marta', '/tabs/inbox', 101)
  await page.getByRole('button', { name: 'Change brand' }).click()
  await page.getByText('Kino Muza').click()
  const notice = page.locator('ion-modal')
  await expect(notice).toHaveText([/We do not have enough permissions.*We cannot read or send/])
  const instagram = rowsOf(page).getByLabel('Instagram')
  await expect(rowsOf(page).first()).toBeAttached()
  await expect(instagram).toHaveCount(0)

  const window = page.waitForEvent('popup')
  await notice.getByText('We do not have enough permissions').click()
  await clickLast((await window).getByRole('button', { name: 'Marta' }))
  await expect(notice).toHaveCount(0)
  await expect(instagram.first()).toBeVisible()
})
