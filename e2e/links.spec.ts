/*
 * Opens web links on an Android phone through `phone.openLink` and checks which page, brand or
 * message follows, also when a sign-in, a slow answer or an open window comes in between. An
 * answer planned with `hold` stays back until `service.release` is called with the same name, so a
 * test can put a link between a request and its answer. Such a plan has to be made before the step
 * that sends the request.
 */
import type { Page } from '@playwright/test'
import { alertOf, closeAlert, expect, test } from './fixtures.ts'

const HOST = 'https://app.quorvella.example'

const alert = (page: Page, name: string) => page.getByRole('alertdialog', { name })

async function signIn(page: Page, username: string, password: string) {
  await page.getByLabel('Username or E-mail').fill(username)
  await page.getByLabel('Password', { exact: true }).fill(password)
  // `fill` leaves the focus in the password field, so Enter submits the form from there.
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL(/tabs/)
}

/**
 * Doesn't wait for the outcome, since the callers expect different ones: a success, an activated
 * user or an expired link.
 */
async function chooseNewPassword(page: Page, password: string) {
  await page.getByLabel('New password').fill(password)
  await page.getByLabel('Repeat password').fill(password)
  await page.keyboard.press('Enter')
}

test.use({ platform: 'android' })

/** The phone has its name, so that nothing asks for one. */
test.beforeEach(({ remember }) =>
  remember({ lastSliderVersionSeen: 2, userDeviceData: { id: 7, label: 'Pixel' } }),
)

/**
 * Tells that the connections of brand 102 are showing, which the address alone couldn't, as it
 * doesn't name the brand.
 */
const connectedSite = (page: Page) => page.getByRole('button', { name: /Website lumbrebrooklyn/ })

test('a link opens its place in its brand, an unknown one the browser', async ({ openAs, page, phone }) => {
  await openAs('marta')
  const titles = {
    blog: 'Web / Blog',
    twitter: 'Twitter',
    facebook: 'Facebook',
    instagram: 'Instagram',
    linkedin: 'LinkedIn',
  }
  for (const [network, title] of Object.entries(titles)) {
    await phone.openLink(`${HOST}/evolution-${network}?blogId=101`)
    // Given a list, `toHaveText` wants exactly one visible title, so it also waits until the page
    // before has gone.
    await expect(page.locator('ion-title:visible')).toHaveText([title])
  }
  await phone.openLink(`${HOST}/connections?blogId=102`)
  await expect(connectedSite(page)).toBeVisible()

  await phone.openLink(`${HOST}/invoices/7`)
  await alert(page, 'Link not supported').getByRole('button', { name: 'Accept' }).click()
  // An unknown address is handed on unchanged, and only after Accept; the app itself stays where
  // it was.
  await expect.poll(() => phone.calls('AppLauncher.openUrl')).toEqual([{ url: `${HOST}/invoices/7` }])
  await expect(connectedSite(page)).toBeVisible()
})

test("the inbox's notice never lies over the page of a link, and comes at the next visit", async ({
  openAs,
  page,
  phone,
  service,
}) => {
  const AUTHORIZATIONS = 'api/v2/inbox/conversations/authorizations'
  const notice = page.getByText('We do not have enough permissions')
  await service.planAnswer({ path: AUTHORIZATIONS, hold: 'check' })
  await openAs('marta', '/tabs/inbox', 402)
  // The inbox has to be waiting for its check before the link comes, or there would be no late
  // answer to test.
  await expect.poll(() => service.requests(AUTHORIZATIONS)).toHaveLength(1)
  // Stops the link on its way, while it waits for the profile. The check is released in this gap,
  // so the notice appears over the inbox and has to leave with it.
  await service.planAnswer({ path: 'api/admin/profile', hold: 'brand' })
  await phone.openLink(`${HOST}/planner?blogId=402`)
  await service.release('check')
  await expect(notice).toBeVisible()
  await service.release('brand')
  await expect(page).toHaveURL(/scheduler$/)
  await expect(notice).toHaveCount(0)
  await page.getByRole('tab', { name: 'Inbox' }).click()
  await expect(notice).toBeVisible()
})

test('a new brand that comes late leaves the user at the page of a link', async ({
  openAs,
  page,
  phone,
  service,
}) => {
  const ADD = 'api/admin/add-profile'
  await openAs('marta', '/tabs/settings/brand', 101)
  await page.getByRole('button', { name: 'Change brand' }).click()
  await page.getByRole('button', { name: 'Add new brand' }).click()
  await service.planAnswer({ path: ADD, hold: 'brand' })
  await alert(page, 'A new brand').getByRole('button', { name: 'Accept' }).click()
  // The new brand is now being made at the service, and the link to brand 102 overtakes its
  // answer.
  await expect.poll(() => service.requests(ADD)).toHaveLength(1)
  await phone.openLink(`${HOST}/connections?blogId=102`)
  await expect(connectedSite(page)).toBeVisible()
  await service.release('brand')
  // Waits for the loading overlay to go, so that the checks below look at what the late answer
  // left behind.
  await expect(page.locator('ion-loading')).toHaveCount(0)
  // The page before may still be on its way out, with a button of the same name.
  const header = page.getByRole('banner').filter({ hasText: 'Connections' })
  await header.getByRole('button', { name: 'Change brand' }).click()
  // She had one already.
  await expect(page.locator('ion-modal').getByText('Brand without name')).toHaveCount(2)
  await expect(page.locator('ion-toast')).toHaveCount(0)
  await expect(page).toHaveURL(/connections$/)
})

