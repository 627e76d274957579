/*
 * Takes a user through posting by hand to Instagram or TikTok, first in a plain browser, then on
 * simulated Android and iOS phones. The setup plans one post for each network; a test opens one in
 * the editor, opens the notice from there, taps a publish button and answers the alerts that
 * follow. In the browser the outcome shows in downloads, the clipboard and a new tab, on a phone
 * in the recorded plug-in calls and the caught app links. Failures are planned before the tap that
 * meets them and, where needed, lifted before Retry.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { LEGACY } from '../demo/areas/media/names.ts'
import { samplePath } from '../demo/files/index.ts'
import { addMedia, editorOf, openPost, postText } from './editing.ts'
import { alertOf, expect, test } from './fixtures.ts'
import { answer, post } from './planning.ts'

/**
 * Each part can get lost on its own: the double space and the blank line when white space
 * collapses, `<b>` when the text is taken for HTML, and the accent when it is encoded wrongly.
 */
const CAPTION = 'Fresh  beans <b>\n\n#café'
const VIDEO = /\/wide\.mp4$/
const COVER = /\/photo\.jpg$/

const noticeOf = (page: Page) => page.locator('ion-modal', { hasText: 'Manual publication' })
/**
 * By default a role's name matches any part of the label in any case, so `exact` keeps 'Post' from
 * also finding longer labels that contain it.
 */
const publish = (page: Page, name: string) =>
  noticeOf(page).getByRole('button', { name, exact: true }).click()

async function openNotice(page: Page, network: 'Instagram' | 'TikTok') {
  await editorOf(page)
    .getByRole('button', { name: `Post now on ${network}` })
    .click()
  await expect(page.getByRole('dialog', { name: network })).toBeVisible()
}

async function answerAlert(page: Page, text: string, button: string) {
  await expect(alertOf(page)).toContainText(text)
  // The handle is tied to this one alert. After Retry the next alert may open at once, and a
  // locator would then find that one and wait for the wrong element to go.
  const alert = await alertOf(page).elementHandle()
  await alertOf(page).getByRole('button', { name: button }).click()
  await alert?.waitForElementState('hidden')
}

/** Runs in the page. A phone's shell takes such links out of the web view. */
function catchAppLinks() {
  // Playwright sends this function to the page as source text, so it can use only its own
  // variables and the page's globals.
  const appLinks: string[] = []
  Object.assign(window, { appLinks })
  navigation.addEventListener('navigate', event => {
    if (event.destination.url.startsWith('http')) return
    // A download from a `blob:` address does not start with http either, yet has to go on. The
    // test is against null because a `download` attribute without a file name gives an empty
    // string.
    if (event.downloadRequest !== null) return
    // Cancelling keeps the page and its state in place, so the test can go on after the app link.
    event.preventDefault()
    appLinks.push(event.destination.url)
  })
}
/**
 * The string is evaluated as an expression in the page, where `appLinks` is a global. Each new
 * document runs the init script again and starts with an empty list.
 */
const appLinks = (page: Page) => page.evaluate<string[]>('appLinks')

test.beforeEach(async ({ page, baseURL, openAs, remember, service, startAt }) => {
  const samples = `${baseURL}${LEGACY}/samples`
  const reel = {
    autoPublish: false,
    media: [`${samples}/wide.mp4`],
    videoThumbnailUrl: `${samples}/photo.jpg`,
    instagramData: { type: 'REEL' },
  }
  const on = (network: string, status: string) => ({ providers: [{ network, status }] })
  await startAt('2026-03-10T08:00:00Z')
  await service.planAnswer(
    answer([
      post(CAPTION, '2026-03-10T15:00:00', { id: 1, ...reel, ...on('instagram', 'PENDING') }),
      post('A dance', '2026-03-10T08:00:00', { id: 2, ...reel, ...on('tiktok', 'PUBLISHED') }),
    ]),
  )
  // Init scripts reach only documents loaded after they are added, so this comes before `openAs`.
  await page.addInitScript(catchAppLinks)
  // Else a phone asks for its name first.
  await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
  await openAs('marta', '/tabs/scheduler/agenda', 101)
})

