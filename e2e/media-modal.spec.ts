/*
 * Edits pictures, videos and documents of planned posts in modals that lie over one another, and
 * checks what the editor sends. The helpers work on the topmost modal: `open` and `accept` go
 * through `changeModals`, which waits until the pile has grown or shrunk by one, so that the next
 * step doesn't hit the modal before. The levels are closed from the inside out, down to the
 * editor, and `save` then returns the body of the request, where the tests look for the result.
 */
import type { Locator, Page } from '@playwright/test'
import { type Sample, samplePath } from '../demo/files/index.ts'
import { acceptButton, addMedia, editorOf, openPost, postText } from './editing.ts'
import { alertOf, expect, pressBackKey, test } from './fixtures.ts'

const CATALOGS = 'api/v2/scheduler/catalogs'
const PICTURES = 'A post with two pictures'

/**
 * Ionic keeps the class `overlay-hidden` on a modal that isn't presented, so those don't count
 * here.
 */
const modals = (page: Page) => page.locator('ion-modal:not(.overlay-hidden)')
/**
 * Takes the last modal in the document for the topmost. It is looked up at each use, so the same
 * call means another modal once one has opened or closed.
 */
const top = (page: Page) => modals(page).last()
const button = (page: Page, name: string | RegExp) => top(page).getByRole('button', { name, exact: true })
const tiles = (page: Page) => editorOf(page).locator('button.tile')

/** A modal takes its spoken name when it shows. */
const opened = (page: Page) => expect(top(page).getByRole('dialog', { name: /./ })).toBeVisible()

/** Does what opens a modal over the others, or closes the topmost, and waits for that. */
async function changeModals(page: Page, by: 1 | -1, action: () => Promise<unknown>) {
  // The count has to be taken before the action. As `opened` then wants a named dialog on top, a
  // change of -1 also needs a modal left beneath the one that closes.
  const count = await modals(page).count()
  await action()
  await expect(modals(page)).toHaveCount(count + by)
  await opened(page)
}

const open = (page: Page, opener: Locator) => changeModals(page, 1, () => opener.click())
const accept = (page: Page) => changeModals(page, -1, () => button(page, 'Accept').click())

async function answer(overlay: Locator, name: string) {
  // The handle pins this very overlay before the click. The locator could afterwards match another
  // one that has opened in its place. An element that has left the page counts as hidden too.
  const element = await overlay.elementHandle()
  await overlay.getByRole('button', { name }).click()
  await element?.waitForElementState('hidden')
}

const confirmRemoval = (page: Page) => answer(page.locator('ion-action-sheet'), 'Remove')

async function write(page: Page, editor: string, text: string) {
  await open(page, button(page, editor))
  await top(page).getByRole('textbox').fill(text)
  await accept(page)
}

async function pick(page: Page, file: Sample, ask: () => Promise<void>) {
  // Waiting begins before `ask` runs, because a chooser that opened earlier would be missed.
  const chooser = page.waitForEvent('filechooser')
  await ask()
  await (await chooser).setFiles(samplePath(file))
}

const addVideo = (page: Page, file: Sample) => pick(page, file, () => addMedia(page, 'Add videos'))

/** What the editor sends. */
async function save(page: Page, { byHand = false } = {}) {
  // Listens before the click, and settles as soon as the request is sent, whatever the service
  // answers.
  const sent = page.waitForRequest(
    asked => asked.method() === 'POST' && /scheduler\/posts\?/.test(asked.url()),
  )
  await acceptButton(page).click()
  if (byHand) await answer(alertOf(page), 'Accept')
  return (await sent).postDataJSON()
}

/** The point of the page at these fractions of the picture as it's drawn, whatever box lies around it. */
async function pointOf(page: Page, x: number, y: number) {
  const picture = top(page).locator('img')
  // Before the picture has loaded both its natural sizes are 0, and the ratio below would be NaN.
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0)
  // It moves with its window, which may still be coming in.
  await (await picture.elementHandle())!.waitForElementState('stable')
  const ratio = await picture.evaluate((image: HTMLImageElement) => image.naturalWidth / image.naturalHeight)
  const box = (await picture.boundingBox())!
  // The picture is drawn whole and centred in its box. With a box of 400 by 400 and a ratio of 2
  // it is 400 wide and 200 high, from 100 to 300 down the box; y = 0.25 then gives 200 - 0.25 *
  // 400 / 2 = 150, a quarter of the way down the picture.
  const width = Math.min(box.width, box.height * ratio)
  return {
    x: box.x + box.width / 2 + (x - 0.5) * width,
    y: box.y + box.height / 2 + ((y - 0.5) * width) / ratio,
  }
}

