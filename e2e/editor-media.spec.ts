/*
 * Follows media from the picker into a saved post, in a browser and on both phone platforms. Files
 * are built in memory or read from samples, handed to the file chooser or to the phone's planned
 * answers, and then checked as tiles in the editor, as upload requests and as addresses in the
 * post that is sent. A counter put into the page before it loads tells whether object addresses
 * are released again. Planned answers hold or fail uploads, and have to be set before the pick
 * that starts them.
 */
import { copyFileSync, readFileSync, truncateSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { type Sample, samplePath } from '../demo/files/index.ts'
import { acceptButton, addMedia, editorOf, discardPost, openNewPost, postText } from './editing.ts'
import { alertOf, closeAlert, expect, test } from './fixtures.ts'
import { POSTS } from './planning.ts'

const UPLOAD = 'api/utils/upload'
/**
 * Has a size but draws nothing. The first test expects it to be stored as a JPEG of the same 640
 * by 480.
 */
const DRAWING = '<svg xmlns="http://www.w3.org/2000/svg" width="640" height="480"/>'

const bytesOf = (name: Sample) => readFileSync(samplePath(name))
const fileOf = (name: string, mimeType: string, content: string | Buffer) => ({
  name,
  mimeType,
  buffer: Buffer.from(content),
})
const picture = fileOf('photo.png', 'image/png', bytesOf('photo.png'))
const clip = fileOf('clip.webm', 'video/webm', bytesOf('clip.webm'))

const tiles = (page: Page) => editorOf(page).getByRole('button', { name: /^Media item/ })
const uploading = (page: Page) => editorOf(page).getByRole('progressbar', { name: 'Uploading file...' })

type Entry = 'Add images' | 'Add videos' | 'Add document' | 'GIFs gallery'

async function choose(page: Page, entry: Entry) {
  // Documents have a button of their own in the editor, while the other entries sit in the sheet
  // that addMedia opens.
  if (entry === 'Add document') return editorOf(page).getByRole('button', { name: entry }).click()
  await addMedia(page, entry)
}

async function pick(page: Page, entry: Entry, ...files: ReturnType<typeof fileOf>[]) {
  // Both start together because the chooser event may fire during the click. Awaiting the click
  // first could miss it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), choose(page, entry)])
  await chooser.setFiles(files)
}

async function acceptAlert(page: Page, text: string) {
  await expect(alertOf(page)).toContainText(text)
  await closeAlert(page)
}

/** A black one. */
function bitmapOf(width: number, height: number) {
  // 14 bytes of file header and 40 of image header come before the pixels, which is why 54 is also
  // written as the offset of the pixel data.
  const header = Buffer.alloc(54)
  // Rows of a bitmap are padded to a multiple of 4 bytes. A width of 3 takes 9 bytes and is padded
  // to 12; a width of 2560 takes 7680 and needs no padding, so 20 rows make 153600 bytes.
  const size = Math.ceil((width * 3) / 4) * 4 * height
  header.write('BM')
  header.writeUInt32LE(54 + size, 2)
  for (const [value, at] of [
    [54, 10],
    [40, 14],
    [width, 18],
    [height, 22],
  ] as const)
    header.writeUInt32LE(value, at)
  // One colour plane with 24 bits to a pixel, which matches the 3 bytes that the size above
  // reckons with.
  header.writeUInt16LE(1, 26)
  header.writeUInt16LE(24, 28)
  // Buffer.alloc fills with zeros, and a pixel of three zeros is black.
  return Buffer.concat([header, Buffer.alloc(size)])
}

/** The post as it went to the service. */
async function save(page: Page) {
  // Starts listening before the click. A caller may leave the whole promise pending, as the post
  // goes out only once its uploads have ended.
  const sent = page.waitForRequest(request => request.method() === 'POST' && request.url().includes(POSTS))
  await acceptButton(page).click()
  const request = await sent
  await expect(editorOf(page)).toHaveCount(0)
  return request.postDataJSON() as { media: string[]; mediaAltText: unknown[]; linkedinData?: object }
}

/** Runs in the page, and counts the object addresses that are alive. */
function countObjectUrls() {
  const alive = new Set<string>()
  const { createObjectURL, revokeObjectURL } = URL
  // Set.add returns the set, and a set keeps the order of insertion, so the last entry is the
  // address just made.
  URL.createObjectURL = source => [...alive.add(createObjectURL(source))].at(-1)!
  URL.revokeObjectURL = url => {
    alive.delete(url)
    revokeObjectURL(url)
  }
  // Put on window so that objectUrls can read the set by name from a later evaluate call.
  Object.assign(window, { alive })
}
const objectUrls = (page: Page) => page.evaluate<number>('alive.size')

test.beforeEach(async ({ page, openAs, remember }) => {
  // Has to come before openAs, as an init script takes effect with the next page load.
  await page.addInitScript(countObjectUrls)
  await remember({ brandsSchedulerPostEditorConfig: { 101: { networks: ['linkedin'] } } })
  // Else a phone asks for its name first.
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  await openAs('marta', '/tabs/scheduler/agenda', 101)
  await openNewPost(page)
  await postText(page).fill('Fresh beans')
})

test.describe('in a browser', () => {
  test('picked pictures are described, shrunk, converted and sent once each', async ({ page, service }) => {
    const drawn = (type: string, width: number) =>
      page.evaluate(
        ([encoding, side]) => {
          // Three quarters as high as wide: a width of 4000 gives 4000 by 3000. The data address
          // is then cut at its comma, which leaves the base64 part.
          const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side * 0.75 })
          canvas.getContext('2d')!.fillRect(0, 0, 100, 100)
          return canvas.toDataURL(encoding).split(',')[1]!
        },
        [type, width] as const,
      )
    const large = fileOf('large.jpg', 'image/jpg', Buffer.from(await drawn('image/jpeg', 4000), 'base64'))
    const webp = fileOf('small.webp', 'image/webp', Buffer.from(await drawn('image/webp', 800), 'base64'))
    const foreign = fileOf('logo.svg', 'image/svg+xml', DRAWING)
    // No canvas writes this format: shrunk, it's a PNG.
    const bitmap = fileOf('wide.bmp', 'image/bmp', bitmapOf(2560, 20))
    await pick(page, 'Add images', picture, large, webp, foreign, bitmap)
    await expect(tiles(page)).toHaveCount(5)

    await tiles(page).first().click()
    // The editor is itself the first ion-modal, so the view of a single item is the second and its
    // field for the alt text the third.
    const modal = page.locator('ion-modal').nth(1)
    await modal.getByRole('button', { name: 'Remove' }).click()
    await page.locator('ion-action-sheet').getByRole('button').first().click()
    await modal.getByRole('button', { name: /alt/i }).click()
    await page.locator('ion-modal').nth(2).getByRole('textbox').fill('A black square')
    await page.locator('ion-modal').nth(2).getByRole('button', { name: 'Accept' }).click()
    await expect(page.locator('ion-modal')).toHaveCount(2)
    await modal.getByRole('button', { name: 'Accept' }).click()
    await expect(tiles(page)).toHaveCount(4)
    // One address for each of the four tiles left; the removed picture has given its own back.
    expect(await objectUrls(page)).toBe(4)

    const post = await save(page)
    expect(post.mediaAltText).toEqual(['A black square', null, null, null])
    expect(JSON.stringify(post.linkedinData ?? {})).not.toContain('dummyFileName')
    // Fetches and decodes the stored files in the page, so that type and size come from the real
    // content and not from what the editor claims.
    const stored = await page.evaluate(
      urls =>
        Promise.all(
          urls.map(async url => {
            const blob = await (await fetch(url)).blob()
            const { width, height } = await createImageBitmap(blob)
            return [url.split('.').at(-1), blob.type, width, height]
          }),
        ),
      post.media,
    )
    // 4000 by 3000 is shrunk to 1280 by 960 and 2560 by 20 to 1280 by 10, while 800 by 600 and 640
    // by 480 keep their size. The order is that of the pick, without the removed first picture.
    expect(stored).toEqual([
      ['jpg', 'image/jpeg', 1280, 960],
      ['png', 'image/png', 800, 600],
      ['jpg', 'image/jpeg', 640, 480],
      ['png', 'image/png', 1280, 10],
    ])
    expect(await service.requests(UPLOAD)).toHaveLength(4)
    expect(await objectUrls(page)).toBe(0)
  })

  test('a bad file is refused with all that was picked with it, and a cancel is silent', async ({ page }) => {
    // One good picture goes in first. The single tile at the end then shows that the refused picks
    // neither added a file, not even the good one beside the broken one, nor removed what was
    // there.
    await pick(page, 'Add images', picture)
    const unreadable = 'Could not read the file.'
    const cases: [Entry, ReturnType<typeof fileOf>[], string][] = [
      ['Add images', [picture, fileOf('broken.png', 'image/png', 'no picture')], unreadable],
      ['Add images', [fileOf('empty.png', 'image/png', '')], unreadable],
      ['Add videos', [fileOf('broken.mp4', 'video/mp4', 'no video at all')], unreadable],
      ['Add videos', [picture], 'not supported'],
      ['Add document', [fileOf('broken.pdf', 'application/pdf', 'no document')], unreadable],
      ['Add document', [fileOf('page.html', 'text/html', '<p>')], 'not supported'],
    ]
    for (const [entry, files, message] of cases) {
      await pick(page, entry, ...files)
      await acceptAlert(page, message)
    }
    await Promise.all([page.waitForEvent('filechooser'), choose(page, 'Add images')])
    // The chooser is left unanswered, so the event that a browser sends on a cancel is dispatched
    // by hand.
    await page.locator('input[type=file]').dispatchEvent('cancel')

    await expect(tiles(page)).toHaveCount(1)
    await discardPost(page)
    await expect(page.locator('ion-alert')).toHaveCount(0)
    expect(await objectUrls(page)).toBe(0)
  })

  test('a video is transformed while the user writes, and the save waits for it', async ({
    page,
    service,
  }) => {
    await service.planAnswer({ path: UPLOAD, hold: 'video' })
    await pick(page, 'Add videos', clip)
    await expect(uploading(page)).toBeVisible()
    // Not awaited yet: the upload is held, so this promise can't settle before the release below.
    const saved = save(page)
    await expect(editorOf(page)).toContainText(/waiting/i)
    await service.release('video')

    expect((await saved).media).toEqual([expect.stringMatching(/\.mp4$/)])
    // The save takes over the upload already under way and doesn't start a second one.
    expect(await service.requests(UPLOAD)).toHaveLength(1)
  })

  test('a failed background upload keeps its video for the save; a refused one goes', async ({
    page,
    service,
  }) => {
    // A 400 is taken as final and the tile goes. After the 503 further down the tile stays, and
    // the save uploads the video again.
    await service.planAnswer({ path: UPLOAD, status: 400 })
    await pick(page, 'Add videos', clip)
    await acceptAlert(page, UPLOAD)
    await expect(tiles(page)).toHaveCount(0)

    await service.planAnswer({ path: UPLOAD, status: 503 })
    await pick(page, 'Add videos', clip)
    await acceptAlert(page, UPLOAD)
    await expect(tiles(page)).toHaveCount(1)
    expect((await save(page)).media).toEqual([expect.stringMatching(/\.mp4$/)])
  })

  test('a large video goes up in pieces, of which a lost one is sent again', async ({
    page,
    service,
  }, info) => {
    const path = info.outputPath('large.mp4')
    // Works on a copy, as the next line changes the length of the file to 96 MiB, filling up with
    // zeros behind the video.
    copyFileSync(samplePath('wide.mp4'), path)
    truncateSync(path, 96 * 2 ** 20)
    await service.planAnswer({ path: UPLOAD, status: 502 })
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), choose(page, 'Add videos')])
    // Given as a path because Playwright refuses buffers of more than 50 MB.
    await chooser.setFiles(path)
    await expect(tiles(page)).toHaveCount(1)

    const [stored] = (await save(page)).media
    expect((await page.request.head(stored!)).headers()['content-length']).toBe(String(96 * 2 ** 20))
    // The first request is answered with 502, so three requests mean two pieces and one repeat.
    expect(await service.requests(UPLOAD)).toHaveLength(3)
  })

  test('uploads that end after the closing show nothing', async ({ page, service }) => {
    // Both uploads wait under one name, so a single release lets a success and a failure go
    // together.
    await service.planAnswer({ path: UPLOAD, hold: 'late' })
    await service.planAnswer({ path: UPLOAD, hold: 'late', status: 500 })
    await pick(page, 'Add videos', clip, clip)
    await expect(uploading(page)).toHaveCount(2)
    await discardPost(page)
    await expect(page.locator('ion-toast')).toHaveCount(0)
    const answered = [200, 500].map(status =>
      page.waitForResponse(response => response.url().includes(UPLOAD) && response.status() === status),
    )
    await service.release('late')
    // Both answers must have reached the page before the checks below, or finding no alert would
    // prove nothing.
    await Promise.all(answered)

    await openNewPost(page)
    await expect(page.locator('ion-alert, ion-toast')).toHaveCount(0)
    await expect(tiles(page)).toHaveCount(0)
  })

  test('a GIF from the search goes with the post by its address', async ({ page, service }) => {
    await choose(page, 'GIFs gallery')
    await page.locator('ion-modal').nth(1).locator('ion-content').getByRole('button').first().click()
    await expect(tiles(page)).toHaveCount(1)
    expect((await save(page)).media).toHaveLength(1)
    expect(await service.requests(UPLOAD)).toEqual([])
  })

  test('a picked document is saved under its own name', async ({ page }) => {
    // The sample is called menu.pdf. The capital letter shows that the name of the picked file is
    // kept.
    await pick(page, 'Add document', fileOf('Menu.pdf', 'application/pdf', bytesOf('menu.pdf')))
    await tiles(page).click()
    const modal = page.locator('ion-modal').nth(1)
    const download = page.waitForEvent('download')
    await modal.getByRole('button', { name: /open/i }).click()
    expect((await download).suggestedFilename()).toBe('Menu.pdf')
    await expect(page.locator('ion-alert')).toHaveCount(0)
  })
})

