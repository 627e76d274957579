/*
 * Takes posts from the editor to the planner while requests are refused, held back or cut off, and
 * checks both the rows shown and the requests the service received. Each test begins with marta in
 * an empty planner, so rows can be counted from zero. A failure is planned before the tap that
 * meets it; a held answer stays open until its name is released, which leaves time for something
 * else to happen in between. The tests on a phone use that time to open a link or delete a post
 * while the save is still running.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { samplePath } from '../demo/files/index.ts'
import {
  acceptButton,
  addMedia,
  discardPost,
  editorOf,
  openPost,
  postText,
  savePost,
  schedule,
  sectionOf,
  write,
} from './editing.ts'
import { alertOf, closeAlert, expect, test } from './fixtures.ts'
import type { Phone } from './phone.ts'
import { POSTS } from './planning.ts'

const UPLOAD = 'api/utils/upload'

/**
 * Pages left behind can stay in the document, so hidden rows are left out of the counts.
 */
const rows = (page: Page, text: string) =>
  page.locator('button.post', { hasText: text }).filter({ visible: true })

async function act(page: Page, name: 'Duplicate' | 'Delete') {
  await sectionOf(page, 'Actions').getByRole('button', { name }).click()
  // The action sheet repeats the name of the button that opened it, so this second click, limited
  // to the sheet, confirms the action.
  await page.locator('ion-action-sheet').getByRole('button', { name }).click()
}

test.beforeEach(async ({ startAt, openAs, remember }) => {
  // With a name, a phone doesn't ask for one.
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  // The clock and the data have to be set before the app is opened, as it reads them while it
  // starts.
  await startAt('2030-05-01T08:00:00Z', ['empty-planner'])
  await openAs('marta', '/tabs/scheduler/agenda', 101)
})

test('a double tap picks one day and saves one post, which can be copied and deleted', async ({
  page,
  service,
}) => {
  await write(page, 'Quince tart is back')
  await editorOf(page)
    .getByRole('button', { name: /May 1, 2030/ })
    .click()
  // The editor stays open underneath, so the calendar is the last modal.
  const calendar = page.locator('ion-modal').last()
  await calendar.getByRole('button', { name: /^Date/ }).click()
  // Until the popover has come in, Playwright would scroll on to the next month.
  await expect(page.locator('ion-popover:focus-within ion-datetime.datetime-ready')).toBeVisible()
  await page.getByRole('button', { name: 'Friday, May 3', exact: true }).dblclick()
  await calendar.getByRole('button', { name: 'Accept' }).click()
  await expect(editorOf(page).getByRole('button', { name: /May 3, 2030/ })).toBeVisible()
  // The second tap must not save a second post; the single row expected below proves it.
  await acceptButton(page).dblclick()
  const message = await page.locator('.toast-wrapper').boundingBox()
  const newPost = await page.locator('ion-fab-button').filter({ visible: true }).boundingBox()
  // The message may touch the button for a new post but not cover it: one that starts at 600 and
  // is 50 high passes with the button at 650 and fails with it at 649.
  expect(message!.y + message!.height).toBeLessThanOrEqual(newPost!.y)
  await expect(rows(page, 'Quince tart')).toHaveCount(1)

  await openPost(page, 'Quince tart')
  await act(page, 'Duplicate')
  await expect(rows(page, 'Quince tart')).toHaveCount(2)

  await openPost(page, 'Quince tart')
  // The post is deleted although the answer is a 504. The editor has to close all the same, and
  // the other copy has to stay.
  await service.planAnswer({ method: 'DELETE', path: `${POSTS}/*`, carriedOut: true, status: 504 })
  await act(page, 'Delete')
  await expect(editorOf(page)).toHaveCount(0)
  await expect(rows(page, 'Quince tart')).toHaveCount(1)
})

