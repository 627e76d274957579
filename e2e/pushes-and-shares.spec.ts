/*
 * Plays the part of the phone: raises the events of the push and share plugins and checks which
 * notices and editors the app opens for them. Modals can lie above one another, so the local
 * button helper looks only in the topmost, and counts of modals tell what was opened or closed.
 * The Android tests cover notices from pushes, the iOS tests what a share does to the brand and to
 * a post that is already open.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { type Sample, samplePath } from '../demo/files/index.ts'
import { discardPost, editorOf, openPost, postText, write } from './editing.ts'
import { alertOf, expect, signIn, test } from './fixtures.ts'
import type { Phone } from './phone.ts'

const TAPPED = 'FirebaseMessaging.notificationActionPerformed'
const SHARED = 'CapacitorShareTarget.shareReceived'

/**
 * Data sits inside a notification, the shape in which the app receives it when a push is tapped.
 */
const tap = (phone: Phone, data: object) => phone.raise(TAPPED, { notification: { data } })
const button = (page: Page, name: string) => page.locator('ion-modal').last().getByRole('button', { name })

/** Begins a post in another brand, above the open one, and gives it up. */
async function shareElsewhere(page: Page, phone: Phone) {
  // Expects one editor to be open beneath. The app stays in Lumbre Brooklyn afterwards, so callers
  // can see whether the open post still works in the brand it was begun in.
  await phone.raise(SHARED, { texts: ['Fresh bagels'] })
  await page.locator('ion-modal').getByText('Lumbre Brooklyn').click()
  await expect(postText(page).last()).toHaveText('Fresh bagels')
  await button(page, 'Cancel').click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(editorOf(page)).toHaveCount(1)
}

// Else a phone asks for its name first.
test.beforeEach(({ remember }) => remember({ userDeviceData: { id: 7, label: 'Phone' } }))

