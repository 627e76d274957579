/*
 * Waits until the settings are drawn before looking for developer options, then sees their route
 * lead back.
 */
import { expect, test } from './fixtures.ts'

test('a release has no developer options', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings')
  await expect(page.getByText('Application info')).toBeVisible()
  await expect(page.getByText(/developer/i)).toBeHidden()
  await page.goto('/tabs/settings/developer')
  await expect(page).toHaveURL(/\/tabs\/settings$/)
})
