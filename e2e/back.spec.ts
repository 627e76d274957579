/*
 * Checks every way back that a user has: the browser's button, the arrow in the page, Android's
 * back key and the swipe on an iPhone. Many tests make a race certain by holding a script or an
 * answer, or by wrapping a method of `history`, and step back in that gap. They then compare the
 * address with the page that is shown, because the two can drift apart. Pages that were left can
 * stay hidden in the document, so several checks count or filter the visible ones.
 */
import { closeAlert, drag, expect, pressBackKey, signIn, test } from './fixtures.ts'

test("after a sign-out the browser's way back ends at the sign-in", async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings')
  await page.getByText('Account settings').click()
  await page.getByText('Logout').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Logout' }).click()
  // The step back must start from the sign-in. Taken earlier, it would race with the sign-out's
  // own navigation.
  await page.waitForURL(/login/)
  await page.goBack()
  await expect(page.getByText('Start your session')).toBeVisible()
  await expect(page).toHaveURL(/login/)
})

test("the browser's way back follows a page still on its way in, and closes a modal first", async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/settings')
  await page.evaluate(() => {
    // The wrapper works once: it puts the original back, adds the entry and at once steps back,
    // while the new page is still on its way in. Because the original is restored first, the
    // second tap on the row navigates normally.
    const { pushState } = history
    history.pushState = (...entry) => {
      history.pushState = pushState
      history.pushState(...entry)
      history.back()
    }
  })
  const account = page.locator('ion-item', { hasText: 'Account settings' })
  // The wait starts before the tap because the page may be visible for a moment only. Started
  // afterwards, it could miss that moment and run into its timeout.
  const came = page.waitForFunction(() => document.body.innerText.includes('Identification'))
  await account.click()
  await came
  // Within reach only if the first tap's page has left again.
  await account.click()
  await page.getByRole('listitem').getByText('Settings', { exact: true }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  // The modal takes this step for itself, so the address below must still be the account page and
  // not the settings.
  await page.goBack()
  await expect(page.locator('ion-modal')).toHaveCount(0)
  await expect(page).toHaveURL(/settings\/account/)
  await expect(page.getByText('Identification')).toBeVisible()
})

test.describe("Android's back key", () => {
  test.use({ platform: 'android' })

  test('does nothing under a loading overlay, and leaves the app after a sign-in', async ({
    page,
    phone,
    remember,
    service,
  }) => {
    await remember({ lastSliderVersionSeen: 2, userDeviceData: { id: 7, label: 'Pixel' } })
    // The test goes through the sign-in form instead of using `openAs`, since the sign-in screen
    // has to come before the tabs for the last key press to mean something.
    await page.goto('/')
    await signIn(page, 'marta')
    await page.getByRole('button', { name: 'Change brand' }).click()
    // The brand's profile is held so that the loading overlay stays up until the key has been
    // pressed.
    await service.planAnswer({ path: 'api/admin/profile', hold: 'brand' })
    await page.getByText('Sala Corcho').click()
    await expect(page.getByText('Loading...')).toBeVisible()
    await pressBackKey(page)
    await service.release('brand')
    await expect(page.locator('ion-modal')).toBeHidden()
    // Counted only after the overlay's work is done and the modal has gone, so a late reaction to
    // the key would be seen here too.
    expect(await phone.calls('App.minimizeApp')).toHaveLength(0)

    await pressBackKey(page)
    // With nothing left to close, the same key now minimizes the app. The address must stay on the
    // tabs and not return to the sign-in.
    await expect.poll(() => phone.calls('App.minimizeApp')).toHaveLength(1)
    await expect(page).toHaveURL(/tabs\/analytics/)
  })

  test('closes the support chat before the modal below it', async ({ openAs, page, remember }) => {
    await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
    await openAs('finn', '/tabs/settings/brand')
    await page.getByRole('button', { name: 'Change brand' }).click()
    await page.getByRole('button', { name: 'Add new brand' }).click()
    await closeAlert(page, 'Live support chat')
    const chat = page.getByText('Quorvella support')
    await expect(chat).toBeVisible()
    // The chat lies over the modal, so the first press may close the chat alone. The second closes
    // the modal, and the page below stays where it is.
    await pressBackKey(page)
    await expect(chat).toBeHidden()
    await expect(page.locator('ion-modal')).toBeVisible()
    await pressBackKey(page)
    await expect(page.locator('ion-modal')).toHaveCount(0)
    await expect(page).toHaveURL(/settings\/brand$/)
  })
})

