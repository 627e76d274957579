/*
 * Checks the app as one particular device: how it is named and registered, where it keeps
 * credentials, how it deals with refused pushes, a failing service or a required update, and what
 * its settings show. The phone tests talk to a simulated native bridge that stores its data in
 * localStorage, so a reload acts as a restart, and removing some of the entries as a new
 * installation. Answers are planned before the step that needs them, and the requests and plug-in
 * calls recorded on the way are compared afterwards.
 */
import type { Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'

const alert = (page: Page, name: string) => alertOf(page).getByRole('alertdialog', { name })
const deviceName = (page: Page) => page.getByLabel('Device name')
/**
 * Limited to the modal because alerts have an Accept button too, and one can lie over the device
 * settings.
 */
const accept = (page: Page) => page.locator('ion-modal').getByRole('button', { name: 'Accept' })

async function openDeviceSettings(page: Page) {
  await page.getByRole('tab', { name: 'Settings' }).click()
  await page.getByText('Device settings').click()
}

test.describe('an iPhone', () => {
  test.use({ platform: 'ios' })

  test('is named at the first run, and stays one device when it gets another name', async ({
    openAs,
    page,
    service,
  }) => {
    await openAs('marta')
    await alert(page, 'Device label not found').getByRole('button', { name: 'Configure' }).click()
    // iOS supplies a name of its own. The Android device has none, and there the suggestion is put
    // together from manufacturer and model: 'Google' and 'Pixel 9' give 'Google Pixel 9'.
    await expect(deviceName(page)).toHaveValue('Marta’s iPhone')
    await deviceName(page).fill('Work phone')
    await accept(page).click()
    // Waiting for the form to go keeps the changes apart, so that the registrations below come in
    // a fixed order.
    await expect(deviceName(page)).toBeHidden()

    await openDeviceSettings(page)
    await expect(deviceName(page)).toHaveValue('Work phone')
    await deviceName(page).fill('Café phone')
    await accept(page).click()
    await expect(deviceName(page)).toBeHidden()

    await page.reload()
    await openDeviceSettings(page)
    await expect(deviceName(page)).toHaveValue('Café phone')

    const requests = await service.requests('api/admin/senddevicetoken')
    // Parsing the query also undoes the URL encoding, so the curly apostrophe and the é compare as
    // plain text.
    const registrations = requests.map(({ query }) => new URLSearchParams(query))
    // Four registrations: one under the suggested name before the user has chosen any, one for
    // each of the two changes, and one after the reload with the name that was kept.
    expect(registrations.map(query => query.get('label'))).toEqual([
      'Marta’s iPhone',
      'Work phone',
      'Café phone',
      'Café phone',
    ])
    // The first request can carry no id, as the device is not known yet. The later three must
    // agree on a single one, or a rename would create another device.
    const [first, ...later] = registrations.map(query => query.get('id'))
    expect(first).toBeNull()
    expect(new Set(later).size).toBe(1)
    // The app starts twice here, yet the installation may be reported only once.
    expect((await service.events()).map(({ event, properties }) => [event, properties.platform])).toEqual([
      ['MobileApp - Installed', 'IOS'],
      ['MobileApp - Opened', 'IOS'],
    ])
  })

  test('keeps the credentials in its keychain alone, and a new installation starts signed out', async ({
    openAs,
    page,
  }) => {
    await openAs('marta')
    // Searches the values, not the keys, so a copy of the token under any other name in
    // localStorage would show up as a second place.
    const places = await page.evaluate(() =>
      Object.keys(localStorage).filter(place => localStorage[place].includes('userToken')),
    )
    expect(places).toEqual([expect.stringMatching(/^SecureStorage\./)])

    // On an iPhone the keychain outlives the removal of an app while its preferences do not.
    // Dropping only the `CapacitorStorage.` entries leaves the same state, with the old
    // credentials still there.
    await page.evaluate(() => {
      // `Object.keys` returns a finished list, so removing entries inside the loop skips none.
      for (const place of Object.keys(localStorage)) {
        if (place.startsWith('CapacitorStorage.')) localStorage.removeItem(place)
      }
    })
    await page.reload()
    await page.getByRole('button', { name: 'Skip' }).click()
    await expect(page.getByText('Start your session')).toBeVisible()
  })
})

test.describe('an Android phone', () => {
  test.use({ platform: 'android' })

  test('without the permission for pushes asks again, until the user wants none', async ({
    openAs,
    page,
    phone,
    service,
  }) => {
    // Planned before the app opens, because the permission may be asked for during the first run.
    await phone.answer('FirebaseMessaging.requestPermissions', { value: { receive: 'denied' } })
    await openAs('marta')
    await alert(page, 'Device label not found').getByRole('button', { name: 'Configure' }).click()
    await expect(deviceName(page)).toHaveValue('Google Pixel 9')
    await accept(page).click()
    // Accepting the alert leads back to the form. Only the next Accept there brings the choice to
    // do without notifications.
    await alert(page, 'Notifications disabled').getByRole('button', { name: 'Accept' }).click()
    await accept(page).click()
    await page.getByRole('button', { name: 'Ignore notifications' }).click()
    await expect(deviceName(page)).toBeHidden()
    // Checked after the form has closed, when the whole refused round is over: without the
    // permission nothing was registered.
    expect(await service.requests('api/admin/senddevicetoken')).toEqual([])

    // The new answer also reaches the running page, so no reload is needed before the second try.
    await phone.answer('FirebaseMessaging.requestPermissions', { value: { receive: 'granted' } })
    await openDeviceSettings(page)
    await accept(page).click()
    await expect(deviceName(page)).toBeHidden()
    expect(await service.requests('api/admin/senddevicetoken')).not.toEqual([])
  })

  test('that the service fails to register can be used all the same', async ({ openAs, page, service }) => {
    // The failure has to outlast the Retry, since the test expects the Error alert a second time.
    await service.planAnswer({ path: 'api/admin/senddevicetoken', status: 500, times: 3 })
    await openAs('marta')
    await alert(page, 'Device label not found').getByRole('button', { name: 'Configure' }).click()
    const close = page.locator('ion-modal').getByRole('button', { name: 'Close' })
    // At the first run the form offers no way out but Accept; Close appears once registering has
    // failed, so the user is not locked in.
    await expect(close).toBeHidden()
    await accept(page).click()
    await alert(page, 'Error').getByRole('button', { name: 'Retry' }).click()
    await alert(page, 'Error').getByRole('button', { name: 'Accept' }).click()
    await close.click()
    await page.getByRole('tab', { name: 'Planning' }).click()
    await expect(page).toHaveURL(/scheduler/)
  })

  test('with an old version of the app is led to the store', async ({ page, phone, service }) => {
    // The simulated app reports version 4.12.0, one step below the 4.12.1 required here.
    const data = { version: '4.12.1', message: 'The planner needs the new version.' }
    const path = 'api/v2/backoffice/mobile-app-versions/version-required'
    await service.planAnswer({ path, status: 200, body: { data } })
    await page.goto('/')
    const newVersion = alert(page, 'New version available')
    await expect(newVersion).toContainText(data.message)
    await newVersion.getByRole('button', { name: 'Update' }).click()
    // The tap returns before the plug-in has been called, and `calls` reads the record just once,
    // so the check is repeated until the entry is there.
    await expect.poll(() => phone.calls('AppUpdate.openAppStore')).toHaveLength(1)
  })
})

test('the application info opened by its address tells the device, too', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings/appinfo')
  await expect(page.getByRole('heading', { level: 2 })).toHaveText([
    'Operating System',
    'OS version',
    'Platform',
    'Model',
    'Manufacturer',
    'System timezone',
    'User agent',
  ])
})