test('a link waits for the sign-in', async ({ page, phone }) => {
  await page.goto('/')
  // Nobody is signed in yet. The link must be kept through the sign-in and then lead to brand 102
  // without being opened again.
  await phone.openLink(`${HOST}/connections?blogId=102`)
  await page.getByRole('button', { name: 'User and password' }).click()
  await signIn(page, 'marta', 'demo')
  await expect(connectedSite(page)).toBeVisible()
})

test('a forgotten password gives way to a new one by mail', async ({ page, phone, service }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'User and password' }).click()
  await page.getByLabel('Username or E-mail').fill('marta')
  await page.getByText('Forgot your password?').click()
  await page.getByRole('button', { name: 'Send' }).click()
  await alert(page, 'Recover your account').getByRole('button', { name: 'Accept' }).click()

  const [mail] = await service.mails()
  expect(mail?.to).toBe('marta@cafelumbre.example')
  await phone.openLink(mail!.link)
  // The spaces and the ampersand have to reach the service unchanged, which the sign-in with the
  // same text shows.
  await chooseNewPassword(page, 'oak & copper')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await signIn(page, 'marta', 'oak & copper')
})

test('an invitation begins with a password, also on a phone where somebody is signed in', async ({
  openAs,
  page,
  phone,
  service,
}) => {
  await openAs('marta')
  // This mail is there from the start, so nobody has to send the invitation first.
  const invitation = (await service.mails()).find(({ to }) => to.startsWith('ines'))!
  await phone.openLink(invitation.link)
  await chooseNewPassword(page, 'first one')
  await alert(page, 'User activated').getByRole('button', { name: 'Accept' }).click()
  // The form for the user name has to be showing, so marta's session must have given way by now.
  await signIn(page, 'ines', 'first one')
})

test('an invitation stays open, however the work ends that it interrupted', async ({
  openAs,
  page,
  phone,
  service,
}) => {
  await openAs('marta', '/tabs/settings/brand', 103)
  // The removal is held and then fails with 504, so its end comes while the invitation is already
  // open.
  await service.planAnswer({ path: 'api/admin/delete-profile', hold: 'removal', status: 504 })
  await page.getByText('Delete brand').click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Delete' }).click()
  await alertOf(page).getByRole('button', { name: 'Delete' }).click()
  await phone.openLink((await service.mails())[0]!.link)
  await expect(page.getByLabel('New password')).toBeVisible()
  await service.release('removal')
  // Closing the alert takes longer than whatever would lead away from here.
  await page.getByLabel('New password').fill('first one')
  // The two passwords differ on purpose: an alert answers, and the page has to stay.
  await page.getByLabel('Repeat password').fill('another one')
  await page.keyboard.press('Enter')
  await closeAlert(page)
  await expect(page).toHaveURL(/recovery-password$/)
  await expect(page.locator('ion-toast')).toHaveCount(0)
})

test('a link that has expired by the time the password is saved says so', async ({
  page,
  phone,
  service,
}) => {
  await page.goto('/')
  await phone.openLink((await service.mails())[0]!.link)
  // The plan covers PATCH alone, so the link still opens and the 401 meets only the saving of the
  // password.
  await service.planAnswer({ path: 'api/v2/settings/users', method: 'PATCH', status: 401 })
  await chooseNewPassword(page, 'first one')
  await expect(alertOf(page).getByRole('button')).toHaveText(['Copy to clipboard', 'Accept'])
})

for (const { place, link, address } of [
  { place: 'another brand', link: 'planner?blogId=102', address: /scheduler$/ },
  { place: 'the sign-in', link: 'activateUser', address: /login$/ },
]) {
  test(`a link to ${place} closes the wheel of time zones`, async ({ openAs, page, phone }) => {
    await openAs('marta', '/tabs/scheduler/agenda', 101)
    await page.getByRole('button', { name: 'Europe/Madrid' }).click()
    const wheel = page.getByRole('spinbutton')
    // Without this the count of 0 at the end would also hold for a wheel that never opened.
    await expect(wheel).toBeVisible()
    await phone.openLink(`${HOST}/${link}`)
    await expect(page).toHaveURL(address)
    await expect(wheel).toHaveCount(0)
  })
}