test.describe("an iPhone's swipe back", () => {
  test.use({ platform: 'ios', hasTouch: true })

  test('leaves a page alone that is still coming', async ({ openAs, page, remember }) => {
    await remember({ userDeviceData: { id: 7, label: 'iPhone' } })
    let arrive = () => {}
    // The promise's callback runs at once, so `arrive` is already the real resolver when the route
    // handler starts to wait for it.
    const arrival = new Promise<void>(resolve => (arrive = resolve))
    // The page's script is stopped here, so the address has changed to the new page while its
    // content is still missing.
    await page.route('**/assets/Identification-*.js', async route => {
      await arrival
      await route.continue()
    })
    await openAs('marta', '/tabs/settings')
    await page.getByText('Account settings').click()
    await expect(page).toHaveURL(/account$/)
    await page.getByText('Identification').click()
    // The drag starts 4 pixels from the left edge, where iOS begins its swipe back. The script is
    // let go only after the drag has ended.
    await drag(page, [4, 400], [320, 0])
    arrive()
    await expect(page).toHaveURL(/identification$/)
    await expect(page.locator('ion-tabs .ion-page:not(.ion-page-hidden)')).toHaveCount(1)
    await expect(page.getByLabel('Username')).toBeVisible()
    // The same drag works once the page is there. This proves that the first one was ignored
    // because of the loading and not because it missed the edge.
    await drag(page, [4, 400], [320, 0])
    await expect(page).toHaveURL(/account$/)
    await expect(page.getByText('Identification')).toBeVisible()
  })

  test('asks before it gives up a new password', async ({ page, phone, remember, service }) => {
    await remember({ lastSliderVersionSeen: 2 })
    await page.goto('/')
    await phone.openLink((await service.mails())[0]!.link)
    const password = page.getByLabel('New password')
    await password.fill('first one')
    // Two visible pages would mean that the transition still runs. The swipe has to start from a
    // page at rest.
    await expect(page.locator('ion-router-outlet > .ion-page:not(.ion-page-hidden)')).toHaveCount(1)
    await drag(page, [4, 400], [320, 0])
    // Cancel keeps both the page and the typed text. The second swipe must ask again, and this
    // time the answer lets the user leave.
    await closeAlert(page, 'Cancel')
    await expect(password).toHaveValue('first one')
    await drag(page, [4, 400], [320, 0])
    await closeAlert(page)
    await expect(page).toHaveURL(/login$/)
  })
})

test('taps that follow each other faster than the pages move end at the last one', async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/settings')
  // While the next tab's file is still coming, Ionic ignores a tap on the tab that is shown.
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('/Identification-')),
  )
  await page.getByText('Account settings').click()
  // `dispatchEvent` skips Playwright's wait for a visible element at rest, so both taps land while
  // the account page is still moving in. An ordinary click would wait and lose the race that is
  // tested.
  for (const name of ['Inbox', 'Settings']) await page.getByRole('tab', { name }).dispatchEvent('click')
  await expect(page).toHaveURL(/tabs\/settings/)
  await expect(page.locator('ion-tabs .ion-page:not(.ion-page-hidden)')).toHaveCount(1)
  await expect(page.getByText('Account settings').filter({ visible: true })).toHaveCount(1)
  await expect(page.getByRole('heading', { name: 'Inbox' })).toBeHidden()
})

test("after a look at another tab the browser's way back ends at that tab", async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics')
  await page.getByText('Instagram').first().click()
  await expect(page).toHaveURL(/instagram$/)
  await page.getByRole('tab', { name: 'Settings' }).click()
  await expect(page).toHaveURL(/settings$/)
  await page.getByRole('tab', { name: 'Analytics' }).click()
  // The tab comes back with the inner page it was left on. The browser's history still has
  // Settings as the entry before it, which the next step back checks.
  await expect(page).toHaveURL(/instagram$/)
  await page.goBack()
  await expect(page).toHaveURL(/settings$/)
  await expect(page.getByText('Account settings')).toBeVisible()
})

test('after a reload both ways back show the page that they lead to', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics')
  const arrow = page.locator('ion-back-button').filter({ visible: true })
  await page.getByText('Summary').click()
  await page.getByText('Impressions').first().click()
  await expect(page).toHaveURL(/impressions$/)
  // The reload discards the pages held in memory, so both ways back must build their target anew
  // from the address.
  await page.reload()
  await arrow.click()
  await expect(page).toHaveURL(/analytics$/)
  await page.goBack()
  // Summary and not Impressions: the arrow's step must not leave the page it came from as an entry
  // in the browser's history.
  await expect(page).toHaveURL(/summary$/)
  await arrow.click()
  await expect(page).toHaveURL(/analytics$/)
  await expect(page.getByText('Generated reports')).toBeVisible()
})