test('a browser downloads the media as they stand, copies the caption and opens the site', async ({
  page,
  context,
  service,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  // Set on the context, not on the page, since the site opens in a new tab that the page's own
  // routes would not cover.
  await context.route('https://www.instagram.com/**', route => route.fulfill({ body: '' }))
  const downloads: string[] = []
  page.on('download', download => downloads.push(download.suggestedFilename()))
  await openPost(page, 'Fresh')
  // The upload is held so that the notice opens while the added file is still on its way; it must
  // count 2 videos even then.
  await service.planAnswer({ path: 'api/utils/upload', hold: 'upload' })
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), addMedia(page, 'Add videos')])
  await chooser.setFiles(samplePath('clip.webm'))
  await expect(editorOf(page).getByRole('progressbar', { name: 'Uploading file...' })).toBeVisible()
  await openNotice(page, 'Instagram')
  // `innerText` follows the styling, so this also fails if the notice shows the caption with its
  // spaces or line breaks collapsed.
  expect(await noticeOf(page).locator('.caption').innerText()).toBe(CAPTION)
  await noticeOf(page).locator('ion-segment-button', { hasText: 'Video' }).click()
  await expect(noticeOf(page)).toContainText('2 videos')
  await expect(noticeOf(page).locator('video')).toHaveCount(2)
  await service.release('upload')
  await expect(editorOf(page).locator('.uploading')).toHaveCount(0)

  await service.planAnswer({ path: '*/photo.jpg', status: 404 })
  // The second tap must start nothing: the list of downloads at the end holds each file once.
  await noticeOf(page).getByRole('button', { name: 'Reel' }).dblclick()
  // Listening starts before Retry, because the tab may open before the alert has gone and the
  // event is not repeated.
  const site = context.waitForEvent('page')
  // Copied at the tap: Safari no longer allows it once the media are there.
  await expect(alertOf(page)).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(CAPTION)
  await answerAlert(page, 'Error downloading 1 media file: "Request failed with status code 404".', 'Retry')
  await (await site).waitForURL('https://www.instagram.com/')
  await page.bringToFront()
  await answerAlert(page, 'Instagram opened', 'Accept')
  // The cover comes last because it arrived only with the Retry, and the two videos were not
  // fetched a second time.
  expect(downloads).toEqual(['wide.mp4', expect.stringMatching(/\.webm$/), 'photo.jpg'])
  await expect(noticeOf(page)).toHaveCount(0)
  await expect(postText(page)).toContainText('Fresh')
})