test('a message of the support team is announced until the chat is opened', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings')
  const settings = page.locator('ion-tab-button', { hasText: 'Settings' })
  await expect(settings).toHaveText('Settings')
  // The cast is needed because `receive` is not among the declared members of `$crisp`; it plays
  // an incoming message.
  await page.evaluate(() => (window.$crisp as unknown as { receive: () => void }).receive())
  // The badge's count follows the label without a space. A plain string has to match the whole
  // text, so 'Settings' alone also proves that the badge is gone.
  await expect(settings).toHaveText('Settings1')
  await page.getByRole('button', { name: 'Live support chat' }).click()
  await expect(page.getByText('How can we help?')).toBeVisible()
  await expect(settings).toHaveText('Settings')
})

test("an agency's client finds neither the support nor what the agency manages", async ({ openAs, page }) => {
  await openAs('wes', '/tabs/settings/brand')
  await page.getByRole('button', { name: 'Change brand' }).click()
  await expect(page.locator('ion-modal')).toBeHidden()

  await page.getByRole('button', { name: 'back' }).click()
  // Ionic keeps the pages beneath the current one in the document, and their items would be
  // counted without this filter.
  const entries = page.locator('ion-item').filter({ visible: true })
  // The list must match in number and order, so one extra entry, such as the support chat, fails
  // the test.
  await expect(entries).toHaveText([
    'Account settings',
    'Brand settings',
    'Device settings',
    'Application info',
    'Show intro',
    'Developer options',
  ])
})