test('an interrupted edit resumes, and a user who gives up is shown both posts', async ({
  page,
  service,
}) => {
  await schedule(page, 'Quince tart, first')
  async function editInVain(text: string) {
    await openPost(page, 'Quince tart')
    await postText(page).fill(text)
    // An edit is stored as a new post before the old one is deleted. With that deletion failing,
    // both are in the planner until a retry removes the old one.
    await service.planAnswer({ method: 'DELETE', path: `${POSTS}/*`, status: 500 })
    await acceptButton(page).click()
  }

  await editInVain('Quince tart, second')
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  // A list in toHaveText also fixes the number of rows: Retry finished the deletion and left no
  // second copy.
  await expect(rows(page, 'Quince tart')).toHaveText([/second/])

  await editInVain('Quince tart, third')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  // Once the alert is closed the focus has to return to the editor, where the user can go on or
  // give up.
  await expect(acceptButton(page)).toBeFocused()
  await discardPost(page)
  await expect(alertOf(page)).toContainText('Please check the planner')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  // Giving up takes nothing back: the third text was already stored and the second not yet
  // deleted, which is why the alert sends the user to the planner.
  await expect(rows(page, 'Quince tart')).toHaveText([/second/, /third/])
})

test('a board is made once, also when its answer is lost, and a refused name stays refused', async ({
  page,
  service,
}) => {
  const BOARDS = 'api/v2/scheduler/boards/pinterest'
  await write(page, 'Quince tart to pin', ['Pinterest'])
  async function createBoard(name: string) {
    await sectionOf(page, 'Pinterest presets').getByText('Create new board').click()
    await alertOf(page).getByRole('textbox').fill(name)
    await alertOf(page).getByRole('button', { name: 'Add' }).click()
  }
  const retry = () => alertOf(page).getByRole('button', { name: 'Retry' }).click()

  await createBoard('Brew guides')
  await expect(alertOf(page)).toContainText('A board of this name exists')
  // The board that bears this name was there before. Asking again must not mistake it for one made
  // by the first attempt.
  await retry()
  await expect(alertOf(page)).toContainText('A board of this name exists')
  await closeAlert(page)

  // Both new boards are made, but the answers to their creation are lost. For Summer the look at
  // the list is cut off too, so the user has to tap Retry; for Winter the list can be read, and no
  // alert is expected.
  await service.planAnswer({ method: 'POST', path: BOARDS, carriedOut: true, cut: true, times: 2 })
  await service.planAnswer({ method: 'GET', path: BOARDS, cut: true })
  await createBoard('Summer')
  await retry()
  await expect(page.getByText('Changes successfully saved')).toBeVisible()
  await createBoard('Winter')
  await sectionOf(page, 'Pinterest presets').getByText('Board', { exact: true }).click()
  await expect(page.locator('.picker-opt', { hasText: /^(Summer|Winter)$/ })).toHaveCount(2)
  // Two refused requests for Brew guides, one for Summer and one for Winter. The Retry for Summer
  // found the board in the list and sent no other.
  expect(await service.posted(BOARDS)).toHaveLength(4)
})

test('the steps of a TikTok post by hand are told until the user has had enough', async ({ page }) => {
  await write(page, 'Quince tart on film', ['TikTok'])
  const options = sectionOf(page, 'Global presets')
  await options.getByRole('switch', { name: /Auto/ }).click()
  await options.getByRole('switch', { name: /draft/i }).click()

  await acceptButton(page).click()
  await expect(alertOf(page)).toContainText('Posting on TikTok')
  // The tick has to count although the dialog is left with Cancel: the next Accept saves the post
  // without telling the steps again.
  await alertOf(page).getByRole('checkbox').click()
  await closeAlert(page, 'Cancel')

  await acceptButton(page).click()
  await expect(rows(page, 'Quince tart')).toHaveCount(1)
})

/** Drawn by the browser: too large for X, and in a format that no network takes. */
async function largeWebp(page: Page, name: string) {
  const address = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 2560, height: 1440 })
    canvas.getContext('2d')!.fillRect(0, 0, 1000, 1000)
    // A browser that can't encode WebP would return a PNG here, and the conversion would go
    // untested.
    return canvas.toDataURL('image/webp')
  })
  return { name, mimeType: 'image/webp', buffer: Buffer.from(address.split(',')[1]!, 'base64') }
}

