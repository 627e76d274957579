/*
 * Checks that connections survive cancelled, repeated and interrupted attempts, and that a login
 * window left open has no late effect. Each test starts a round through the user helper, disturbs
 * it by a cancel, a second tap, a brand switch or a sign-out, and waits for the screen to settle.
 * Then it counts requests, because a wrong one could leave no trace on the screen.
 */
import { clickLast, CONNECTIONS, EMPTY_BRAND, test } from './connecting.ts'
import { alertOf, expect } from './fixtures.ts'

test.describe('no working connection is lost', () => {
  test('to Cancel in the page picker', async ({ openAs, page, service, user }) => {
    await openAs('marta', CONNECTIONS, 106)
    await user.row('Instagram').click()
    // No full stop may come before the words, so the warning has to stand in the first sentence.
    await expect(alertOf(page).locator('.alert-message')).toHaveText(/^[^.]*will replace the Facebook group/)
    await user.logIn(alertOf(page).getByRole('button', { name: 'Connect' }))
    await user.cancelPicker()
    await user.expectIdle()
    await expect(user.row('Facebook')).toHaveText([/Friends of Huerto de la Cebada/])
    expect(await service.requests('api/connections/facebook')).toEqual([])
  })

  test('to a second attempt or a double tap', async ({ openAs, page, service, user }) => {
    await openAs('marta', CONNECTIONS, EMPTY_BRAND)
    const row = user.row('Google Ads')
    // This window is left open on purpose. The next tap on the same row starts over and must close
    // it.
    const abandoned = await user.open(row)
    await user.expectIdle()
    await user.authorize(row)
    expect(abandoned.isClosed()).toBe(true)
    // Held so that the second half of the double click, and the spinner, fall into the time before
    // the answer.
    await service.planAnswer({ path: 'api/admin/adwords-page-connection', hold: 'binding' })
    await user.picker.getByRole('button', { name: 'Connect: Obrador Nube Ads' }).dblclick()
    await expect(user.picker).toHaveCount(0)
    await expect(row.locator('ion-spinner')).toBeVisible()
    await service.release('binding')
    await expect(row).toContainText('Obrador Nube Ads')

    // The login of one row gives way to that of another, or both would take its answer.
    await user.open(user.row('Facebook', 'Connect page'))
    await user.logIn(user.row('Facebook Ads'))
    await service.planAnswer({ path: 'api/admin/facebook-ads-account-connection', hold: 'ads' })
    await user.picker.getByRole('button', { name: 'Connect: Obrador Nube Ads' }).click()
    // Cancel comes after the choice was sent and before its answer. The connection is completed
    // all the same, which is why the account's name shows twice below, once for each of the two
    // ads rows.
    await user.cancelPicker()
    await service.release('ads')
    await user.expectIdle()
    await expect(page.getByText('Obrador Nube Ads')).toHaveCount(2)
    // One list and one binding for Google Ads, despite the abandoned window and the double click.
    // The zeros show that the page row took nothing from the ads login and that the late Cancel
    // removed nothing.
    for (const [path, count] of [
      ['api/admin/adwords-user-accounts', 1],
      ['api/admin/adwords-page-connection', 1],
      ['api/admin/facebook-user-connection', 0],
      ['api/connections/facebookAds', 0],
    ] as const) {
      expect(await service.requests(path), path).toHaveLength(count)
    }
  })

  test('to a brand switch beside the open window', async ({ openAs, service, user }) => {
    await openAs('marta', CONNECTIONS, EMPTY_BRAND)
    // Here page is the service's window, not the app's. It outlives the switch of brand, and
    // finishing it must not start the choice of an account for the brand now shown.
    const page = await user.open(user.row('Google Business Profile'))
    // This one holds an authorisation, too.
    await user.switchBrand('Brand without name')
    await user.finish(page)
    const login = await user.open(user.row('Facebook Ads'))
    await user.switchBrand('Café Lumbre')
    await clickLast(login.getByRole('button', { name: 'Marta' }))
    await user.expectIdle()
    expect(await service.requests('api/admin/gmb-user-accounts')).toEqual([])
    expect(await service.requests('api/admin/facebook-ads-user-connection')).toEqual([])
  })

  test('to whoever finds the window after a sign-out', async ({ openAs, page, service, user }) => {
    await openAs('marta', CONNECTIONS, EMPTY_BRAND)
    const window = await user.open(user.row('Twitch'))
    await service.planAnswer({ path: 'api/admin/profile', status: 401 })
    // Stands in for pulling down. The refresh asks for the profile, gets the 401 planned above,
    // and the sign-out that follows has to close the window.
    await page.locator('ion-refresher').dispatchEvent('ionRefresh')
    await expect.poll(() => window.isClosed()).toBe(true)
  })
})
