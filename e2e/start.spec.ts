/*
 * Checks how the app starts and keeps going when something is missing: a failed restore, expired
 * credentials, a lost brand or connection, files that do not load, and unknown addresses. Tests
 * put a state into the browser's storage with `remember`, or start signed in through `openAs`.
 * Failures of the service come from `planAnswer` and those of files from aborted routes. Where a
 * count of failures is given, it decides which attempt finally succeeds.
 */
import { pick } from './editing.ts'
import { alertOf, expect, test } from './fixtures.ts'

test('a failed restore offers another try, and a way out', async ({ page, remember, service }) => {
  await remember({ lastSliderVersionSeen: 2, authData: await service.credentials('marta') })
  // The two failures are used up in order: the first by the start, the second by the Retry on the
  // page. The Retry in the alert that follows then succeeds.
  await service.planAnswer({ path: 'api/user/settings', status: 500, times: 2 })
  await page.goto('/')
  const alert = alertOf(page)
  await expect(alert.getByRole('button')).toHaveText(['Copy to clipboard', 'Logout', 'Retry'])

  // Whoever closes the alert without an answer still finds the way on.
  await page.keyboard.press('Escape')
  await expect(page.locator('ion-alert')).toHaveCount(0)
  await page.getByRole('button', { name: 'Retry' }).click()
  await alert.getByRole('button', { name: 'Retry' }).click()
  await expect(page.locator('ion-tab-bar')).toBeVisible()
})

test('expired credentials lead to the sign-in, without an alert over it', async ({ page, remember }) => {
  await remember({
    lastSliderVersionSeen: 2,
    authData: { userId: 1, userName: 'marta', userToken: 'expired' },
    blogId: 42,
  })
  await page.goto('/')
  await expect(page.getByText('Start your session')).toBeVisible()
  // A check for something hidden passes at once on an empty page, so it comes after the sign-in
  // has appeared.
  await expect(alertOf(page)).toBeHidden()
  // The stored brand has to go along with the credentials it belonged to.
  expect(await page.evaluate(() => localStorage.getItem('CapacitorStorage.blogId'))).toBeNull()
})

test('a stored brand that the user lost gives way to the first one', async ({ page, remember, service }) => {
  await remember({ lastSliderVersionSeen: 2, authData: await service.credentials('marta'), blogId: 999_999 })
  await page.goto('/')
  await expect(page.locator('ion-tab-bar')).toBeVisible()
  // The tab bar is awaited first, so the profile request has been made by now. The query holds
  // text, hence the comparison with a string.
  const [full] = await service.requests('api/admin/profile')
  expect(new URLSearchParams(full!.query).get('blogId')).not.toBe('999999')
})

test('a lost connection is announced, and its return', async ({ openAs, page }) => {
  await openAs('marta')
  // Toasts come with the other overlays, a moment after the first screen.
  await page.getByRole('button', { name: 'Change brand' }).click()
  await expect(page.locator('ion-modal')).toBeVisible()
  await page.context().setOffline(true)
  await expect(page.getByText('Internet connection lost!')).toBeVisible()
  await page.context().setOffline(false)
  await expect(page.getByText('Internet connection recovered')).toBeVisible()
})

test('the first page comes in the end although its file fails at first', async ({ openAs, page }) => {
  // The second request is the one that fetches every screen in advance.
  await page.route('**/assets/AnalyticsHome-*.js', route => route.abort(), { times: 2 })
  // Both aborts are spent on the page's own request and the one in advance, so a third request has
  // to bring the file.
  await openAs('marta')
  await expect(page.getByText('Generated reports')).toBeVisible()
  // WebKit would ask no second time for a file that a link has asked for.
  await expect(page.locator('link[rel=modulepreload]:not([href*=runtime])')).toHaveCount(0)
})

