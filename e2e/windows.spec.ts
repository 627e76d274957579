/*
 * Opens several windows in one browser context and checks how a sign-in, sign-out, brand change or
 * refusal in one affects the others. The windows share stored credentials, while each may show its
 * own brand. The order of steps matters, since what one window does changes the storage that the
 * next one reads.
 */
import type { Page } from '@playwright/test'
import { openPost, postText, savePost, write } from './editing.ts'
import { expect, signIn, test } from './fixtures.ts'
import { pickBrand, POSTS } from './planning.ts'

/** All windows of a browser share what it stores. */
async function openWindow(page: Page, path: string) {
  const other = await page.context().newPage()
  await other.goto(path)
  await expect(other.locator('ion-tab-bar')).toBeVisible()
  return other
}

async function signOut(page: Page) {
  await page.getByRole('tab', { name: 'Settings' }).click()
  await page.getByText('Account settings').click()
  await page.getByText('Logout').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Logout' }).click()
  // Waits for the sign-in page, so that a `signIn` right after it finds its form.
  await expect(page).toHaveURL(/login$/)
}

test('when somebody else signs in, the other window ends, and its work waits for its own user', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/scheduler/agenda', 101)
  const other = await openWindow(page, '/tabs/settings')
  await write(page, 'Quince tart')
  await signOut(other)
  await expect(page).toHaveURL(/login$/)
  await signIn(other, 'finn')
  // Finn's credentials outlast the end of Marta's window.
  await other.reload()
  await expect(other.locator('ion-tab-bar')).toBeVisible()

  // Marta's sign-in replaces Finn's credentials, so now his window ends.
  await signIn(page, 'marta')
  await expect(other).toHaveURL(/login$/)
  await expect(postText(page)).toHaveText('Quince tart')
  await savePost(page)
  // The post must go out just once, under Marta (1) and brand 101, although Finn was signed in
  // meanwhile.
  expect(await service.posted(POSTS)).toMatchObject([{ query: expect.stringMatching(/userId=1&blogId=101/) }])
})

test('a window keeps its brand over a reload, and the refusal of a lost brand ends no other', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/scheduler/agenda', 101)
  const other = await openWindow(page, '/tabs/scheduler/agenda')
  // This window moves to another brand, yet the first must still come back with 101 after its
  // reload.
  await pickBrand(other, 'Lumbre Brooklyn')
  await page.reload()
  await write(page, 'Quince tart')
  await savePost(page)
  expect((await service.posted(POSTS))[0]!.query).toContain('blogId=101')

  const refused = { path: POSTS, status: 403, body: { detail: 'Unauthenticated blog' } }
  // Only requests for brand 102 are refused, so the window with brand 101 can go on working.
  await service.planAnswer({ ...refused, query: { blogId: 102 } })
  // Leaving Planning and coming back makes it ask for the posts again, which meets the refusal.
  await other.getByRole('tab', { name: 'Analytics' }).click()
  await other.getByRole('tab', { name: 'Planning' }).click()
  await expect(other).toHaveURL(/login$/)
  await page.reload()
  await openPost(page, 'Quince tart')
  // Whose credentials still hold needs no new sign-in.
  await other.reload()
  await expect(other.locator('ion-tab-bar')).toBeVisible()
})

test('expired credentials lead every window to the sign-in, however they start', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta')
  const windows = [page, await openWindow(page, '/'), await openWindow(page, '/')]
  // The large count covers the requests of all three windows, which reload at the same time.
  await service.planAnswer({ path: 'api/*', status: 401, times: 99 })
  await Promise.all(windows.map(each => each.reload()))
  for (const each of windows) await expect(each).toHaveURL(/login$/)
})

test('a browser that forbids storage is told of', async ({ page }) => {
  await page.addInitScript(() => {
    // Browsers that forbid storage already throw when the property is read, so the getter throws
    // rather than `getItem`.
    const forbidden = () => {
      throw new DOMException('Access is denied', 'SecurityError')
    }
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, name, { get: forbidden })
  })
  await page.goto('/')
  await expect(page.getByText('Allow cookies and site data')).toBeVisible()
})