async function tapAt(page: Page, x: number, y: number) {
  const point = await pointOf(page, x, y)
  await page.mouse.click(point.x, point.y)
}

/**
 * With 1.5 digits `closeTo` allows a difference below 10^-1.5 / 2, about 0.016: for 0.2 it takes
 * 0.19 but not 0.18. That leaves room for the rounding to whole pixels.
 */
const near = (x: number, y: number) => ({ x: expect.closeTo(x, 1.5), y: expect.closeTo(y, 1.5) })

// The stored data and the start time are set before `openAs` opens the agenda.
test.beforeEach(async ({ startAt, openAs, remember }) => {
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  await startAt('2030-05-01T08:00:00Z', ['odd-records'])
  await openAs('marta', '/tabs/scheduler/agenda', 101)
})

test('a typed alt text outlasts Escape, and an upload that fails meanwhile', async ({ page, service }) => {
  await openPost(page, PICTURES)
  await service.planAnswer({ path: 'api/utils/upload', hold: 'upload', status: 400 })
  await addVideo(page, 'clip.webm')
  await open(page, tiles(page).nth(1))
  // The video counts as the third although its upload is still held. Once that has failed, the
  // same picture is 2 of 2.
  await expect(top(page).locator('ion-title')).toHaveText(/Image\s*2 of 3/)

  await open(page, button(page, 'Alt text'))
  await expect(top(page).getByRole('textbox')).toBeFocused()
  await page.keyboard.type('  Our terrace ')
  await page.keyboard.press('Escape')
  await answer(alertOf(page), 'Cancel')
  await accept(page)
  await page.keyboard.press('Escape')
  await expect(alertOf(page)).toContainText('Your changes will be lost.')
  await answer(alertOf(page), 'Cancel')

  await service.release('upload')
  await answer(alertOf(page), 'Accept')
  await expect(top(page).locator('ion-title')).toHaveText(/2 of 2/)
  await page.keyboard.press('ArrowLeft')
  await expect(top(page).locator('ion-title')).toHaveText(/1 of 2/)
  await button(page, 'Remove').click()
  await confirmRemoval(page)
  await accept(page)
  // The late half of a double tap, on the editor's Accept.
  await page.mouse.down({ clickCount: 2 })
  await page.mouse.up({ clickCount: 2 })
  await postText(page).fill('Still here')
  // The first picture is gone along with its place in the alt texts, and the blanks around the
  // typed text have been cut off.
  expect(await save(page)).toMatchObject({
    text: 'Still here',
    media: [expect.stringMatching(/jpg$/)],
    mediaAltText: ['Our terrace'],
  })
})

