/*
 * Ends the session while posts are being written, and checks that after the next sign-in they come
 * back with their texts, open windows and brand. A session ends either through the helper or
 * through a planned 401, which has to be set before the tap that meets it. What was being written
 * is held in the page and not in storage, so the tests go on in the same page and sign in there.
 * Further tests disturb the return with another user, a removed brand, a link, a share or a second
 * end of the session.
 */
import type { Page } from '@playwright/test'
import { samplePath } from '../demo/files/index.ts'
import { isAskedBeforeReload } from '../src/test/reload.ts'
import { acceptButton, addMedia, editorOf, openPost, postText, savePost, write } from './editing.ts'
import { alertOf, closeAlert, endSession, expect, sendCredentials, signIn, test } from './fixtures.ts'
import { pickBrand, POSTS } from './planning.ts'

const BRAND = 'api/admin/profile'

test.beforeEach(async ({ startAt, openAs, remember }) => {
  // With a name, a phone doesn't ask for one.
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  await startAt('2030-05-01T08:00:00Z', ['empty-planner'])
  await openAs('marta', '/tabs/scheduler/agenda', 101)
})

const field = (page: Page, name: RegExp) => page.getByRole('textbox', { name })

async function chooseOption(page: Page, name: string) {
  await editorOf(page).getByRole('button', { name: 'More options' }).click()
  await page.getByRole('button', { name }).click()
}

/** Whatever is asked for takes a moment to be drawn. */
const slowDown = (page: Page) =>
  page.evaluate(() => {
    // The native function needs the window as its receiver, hence the bind. Each frame then comes
    // at least 300 ms late, which stretches the time in which the return can be disturbed.
    const frame = requestAnimationFrame.bind(window)
    window.requestAnimationFrame = draw => Number(setTimeout(frame, 300, draw))
  })

/** Saves in vain, and signs in as this person. */
async function saveAndSignIn(page: Page, name: string) {
  // The caller has to plan a 401 first; otherwise the post would be saved and no sign-in would
  // appear.
  await acceptButton(page).click()
  await signIn(page, name)
}

test('a post that the end of a session interrupts comes back, for the same user only', async ({
  page,
  service,
}) => {
  await write(page, 'The secret of the quince tart')
  await service.planAnswer({ path: POSTS, status: 401 })
  await acceptButton(page).click()
  await expect(page).toHaveURL(/login$/)
  // A reload would lose it.
  const question = page.waitForEvent('dialog')
  // The timer lets evaluate return before the reload begins; called directly, the question would
  // block the call that raised it.
  await page.evaluate(() => void setTimeout(() => location.reload()))
  await (await question).dismiss()
  await signIn(page, 'marta')
  await expect(postText(page)).toHaveText('The secret of the quince tart')

  await service.planAnswer({ path: POSTS, status: 401 })
  // Another user signs in, and the post must not appear. The page still asks before a reload at
  // the end, since there is still something to lose.
  await saveAndSignIn(page, 'finn')
  await page.getByRole('tab', { name: 'Planning' }).click()
  await expect(page).toHaveURL(/scheduler$/)
  await expect(editorOf(page)).toHaveCount(0)
  expect(await page.evaluate(isAskedBeforeReload)).toBe(true)
})

test('a post comes back although the session ends again while it is on its way', async ({
  page,
  service,
}) => {
  await write(page, 'Quince tart')
  await endSession(page)
  // Comes before the sign-in, so that the post is still on its way back when the request for its
  // brand is refused. The first sign-in is just sent, the second one is waited for.
  await slowDown(page)
  await service.planAnswer({ path: BRAND, status: 401 })
  await sendCredentials(page, 'marta')
  await signIn(page, 'marta')
  await expect(postText(page)).toHaveText('Quince tart')
})

test('a post whose saving failed before the session ended comes back, since the planner has none', async ({
  page,
  service,
}) => {
  await write(page, 'Quince tart, lost on the way')
  // The creation never succeeds, and of the looks at the planner the second is cut off. The app
  // therefore can't know whether the post was stored when the session ends.
  await service.planAnswer({ method: 'POST', path: POSTS, cut: true })
  await service.planAnswer({ method: 'GET', path: POSTS, skip: 1, cut: true })
  await acceptButton(page).click()
  await closeAlert(page)
  await service.planAnswer({ path: POSTS, status: 401 })
  await saveAndSignIn(page, 'marta')
  await expect(postText(page)).toHaveText('Quince tart, lost on the way')
  // The planner turned out to be without the post, so there is nothing to warn of and it can be
  // saved as usual.
  await expect(page.locator('ion-alert')).toHaveCount(0)
  await savePost(page)
})