test('pictures are shrunk, converted and sent once each, through a failed upload', async ({
  page,
  service,
}) => {
  await write(page, 'Quince tart from two sides')
  // Left without await on purpose: the wait has to be running before the tap that opens the
  // chooser.
  const chooser = page.waitForEvent('filechooser')
  await addMedia(page, 'Add images')
  await (await chooser).setFiles([await largeWebp(page, 'a.webp'), await largeWebp(page, 'b.webp')])
  await expect(editorOf(page).getByRole('button', { name: 'Media item 2 of 2' })).toBeVisible()

  // The first upload passes. The second is held until its release and then fails, so the progress
  // can be read at 2 / 2 without a race.
  await service.planAnswer({ path: UPLOAD, skip: 1, hold: 'second', status: 500 })
  await acceptButton(page).click()
  await expect(page.getByRole('dialog', { name: 'Please wait...' })).toContainText(/Uploading.*2 \/ 2/)
  await service.release('second')
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(rows(page, 'Quince tart')).toHaveCount(1)

  // The first picture once and the second twice: Retry does not repeat an upload that succeeded.
  expect(await service.requests(UPLOAD)).toHaveLength(3)
  const [created] = await service.posted(POSTS)
  const { media } = created!.body as { media: string[] }
  expect(media).toHaveLength(2)
  for (const address of media) {
    const png = await (await page.request.get(address)).body()
    // In a PNG, bytes 1 to 3 spell the name of the format, and the four bytes at offset 16 hold
    // the width, high byte first. 1280 is half of the 2560 that were drawn.
    expect([png.toString('latin1', 1, 4), png.readUInt32BE(16)]).toEqual(['PNG', 1280])
  }
})