test.describe(() => {
  test.use({ hasTouch: true, platform: 'android' })

  test('tags lie where finger and mouse put them at any size, and outlast the back key', async ({
    page,
    context,
  }) => {
    await openPost(page, PICTURES)
    await open(page, tiles(page).nth(1))
    await open(page, button(page, 'Tag people'))
    for (const [name, x] of [
      ['@ana', 0.2],
      ['ana', 0.4],
      ['ben', 0.6],
      ['cleo', 0.8],
    ] as const) {
      await tapAt(page, x, 0.25)
      await alertOf(page).getByRole('textbox').fill(name)
      await answer(alertOf(page), 'Add')
    }
    await expect(top(page).locator('ion-badge')).toHaveText(['ana', 'ben', 'cleo'])

    // Playwright's own touchscreen only taps, so the drag of ben from (0.6, 0.25) to (0.5, 0.75)
    // goes through the browser's protocol. There a `touchEnd` has to carry an empty list of
    // points.
    const finger = await context.newCDPSession(page)
    for (const [type, touchPoints] of [
      ['touchStart', [await pointOf(page, 0.6, 0.25)]],
      ['touchMove', [await pointOf(page, 0.55, 0.5)]],
      ['touchMove', [await pointOf(page, 0.5, 0.75)]],
      ['touchEnd', []],
    ] as const)
      await finger.send('Input.dispatchTouchEvent', { type, touchPoints: [...touchPoints] })

    await page.setViewportSize({ width: 760, height: 420 })
    // The picture is drawn at another size now, so the point is worked out anew. The middle of the
    // badge may lie less than 2 pixels from it.
    const place = await pointOf(page, 0.2, 0.25)
    const badge = (await button(page, 'ana').boundingBox())!
    expect(
      Math.hypot(badge.x + badge.width / 2 - place.x, badge.y + badge.height / 2 - place.y),
    ).toBeLessThan(2)
    const stage = top(page).locator('ion-content')
    // This spot lies in the corner of the stage, outside the picture, and the tag is held at the
    // picture's edge: x 1 and y 0.
    await button(page, 'cleo').dragTo(stage, { targetPosition: { x: 750, y: 5 } })
    await page.keyboard.press('Escape')
    await pressBackKey(page)
    await accept(page)
    await pressBackKey(page)
    await answer(alertOf(page), 'Cancel')

    await open(page, button(page, 'Tag people'))
    await button(page, 'ana').tap()
    await confirmRemoval(page)
    await expect(top(page).locator('ion-badge')).toHaveText(['ben', 'cleo'])
    // Close leaves without accepting, so ana, who was just removed, is still among the tags that
    // are sent.
    await changeModals(page, -1, () => button(page, 'Close').click())
    await accept(page)
    expect((await save(page)).instagramData.carouselTags).toEqual({
      0: [{ username: 'cafemirlo', x: 0.3, y: 0.6 }],
      1: [
        { username: 'ana', ...near(0.2, 0.25) },
        { username: 'ben', ...near(0.5, 0.75) },
        { username: 'cleo', x: 1, y: 0 },
      ],
    })
  })
})

test('products are tagged once the shop allows it, and a late search changes nothing', async ({
  page,
  service,
}) => {
  await openPost(page, PICTURES)
  await open(page, tiles(page).first())
  for (const [path, plan, text] of [
    ['scopes', { status: 200, body: { data: ['catalog_management'] } }, 'Manage your product catalogs.'],
    ['eligibility', { status: 200, body: { data: false } }, 'Missing shop'],
    ['eligibility', { status: 500 }, 'An error has occurred'],
  ] as const) {
    // Each plan serves for one answer: the next click gets past the scopes, and after the third
    // the button opens its modal.
    await service.planAnswer({ path: `${CATALOGS}/instagram/${path}`, ...plan })
    await button(page, 'Tag products').click()
    await expect(alertOf(page)).toContainText(text)
    await answer(alertOf(page), 'Accept')
  }

  await open(page, button(page, 'Tag products'))
  await tapAt(page, 0.7, 0.4)
  await open(page, page.locator('ion-picker-legacy').getByRole('button', { name: 'Accept' }))
  await expect(button(page, /Cold brew.*review in progress/)).toBeDisabled()

  const path = `${CATALOGS}/products/instagram`
  await service.planAnswer({ path, query: { q: 'guji' }, hold: 'guji' })
  await top(page).getByRole('searchbox').fill('guji')
  // One request is for the list as it opened, the other for 'guji'. The search has to be under way
  // before the next word replaces it.
  await expect.poll(() => service.requests(path)).toHaveLength(2)
  await top(page).getByRole('searchbox').fill('house')
  await expect(top(page).locator('ion-item')).toHaveText([/House blend\s*2 variants/])
  // The wait for the response is set up along with the release, so it can't be missed. The old
  // result arrives while 'house' is showing, and the product tagged next must still be House
  // blend.
  await Promise.all([page.waitForResponse(/q=guji/), service.release('guji')])
  await changeModals(page, -1, () => top(page).locator('ion-item').click())

  await tapAt(page, 0.2, 0.8)
  // A picker that is cancelled leaves no tag, so a single one is expected below.
  await answer(page.locator('ion-picker-legacy'), 'Cancel')
  await accept(page)
  await accept(page)
  // Numbers of 18 digits exceed what JavaScript holds exactly, about 9 * 10^15, so the ids have to
  // stay strings.
  const id = expect.stringMatching(/^\d{18}$/)
  expect((await save(page)).instagramData.carouselProductTags[0]).toEqual([
    { productName: 'House blend', catalogId: id, productId: id, ...near(0.7, 0.4) },
  ])
})