test('what is being written or tagged in a window above the post comes back with it', async ({
  page,
  service,
}) => {
  await write(page, 'Quince tart', ['Facebook', 'Instagram'])
  const chooser = page.waitForEvent('filechooser')
  await addMedia(page, 'Add images')
  await (await chooser).setFiles(samplePath('photo.png'))
  await chooseOption(page, 'Add first comment')
  await field(page, /first comment/).fill('Only on Sundays')
  // The comment has been typed but not confirmed. The same goes for the alt text and the tags
  // further down: the session ends each time with the window still open.
  await endSession(page)
  await signIn(page, 'marta')

  await editorOf(page).getByRole('button', { name: 'Media item 1 of 1' }).click()
  await page.getByRole('button', { name: 'Alt text' }).click()
  await field(page, /Alt text/).fill('A golden tart')
  await endSession(page)
  await signIn(page, 'marta')

  await editorOf(page).getByRole('button', { name: 'Media item 1 of 1' }).click()
  await page.getByRole('button', { name: 'Tag people' }).click()
  await page.getByRole('button', { name: 'Add tag' }).press('Enter')
  await alertOf(page).getByRole('textbox').fill('ana')
  await closeAlert(page, 'Add')
  await endSession(page)
  await signIn(page, 'marta')

  await savePost(page)
  // One save at the end has to carry the three entries, which also shows that a later end of the
  // session doesn't lose what an earlier one brought back.
  expect((await service.posted(POSTS)).at(-1)!.body).toMatchObject({
    firstCommentText: 'Only on Sundays',
    mediaAltText: ['A golden tart'],
    instagramData: { carouselTags: { 0: [{ username: 'ana' }] } },
  })
})

test('what is being typed for a campaign or the AI is there when its window is opened again', async ({
  page,
}) => {
  await write(page, 'Quince tart')
  for (const [option, label] of [
    ['Add UTM', /URL of the website/],
    ['Text generator with AI', /I want a text/],
  ] as const) {
    await chooseOption(page, option)
    await field(page, label).fill('https://cafelumbre.es/tarts')
    await endSession(page)
    await signIn(page, 'marta')
    await expect(postText(page)).toHaveText('Quince tart')
    // The post comes back without this window. The typed text has to wait until the option is
    // chosen again.
    await chooseOption(page, option)
    await expect(field(page, label)).toHaveValue('https://cafelumbre.es/tarts')
    await page.keyboard.press('Escape')
    // Leaving the window with text in it raises an alert, which has to go before the next option
    // can be chosen.
    await closeAlert(page)
  }
})

test('a post whose brand is gone is told of, and leaves its texts', async ({ page, service }) => {
  // Without this grant, the test could not read back what the Copy button wrote.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await pickBrand(page, 'Lumbre Brooklyn')
  await write(page, 'Fresh bagels', ['Facebook'])
  await chooseOption(page, 'Add first comment')
  await field(page, /first comment/).fill('Only on Sundays')
  // The brand is removed past the app, with marta's own token, so the app learns of it only when
  // it tries to bring the post back.
  const { userToken } = await service.credentials('marta')
  const removal = { params: { userId: 1, blogId: 102 }, headers: { 'X-QV-Auth': userToken } }
  await expect(await page.request.get('api/admin/delete-profile', removal)).toBeOK()
  await endSession(page)
  await signIn(page, 'marta')
  await expect(alertOf(page)).toContainText(
    /Brand not found.*Lumbre Brooklyn.*Fresh bagels\s+Only on Sundays/,
  )
  await alertOf(page).getByRole('button', { name: 'Copy' }).click()
  // Writing to the clipboard takes a moment, hence the poll. The text and the first comment are
  // joined by an empty line.
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toBe('Fresh bagels\n\nOnly on Sundays')
  await closeAlert(page)
})

