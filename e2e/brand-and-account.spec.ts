/*
 * Checks what happens to the user's brands and account when a switch, an addition, a removal or a
 * change of data succeeds, fails or loses its answer. Failures are planned after the page has
 * opened when they should hit a later request and spare the first load. The page's title tells
 * which brand the app holds, so it is compared after a switch to see whether the old brand stayed
 * or the new one took over.
 */
import type { Page } from '@playwright/test'
import { alertOf, closeAlert, expect, test } from './fixtures.ts'

/**
 * Pages can lie inside one another or stay hidden after they were left, so this takes the last
 * heading among the pages that are not hidden.
 */
const title = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden) h1').last()
const openPicker = (page: Page) => page.getByRole('button', { name: 'Change brand' }).click()
/**
 * Matches part of the text, so `Bar Mleczny` finds the row of `Bar Mleczny Pod Lipą`.
 */
const row = (page: Page, name: string) => page.locator('ion-modal ion-item', { hasText: name })

test('a brand that fails to load leaves everything as it was', async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/analytics')
  await openPicker(page)
  await service.planAnswer({ path: 'api/admin/profile', status: 500 })
  // Its role may not see this tab.
  await row(page, 'Bar Mleczny Pod Lipą').click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(page).toHaveURL(/analytics$/)
  // After the failed switch, the tab that the other role lacks must still be there, and the
  // settings must still show the old brand.
  await page.getByRole('tab', { name: 'Settings' }).click()
  await page.getByText('Brand settings').click()
  await expect(title(page)).toHaveText('Café Lumbre')

  await openPicker(page)
  // Somebody removes a brand that the open list still has.
  const { userToken } = await service.credentials('marta')
  // The removal goes to the service directly and not through the app, so the picker keeps its
  // outdated row.
  const removal = { params: { userId: 1, blogId: 103 }, headers: { 'X-QV-Auth': userToken } }
  await expect(await page.request.get('api/admin/delete-profile', removal)).toBeOK()
  await row(page, 'Obrador Nube').click()
  // Anchored at both ends: the alert may hold this message and its button, and no other text.
  await expect(alertOf(page)).toHaveText(/^Brand not found\s*Accept$/)
  await closeAlert(page)
  await expect(title(page)).toHaveText('Café Lumbre')

  // A freshly opened picker no longer lists the removed brand, and other brands can still be
  // chosen.
  await openPicker(page)
  await expect(row(page, 'Obrador Nube')).toHaveCount(0)
  await row(page, 'Sala Corcho').click()
  await expect(title(page)).toHaveText('Sala Corcho')
  // The choice must outlast the page, not just live in its memory.
  await page.reload()
  await expect(title(page)).toHaveText('Sala Corcho')
})

test('a brand that leaves only Settings has that tab highlighted', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/inbox')
  await openPicker(page)
  await row(page, 'Bar Mleczny').click()
  await expect(page.getByRole('tab')).toHaveCount(1)
  await expect(page.getByRole('tab', { name: 'Settings' })).toHaveAttribute('aria-selected', 'true')
})

test('one brand of many is found by its name', async ({ openAs, page, service }) => {
  // The data is replaced before the sign-in, so that the app's first load already gets the long
  // list.
  await service.reset({ seeds: ['many-brands'] })
  await openAs('marta', '/tabs/settings/brand')
  await openPicker(page)
  const rows = page.locator('ion-modal ion-item')
  // The list is drawn in sixteen steps, each of which takes its time on a busy machine.
  await expect(rows).toHaveCount(91, { timeout: 30_000 })
  await page.getByRole('button', { name: 'Search' }).click()
  // The keys go to whatever has the focus, so this works only if the tap on Search has put the
  // cursor in the field. The capitals show that case does not matter.
  await page.keyboard.type('PUERTO 7')
  await expect(rows).toHaveText(['Kiosco Lumbre Puerto 7'])
  await rows.click()
  await expect(title(page)).toHaveText('Kiosco Lumbre Puerto 7')
})

test('double taps open one picker and one alert, and add one brand', async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/settings/brand')
  await page.getByRole('button', { name: 'Change brand' }).dblclick()
  await page.getByRole('button', { name: 'Add new brand' }).dblclick()
  // Each double tap could start its action twice: two pickers, two alerts or two brands. The
  // single request at the end covers the last, which the title could not show.
  await alertOf(page).getByRole('button', { name: 'Accept' }).dblclick()
  await expect(title(page)).toHaveText('Brand without name')
  await expect(page.locator('ion-modal, ion-alert')).toHaveCount(0)
  expect(await service.requests('api/admin/add-profile')).toHaveLength(1)
})