test.describe('on Android', () => {
  test.use({ platform: 'android' })

  test('a reel gets its video also after a Retry, and a refused share opens the app', async ({
    page,
    phone,
  }) => {
    await openPost(page, 'Fresh')
    await openNotice(page, 'Instagram')
    await phone.answer('Media.savePhoto', { error: 'Download failed' })
    await publish(page, 'Reel')
    // The first attempt must have failed before the answer changes; otherwise it could already get
    // the good one and no alert would come.
    await expect(alertOf(page)).toBeVisible()
    await phone.answer('Media.savePhoto', { value: { filePath: '/cover.jpg' } })
    await answerAlert(page, '"Download failed".', 'Retry')
    await answerAlert(page, 'Instagram opened', 'Accept')
    // Matching arrays also compares their length, so the one entry shows that Retry did not save
    // the video again.
    expect(await phone.calls('Media.saveVideo')).toMatchObject([{ path: expect.stringMatching(VIDEO) }])
    expect(await phone.calls('Clipboard.write')).toMatchObject([{ string: CAPTION }])
    // The share gets the paths that saving returned: the video's from the first attempt, then
    // '/cover.jpg' from the Retry.
    expect(await phone.calls('InstagramShare.share')).toMatchObject([
      { target: 'REEL', filePaths: [expect.stringMatching(/\.mp4$/), '/cover.jpg'] },
    ])
    expect(await appLinks(page)).toEqual([])

    // A refused share leaves the app link as the way into Instagram, so the list goes from empty
    // to one entry.
    await phone.answer('InstagramShare.share', { error: 'ActivityNotFoundException' })
    await openNotice(page, 'Instagram')
    await publish(page, 'Reel')
    await answerAlert(page, 'Instagram opened', 'Accept')
    expect(await appLinks(page)).toEqual(['instagram://camera'])
  })

  test('a picked video is saved as a video, though its address names no format', async ({ page, phone }) => {
    const uri = await phone.store('1000012', readFileSync(samplePath('upright.mp4')))
    const picked = { results: [{ uri, metadata: { format: 'mp4' } }] }
    await phone.answer('Camera.chooseFromGallery', { value: picked })
    await openPost(page, 'Fresh')
    await addMedia(page, 'Add videos')
    await expect(editorOf(page).getByRole('button', { name: /^Media item/ })).toHaveCount(2)
    await openNotice(page, 'Instagram')
    await publish(page, 'Reel')
    await answerAlert(page, 'Instagram opened', 'Accept')
    expect(await phone.calls('Media.saveVideo')).toMatchObject([
      { path: expect.stringMatching(VIDEO) },
      { path: uri },
    ])
  })

  test('TikTok is looked for under both its names, and gets no cover', async ({ page, phone }) => {
    // With `completed: false` the first package name counts as not opened, which makes the app try
    // the second.
    await phone.answer('AppLauncher.openUrl', { value: { completed: false } })
    await openPost(page, 'A dance')
    await openNotice(page, 'TikTok')
    await expect(noticeOf(page).locator('ion-segment')).toHaveCount(0)
    await publish(page, 'Post')
    await expect(noticeOf(page)).toHaveCount(0)
    expect(await phone.calls('AppLauncher.openUrl')).toEqual([
      { url: 'com.zhiliaoapp.musically' },
      { url: 'com.ss.android.ugc.trill' },
    ])
    // The post does have a `videoThumbnailUrl`, so an empty list means that the cover was left out
    // on purpose for TikTok.
    expect(await phone.calls('Media.savePhoto')).toEqual([])
    await expect(page.locator('ion-alert')).toHaveCount(0)
  })
})

test.describe('on iOS', () => {
  test.use({ platform: 'ios' })

  test('a file that was just picked is saved by its path, and Continue goes on without the failed', async ({
    page,
    phone,
  }) => {
    const uri = await phone.store('IMG_1.png', readFileSync(samplePath('photo.png')))
    await phone.answer('Camera.chooseFromGallery', { value: { results: [{ uri }] } })
    // This answer stays in force, so the video fails while the picked image and the cover are
    // still saved.
    await phone.answer('Media.saveVideo', { error: 'The request timed out' })
    await openPost(page, 'Fresh')
    await addMedia(page, 'Add images')
    await expect(editorOf(page).getByRole('button', { name: /^Media item/ })).toHaveCount(2)
    await openNotice(page, 'Instagram')
    await publish(page, 'Reel')
    await answerAlert(page, 'Error downloading 1 media file', 'Continue')
    await answerAlert(page, 'Instagram opened', 'Accept')
    // The picked file goes in by its native path, not by the web address that the page shows it
    // from. 'album-1' is the identifier the simulated phone gives for its album.
    expect(await phone.calls('Media.savePhoto')).toEqual([
      { path: uri, albumIdentifier: 'album-1' },
      { path: expect.stringMatching(COVER), albumIdentifier: 'album-1' },
    ])
    expect(await appLinks(page)).toEqual(['instagram://camera'])
  })
})
