import type { Page } from '@playwright/test'
import { expect, test } from './fixtures.ts'

async function pressBackKey(page: Page) {
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
}

test("after a sign-out the browser's way back ends at the sign-in", async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings')
  await page.getByText('Account settings').click()
  await page.getByText('Logout').click()
  await page.getByRole('button', { name: 'Logout' }).click()
  await expect(page.locator('ion-tabs')).toHaveCount(0)
  await page.goBack()
  await expect(page).toHaveURL(/login/)
  await expect(page.getByText('Start your session')).toBeVisible()
})

test.describe("Android's back key", () => {
  test.use({ platform: 'android' })

  test('does nothing under a loading overlay, and leaves the app at last', async ({
    openAs,
    page,
    phone,
    remember,
    service,
  }) => {
    await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
    await openAs('marta', '/tabs/settings/brand')
    await page.getByRole('button', { name: 'Change brand' }).click()
    await service.planAnswer({ path: 'api/admin/profile', delay: 2000 })
    await page.getByText('Sala Corcho').click()
    await expect(page.getByText('Loading...')).toBeVisible()
    await pressBackKey(page)
    await expect(page.locator('ion-modal')).toBeHidden()
    await expect(page).toHaveURL(/settings\/brand/)

    // Unlike a browser's tab, the phone holds nothing from before the app.
    await page.evaluate(() => (history.go = () => {}))
    await pressBackKey(page)
    await expect.poll(() => phone.calls('App.minimizeApp')).toHaveLength(1)
  })
})