test('the last brand can be removed, and a new one added', async ({ openAs, page }) => {
  await openAs('finn', '/tabs/settings/brand')
  await page.getByText('Delete brand').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Delete' }).click()
  await alertOf(page).getByRole('button', { name: 'Delete' }).click()
  // Without a brand there is nothing to set up, so the user is led one page up. Brand settings
  // must still open from there and offer a new brand.
  await expect(page).toHaveURL(/\/tabs\/settings$/)
  await page.getByText('Brand settings').click()
  await page.getByRole('button', { name: 'Add new brand' }).click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(title(page)).toHaveText('Brand without name')
})

test('a removal after which the list fails to load leaves no button that removes the next brand', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/settings/brand')
  // Planned after the first load, so that the failure hits the list that is fetched after the
  // removal.
  await service.planAnswer({ path: 'api/admin/simpleProfiles', status: 500 })
  await page.getByText('Delete brand').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Delete' }).click()
  await alertOf(page).getByRole('button', { name: 'Delete' }).click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(page).toHaveURL(/\/tabs\/settings$/)
  // The brand is gone although the list could not be refreshed. A button left here would act on a
  // different brand from the one the user meant.
  await expect(page.getByText('Delete brand')).toBeHidden()
})

test('a new password is asked for once, and a wrong one signs nobody out', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/settings/account/identification')
  const save = page.getByRole('button', { name: 'Save' })
  // The spaces belong to the password and must be sent as typed, while those around the surname
  // further down are cut off.
  await page.getByLabel('Password', { exact: true }).fill(' new one ')
  await page.getByLabel('Current password').fill('wrong')
  await save.click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  // Only the current password is entered again, so the new one must have survived the refusal.
  await page.getByLabel('Current password').fill('demo')
  await save.click()
  // The field disappears once the password has been changed, so the next save must not carry a
  // password.
  await expect(page.getByLabel('Current password')).toBeHidden()

  await page.getByLabel('Surname').fill(' Solé ')
  await save.click()
  // Compares the full list, so the attempt with the wrong password must not have reached this
  // address. The second entry has no password fields at all.
  await expect
    .poll(async () => (await service.requests('api/admin/update-settings')).map(({ body }) => body))
    .toEqual([
      {
        name: 'Marta',
        surname: 'Soler',
        username: 'marta',
        password: ' new one ',
        oldPasswordValidated: 'demo',
      },
      { name: 'Marta', surname: 'Solé', username: 'marta' },
    ])
})

test('a tap on its icon turns a switch, which shows it in the colours of a contrast theme, too', async ({
  openAs,
  page,
}) => {
  await page.emulateMedia({ forcedColors: 'active' })
  await openAs('marta', '/tabs/settings/account')
  await page.getByRole('button', { name: 'Settings', exact: true }).click()
  const news = row(page, 'Show notifications about product updates')
  // Animations are switched off, so that two pictures differ by the switch's state and not by the
  // moment they were taken.
  const look = () => news.locator('.toggle-icon').screenshot({ animations: 'disabled' })
  await expect(news.getByRole('switch')).toBeChecked()
  const on = await look()
  await news.locator('ion-icon').click()
  await expect(news.getByRole('switch')).not.toBeChecked()
  // In forced colours the browser replaces the page's own, so a state shown by those colours alone
  // would give two equal pictures.
  expect(on.equals(await look())).toBe(false)
})

test('a pull that fails is reported, and can be tried again', async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/settings/brand')
  await service.planAnswer({ path: 'api/admin/simpleProfiles', status: 500 })
  // Ionic sets this class when the refresher is ready for native pulling. A drag before that would
  // pull nothing.
  await expect(page.locator('ion-refresher')).toHaveClass(/refresher-native/)
  await title(page).hover()
  await page.mouse.down()
  // Moves in 25 small steps, since a single jump would not look like a pull to the page.
  await page.mouse.move(200, 700, { steps: 25 })
  await page.mouse.up()
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  // Three requests in all: the first load, the pull that fails and the retry.
  await expect.poll(() => service.requests('api/admin/simpleProfiles')).toHaveLength(3)
})

test('a removed account leads to the sign-in although the answer is lost', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('finn', '/tabs/settings/account')
  // The account is removed but the connection breaks off before the answer. The app has to find
  // out that the account is gone instead of reporting a failure.
  await service.planAnswer({ path: 'api/admin/delete-account', carriedOut: true, cut: true })
  await page.getByText('Delete account').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Delete' }).click()
  await alertOf(page).getByRole('button', { name: 'Delete account' }).click()
  await expect(page.getByRole('button', { name: 'User and password' })).toBeVisible()
  await expect(page.locator('ion-alert')).toHaveCount(0)
})

test('a request that ends the sign-in leaves no alert over the sign-in screen', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/settings/account/identification')
  // A 401 ends the session, while other failures of a save are reported in an alert. Here the
  // sign-in screen must appear without one.
  await service.planAnswer({ path: 'api/admin/update-settings', status: 401 })
  await page.getByLabel('Surname').fill('Solé')
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('button', { name: 'User and password' }).click()
  await expect(page.getByLabel('Username or E-mail')).toBeVisible()
  await expect(page.locator('ion-alert')).toHaveCount(0)
})