test.describe('on Android', () => {
  test.use({ platform: 'android' })

  test('a push that started the app opens its notice, and so does one that came while it was open', async ({
    openAs,
    page,
    phone,
    service,
  }) => {
    const data = { qvType: 'ig_publish', qvPostId: '1010003', qvPushVersion: '2', igType: 'STORY' }
    await service.planAnswer({ path: 'api/v2/scheduler/posts/1010003', status: 500 })
    // The event is laid down before the app opens, since it stands for the tap that started it.
    // The notice then loads its post and meets the planned failure first.
    await phone.startWith(TAPPED, { notification: { data } })
    await openAs('marta', '/', 102)
    await alertOf(page).getByRole('button', { name: 'Retry' }).click()
    await expect(page.locator('ion-modal .caption')).toHaveText(/\w/)
    await expect(page.locator('ion-modal ion-footer ion-button')).toHaveText(['Story'])

    const notification = { title: 'Time to post', data: { qvType: 'tk_publish', qvText: 'A dance' } }
    await phone.raise('FirebaseMessaging.notificationReceived', { notification })
    // The app schedules the notice on its own time, hence the poll. The array must have exactly
    // one entry, so a notice scheduled twice would fail as well.
    await expect
      .poll(() => phone.calls('LocalNotifications.schedule'))
      .toMatchObject([{ notifications: [{ extra: notification, isExactNotification: false }] }])
    await phone.raise('LocalNotifications.localNotificationActionPerformed', {
      notification: { extra: notification },
    })
    await expect(page.getByRole('dialog', { name: 'TikTok' })).toBeVisible()

    // The lower notice closes first, as it does when its download ends.
    await page.locator('ion-modal ion-footer ion-button', { hasText: 'Story' }).dispatchEvent('click')
    await expect(page.locator('ion-modal .caption')).toHaveText(['A dance'])
    await expect(page.locator('ion-modal')).toHaveCount(1)

    // One that meets the end of the session waits for its user.
    await service.planAnswer({ path: 'api/v2/scheduler/posts/1010003', status: 401 })
    await tap(phone, data)
    // The 401 ends the session. After the sign-in the notice opens without a second tap, and the
    // array allows no footer button besides its own.
    await signIn(page, 'marta')
    await expect(page.locator('ion-modal ion-footer ion-button')).toHaveText(['Story'])
  })

  test('a marketing notice is cleaned, and leads only where the user may go', async ({
    openAs,
    page,
    phone,
    service,
  }) => {
    // One harmless tag and three attributes: the i element has to survive with its text, while
    // style, onerror and href have to go.
    const Text =
      '<i style="position:fixed">New</i><img src=x onerror="throw 1"><a href="javascript:throw 2">!</a>'
    const data = {
      Campaign: 'spring',
      Text,
      CTAText: 'Register',
      CTAAction: '/register',
      CTAActionType: 'inApp',
    }
    await service.planAnswer({
      path: 'api/v2/backoffice/marketing-notifications/3',
      status: 200,
      body: { data },
    })
    await openAs('marta', '/tabs/settings')
    await tap(phone, { qvType: 'product_marketing', marketingNotificationId: '3' })
    const text = page.locator('ion-modal .text')
    await expect(text.locator('i')).toHaveText('New')
    await expect(text.locator('[style], [onerror], [href]')).toHaveCount(0)
    // Register is no place for a user who is signed in, so the address stays at the settings. The
    // notice stays open too, as the next button is pressed in it.
    await button(page, 'Register').click()
    await button(page, 'Disable push notifications').click()
    // The question about push notifications lies above the notice. Close therefore meets the
    // question, and one modal is left.
    await expect(page.locator('ion-modal')).toHaveCount(2)
    await button(page, 'Close').click()
    await expect(page.locator('ion-modal')).toHaveCount(1)
    await expect(page).toHaveURL(/settings$/)
    const events = (await service.events()).filter(({ properties }) => properties.campaign === 'spring')
    // Event names end in ' - ' and the action, of which only the last part is compared. The
    // refused Register still counts as 'Cta'.
    expect(events.map(({ event }) => event.split(' - ').at(-1))).toEqual(['Opened', 'Cta', 'Unsubscribe'])

    await tap(phone, { qvType: 'product_marketing', marketingNotificationId: '2' })
    await button(page, 'Read the study').click()
    await expect
      .poll(() => phone.calls('AppLauncher.openUrl'))
      .toEqual([{ url: 'https://www.quorvella.example/study' }])
    await button(page, 'Close').click()

    await tap(phone, { qvType: 'product_marketing', marketingNotificationId: '1' })
    await button(page, 'Open the planner').click()
    await expect(page).toHaveURL(/scheduler$/)
    // One modal was open before the last two notices came, and one is open now: the second was
    // closed by hand, and the third went when it led to the planner.
    await expect(page.locator('ion-modal')).toHaveCount(1)
  })
})

