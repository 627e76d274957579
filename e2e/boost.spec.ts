/*
 * Checks that a boost, which costs money, is paid once, for the right brand and only after the
 * user has accepted an amount. The usual path opens a post, taps Boost, which loads the ads
 * account, fills in the alert and accepts it, which sends the boost. Tests hold or fail one of the
 * two requests to catch double taps, sign-outs and brand changes in between. The toast shows what
 * the user is told, and the recorded requests show what was really asked of the service.
 */
import type { Page } from '@playwright/test'
import type { ReceivedRequest } from '../demo/world.ts'
import { isAskedBeforeReload } from '../src/test/reload.ts'
import { alertOf, endSession, expect, signIn, test } from './fixtures.ts'

const POSTS = '/tabs/analytics/facebook/posts'
const BOOST = 'api/stats/facebook/boost/*'
const ACCOUNT = 'api/v2/advertising/ads/facebookads-accounts/*'

const boostButton = (page: Page) => page.locator('ion-modal').getByRole('button', { name: 'Boost' })
const accept = (page: Page) => alertOf(page).getByRole('button', { name: 'Accept' })
const toast = (page: Page) => page.locator('ion-toast')

async function openFirstPost(page: Page) {
  await page.locator('.rows ion-item').first().click()
  await expect(page.locator('ion-modal').getByRole('link', { name: 'Open' })).toBeVisible()
}

async function closePost(page: Page) {
  await page.locator('ion-modal').getByRole('button', { name: 'Close' }).click()
  // Waits until the modal has left the document, so that a following `openFirstPost` cannot take
  // the old one for the new.
  await expect(page.locator('ion-modal')).toHaveCount(0)
}

/**
 * Leaves the alert open, so that the caller decides between Accept, Cancel, Escape and a change
 * from outside.
 */
async function enterBudget(page: Page, amount: string) {
  await boostButton(page).click()
  await alertOf(page).getByPlaceholder('EUR').fill(amount)
}

/**
 * Turns `blogId=101&budget=10` into `{ blogId: '101', budget: '10' }`. The values stay text, which
 * is why the expected budgets are written in quotes.
 */
const queriesOf = (requests: ReceivedRequest[]) =>
  requests.map(({ query }) => Object.fromEntries(new URLSearchParams(query)))

test('double taps, and taps while it runs, pay once', async ({ openAs, page, service }) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  await service.planAnswer({ path: BOOST, hold: 'boost' })
  await boostButton(page).dblclick()
  await expect(alertOf(page).getByPlaceholder('EUR')).toBeFocused()
  await page.keyboard.type('12.5')
  // On a phone this key hides the keyboard.
  await page.keyboard.press('Enter')
  const payer = await alertOf(page).getByLabel('Name of payer').inputValue()
  // The emptied field must arrive as an empty text and not be filled again with the suggested
  // name.
  await alertOf(page).getByLabel('Name of beneficiary').clear()
  await accept(page).dblclick()

  await expect(page.locator('ion-modal ion-spinner')).toBeVisible()
  // Playwright runs the function inside the page. While a payment is under way, the app has to
  // make the browser ask before a reload.
  expect(await page.evaluate(isAskedBeforeReload)).toBe(true)
  // Taps on the running boost, both here and in a post that was closed and opened again, must not
  // start another one.
  await boostButton(page).click()
  await closePost(page)
  await openFirstPost(page)
  await boostButton(page).click()
  await service.release('boost')

  await expect(toast(page)).toHaveText('Successfully boosted')
  expect(payer).not.toBe('')
  // A single account request shows that the later taps were stopped before the dialog, not merely
  // at the payment.
  expect(await service.requests(ACCOUNT)).toHaveLength(1)
  // `toMatchObject` allows further fields in an entry but not further entries, so this also proves
  // that exactly one boost was sent.
  expect(queriesOf(await service.requests(BOOST))).toMatchObject([
    {
      blogId: '101',
      budget: '12.5',
      network: 'FACEBOOK',
      boostedPostType: expect.stringMatching(/^[A-Z]+$/),
      boostPayer: payer,
      boostBeneficiary: '',
    },
  ])
})

