/*
 * Walks through the ways in and out of the app in a real browser: slides, password, second factor,
 * Facebook, registration and refusals. `openSignIn` reaches the password form and `fillIn` sends
 * it, so they are called in that order, and the caller then checks where the app went. The
 * `service` fixture plans failures beforehand and tells afterwards which requests and mails there
 * were. Apart from the first test, a seen slider version is remembered before each one, so that
 * `/` opens the choice of sign-ins.
 */
import type { Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'

/**
 * Ionic keeps earlier pages in the DOM and hides them with a class, so a label can match on
 * several pages at once. This narrows a search to the page on view.
 */
const shown = (page: Page) => page.locator('.ion-page:not(.ion-page-hidden)')

async function openSignIn(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: 'User and password' }).click()
}

/**
 * Playwright matches any part of a label unless told to be exact. Nothing is awaited after the tap
 * on Go!, so the caller has to wait for the outcome.
 */
async function fillIn(page: Page, username: string, password = 'demo') {
  await page.getByLabel('Username or E-mail').fill(username)
  await page.getByLabel('Password', { exact: true }).fill(password)
  await page.getByRole('button', { name: 'Go!' }).click()
}

test('the first start shows the slides, the next one does not', async ({ page }) => {
  await page.goto('/')
  await expect(page).toHaveURL(/welcome-slider/)
  await page.getByRole('button', { name: 'Skip' }).click()
  await expect(page.getByText('Start your session')).toBeVisible()
  // A fresh load drops everything in memory, so only what the browser stored can keep the slides
  // away.
  await page.goto('/')
  await expect(page.getByText('Start your session')).toBeVisible()
})