test.describe('on iOS', () => {
  test.use({ platform: 'ios', hasTouch: true })

  test('what was asked in one brand is gone when a share leads to another', async ({
    openAs,
    page,
    phone,
  }) => {
    await openAs('marta', '/tabs/settings/brand/connections', 101)
    await page.locator('ion-item', { hasText: 'Pinterest' }).click()
    await expect(alertOf(page)).toContainText('disconnect Pinterest')
    await phone.raise(SHARED, { texts: ['Fresh bagels'] })
    await page.locator('ion-modal').getByText('Lumbre Brooklyn').click()
    await expect(postText(page)).toHaveText('Fresh bagels')
    // The question belonged to the brand that was left. If it stayed, accepting it would act while
    // another brand is open.
    await expect(page.locator('ion-alert')).toHaveCount(0)
    await expect(postText(page)).toBeFocused()
    // Typing without a click shows where the caret is: the words land before the shared text, so
    // it stands at the start.
    await page.keyboard.type('Today: ')
    await expect(postText(page)).toHaveText('Today: Fresh bagels')
  })

  test("an open post keeps its own brand's shop when a share leads to another", async ({
    openAs,
    page,
    phone,
    startAt,
  }) => {
    await startAt('2030-05-01T08:00:00Z', ['odd-records'])
    await openAs('marta', '/tabs/scheduler/agenda', 101)
    await openPost(page, 'A post with two pictures')
    await editorOf(page).locator('button.tile').first().click()
    await expect(button(page, 'Tag products')).toBeVisible()
    await shareElsewhere(page, phone)

    await button(page, 'Tag products').click()
    // The three are the editor, the picture and the products. The first two were open before the
    // share and have outlasted it.
    await expect(page.locator('ion-modal')).toHaveCount(3)
    await page.locator('ion-modal').last().locator('img').click()
    await expect(page.getByText('Coffee beans')).toBeVisible()
  })

  test('an open post searches in its own brand when a share leads to another', async ({
    openAs,
    page,
    phone,
    service,
  }) => {
    await openAs('marta', '/tabs/scheduler/agenda', 101)
    await write(page, 'Quince tart with ', ['Facebook'])
    await shareElsewhere(page, phone)

    // Keys are sent one by one, as the search for a mention follows the typing; fill would set the
    // text at once.
    await postText(page).pressSequentially('@tosta')
    await editorOf(page).locator('ion-footer ion-item').first().click()
    await editorOf(page)
      .getByRole('button', { name: /^Post location/ })
      .click()
    await page.getByRole('searchbox').fill('retiro')
    await expect(page.getByText('Parque del Retiro')).toBeVisible()
    const searches = await service.requests('api/actions/facebook/*')
    const brands = searches.map(({ query }) => new URLSearchParams(query).get('blogId'))
    // The Set folds repeated searches into one entry, so their number does not matter. A single
    // search in brand 102 would add a second value, and no search at all would leave the list
    // empty.
    expect([...new Set(brands)]).toEqual(['101'])
  })

  test('a share starts one post in the picked brand, also after the slides, and none after a sign-out', async ({
    openAs,
    page,
    phone,
  }) => {
    // Puts a sample into the phone's storage under the given name and returns the entry a share
    // carries. The MIME types used below are wildcards, so the name says more about the kind of
    // file than the type does.
    const shared = async (name: string, mimeType: string, sample: Sample) => ({
      name,
      mimeType,
      uri: await phone.store(name, readFileSync(samplePath(sample))),
    })
    const files = [
      await shared('a.png', 'image/*', 'photo.png'),
      // Android's extension for the MIME type video/3gpp.
      await shared('b.3gpp', 'video/*', 'wide.mp4'),
    ]
    await openAs('marta', '/tabs/settings', 103)
    await page.getByText('Show intro').click()
    await page.getByRole('button', { name: 'Skip' }).click()
    // The intro has to be gone before the share arrives; the visible tab bar shows that the app is
    // back.
    await expect(page.locator('ion-tab-bar:visible')).toBeVisible()

    await phone.raise(SHARED, { title: 'Menu', texts: ['https://cafe.test/a%20b'], files })
    const question = page.getByText('Select the brand in which')
    await expect(question).toBeVisible()
    // Arrives while the brand is still being asked for. The count of one modal below shows that it
    // does not ask above the first post, but waits until that is discarded.
    await phone.raise(SHARED, { texts: ['The next one waits'] })
    await page.locator('ion-modal').getByText('Lumbre Brooklyn').click()
    // Title and text stand on separate lines, which the text content joins without a space. The
    // %20 stays as it was shared.
    await expect(postText(page)).toHaveText('Menuhttps://cafe.test/a%20b')
    await expect(editorOf(page).getByRole('button', { name: /^Media item/ })).toHaveCount(2)
    await expect(editorOf(page).locator('video')).toHaveCount(1)
    await expect(page.locator('ion-modal')).toHaveCount(1)
    await discardPost(page)
    await expect(question).toHaveCount(1)
    await page.locator('ion-modal').getByText('Lumbre Brooklyn').click()
    await expect(postText(page)).toHaveText('The next one waits')
    await discardPost(page)
    await expect(page.locator('ion-modal')).toHaveCount(0)

    // This link ends the session, although it brings no token. What arrives from here on finds no
    // user.
    await phone.openLink('https://app.quorvella.example/activateUser')
    await expect(alertOf(page)).toContainText('Token unavailable')
    await alertOf(page).getByRole('button', { name: 'Accept' }).click()
    await phone.raise(SHARED, { texts: ['Too late'] })
    await tap(phone, { qvType: 'ig_publish' })
    await expect(alertOf(page)).toContainText('User not authenticated')
    await expect(page.locator('ion-modal')).toHaveCount(0)
    // The push has told of the missing user in one alert. The share before it has raised neither a
    // question nor an alert of its own, and closed alerts are left out of the count.
    await expect(page.locator('ion-alert:not(.overlay-hidden)')).toHaveCount(1)
  })
})
