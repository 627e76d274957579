/*
 * Drives the app in a browser by keys and the mouse wheel, and checks where the focus lies and
 * what has changed. A key sent through `page.keyboard` goes to whatever has the focus at that
 * moment, so the order of steps counts: the focus checks in between also keep the next key from
 * coming too early. `convert` serves the tests in which Enter submits a field, to show that the
 * Enter of an input method doesn't.
 */
import type { Locator } from '@playwright/test'
import { acceptButton, editorOf, networksButton, openNewPost, postText } from './editing.ts'
import { alertOf, expect, test } from './fixtures.ts'
import { days, popover, rows, shown } from './planning.ts'

test('a picker follows the keys and the mouse wheel', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings/account')
  await page.getByRole('button', { name: 'Settings', exact: true }).click()
  const row = page.locator('ion-modal ion-item', { hasText: 'Timezone' })
  await row.click()
  const wheel = page.getByRole('dialog', { name: 'Choose an option' }).getByRole('spinbutton')
  // A locator is looked up anew at each use, so this is whichever row is selected at the time of
  // the check. Within this test the name hides the `shown` from planning.ts.
  const shown = wheel.locator('.picker-opt-selected')
  await expect(wheel).toBeFocused()
  // As Ionic does when the modal comes in more slowly than the picker above it.
  await page.locator('ion-modal').evaluate(modal => {
    modal.shadowRoot!.querySelector<HTMLElement>('[role=dialog]')!.focus()
  })
  await expect(wheel).toBeFocused()

  // There and back again: Ionic by itself would not return to the former row.
  for (const [key, zone] of [
    ['ArrowDown', 'Europe/Malta'],
    ['ArrowUp', 'Europe/Madrid'],
    ['Home', 'Africa/Abidjan'],
    ['ArrowUp', 'Africa/Abidjan'],
  ] as const) {
    // Home leads to the first zone, so the ArrowUp after it must leave Africa/Abidjan standing and
    // not wrap round to the end of the list.
    await page.keyboard.press(key)
    await expect(shown).toHaveText(zone)
  }
  // Turns of the mouse wheel go to what lies under the pointer, whatever has the focus. One turn
  // of 100 then leads a single row on, from Abidjan to Accra.
  await wheel.hover()
  await page.mouse.wheel(0, 100)
  await expect(wheel).toHaveAttribute('aria-valuetext', 'Africa/Accra')
  await page.keyboard.press('Tab')
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeFocused()

  // Tab has taken the focus to Cancel, and `press` on the locator gives it back to the wheel
  // before the key.
  await wheel.press('Enter')
  await expect(row).toContainText('Africa/Accra')
  await expect(wheel).toBeHidden()
})

test('the slides follow the keys and the mouse wheel', async ({ page }) => {
  await page.goto('/')
  const slide = page.locator('.swiper-slide-active img')
  await slide.hover()
  await page.mouse.wheel(0, 100)
  // The active slide must have changed before the next key, or ArrowRight could fall into the
  // running transition.
  await expect(slide).toHaveAttribute('alt', /^Plan every post/)
  await page.keyboard.press('ArrowRight')
  await expect(slide).toHaveAttribute('alt', /^Answer everyone/)
})

/** Enter accepts a conversion, and Escape gives it up. Safari sends these keys once the composition has ended. */
async function convert(field: Locator) {
  // Browsers report keyCode 229 for a key that an input method handles. A handler that looks at
  // `key` alone would take this Enter for a real one.
  for (const key of ['Enter', 'Escape']) await field.dispatchEvent('keydown', { key, keyCode: 229 })
}

test('Enter asks for the password reminder', async ({ page, remember, service }) => {
  await remember({ lastSliderVersionSeen: 2 })
  await page.goto('/login/userpass')
  await page.getByText('Forgot your password?').click()
  const field = alertOf(page).getByLabel('Username or E-mail')
  await field.fill('mar')
  // Neither key may submit or close anything here, since the field is still needed for the whole
  // name.
  await convert(field)
  await field.fill('marta')
  await field.press('Enter')
  await expect.poll(() => service.requests('feedback')).toHaveLength(1)
})

test("a brand's name can be typed at once, and Enter saves it", async ({ openAs, page }) => {
  await openAs('marta', '/tabs/settings/brand')
  // Before the window has come in.
  const focused = page.evaluate(
    () =>
      new Promise(resolve => {
        // The timeout lets the other listeners of the event run first, so that a focus they set is
        // seen. An element inside a shadow root would be told as its host, so 'input' means a
        // field in the document itself.
        const tell = () => resolve(document.activeElement?.localName)
        addEventListener('ionModalWillPresent', () => setTimeout(tell), { once: true })
      }),
  )
  await page.getByText('Name and picture').click()
  expect(await focused).toBe('input')
  const field = page.locator('ion-modal').getByRole('textbox')
  await field.fill('Café')
  await convert(field)
  await field.fill('Café Brasa')
  await field.press('Enter')
  await expect(page.getByRole('heading', { name: 'Café Brasa' })).toBeVisible()
})

test('Escape leaves an inner page of a window, and then the window', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics')
  await page.getByText('Create new report').click()
  // The pages of the window lie in one nav, so their count tells how deep it is: 2 with the inner
  // page, 1 after the first Escape, and 0 once the window has gone.
  const pages = page.locator('ion-modal ion-nav > .ion-page')
  await pages.getByText('Instagram').click()
  await expect(pages).toHaveCount(2)
  await expect(pages.first()).toBeHidden()
  for (const left of [1, 0]) {
    await page.keyboard.press('Escape')
    await expect(pages).toHaveCount(left)
  }
})