test.describe('on a phone', () => {
  test.use({ platform: 'android' })

  test('two open posts come back after the end of the session, each in its brand', async ({
    page,
    phone,
    service,
  }) => {
    // Before an editor is shown, a tap would still fall on the one below it.
    const shownTexts = postText(page).filter({ visible: true })
    await write(page, 'Quince tart at home')
    // The share opens a second editor above the first, in the brand picked next. From here on,
    // last() means the upper one.
    await phone.raise('CapacitorShareTarget.shareReceived', { texts: ['Fresh bagels'] })
    await page.locator('ion-modal').getByText('Lumbre Brooklyn').click()
    await expect(shownTexts).toHaveText(['Quince tart at home', 'Fresh bagels'])
    await service.planAnswer({ path: POSTS, status: 401 })
    await acceptButton(page).last().click()
    await expect(page).toHaveURL(/login$/)
    await slowDown(page)
    // Other overlays come in meanwhile, like the one that covers the sign-in.
    await page.evaluate(() => void setInterval(() => dispatchEvent(new Event('didPresent')), 20))
    await signIn(page, 'marta')
    // The order counts as well: the bagels have to be on top again, because the next tap on Accept
    // goes to the last editor.
    await expect(shownTexts).toHaveText(['Quince tart at home', 'Fresh bagels'])

    await acceptButton(page).last().click()
    await expect(postText(page)).toHaveText(['Quince tart at home'])
    await savePost(page)
    // The refused request for the bagels was recorded too, so just the last two are compared.
    expect((await service.posted(POSTS)).slice(-2)).toMatchObject([
      { query: expect.stringContaining('blogId=102'), body: { text: 'Fresh bagels' } },
      { query: expect.stringContaining('blogId=101'), body: { text: 'Quince tart at home' } },
    ])
  })

  test('a share that meets the end of the session waits for the sign-in, and so does the post below it', async ({
    page,
    phone,
    service,
  }) => {
    await pickBrand(page, 'Lumbre Brooklyn')
    await write(page, 'Fresh bagels', ['Facebook'])
    await phone.raise('CapacitorShareTarget.shareReceived', { texts: ['Quince tart'] })
    const brands = page.locator('ion-modal', { hasText: 'Select the brand' })
    // Picking a brand for the share asks for its profile, and that request meets the end of the
    // session.
    await service.planAnswer({ path: BRAND, status: 401 })
    await brands.getByText('Café Lumbre').click()
    await signIn(page, 'marta')
    // One text at this point: the post below is back, while the share still waits for its brand to
    // be picked again.
    await expect(postText(page)).toHaveText('Fresh bagels')
    await brands.getByText('Café Lumbre').click()
    await expect(postText(page)).toHaveText(['Fresh bagels', 'Quince tart'])
  })

  test('a share waits for the sign-in although the session ends before its file has come', async ({
    page,
    phone,
    service,
  }) => {
    const file = '**/assets/shared-content-*.js'
    // Holds the script that handles a share until the sign-in is shown, so the share has arrived
    // but can't be dealt with before the session is over.
    await page.route(file, async route => {
      await page.waitForURL(/login$/)
      await route.continue()
    })
    const asked = page.waitForRequest(file)
    await phone.raise('CapacitorShareTarget.shareReceived', { texts: ['Fresh bagels'] })
    await asked
    // Waits until the script has been asked for, then lets the inbox end the session; the other
    // way round, the share would come after the end.
    await service.planAnswer({ path: 'api/v2/inbox/*', status: 401 })
    await page.getByRole('tab', { name: 'Inbox' }).click()
    await signIn(page, 'marta')
    await expect(page.locator('ion-modal')).toContainText('Select the brand')
  })

  test.describe('a post comes back after the end of the session', () => {
    test.beforeEach(async ({ page, service }) => {
      await pickBrand(page, 'Lumbre Brooklyn')
      await write(page, 'Fresh bagels', ['Facebook'])
      await savePost(page)
      await openPost(page, 'Fresh bagels')
      await postText(page).fill('Fresh bagels and coffee')
      // Saving an edit first asks for the post, so the session ends before anything is changed in
      // the planner.
      await service.planAnswer({ method: 'GET', path: `${POSTS}/*`, status: 401 })
      await acceptButton(page).click()
      await expect(page).toHaveURL(/login$/)
    })
    // The tests below only add a disturbance to the return; the result they share is checked here.
    test.afterEach(({ page }) => expect(postText(page)).toHaveText('Fresh bagels and coffee'))

    test('although a link has waited for the sign-in, too', async ({ page, phone, service }) => {
      await phone.openLink('https://app.quorvella.example/connections?blogId=101')
      // The delay keeps the return of the post going while the link is followed, so the two
      // overlap.
      await service.planAnswer({ path: BRAND, delay: 1000 })
      await signIn(page, 'marta')
      await expect(page).toHaveURL(/connections$/)
    })

    test('although the user picks another brand meanwhile', async ({ page, service }) => {
      // Limited to brand 102, the one the post belongs to, so that the brand picked meanwhile can
      // load freely.
      await service.planAnswer({ path: BRAND, query: { blogId: 102 }, hold: 'return' })
      const returning = page.waitForRequest(/profile\?.*blogId=102/)
      await signIn(page, 'marta')
      // The user may pick another brand only once the return is waiting for its own; earlier,
      // there would be no conflict to test.
      await returning
      await pickBrand(page, 'Obrador Nube')
      await service.release('return')
    })

    test('although the service is out of reach for a moment', async ({ page, service }) => {
      // The post is asked for again on the way back, and the first answer is a 503. Since nothing
      // is tapped here, the app has to try again by itself.
      await service.planAnswer({ method: 'GET', path: `${POSTS}/*`, status: 503 })
      await signIn(page, 'marta')
    })
  })
})