test('a first page whose file fails to come offers Retry', async ({ page }) => {
  // Only one request is aborted, so the tap on Retry gets the file.
  await page.route('**/assets/Register-*.js', route => route.abort(), { times: 1 })
  await page.goto('/register')
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByText('Create your free account now')).toBeVisible()
})

test('whoever is signed out gets the forms and alerts of the sign-in before the tabs', async ({
  page,
  remember,
}) => {
  await remember({ lastSliderVersionSeen: 2 })
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  // Set up before the page loads, or the request could pass unnoticed. It marks the moment when
  // the first file of the tabs is asked for.
  const tabs = page.waitForRequest('**/assets/Inbox-*.js')
  await page.goto('/')
  await tabs
  // Counted at that moment without waiting: each of the three files must have been asked for
  // already, and none of them twice.
  expect(asked.filter(url => /(Register|LoginUserPass|controllers)-/.test(url))).toHaveLength(3)
})

test('a registration succeeds although the file of its spinner fails to come', async ({ page, service }) => {
  // The answer is held back until `release`, so the registration is still pending while the
  // spinner's file fails.
  await service.planAnswer({ path: 'registerAction', hold: 'registration' })
  const overlays = '**/assets/controllers-*.js'
  await page.route(overlays, route => route.abort())
  // The first request is the one that fetches every screen in advance.
  const isAsked = () => page.waitForEvent('requestfailed', asked => asked.url().includes('controllers'))
  // The listener has to exist before the page loads. Awaiting this first failure keeps it apart
  // from the second, which the spinner causes.
  const inAdvance = isAsked()
  await page.goto('/register')
  await inAdvance
  await page.getByLabel('E-mail').fill('iris@example.test')
  await page.getByLabel('Password', { exact: true }).fill('long enough')
  await page.getByRole('checkbox').click()
  const bySpinner = isAsked()
  await page.getByRole('button', { name: 'Go!' }).click()
  await bySpinner
  // The route is lifted before the answer is released, because the alert of thanks needs the same
  // file.
  await page.unroute(overlays)
  await service.release('registration')
  await expect(alertOf(page)).toContainText('Thank you for registering')
})

test("a language whose file is gone since a release comes with that release's page", async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/settings/account')
  // Its texts and its dates.
  await page.route('**/assets/fr-*.js', route => route.abort(), { times: 2 })
  await page.getByRole('listitem').getByText('Settings', { exact: true }).click()
  await pick(page.locator('ion-item', { hasText: 'Language' }), 'Français')
  await page.locator('ion-modal').getByRole('button', { name: 'Accept' }).click()
  // The attribute alone would not prove that the texts have come, so a translated tab is checked
  // too.
  await expect(page.locator('html')).toHaveAttribute('lang', 'fr')
  await expect(page.getByRole('tab', { name: 'Planification' })).toBeVisible()
})

test('the page on which the app starts is still there after a look at another tab', async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/settings/account')
  for (const [tab, path] of [
    ['Inbox', '/tabs/inbox'],
    ['Settings', '/tabs/settings/account'],
  ] as const) {
    // Tap and check are repeated together. The inner limit of one second is shorter than the usual
    // eight, so an ignored tap is soon followed by another.
    await expect(async () => {
      // While the tab's file is still coming, Ionic ignores the tap.
      await page.getByRole('tab', { name: tab }).click()
      await expect(page).toHaveURL(path, { timeout: 1000 })
    }).toPass()
  }
})

// The pattern ends in `$` for the sake of the last row: without it, `/tabs/settings/device` would
// match `/tabs/settings` before the app had led anywhere.
for (const [path, tab] of [
  ['/nothing', 'analytics'],
  ['/tabs/nothing', 'analytics'],
  ['/tabs/settings/device', 'settings'],
]) {
  test(`${path}, where the app has no page, leads to ${tab}`, async ({ openAs, page }) => {
    await openAs('marta', path)
    await expect(page).toHaveURL(new RegExp(`/tabs/${tab}$`))
  })
}