test('the support can be written to above an open window', async ({ openAs, page }) => {
  await openAs('finn', '/tabs/analytics/instagram/growth')
  await page.getByRole('button', { name: / – / }).click()
  await page.getByText('Last 12 months').click()
  // The real chat has a field, and begins there.
  await page.evaluate(() => {
    const chat = document.querySelector('.cc-1hqb')!
    const field = chat.appendChild(document.createElement('input'))
    field.ariaLabel = 'Message'
    // Each attribute change on the chat's element puts the focus into the field. Without `subtree`
    // the observer ignores changes inside the chat, so typing there doesn't set it off.
    new MutationObserver(() => field.focus()).observe(chat, { attributes: true })
  })
  // Ionic takes the focus once the alert has come in, also from whoever writes in the chat by then.
  await expect(alertOf(page).getByRole('alertdialog')).toBeFocused()
  await alertOf(page).getByRole('button', { name: 'Live support chat' }).click()
  const message = page.getByLabel('Message')
  await expect(page.locator('ion-alert')).toHaveCount(0)
  await expect(message).toBeFocused()
  // Leaves the field and comes back by mouse, to show that the open window beneath doesn't keep
  // the focus for itself.
  await message.blur()
  await message.click()
  await page.keyboard.type('More days, please')
  await page.keyboard.press('Escape')
  await expect(message).toHaveValue('More days, please')
  await expect(page.getByRole('dialog', { name: 'Date range' })).toBeVisible()
})

test('whoever comes back by keys goes on where they were', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics')
  const entry = page.getByRole('link', { name: 'YouTube' })
  await entry.focus()
  await page.keyboard.press('Enter')
  // Only after the entry has been hidden does its focus at the end prove a return, and not that it
  // was never left.
  await expect(entry).toBeHidden()
  const back = page.getByRole('button', { name: 'Back' })
  await back.focus()
  await page.keyboard.press('Enter')
  await expect(entry).toBeFocused()
})

test('a sign-in can be typed at once, and Tab leads from the name to the password', async ({
  page,
  remember,
}) => {
  await remember({ lastSliderVersionSeen: 2 })
  await page.goto('/login')
  await page.getByRole('button', { name: 'User and password' }).click()
  await expect(page.getByLabel('Username or E-mail')).toBeFocused()
  await page.keyboard.type('marta')
  await page.keyboard.press('Tab')
  await expect(page.getByLabel('Password')).toBeFocused()
})

test("a chart's days can be reached and opened by keys", async ({ openAs, page }) => {
  await openAs('marta', '/tabs/analytics/instagram/growth')
  const chart = page.locator('canvas[tabindex]')
  // `press` focuses the canvas before the key, so the chart needs no click, which might open a day
  // by itself.
  await chart.press('Home')
  await chart.press('ArrowRight')
  await chart.press('Enter')
  // It has its text before it can be closed.
  await expect(page.locator('ion-popover').getByText('Followers')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(chart).toBeFocused()
})

test('Tab goes round in the topmost window, whatever its rows hold', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/scheduler')
  await openNewPost(page)
  await networksButton(page).click()
  const first = popover(page).getByRole('checkbox').first()
  const last = popover(page).getByRole('button', { name: 'Accept' })
  await last.focus()
  await page.keyboard.press('Tab')
  await expect(first).toBeFocused()
  await page.keyboard.press('Shift+Tab')
  await expect(last).toBeFocused()
})

test('after a change the keys go on in the planner where they were', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/scheduler/agenda')
  const row = rows(page).filter({ hasText: 'team breakfast' })
  await row.press('Enter')
  await expect(postText(page)).toBeFocused()
  // The caret has to be at the start of the post, as the next check wants these words before the
  // text that was there.
  await page.keyboard.type('Today: ')
  await expect(postText(page)).toHaveText(/^Today: /)
  await acceptButton(page).press('Enter')
  await expect(editorOf(page)).toHaveCount(0)
  await expect(row).toBeFocused()

  // Whoever goes on by hand isn't fetched back when the word of the save fades, or anything else that lay above.
  await days(page)
    .first()
    .click({ position: { x: 3, y: 90 } })
  await expect(row).not.toBeFocused()
  await page.evaluate(() => {
    dispatchEvent(new Event('didDismiss'))
    // A check that something isn't focused passes at once. The frame and the 50 ms after it give a
    // listener of `didDismiss` time to take the focus back, if it were to.
    return new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve, 50)))
  })
  await expect(row).not.toBeFocused()
})

test('Tab gets past the months of the calendar', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/scheduler/calendar')
  await days(page).first().focus()
  const next = shown(page).locator('ion-fab-button')
  const isThere = () => next.evaluate(button => button === document.activeElement)
  // Goes on by Tab until the button is reached. The limit of 150 turns a calendar that never lets
  // go into a failed check instead of an endless loop.
  for (let step = 0; step < 150 && !(await isThere()); step++) await page.keyboard.press('Tab')
  await expect(next).toBeFocused()
  // Any other key goes on loading them.
  const before = await days(page).count()
  // Shift alone doesn't move the focus, yet it is a key other than Tab.
  await page.keyboard.press('Shift')
  await expect.poll(() => days(page).count()).toBeGreaterThan(before)
})
