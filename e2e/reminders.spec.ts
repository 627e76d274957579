/*
 * Checks how the page for reminders saves its edits: after failures, beside a second window,
 * across a change of brand and for a whole team. Failures are planned just before the load or save
 * they should meet. The outcome is then read from the recorded PUT requests or from the page after
 * a save or reload, so what is stored counts, not only what was clicked.
 */
import type { Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'
import { pickBrand } from './planning.ts'

const CONFIG = 'api/v2/scheduler/notifications-config'
const PAGE = '/tabs/scheduler/notifications'

async function addAddress(page: Page, ...attempts: string[]) {
  await page.getByRole('button', { name: 'Add' }).click()
  const address = alertOf(page).getByRole('textbox')
  // Every attempt goes into the same alert, since a refused address leaves it open. The last one
  // should be valid, or the alert stays over the page and blocks the next step.
  for (const attempt of attempts) {
    await address.fill(attempt)
    await address.press('Enter')
  }
}

test('edits of the reminders outlast a failed save, and a test saves them too', async ({
  page,
  openAs,
  service,
}) => {
  await openAs('marta', PAGE, 101)
  // The first address has no domain and is refused. The second is taken without its trailing
  // space, as the request below shows.
  await addAddress(page, 'counter@ ', 'counter@lumbre.example ')
  await page.getByRole('button', { name: 'Mobile device' }).click()
  await page.getByText('Marta’s iPhone').click()
  await page.getByRole('button', { name: 'Delete: Tablet at the counter' }).click()

  await service.planAnswer({ path: CONFIG, method: 'PUT', status: 500 })
  await page.getByRole('button', { name: 'Save' }).click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  const sendTest = page.getByRole('button', { name: 'Send a test notification' })
  // No second Save is pressed: the test notification has to carry the edits that the failed save
  // left behind.
  await sendTest.click()
  await alertOf(page).getByRole('button', { name: 'Send' }).click()
  await expect(page.getByText('Notification sent successfully!')).toBeVisible()
  const { y } = (await sendTest.boundingBox())!
  const endOfMessage = () =>
    page.locator('.toast-wrapper').evaluate(message => message.getBoundingClientRect().bottom)
  // It comes in from below.
  await expect.poll(endOfMessage).toBeLessThanOrEqual(y)
  const writes = (await service.requests(CONFIG)).filter(({ method }) => method === 'PUT')
  const emailList = [{}, { mail: 'counter@lumbre.example' }]
  // The empty object matches the address that was stored before, whatever it holds. Both arrays
  // must also agree in length: two saves, and two addresses in the second.
  expect(writes).toMatchObject([{ body: { sendTest: false } }, { body: { sendTest: true, emailList } }])

  await page.reload()
  // The deleted tablet has no switch any more, and the iPhone has kept its own, switched off.
  await expect(page.getByRole('switch')).toHaveCount(1)
  await expect(page.getByRole('switch', { name: 'Marta’s iPhone' })).not.toBeChecked()
  await page.getByRole('button', { name: 'E-mail' }).click()
  await expect(page.getByText('counter@lumbre.example')).toBeVisible()
})

test('a save keeps what another window has saved meanwhile', async ({ page, openAs, service }) => {
  await openAs('marta', PAGE, 101)
  const other = await page.context().newPage()
  await other.goto(PAGE)
  // The second window must have loaded the old settings before the first one saves. Otherwise it
  // would start from the new ones, and there would be nothing to merge.
  await expect(other.getByText('marta@')).toBeVisible()
  await addAddress(page, 'counter@lumbre.example')
  await page.getByRole('button', { name: 'Delete: marta@' }).click()
  await page.getByRole('button', { name: 'Mobile device' }).click()
  await page.getByText('Marta’s iPhone').click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Changes successfully saved')).toBeVisible()

  await addAddress(other, 'kitchen@lumbre.example')
  // The first attempt arrives, but nobody hears of it.
  await service.planAnswer({ path: CONFIG, method: 'PUT', cut: true, carriedOut: true })
  await other.getByRole('button', { name: 'Save' }).click()
  await alertOf(other).getByRole('button', { name: 'Retry' }).click()
  await expect(other.getByText('Changes successfully saved')).toBeVisible()
  await expect(other.getByRole('switch', { name: 'Marta’s iPhone' })).not.toBeChecked()
  await other.getByRole('button', { name: 'E-mail' }).click()
  // One stored address, less the deleted one, plus one from each window makes two. The repeated
  // save has not added the kitchen twice, nor brought back the address deleted in the first
  // window.
  await expect(other.getByRole('button', { name: /^Delete/ })).toHaveCount(2)
  await expect(other.getByText('counter@lumbre.example')).toBeVisible()
  await expect(other.getByText('kitchen@lumbre.example')).toBeVisible()
})

test('a Retry that comes after a change of brand saves in the brand of the edits', async ({
  page,
  openAs,
  service,
}) => {
  await openAs('marta', PAGE, 101)
  await addAddress(page, 'counter@lumbre.example')
  await service.planAnswer({ path: CONFIG, method: 'PUT', status: 500 })
  // On a bad line it takes a while until the failure is told.
  await service.planAnswer({ path: 'api/admin/healthcheck', hold: 'line' })
  // The wait is set up before the click, or the request could be gone already. Once it is seen,
  // the save has failed but its alert is held back, and the brand changes in that gap.
  const looking = page.waitForRequest(/healthcheck/)
  await page.getByRole('button', { name: 'Save' }).click()
  await looking
  await pickBrand(page, 'Lumbre Brooklyn')
  await service.release('line')
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByText('Changes successfully saved')).toBeVisible()
  const writes = (await service.requests(CONFIG)).filter(({ method }) => method === 'PUT')
  // Both writes name brand 101, the failed one and its repetition, although Lumbre Brooklyn is
  // open when Retry is pressed.
  expect(writes.map(({ query }) => new URLSearchParams(query).get('blogId'))).toEqual(['101', '101'])
})