for (const platform of ['ios', 'android'] as const) {
  test.describe(`on ${platform}`, () => {
    test.use({ platform })

    test('a cancel is silent, a refusal is explained, and picked files are sent', async ({ page, phone }) => {
      // No files have been planned for either picker yet, and the editor has to take that as a
      // cancel.
      await choose(page, 'Add images')
      await choose(page, 'Add document')
      await expect.poll(() => phone.calls('FilePicker.pickFiles')).toMatchObject([{ limit: 1 }])
      expect(await phone.calls('Camera.requestPermissions')).toEqual([{ permissions: ['photos'] }])
      await expect(page.locator('ion-alert')).toHaveCount(0)

      await phone.answer('Camera.requestPermissions', { value: { photos: 'denied' } })
      await choose(page, 'Add images')
      await acceptAlert(page, 'Allow Quorvella to access your photos')
      await phone.answer('Camera.requestPermissions', { value: { photos: 'limited' } })

      const uri = await phone.store('IMG_1.JPG', bytesOf('photo.jpg'))
      const offer = (size: number) =>
        phone.answer('Camera.chooseFromGallery', {
          value: { results: [{ uri, metadata: { format: 'JPG', size } }] },
        })
      // One byte over 500 MiB, and only in the reported metadata, as the stored picture is small.
      // Exactly 500 MiB is accepted further down, so the limit itself is allowed.
      await offer(500 * 2 ** 20 + 1)
      await choose(page, 'Add images')
      await acceptAlert(page, 'Maximum allowed size is 500MB')
      const path = await phone.store('menu.pdf', bytesOf('menu.pdf'))
      const document = { name: 'menu.pdf', mimeType: 'application/pdf', path, size: 100 * 2 ** 20 + 1 }
      await phone.answer('FilePicker.pickFiles', { value: { files: [document] } })
      await choose(page, 'Add document')
      await acceptAlert(page, 'Maximum allowed size is 100MB')
      await expect(tiles(page)).toHaveCount(0)

      await offer(500 * 2 ** 20)
      await choose(page, 'Add images')
      await expect(tiles(page)).toHaveCount(1)
      expect((await save(page)).media).toEqual([expect.stringMatching(/\.jpg$/)])
    })
  })
}