test.describe('on a phone', () => {
  test.use({ platform: 'android' })

  async function addPicture(page: Page, phone: Phone) {
    // On the phone the picture comes from the camera plugin, not from a file chooser. The file is
    // stored first because the plugin's answer has to carry its address.
    const uri = await phone.store('tart.png', readFileSync(samplePath('photo.png')))
    await phone.answer('Camera.chooseFromGallery', {
      value: { results: [{ uri, metadata: { format: 'png' } }] },
    })
    await addMedia(page, 'Add images')
    await expect(editorOf(page).getByRole('button', { name: 'Media item 1 of 1' })).toBeVisible()
  }

  test("a link to another brand during the upload leaves the post in the editor's own", async ({
    page,
    phone,
    service,
  }) => {
    await write(page, 'Quince tart at home')
    await addPicture(page, phone)
    await service.planAnswer({ path: UPLOAD, hold: 'upload' })
    await acceptButton(page).click()
    // The link may come only when the upload is under way; before that, the test would prove
    // nothing about a running save.
    await expect.poll(() => service.requests(UPLOAD)).toHaveLength(1)
    await phone.openLink('https://app.quorvella.example/connections?blogId=102')
    await expect(page.getByRole('button', { name: /Website lumbrebrooklyn/ })).toBeVisible()
    await service.release('upload')

    await expect(page.getByText('Changes successfully saved')).toBeVisible()
    // The app shows brand 102 by now, yet the post goes to 101, where it was written.
    expect(await service.posted(POSTS)).toMatchObject([
      { query: expect.stringContaining('blogId=101'), body: { text: 'Quince tart at home' } },
    ])
  })

  test('a post that is refused just as a link closes its editor can be saved again', async ({
    page,
    phone,
    service,
  }) => {
    await write(page, 'Quince tart on the way')
    await service.planAnswer({ method: 'POST', path: POSTS, hold: 'post', status: 400 })
    await acceptButton(page).click()
    // The request must have reached the service before the link closes the editor, so that the
    // refusal arrives with no editor on screen.
    await expect.poll(() => service.posted(POSTS)).toHaveLength(1)
    await phone.openLink('https://app.quorvella.example/connections?blogId=102')
    await service.release('post')

    await alertOf(page).getByRole('button', { name: 'Retry' }).click()
    await expect(page.getByText('Changes successfully saved')).toBeVisible()
    await expect(page.getByRole('button', { name: /Website lumbrebrooklyn/ })).toBeVisible()
    // Index 0 is the refused request and index 1 the one sent by Retry, still for brand 101
    // although 102 is shown.
    expect((await service.posted(POSTS))[1]).toMatchObject({ query: expect.stringContaining('blogId=101') })
  })

  test('a post whose upload fails behind its closed editor comes back above one in another brand', async ({
    page,
    phone,
    service,
  }) => {
    const link = 'https://app.quorvella.example/planner?blogId=102'
    await write(page, 'Quince tart at home')
    await addPicture(page, phone)
    await service.planAnswer({ path: UPLOAD, hold: 'upload', cut: true })
    await acceptButton(page).click()
    await expect.poll(() => service.requests(UPLOAD)).toHaveLength(1)
    await phone.openLink(link)
    await expect(page.getByRole('button', { name: 'America/New_York' })).toBeVisible()
    await write(page, 'Fresh bagels', ['Facebook'])
    // What is being written elsewhere must not go on in the post that comes back.
    await postText(page).focus()
    // Started without await, so the listener is in place before the upload is released. It reports
    // which element has the focus when the returning editor has come in: the modal, and no longer
    // the text field of the bagels.
    const focused = page.evaluate(
      () =>
        new Promise(resolve => {
          const tell = () => resolve(document.activeElement?.localName)
          addEventListener('ionModalDidPresent', tell, { once: true })
        }),
    )
    await service.release('upload')
    expect(await focused).toBe('ion-modal')

    const retry = alertOf(page).getByRole('button', { name: 'Retry' })
    await expect(retry).toBeVisible()
    // A second link arrives while the alert is up. After Cancel both editors must still be open,
    // and the Retry below them still usable.
    await phone.openLink(link)
    await alertOf(page).getByRole('button', { name: 'Cancel' }).click()
    await expect(postText(page)).toHaveText(['Fresh bagels', 'Quince tart at home'])
    await retry.click()
    await expect(postText(page)).toHaveText(['Fresh bagels'])
    await savePost(page)
    // The upload failed before a post was sent, so the tart appears once, ahead of the bagels and
    // under its own brand.
    expect(await service.posted(POSTS)).toMatchObject([
      {
        query: expect.stringContaining('blogId=101'),
        body: { text: 'Quince tart at home', media: [expect.any(String)] },
      },
      { query: expect.stringContaining('blogId=102'), body: { text: 'Fresh bagels' } },
    ])
  })

  test('an edit that comes too late, behind its closed editor, can still be kept as a copy', async ({
    page,
    phone,
    service,
  }) => {
    await schedule(page, 'Quince tart, first')
    await openPost(page, 'Quince tart')
    await postText(page).fill('Quince tart, second')
    // Before an edit is stored, the app asks for the post as it stands. Holding that answer opens
    // a gap in which the post can disappear.
    await service.planAnswer({ method: 'GET', path: `${POSTS}/*`, hold: 'look' })
    const looking = page.waitForRequest(/posts\/\d/)
    await acceptButton(page).click()
    const look = await looking
    await phone.openLink('https://app.quorvella.example/planner?blogId=101')
    await expect(editorOf(page)).toHaveCount(0)
    // A colleague deletes the post.
    await expect(await page.request.delete(look.url(), { headers: look.headers() })).toBeOK()
    await service.release('look')

    await expect(alertOf(page)).toContainText('use Duplicate')
    await closeAlert(page)
    await act(page, 'Duplicate')
    await expect(editorOf(page)).toHaveCount(0)
    // The last request is the copy; the one that scheduled the first text came earlier.
    expect((await service.posted(POSTS)).at(-1)).toMatchObject({ body: { text: 'Quince tart, second' } })
  })
})