test('settings that never came cannot be saved over the stored ones', async ({ page, openAs, service }) => {
  const data = { notificationType: 'unknown', emailList: null, deviceList: null }
  // The two plans are used in turn: the first load fails, and the Retry in the page gets settings
  // whose lists are null.
  await service.planAnswer({ path: CONFIG, status: 500 })
  await service.planAnswer({ path: CONFIG, status: 200, body: { data } })
  await openAs('marta', PAGE, 102)
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  // The alert is closed, but nothing has been loaded, so there is nothing that could rightly be
  // saved.
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled()

  await page.locator('ion-content').getByRole('button', { name: 'Retry' }).click()
  // A null list counts as an empty one. Unlike the failed load, this is an answer, so saving is
  // allowed once the alert is accepted.
  await expect(page.getByText('There are no E-mail addresses configured yet.')).toBeVisible()
  await page.getByRole('button', { name: 'Save' }).click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(page.getByText('Changes successfully saved')).toBeVisible()
  await expect(page.getByRole('button', { name: /^Delete: marta@/ })).toBeVisible()
})

test('an own address is known by its user, whatever the type of their id', async ({
  page,
  openAs,
  service,
}) => {
  // The id comes as the string '1'. The address offers Delete only if it is still taken for the
  // user's own.
  const emailList = [{ mail: 'counter@lumbre.example', userId: '1', username: 'marta' }]
  const data = { notificationType: 'mail', emailList, deviceList: [] }
  await service.planAnswer({ path: CONFIG, status: 200, body: { data } })
  await openAs('marta', PAGE, 101)
  await expect(page.getByRole('button', { name: 'Delete: counter@lumbre.example' })).toBeVisible()
})

// The edits are made under one tab and saved under either, so each run shows that Save also covers
// the tab that is not in front.
for (const tab of ['Mein Team', 'Meine Einstellungen']) {
  test(`the owner switches off what the team gets, and saves under ${tab}`, async ({ page, openAs }) => {
    await openAs('otto', PAGE, 201)
    await page.getByRole('button', { name: 'Mein Team' }).click()
    await page.getByText('marta@').click()
    await page.getByText('Marta’s iPhone').click()
    await page.getByRole('button', { name: tab }).click()
    await page.getByRole('button', { name: 'Speichern' }).click()

    await expect(page.getByText('Änderungen wurden erfolgreich gespeichert')).toBeVisible()
    await page.getByRole('button', { name: 'Mein Team' }).click()
    await expect(page.getByRole('switch', { name: 'Marta’s iPhone' })).not.toBeChecked()
    await expect(page.getByRole('switch', { name: 'Tablet at the counter' })).toBeChecked()
    // Devices and addresses differ once switched off: the iPhone stays listed with its switch off,
    // while the address is no longer listed.
    await expect(page.getByRole('switch', { name: /^marta@/ })).toHaveCount(0)
  })
}