test('a video stands at its cover, plays from its start, and keeps the cover over a cancelled pick', async ({
  page,
}) => {
  await openPost(page, 'A video to publish by hand')
  await open(page, tiles(page).first())
  const video = top(page).locator('video')
  // The cover lies at 1.5 seconds, which is the 1500 milliseconds sent at the end.
  await expect(video).toHaveJSProperty('currentTime', 1.5)
  await button(page, 'Play video').click()
  await expect
    .poll(() => video.evaluate(({ played }: HTMLVideoElement) => played.length && played.start(0) < 1))
    .toBe(true)

  await open(page, button(page, 'Edit video thumbnail'))
  await expect(page.locator('.stage video')).toHaveJSProperty('paused', true)
  await Promise.all([page.waitForEvent('filechooser'), button(page, 'Add image').click()])
  // The chooser is given no file; the event a browser sends when the user cancels is dispatched by
  // hand.
  await page.locator('input[type=file]').dispatchEvent('cancel')
  await accept(page)
  await accept(page)
  expect(await save(page, { byHand: true })).toMatchObject({ videoCoverMilliseconds: 1500 })
})

test('a video that was just picked takes a cover once it is the first', async ({ page }) => {
  await openPost(page, 'A video to publish by hand')
  await addVideo(page, 'upright.mp4')
  await open(page, tiles(page).nth(1))
  await expect(top(page).locator('ion-title')).toHaveText(/Video\s*2 of 2/)
  await expect(button(page, 'Remove')).toBeVisible()
  // Only the first medium can have a cover. Remove is awaited before this, so that the absence is
  // checked on buttons that are already drawn.
  await expect(button(page, 'Edit video thumbnail')).toHaveCount(0)
  await page.keyboard.press('ArrowLeft')
  await expect(button(page, 'Edit video thumbnail')).toBeVisible()
  await button(page, 'Remove').click()
  await confirmRemoval(page)
  await expect(top(page).locator('ion-title')).toHaveText('Video')
  await open(page, button(page, 'Edit video thumbnail'))
  await pick(page, 'photo.jpg', () => button(page, 'Add image').click())
  await expect(top(page).locator('img')).toBeVisible()
  await accept(page)
  await accept(page)
  const sent = await save(page, { byHand: true })
  // A picture of its own takes the place of a moment in the video, so just one of the two is sent.
  expect(sent.videoThumbnailUrl).toMatch(/^http/)
  expect(sent).not.toHaveProperty('videoCoverMilliseconds')
})

test('a video that is still being prepared shows its still, and plays when it has come', async ({ page }) => {
  await openPost(page, 'A video that is still being prepared')
  await open(page, tiles(page).first())
  await expect(top(page).locator('img')).toBeVisible()
  // The first try has to get the service's own answer before the route below delivers a real video
  // to a later one.
  await Promise.all([page.waitForResponse(/preparing_.*mp4/), button(page, 'Play video').click()])
  await page.route(/preparing_.*mp4/, route => route.fulfill({ path: samplePath('upright.mp4') }))
  await expect(top(page).locator('video')).toHaveJSProperty('controls', true, { timeout: 15_000 })
  await expect(top(page).locator('video')).toHaveJSProperty('paused', false)
})

test("a document opens outside the app, and its title is the post's", async ({ page }) => {
  await openPost(page, 'A post with a document')
  await open(page, tiles(page).first())
  let deliver = () => {}
  // A promise runs its function at once, so `deliver` already resolves it by the next line. The
  // route holds the document until then.
  const delivery = new Promise<void>(resolve => (deliver = resolve))
  await page.route(/menu\.pdf/, async route => {
    await delivery
    await route.continue()
  })
  await button(page, 'Open document').click()
  // A large one takes minutes, and the overlay must not go before.
  await expect(page.locator('ion-loading')).toHaveJSProperty('duration', 0)
  await Promise.all([page.waitForEvent('download'), deliver()])
  await expect(page.locator('ion-loading')).toHaveCount(0)
  await open(page, button(page, 'Document title'))
  await expect(top(page).getByRole('textbox')).toHaveValue('Our menu')
  // Accepting the title unchanged must do no harm to the one that is written afterwards.
  await accept(page)
  await write(page, 'Document title', 'Spring menu')
  await accept(page)
  expect((await save(page)).linkedinData.documentTitle).toBe('Spring menu')
})
