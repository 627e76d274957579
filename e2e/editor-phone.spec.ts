/*
 * Covers how the post editor behaves on a phone: typing through an on-screen keyboard, line breaks
 * on iOS and the place of a popover. Each test opens a new post and waits until its text field has
 * the focus, because the keys that follow go to whatever is focused. Keyboard events of the device
 * are raised by hand.
 */
import type { Page } from '@playwright/test'
import { networksButton, openNewPost, postText } from './editing.ts'
import { expect, test } from './fixtures.ts'

async function startPost(page: Page) {
  await openNewPost(page)
  await expect(postText(page)).toBeFocused()
}

test.beforeEach(async ({ openAs, remember }) => {
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  await openAs('marta', '/tabs/scheduler/agenda', 101)
})

test.describe('on Android', () => {
  test.use({ platform: 'android' })

  test('the footer follows the keyboard, and a blank without a key ends a mention', async ({
    page,
    phone,
  }) => {
    await startPost(page)
    const tip = page.getByText('Use @ to mention')
    await expect(tip).toHaveCount(0)
    await phone.raise('Keyboard.keyboardWillShow', {})
    await expect(tip).toBeVisible()
    // insertText sends input without any key event, so the editor must see from the text alone
    // that the blank ends the mention.
    for (const text of ['@', 'ana', ' ']) await page.keyboard.insertText(text)
    await expect(postText(page).locator('.mention')).toHaveText('@ana')
    await phone.raise('Keyboard.keyboardWillHide', {})
    await expect(tip).toHaveCount(0)
  })
})

test.describe('on iOS', () => {
  test.use({ platform: 'ios' })

  test('every new line of a fast typist stays', async ({ page }) => {
    await page.addInitScript(() =>
      Object.defineProperty(navigator, 'vendor', { value: 'Apple Computer, Inc.' }),
    )
    // Init scripts run when a page loads, and this one is already open, so the changed vendor
    // needs a reload.
    await page.reload()
    await startPost(page)
    await page.keyboard.type('one')
    await page.keyboard.press('Shift+Enter')
    await page.keyboard.type('two')
    // As WebKit does behind the first letter of a line.
    await postText(page).evaluate(field =>
      field.addEventListener(
        'keypress',
        event => (event as KeyboardEvent).key === 'Enter' && event.preventDefault(),
      ),
    )
    await page.keyboard.type('\n3\n4')
    await expect.poll(() => postText(page).locator('p').allTextContents()).toEqual(['one', 'two', '3', '4'])
  })

  test('a popover stays in the middle when larger text widens it', async ({ page }) => {
    await startPost(page)
    await page.addStyleTag({ content: 'html { font-size: 19px }' })
    await networksButton(page).click()
    const popover = page.locator('ion-popover > .popover-viewport')
    await expect(popover).toBeVisible()
    const { x, width } = (await popover.boundingBox())!
    // Compares the left margin with the right one on a screen 390 wide. A popover 300 wide belongs
    // at 45, as 390 - 45 - 300 is 45 again.
    expect(x).toBeCloseTo(390 - x - width, 0)
  })
})