test('Cancel, Escape and an empty amount pay nothing', async ({ openAs, page, service }) => {
  await openAs('marta', '/tabs/analytics/instagram/reels', 101)
  await openFirstPost(page)
  await enterBudget(page, '10')
  await alertOf(page).getByRole('button', { name: 'Cancel' }).click()
  await enterBudget(page, '20')
  await page.keyboard.press('Escape')
  await enterBudget(page, '')
  await accept(page).click()

  // The 30 is the only amount accepted in earnest. If Cancel, Escape or the empty field had paid,
  // the list below would have more than one entry.
  await enterBudget(page, '30')
  await accept(page).click()
  await expect(toast(page)).toHaveText('Successfully boosted')
  const boosts = queriesOf(await service.requests(BOOST))
  expect(boosts).toMatchObject([{ budget: '30', network: 'INSTAGRAM' }])
  // `toMatchObject` would overlook an extra field, so its absence on Instagram needs a check of
  // its own.
  expect(boosts[0]).not.toHaveProperty('boostedPostType')
})

test('a refusal gives its reason until the user tries again, or is signed out', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  await service.planAnswer({ path: BOOST, status: 400, body: { title: 'No payment method' } })
  await enterBudget(page, '10')
  await accept(page).click()
  await expect(toast(page)).toContainText('There was an error, please try again. (No payment method)')

  await enterBudget(page, '10')
  await accept(page).click()
  // The list form demands exactly one toast, so the earlier refusal must be gone by the time the
  // success is shown.
  await expect(toast(page)).toHaveText(['Successfully boosted'])
  expect(await service.requests(BOOST)).toHaveLength(2)

  await enterBudget(page, '0')
  await accept(page).click()
  // The success may still be on screen, hence the last toast.
  await expect(toast(page).last()).toContainText('The budget must be')
  // The sign-out now comes from the account request, and it must clear away the toasts along with
  // the page.
  await service.planAnswer({ path: ACCOUNT, status: 401 })
  await boostButton(page).click()
  await expect(page).toHaveURL(/login$/)
  await expect(page.locator('ion-toast, ion-alert')).toHaveCount(0)
})

test('what came of a boost is told after the sign-in when the session ends meanwhile', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  await service.planAnswer({ path: BOOST, hold: 'boost' })
  await enterBudget(page, '10')
  await accept(page).click()
  await expect(page.locator('ion-modal ion-spinner')).toBeVisible()
  await endSession(page)
  await expect(page).toHaveURL(/login$/)
  // The boost's answer arrives while nobody is signed in. Its outcome has to be kept until the
  // next sign-in, where the toast is expected.
  await service.release('boost')
  await signIn(page, 'marta')
  await expect(toast(page)).toHaveText('Successfully boosted')
})

test('a sign-out takes the open dialog away', async ({ openAs, page, service }) => {
  // Planned before the app opens, because the analytics page itself asks for this list. The 401
  // then waits until the dialog is open.
  await service.planAnswer({ path: 'api/report/list', status: 401, hold: 'refusal' })
  await openAs('marta', '/tabs/analytics', 101)
  // The way to the posts goes by taps, since loading a new address would drop the held request.
  await page.locator('a[href="/tabs/analytics/facebook"]').first().click()
  await page.locator(`a[href="${POSTS}"]`).click()
  await openFirstPost(page)
  await enterBudget(page, '10')
  await service.release('refusal')
  await expect(page).toHaveURL(/login$/)
  await expect(page.locator('ion-alert')).toHaveCount(0)
})

test('a comma stands before the cents, and what is no amount is asked again', async ({
  openAs,
  page,
  service,
}) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  // A quick user is in the second field before the alert has come to rest.
  await page.evaluate(() => {
    // Focus moves to the payer as soon as the alert reports that it is there. The app must not
    // pull it back to the amount afterwards.
    const tapPayer = () => document.querySelector<HTMLElement>('[aria-label="Name of payer"]')!.focus()
    addEventListener('ionAlertDidPresent', tapPayer, { once: true })
  })
  await boostButton(page).click()
  const amount = alertOf(page).getByPlaceholder('EUR')
  const payer = alertOf(page).getByLabel('Name of payer')
  await expect(payer).toBeFocused()
  await payer.fill('Marta')
  // `1,000` could mean one or a thousand, depending on the country, so three digits after a
  // separator are refused. `1e3` is a number to JavaScript but no amount to a user. Each refusal
  // keeps the text, so that it can be corrected.
  for (const text of ['1,000', '1.000', '-1', '1e3']) {
    await amount.fill(text)
    await accept(page).click()
    await expect(alertOf(page)).toContainText('Enter the amount in digits')
    await expect(amount).toHaveValue(text)
  }

  await amount.clear()
  // Typed key by key, so that the comma passes through the same input events as a user's. It is
  // sent as a point: `12,50` becomes `12.50`.
  await amount.pressSequentially('12,50')
  await accept(page).click()
  await expect(toast(page)).toHaveText('Successfully boosted')
  expect(queriesOf(await service.requests(BOOST))).toMatchObject([{ budget: '12.50', boostPayer: 'Marta' }])
})