test.describe('after the slides', () => {
  test.beforeEach(({ remember }) => remember({ lastSliderVersionSeen: 2 }))

  test('a user signs in, is still signed in after a restart, and signs out', async ({ page, service }) => {
    await openSignIn(page)
    // The blanks around the name are meant: the form later offers `marta` without them.
    await fillIn(page, ' marta ')
    await expect(page).toHaveURL(/tabs\/analytics/)
    await expect(page.locator('ion-tab-button')).toHaveText(['Analytics', 'Inbox', 'Planning', 'Settings'])

    // Opening the sign-in's own address stands for the restart. The Settings tab can be found only
    // if the stored credentials lead on to the tabs.
    await page.goto('/login')
    await page.getByRole('tab', { name: 'Settings' }).click()
    await page.getByText('Account settings').click()
    await page.getByText('Logout').click()
    await page.locator('ion-action-sheet').getByRole('button', { name: 'Logout' }).click()
    await expect(page.getByText('Start your session')).toBeVisible()

    // The keys are read once, without retrying, so both must be gone by the time the sign-in page
    // shows.
    const stored = await page.evaluate(() => Object.keys(localStorage))
    expect(stored).not.toContain('CapacitorStorage.authData')
    expect(stored).not.toContain('CapacitorStorage.blogId')

    // The next sign-in restores anew, with the name at hand.
    await page.getByRole('button', { name: 'User and password' }).click()
    await expect(page.getByLabel('Username or E-mail')).toHaveValue('marta')
    await fillIn(page, 'finn')
    await expect(page.locator('ion-tab-bar')).toBeVisible()
    const requests = await service.requests('api/admin/userstatus')
    // One request for each session begun: Marta (1) signs in, Marta is restored after the restart,
    // then Finn (6) signs in.
    expect(requests.map(({ query }) => new URLSearchParams(query).get('userId'))).toEqual(['1', '1', '6'])
  })

  test('a second factor takes a code, also after a wrong one', async ({ page }) => {
    await openSignIn(page)
    await fillIn(page, 'noor')
    // The page before it is still on its way out.
    const go = page.getByRole('button', { name: 'Go!' }).last()
    await page.getByLabel('Type your code').fill('000000')
    await go.click()
    await expect(page.getByText('Two factor auth error')).toBeVisible()
    // The alert lies over the page and has to go before a second code can be typed into the same
    // form.
    await page.getByRole('button', { name: 'Accept' }).click()
    await page.getByLabel('Type your code').fill('246810')
    await go.click()
    await expect(page).toHaveURL(/tabs/)
  })

  test('a code serves once, so after a lost answer the sign-in begins anew', async ({ page, service }) => {
    await openSignIn(page)
    await fillIn(page, 'noor')
    await page.getByLabel('Type your code').fill('246810')
    // The service carries the request out but its answer is cut off, so the code is spent without
    // the app knowing. Retry therefore cannot succeed with 246810: the app returns to the name and
    // password, under an alert that offers no further Retry.
    await service.planAnswer({ path: 'api/v2/settings/users/totp/tokens', carriedOut: true, cut: true })
    await page.getByRole('button', { name: 'Go!' }).last().click()
    await alertOf(page).getByRole('button', { name: 'Retry' }).click()
    await expect(page).toHaveURL(/userpass$/)
    await expect(alertOf(page).getByRole('button')).toHaveText(['Copy to clipboard', 'Accept'])
  })

  test('a reload at the second factor or at a new password leads back to where the road begins', async ({
    page,
    service,
  }) => {
    // The page opens even if the service names no transaction for the code.
    await service.planAnswer({ path: 'api/v2/settings/users/tokens', status: 409 })
    await openSignIn(page)
    await fillIn(page, 'noor')
    await expect(page.getByLabel('Type your code')).toBeVisible()
    await page.reload()
    await expect(page.getByLabel('Username or E-mail')).toBeVisible()
    // Opened by its address, the page for a new password has no earlier step to build on, so the
    // choice of sign-ins appears.
    await page.goto('/login/recovery-password')
    await expect(page.getByText('Start your session')).toBeVisible()
  })

  test('the Enter that closes an alert does not send the password again', async ({ page, service }) => {
    await openSignIn(page)
    const password = page.getByLabel('Password', { exact: true })
    await page.getByLabel('Username or E-mail').fill('marta')
    await password.fill('wrong')
    await password.press('Enter')
    // A trial click presses nothing. It waits until the button is visible, at rest and uncovered,
    // so that the key below meets an alert that has finished opening.
    await alertOf(page).getByRole('button', { name: 'Accept' }).click({ trial: true })
    await alertOf(page).getByRole('button', { name: 'Accept' }).focus()
    // The key goes down and up separately, because the alert closes while it is still held. Focus
    // is then back in the password field, where the rest of the keystroke must not submit the
    // form.
    await page.keyboard.down('Enter')
    await expect(password).toBeFocused()
    await page.keyboard.up('Enter')

    await password.fill('demo')
    await password.press('Enter')
    await expect(page).toHaveURL(/tabs/)
    // One request for `wrong` and one for `demo`; a third would come from the Enter that closed
    // the alert.
    expect(await service.requests('api/v2/settings/users/tokens')).toHaveLength(2)
  })

  // The buttons are compared in number and order. Bruno's password is right but his account is
  // blocked, so he gets Retry and no link for a forgotten password; Marta's wrong password gets
  // the reverse.
  const refusals = [
    {
      user: 'marta',
      password: 'wrong',
      title: 'Credentials error',
      buttons: ['Accept', 'Forgot your password?'],
    },
    { user: 'bruno', password: 'demo', title: 'This account has been blocked', buttons: ['Accept', 'Retry'] },
    {
      user: 'finn',
      password: 'demo',
      status: 500,
      title: 'Error',
      buttons: ['Copy to clipboard', 'Accept', 'Retry'],
    },
  ]
  for (const { user, password, status, title, buttons } of refusals) {
    test(`${user} with the password "${password}" is told: ${title}`, async ({ page, service }) => {
      // Only Finn's row needs a planned failure, and it must be in place before the form is sent.
      // The other two are refused for their account or password.
      if (status) await service.planAnswer({ path: 'api/v2/settings/users/tokens', status })
      await openSignIn(page)
      await fillIn(page, user, password)
      const alert = alertOf(page)
      await expect(alert.getByRole('heading')).toHaveText(title)
      await expect(alert.getByRole('button')).toHaveText(buttons)
    })
  }

  test('Facebook is another way in, and can be cancelled', async ({ page }) => {
    // An init script runs before the page's own scripts, so the app already finds this entry when
    // it starts.
    await page.addInitScript(() =>
      localStorage.setItem('CapacitorStorage.developerData', '{"options":{"mode":"android"}}'),
    )
    await page.goto('/')
    // Waiting for the popup begins before the tap, or a window that opens quickly would be missed.
    const choose = async (name: string | RegExp) => {
      const popup = page.waitForEvent('popup')
      await page.getByRole('button', { name: 'Connect with Facebook' }).click()
      // The window closes at once, which would cut off an ordinary click.
      const button = (await popup).getByRole('button', { name })
      // Facebook may never answer.
      await expect(page.locator('ion-loading')).toHaveJSProperty('duration', 20_000)
      // The timer lets `evaluate` return before the click closes the window under it.
      await button.evaluate((element: HTMLElement) => void setTimeout(() => element.click()))
    }
    await choose('Cancel')
    await expect(page.getByText('Login canceled by user')).toBeVisible()
    await page.getByRole('button', { name: 'Accept' }).click()
    // The second attempt runs on the same page, which shows that cancelling leaves the button
    // usable.
    await choose(/Marta/)
    await expect(page).toHaveURL(/tabs/)
  })

  test('a registration ends with a mail and the name filled in', async ({ page, service }) => {
    await page.goto('/')
    await page.getByRole('button', { name: 'Create an account' }).click()
    // `E-mail` is also part of the label `Username or E-mail`, so the fields are looked up on the
    // visible page only.
    const form = shown(page)
    await form.getByLabel('E-mail').fill('lou@example.com')
    await form.getByLabel('Password', { exact: true }).fill('secret')
    await form.getByRole('button', { name: 'Go!' }).click()
    await expect(page.getByText('You need to accept our terms and conditions')).toBeVisible()
    await alertOf(page).getByRole('button', { name: 'Accept' }).click()
    // Ionic draws the tick a frame after the tap, later than Playwright's `check` looks for it.
    await form.getByRole('checkbox').click()
    await expect(form.getByRole('checkbox')).toBeChecked()
    await form.getByRole('button', { name: 'Go!' }).click()
    await alertOf(page).getByRole('button', { name: 'Accept' }).click()
    await expect(page.getByLabel('Username or E-mail')).toHaveValue('lou@example.com')
    expect((await service.mails()).map(({ to }) => to)).toContain('lou@example.com')
  })
})
