/*
 * Breaks the save of an edited post at chosen points and checks what its writer finds after
 * signing in again. Saving an edit makes a new post and then deletes the old one, so a break
 * between the two can leave both in the planner. Each test plans a failing answer first, then
 * accepts the edit, and signs in to look for a warning or for the unsaved text. The phone tests
 * also end the session from outside while a request is still open, and let another user sign in
 * between.
 */
import type { Page } from '@playwright/test'
import { acceptButton, openPost, postText, savePost, schedule } from './editing.ts'
import { alertOf, closeAlert, expect, signIn, test } from './fixtures.ts'
import { POSTS, rows } from './planning.ts'

test.beforeEach(async ({ startAt, openAs, remember }) => {
  // Else a phone asks for its name first.
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  await startAt('2030-05-01T08:00:00Z', ['empty-planner'])
  await openAs('marta', '/tabs/scheduler/agenda', 101)
})

/** Plans a post, and changes its text. */
async function editPost(page: Page) {
  await schedule(page, 'Quince tart, first')
  await openPost(page, 'Quince tart')
  await postText(page).fill('Quince tart, second')
}

test('an edit that the end of a session interrupts is not left as two posts without a word', async ({
  page,
  service,
}) => {
  await editPost(page)
  await service.planAnswer({ method: 'DELETE', path: `${POSTS}/*`, status: 401 })
  await acceptButton(page).click()
  await signIn(page, 'marta')
  await expect(alertOf(page)).toContainText('Please check the planner')
})

test('what is written after a failed save comes back, and takes the place of both posts', async ({
  page,
  service,
}) => {
  await editPost(page)
  await service.planAnswer({ method: 'DELETE', path: `${POSTS}/*`, status: 500 })
  await acceptButton(page).click()
  await closeAlert(page)
  await postText(page).fill('Quince tart, third')
  // Names no method, unlike the plan above, so the next request to the list of posts is the one
  // that ends the session.
  await service.planAnswer({ path: POSTS, status: 401 })
  await acceptButton(page).click()
  await signIn(page, 'marta')
  await expect(postText(page)).toHaveText('Quince tart, third')
  await savePost(page)
  await page.goto('/tabs/scheduler/agenda')
  // An array of one pattern asks for exactly one row, so a leftover first or second version would
  // fail here.
  await expect(rows(page)).toHaveText([/Quince tart, third/])
})

test.describe('on a phone', () => {
  test.use({ platform: 'android' })

  for (const { step, cut, outcome } of [
    {
      step: 'before the new post exists',
      cut: { method: 'GET', path: `${POSTS}/*` },
      outcome: (page: Page) => expect(postText(page)).toHaveText('Quince tart, second'),
    },
    {
      step: 'before the old post is gone',
      cut: { method: 'DELETE', path: `${POSTS}/*` },
      // Takes signOut as an argument because that function needs the phone of the running test.
      async outcome(page: Page, signOut: () => Promise<void>) {
        await expect(alertOf(page)).toContainText('Please check the planner')
        // Unread, it comes back.
        await signOut()
        await signIn(page, 'marta')
        await expect(alertOf(page)).toContainText('Please check the planner')
      },
    },
  ]) {
    test(`an edit that a link to the sign-in cuts short ${step} is not forgotten`, async ({
      page,
      phone,
      service,
    }) => {
      await editPost(page)
      await service.planAnswer({ ...cut, hold: 'cut', status: 500 })
      // Listens before the click, or a quick request could be missed. The digit after "posts/"
      // tells a single post from the list.
      const asked = page.waitForRequest(
        request => request.method() === cut.method && /posts\/\d/.test(request.url()),
      )
      await acceptButton(page).click()
      await asked
      async function signOut() {
        await phone.openLink('https://app.quorvella.example/activateUser')
        await expect(alertOf(page)).toContainText('Token unavailable')
        await closeAlert(page)
      }
      // The request is still held here, so its 500 arrives after the session has gone.
      await signOut()
      await service.release('cut')
      await signIn(page, 'finn')
      // Another user must see neither the warning nor the text that belongs to marta.
      await expect(page.locator('ion-alert, ion-modal')).toHaveCount(0)
      await signOut()
      await signIn(page, 'marta')
      await outcome(page, signOut)
    })
  }
})