test('an ads account that fails to load is reported, with Retry', async ({ openAs, page, service }) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  // The two answers are used up in order: the first try meets the 500, the first Retry an account
  // without content. The second Retry gets the real one.
  await service.planAnswer({ path: ACCOUNT, status: 500 })
  await service.planAnswer({ path: ACCOUNT, status: 200, body: {} })
  await boostButton(page).click()
  for (const reason of ['status code 500', 'no ads account']) {
    await expect(alertOf(page)).toContainText(reason)
    await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  }
  await expect(alertOf(page).getByPlaceholder('EUR')).toBeVisible()
})

// In both cases the app cannot know whether the boost went through. A button to repeat it could
// charge the user twice, so the toast may offer Close alone.
for (const [failure, answer] of Object.entries({
  'a lost answer': { cut: true },
  'a 504': { status: 504 },
})) {
  test(`${failure} asks the user to look, not to pay again`, async ({ openAs, page, service }) => {
    await openAs('marta', POSTS, 101)
    await openFirstPost(page)
    await service.planAnswer({ path: BOOST, carriedOut: true, ...answer })
    await enterBudget(page, '10')
    await accept(page).click()
    await expect(toast(page)).toContainText('it may have been created')
    await expect(toast(page).getByRole('button')).toHaveText(['Close'])
    expect(await service.requests(BOOST)).toHaveLength(1)
  })
}

test('a post that was closed meanwhile asks for no money', async ({ openAs, page, service }) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  await service.planAnswer({ path: ACCOUNT, hold: 'account' })
  await boostButton(page).click()
  await closePost(page)
  // The wait is set up before the release so that the event cannot slip by. Once it is over, the
  // answer has reached the browser, and a missing alert means more than that it came too early.
  const answer = page.waitForEvent('requestfinished', request =>
    request.url().includes('facebookads-accounts'),
  )
  await service.release('account')
  await answer
  await openFirstPost(page)
  await expect(page.locator('ion-alert')).toHaveCount(0)
})

for (const [who, brandId] of [
  ['a brand without an ads account', 105],
  ['an analyst', 201],
] as const) {
  test(`${who} has no Boost`, async ({ openAs, page, service }) => {
    // The analyst's brand gets an ads account, so that Boost can be missing only because of the
    // role and not for lack of an account.
    await service.changeConnection({ brandId: 201, connect: 'facebookAds' })
    await openAs('marta', POSTS, brandId)
    await openFirstPost(page)
    await expect(boostButton(page)).toHaveCount(0)
  })
}

test('the brand of the tap pays, though another window has switched', async ({ openAs, page, service }) => {
  await openAs('marta', POSTS, 101)
  await openFirstPost(page)
  await enterBudget(page, '10')
  // All windows store the brand for the next start in one place.
  await page.evaluate(() => localStorage.setItem('CapacitorStorage.blogId', '105'))
  await accept(page).click()
  await expect(toast(page)).toHaveText('Successfully boosted')
  // The boost belongs to the brand that was shown at the tap, 101, and not to the 105 that is
  // stored by now.
  expect(queriesOf(await service.requests(BOOST))).toMatchObject([{ blogId: '101' }])
})

test.describe('a link to another brand', () => {
  const LINK = 'https://app.quorvella.example/evolution-facebook?blogId=105'

  test.use({ platform: 'android' })

  // Each test in this group starts with the dialog open and 10 entered but not yet accepted.
  test.beforeEach(async ({ openAs, page, remember }) => {
    await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
    await openAs('marta', POSTS, 101)
    await openFirstPost(page)
    await enterBudget(page, '10')
  })

  test('closes the dialog, and nobody pays', async ({ page, phone, service }) => {
    await phone.openLink(LINK)
    await expect(page).toHaveURL(/analytics\/facebook$/)
    await expect(page.locator('ion-modal, ion-alert')).toHaveCount(0)
    expect(await service.requests(BOOST)).toEqual([])
  })

  test('leaves a boost under way alone, and its outcome is told', async ({ page, phone, service }) => {
    // Held until the link has been followed, so that the boost is under way while the brand
    // changes from 101 to 105.
    await service.planAnswer({ path: BOOST, hold: 'boost' })
    await accept(page).click()
    await phone.openLink(LINK)
    await expect(page).toHaveURL(/analytics\/facebook$/)
    await service.release('boost')
    await expect(toast(page)).toHaveText('Successfully boosted')
    expect(queriesOf(await service.requests(BOOST))).toMatchObject([{ blogId: '101' }])
  })
})