test('a double tap on the arrow takes one step, however long the browser needs for it', async ({
  openAs,
  page,
}) => {
  const account = page.locator('ion-item', { hasText: 'Account settings' })
  await openAs('marta', '/tabs/settings')
  await account.click()
  await page.evaluate(() => {
    const { go } = history
    // Each step back is put off by 300 ms, so the second tap arrives while the first step is
    // pending. If both were carried out, the user would end up one page too far back.
    history.go = steps => void setTimeout(() => go.call(history, steps), 300)
  })
  await page.locator('ion-back-button').filter({ visible: true }).dblclick()
  await expect(page).toHaveURL(/settings$/)
  // A second step that came late would take the user away from this page again.
  await account.click()
  await expect(page).toHaveURL(/account$/)
})

test('a page that its brand lacks leaves, also after a reload and a step back', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics')
  await page.getByText('Google Ads').click()
  await page.getByRole('tab', { name: 'Inbox' }).click()
  await expect(page).toHaveURL(/inbox$/)
  // After the reload, the step back has to create the Google Ads page instead of finding it in
  // memory.
  await page.reload()
  await expect(page.getByRole('button', { name: 'Filters' })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Google Ads' })).toBeVisible()
  await page.getByRole('button', { name: 'Change brand' }).click()
  // This brand has no Google Ads, so the page has to give way to the list of networks and must not
  // stay visible beside it.
  await page.getByText('Obrador Nube').click()
  await expect(page).toHaveURL(/analytics$/)
  await expect(page.locator('ion-tabs .ion-page:not(.ion-page-hidden)')).toHaveCount(1)
  await expect(page.getByRole('heading', { name: 'Google Ads' })).toBeHidden()
})

test('a step back while the first page is still coming leaves every tab within reach', async ({
  openAs,
  page,
}) => {
  await openAs('marta', '/tabs/settings')
  const account = page.locator('ion-item', { hasText: 'Account settings' })
  await account.click()
  await expect(page).toHaveURL(/account$/)
  // The handler steps back before it lets the script through, so the history moves while the first
  // page after the reload is still loading. `times: 1` keeps later requests for the same script
  // free of this.
  await page.route(
    '**/assets/Account-*.js',
    async route => {
      await page.evaluate(() => history.back())
      await route.continue()
    },
    { times: 1 },
  )
  await page.reload()
  await page.getByRole('tab', { name: 'Inbox' }).click()
  await expect(page).toHaveURL(/inbox$/)
  await page.getByRole('tab', { name: 'Settings' }).click()
  await expect(page).toHaveURL(/settings/)
})

test("a tab's own button leads to its first page, however the user came to an inner one", async ({
  openAs,
  page,
}) => {
  const account = page.locator('ion-item', { hasText: 'Account settings' })
  const press = (name: string) => page.getByRole('tab', { name }).click()
  // The pattern ends at `settings`, so an inner address such as `/tabs/settings/brand` fails. The
  // row is checked as well, because the address alone does not prove which page is shown.
  async function pressSettings() {
    await press('Settings')
    await expect(page).toHaveURL(/settings$/)
    await expect(account).toBeVisible()
  }
  // By the address, …
  await openAs('marta', '/tabs/settings/brand', 105)
  await expect(page.getByText('Connections')).toBeVisible()
  await pressSettings()

  // … by a link in another tab, …
  await press('Analytics')
  await page.getByText('Connect new network').click()
  await expect(page).toHaveURL(/connections$/)
  await pressSettings()

  // … or after steps back behind an earlier visit.
  await press('Analytics')
  await page.getByText('Summary').click()
  await expect(page).toHaveURL(/summary$/)
  await pressSettings()
  // Two steps back pass the earlier visit to Settings and leave it ahead in the history. The
  // button must still lead to the first page, and once more after an inner page was opened from
  // there.
  await page.goBack()
  await expect(page).toHaveURL(/summary$/)
  await page.goBack()
  await expect(page).toHaveURL(/analytics$/)
  await pressSettings()
  await account.click()
  await expect(page).toHaveURL(/account$/)
  await pressSettings()
})

test('a click with Ctrl opens the page in a tab of its own', async ({ context, openAs, page }) => {
  await openAs('marta', '/tabs/analytics')
  // The wait is set up before the click, otherwise the new tab could open unnoticed.
  const tab = context.waitForEvent('page')
  await page
    .getByText('Instagram')
    .first()
    .click({ modifiers: ['ControlOrMeta'] })
  await expect(await tab).toHaveURL(/instagram$/)
  await expect(page).toHaveURL(/analytics$/)
})
