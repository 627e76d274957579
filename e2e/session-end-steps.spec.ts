/*
 * Ends the session in the middle of a navigation and checks that the app still arrives where it
 * should. The cases in the table share one test: each starts a step and returns before it has
 * finished, then the session ends and marta signs in again. The last test ends the session with
 * refused requests instead, and steps back at once.
 */
import type { Page } from '@playwright/test'
import { endSession, expect, signIn, test } from './fixtures.ts'

test.beforeEach(({ openAs }) => openAs('marta', '/tabs/scheduler/agenda', 101))

/** Begins a step whose page comes only when the session is over. */
async function startStep(page: Page, name: string, step: () => Promise<unknown>) {
  const file = `**/assets/${name}-*.js`
  // The script of the page is held until the sign-in is shown, so the step is certain to finish
  // after the session has ended.
  await page.route(file, async route => {
    await page.waitForURL(/login$/)
    await route.continue()
  })
  const asked = page.waitForRequest(file)
  await step()
  // Returns once the script has been asked for, not when the page is there; the caller ends the
  // session in between.
  await asked
}

for (const [step, start] of Object.entries({
  'a tap on a tab': (page: Page) =>
    startStep(page, 'Inbox', () => page.getByRole('tab', { name: 'Inbox' }).click()),
  async "the browser's step back"(page: Page) {
    await page.getByRole('tab', { name: 'Inbox' }).click()
    await expect(page).toHaveURL(/inbox$/)
    // The reload forgets the scripts already loaded. Without it, the step back would find the
    // agenda in memory and ask for no file to hold.
    await page.reload()
    await expect(page.getByRole('tab', { name: 'Inbox' })).toBeVisible()
    await startStep(page, 'Agenda', () => page.evaluate(() => history.back()))
  },
  async 'a tap on the way back'(page: Page) {
    await page.getByRole('tab', { name: 'Settings' }).click()
    await page.getByText('Account settings').click()
    await expect(page).toHaveURL(/account$/)
    await page.evaluate(() => {
      const { go } = history
      // Puts off the real step by 300 ms, long enough for the session to end between the tap and
      // the navigation.
      history.go = steps => void setTimeout(() => go.call(history, steps), 300)
    })
    await page.locator('ion-back-button').filter({ visible: true }).click()
  },
})) {
  test(`the next sign-in finds the tabs although the session ended during ${step}`, async ({ page }) => {
    await start(page)
    await endSession(page)
    await signIn(page, 'marta')
    await expect(page.getByRole('button', { name: 'Change brand: Café Lumbre' }).first()).toBeVisible()
  })
}

test('a step back right after a refusal still ends at the sign-in', async ({ page, service }) => {
  await page.getByRole('tab', { name: 'Inbox' }).click()
  const chat = page.locator('ion-item-sliding').first()
  await expect(chat).toBeVisible()
  // Opening a chat may send several requests, and one that passed could hide the end of the
  // session.
  await service.planAnswer({ path: 'api/v2/inbox/*', status: 401, times: 9 })
  const refused = page.waitForResponse(response => response.status() === 401)
  await chat.click()
  await refused
  await page.evaluate(() => history.back())
  await expect(page).toHaveURL(/login$/)
})
