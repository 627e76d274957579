import type { Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'

const title = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden) h1').last()
const openPicker = (page: Page) => page.getByRole('button', { name: 'Change brand' }).click()
const row = (page: Page, name: string) => page.locator('ion-modal ion-item', { hasText: name })

test('a brand that fails to load leaves the former one current', async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/settings/brand')
  await openPicker(page)
  await service.planAnswer({ path: 'api/admin/profile', status: 500 })
  await row(page, 'Sala Corcho').click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(title(page)).toHaveText('Café Lumbre')

  await openPicker(page)
  await row(page, 'Sala Corcho').click()
  await expect(title(page)).toHaveText('Sala Corcho')
  await page.reload()
  await expect(title(page)).toHaveText('Sala Corcho')
})

test('one brand of many is found by its name', async ({ openAs, page, service }) => {
  await service.reset({ seeds: ['many-brands'] })
  await openAs('marta', '/tabs/settings/brand')
  await openPicker(page)
  const rows = page.locator('ion-modal ion-item')
  await expect(rows).toHaveCount(91)
  await page.getByRole('button', { name: 'Search' }).click()
  await page.keyboard.type('PUERTO 7')
  await expect(rows).toHaveText(['Kiosco Lumbre Puerto 7'])
  await rows.click()
  await expect(title(page)).toHaveText('Kiosco Lumbre Puerto 7')
})

test('double taps open one picker and one alert, and add one brand', async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/settings/brand')
  await page.getByRole('button', { name: 'Change brand' }).dblclick()
  await page.getByRole('button', { name: 'Add new brand' }).dblclick()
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
  await expect(page).toHaveURL(/\/tabs\/settings$/)
  await page.getByText('Brand settings').click()
  await page.getByRole('button', { name: 'Add new brand' }).click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(title(page)).toHaveText('Brand without name')
})

test('a new password is asked for once, and a wrong one signs nobody out', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/settings/account/identification')
  const save = page.getByRole('button', { name: 'Save' })
  await page.getByLabel('Password', { exact: true }).fill(' new one ')
  await page.getByLabel('Current password').fill('wrong')
  await save.click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await page.getByLabel('Current password').fill('demo')
  await save.click()
  await expect(page.getByLabel('Current password')).toBeHidden()

  await page.getByLabel('Surname').fill(' Solé ')
  await save.click()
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
