/*
 * Answers a customer's review in its detail window, then changes and removes the answer, with a
 * failure on the way. The steps build on one another: the text typed first is expected again after
 * Escape and after the failed save.
 */
import { alertOf, closeAlert, expect, test } from './fixtures.ts'

const REPLY = 'api/stats/gmb/review/reply'

test("a review's answer survives a stray tap and a failure, and is changed and removed", async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', '/tabs/analytics/gmb/reviews-list', 101)
  await page.getByText('Tom Whitaker').click()
  const detail = page.locator('ion-modal')
  const replied = detail.locator('.summary-card', { hasText: 'Replied' })
  const dialog = alertOf(page)
  const text = dialog.getByRole('textbox', { name: 'Reply' })
  const open = (name: string) => detail.getByRole('button', { name, exact: true }).click()

  await open('Reply')
  await expect(dialog.getByRole('button')).toHaveText(['Cancel', 'Save'])
  await text.fill('Sorry, Tom!')
  await page.keyboard.press('Escape')
  await expect(page.locator('ion-alert')).toHaveCount(0)

  await service.planAnswer({ path: REPLY, status: 500 })
  await open('Reply')
  // Nothing is typed before this Save, so the text sent is the one kept through Escape.
  await closeAlert(page, 'Save')
  await expect(page.locator('ion-toast')).toContainText('There was an error')
  await expect(replied).toContainText('No')

  await open('Reply')
  await expect(text).toHaveValue('Sorry, Tom!')
  await closeAlert(page, 'Save')
  await expect(replied).toContainText('Yes')
  // One request failed and one succeeded.
  expect(await service.requests(REPLY)).toHaveLength(2)

  await open('Edit reply')
  await text.fill('Never mind')
  // Unlike Escape, Cancel drops what was typed, and the saved answer shows again.
  await closeAlert(page, 'Cancel')
  await open('Edit reply')
  await expect(text).toHaveValue('Sorry, Tom!')
  await closeAlert(page, 'Remove')
  await expect(replied).toContainText('No')

  await detail.getByRole('button', { name: 'Close' }).click()
  // Closing the detail loads the reviews a second time; that request may still be under way, hence
  // the poll.
  await expect.poll(() => service.requests('api/stats/gmb/review')).toHaveLength(2)
})
