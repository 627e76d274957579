/*
 * Drives the post editor in a browser against the demo service, and checks both what the user sees
 * and the bodies of the requests that arrive there. A hook starts the service's world and the
 * page's clock at one fixed moment before a test opens the app. The browser itself is set to
 * Tokyo, so a time that ignores the brand's own zone stands out. Each test then opens the app as
 * marta with a brand's number, which decides the time zone and whether she may publish.
 */
import type { Locator, Page } from '@playwright/test'
import { samplePath } from '../demo/files/index.ts'
import type { ReceivedRequest } from '../demo/world.ts'
import {
  acceptButton,
  addMedia,
  chooseNetworks,
  editorOf,
  NETWORKS,
  networksButton,
  openNewPost,
  openPost,
  pick,
  postText,
  savePost,
  sectionOf,
  turn,
} from './editing.ts'
import { alertOf, expect, pressBackKey, test } from './fixtures.ts'
import { POSTS } from './planning.ts'

const AGENDA = '/tabs/scheduler/agenda'
const BOARDS = 'api/v2/scheduler/boards/pinterest'

test.use({ timezoneId: 'Asia/Tokyo' })
// 20:00Z is 22:00 in Madrid and 16:00 in New York, but already 05:00 on May 2 in Tokyo, so using
// the device's zone would give a wrong day as well as a wrong hour. This has to run before openAs,
// because the clock is shifted by a script that takes effect when a page loads.
test.beforeEach(({ startAt }) => startAt('2030-05-01T20:00:00Z', ['empty-planner']))

const button = (within: Page | Locator, name: string | RegExp) => within.getByRole('button', { name })
const written = (requests: ReceivedRequest[]) => requests.map(({ body }) => body as Record<string, unknown>)

/**
 * The text is filled in as given, so trimming spaces and dropping duplicates is left to the app.
 */
async function answer(row: Locator, text: string) {
  await row.click()
  await alertOf(row.page()).getByRole('textbox').fill(text)
  await button(alertOf(row.page()), 'Add').click()
}

test('one post takes the options of eight networks, and comes back as it was', async ({
  page,
  openAs,
  service,
}) => {
  test.slow()
  await openAs('marta', AGENDA, 101)
  await openNewPost(page)
  await chooseNetworks(page, NETWORKS)
  // The two spaces, the emoji and the Japanese have to arrive unchanged in the request.
  await postText(page).fill('Our  spring menu ☕ 今日から')
  const presets = (name: string) => sectionOf(page, `${name} presets`)
  const field = (network: string, name: string | RegExp) => presets(network).getByRole('textbox', { name })

  // Has to come before the images are added, since their absence is what brings the refusal.
  await button(presets('Twitter'), 'Tag people').click()
  await expect(alertOf(page)).toContainText('Tagging needs an image')
  await button(alertOf(page), 'Accept').click()
  // Not awaited until the click is made: the listener must be in place before the chooser opens,
  // and awaiting it here would hang.
  const chooser = page.waitForEvent('filechooser')
  await addMedia(page, 'Add images')
  await (await chooser).setFiles([samplePath('photo.png'), samplePath('photo.jpg')])

  await pick(button(page, /YouTube Video type/), 'Short')
  await turn(presets('Global'), 'Draft')
  await field('Global', 'Target link').fill('https://lumbre.example/menu')
  await presets('Global').locator('ion-select').click()
  await alertOf(page).getByRole('checkbox').first().click()
  await button(alertOf(page), 'Accept').click()
  await button(presets('Global'), 'Post location').click()
  await page.getByRole('searchbox').fill('Lumbre')
  await page.locator('ion-modal').last().getByRole('button', { name: 'Lumbre' }).first().click()

  // The same account twice is one.
  for (let time = 0; time < 2; time++) {
    await button(presets('Twitter'), 'Tag people').click()
    await page.getByRole('searchbox').fill('caf')
    // The editor is itself a modal, at index 0, so the picker above it has index 1. A count of one
    // then means that the picker has closed.
    await page.locator('ion-modal').nth(1).locator('ion-item').first().click()
    await expect(page.locator('ion-modal')).toHaveCount(1)
  }

  await turn(presets('Facebook'), 'Boost this post')
  // Typed key by key with a decimal comma; the request has to hold the number 12.5.
  await field('Facebook', 'Amount(EUR)').pressSequentially('12,50')
  await field('Facebook', 'Name of payer').fill('Lumbre SL')

  // Both spellings have to end as the one collaborator "tostadores": the leading @ signs go, and a
  // second entry that differs only in case is not added.
  for (const name of ['@@tostadores', 'Tostadores']) {
    await button(presets('Instagram'), 'Add collaborator').click()
    await page.locator('ion-modal').nth(1).getByRole('textbox').fill(name)
    await page.keyboard.press('Enter')
    await expect(page.locator('ion-modal')).toHaveCount(1)
  }

  await turn(presets('LinkedIn'), 'Image carousel')
  await field('Pinterest', 'Title').fill('Spring')
  // The answer is a 504 although the board gets made, as picking it afterwards shows. The app has
  // to find the new board without asking for it twice, hence the check for exactly one POST, whose
  // name has lost its outer spaces.
  await service.planAnswer({ path: BOARDS, method: 'POST', status: 504, carriedOut: true })
  await answer(button(page, 'Create new board'), ' Spring menu ')
  await pick(button(presets('Pinterest'), /^Board/), 'Spring menu')
  expect(written(await service.posted(BOARDS))).toEqual([{ name: 'Spring menu' }])

  await field('YouTube', 'Video or short title').fill('Spring at Lumbre')
  await pick(button(page, 'Category'), 'Education')
  await pick(button(page, 'Privacy configuration'), 'Unlisted')
  await pick(button(page, 'Audience configuration'), "No, it's not a video made for kids")
  // A comma does not split a tag, and a repeated tag counts once: with "tea" removed, the three
  // entries leave just "latte, art".
  for (const tag of ['latte, art', 'tea', 'latte, art']) await answer(button(page, 'Add tag'), tag)
  await button(page, 'Remove: tea').click()
  await button(page.locator('ion-action-sheet'), 'Remove').click()
  await expect(button(page, 'Remove: tea')).toHaveCount(0)
  await turn(presets('Tiktok'), 'Disable duet')
  await savePost(page)

  const [created] = written(await service.posted(POSTS))
  const some = expect.anything()
  // Objects may hold further keys here, but array lengths must agree, so a second tagged account
  // would fail. A new post is due ten minutes after 22:00, and the pattern accepts 22:10 to 22:19,
  // which leaves room for the time the steps take.
  expect(created).toMatchObject({
    publicationDate: { dateTime: expect.stringMatching(/^2030-05-01T22:1/), timezone: 'Europe/Madrid' },
    text: 'Our  spring menu ☕ 今日から',
    draft: true,
    providers: Array(8).fill(some),
    media: [some, some],
    bioboardData: { ids: [some], targetUrl: 'https://lumbre.example/menu' },
    location: { name: expect.stringContaining('Lumbre') },
    twitterData: { tags: [{ username: some }] },
    facebookData: { boost: 12.5, boostPayer: 'Lumbre SL', boostBeneficiary: some },
    instagramData: { collaborators: [{ username: 'tostadores', deleted: false }] },
    linkedinData: { publishImagesAsPDF: true, documentTitle: 'Image carousel' },
    pinterestData: { boardId: some, pinTitle: 'Spring' },
    youtubeData: {
      type: 'short',
      privacy: 'unlisted',
      madeForKids: false,
      category: some,
      tags: ['latte, art'],
    },
    tiktokData: { disableComment: false, disableDuet: true, disableStitch: false },
  })

  await openPost(page, 'spring menu ☕')
  await expect(button(presets('Pinterest'), /^Board/)).toHaveAccessibleName(/Spring menu/)
  await savePost(page)
  // Index 1 is the second save. Saving a reopened post untouched has to send the first body again
  // with just an id added, so an option lost in reading or writing shows here.
  expect(written(await service.posted(POSTS))[1]).toEqual({ ...created, id: some })

  await openNewPost(page)
  // A new post begins with the networks chosen last, in the order of NETWORKS.
  await expect(networksButton(page)).toHaveAccessibleName(new RegExp(NETWORKS.join(', ')))
})

test("a post is scheduled on its brand's clock, and can only be viewed once it's out", async ({
  page,
  openAs,
  service,
}) => {
  await openAs('marta', AGENDA, 102)
  await openNewPost(page)
  // 16:00 in New York plus ten minutes. The \s also matches the narrow no-break space that some
  // browsers put before PM.
  await expect(button(editorOf(page), /May 1, 2030 4:10\sPM/)).toBeVisible()
  await chooseNetworks(page, ['LinkedIn'])
  await postText(page).fill('Bagels at five')
  await savePost(page)
  expect(written(await service.posted(POSTS))).toMatchObject([
    {
      publicationDate: { dateTime: expect.stringMatching(/^2030-05-01T16:10/), timezone: 'America/New_York' },
    },
  ])

  // Moves the service past 20:10Z, when the post is due. The request carries the context's cookie
  // and so reaches this test's own world. The page's clock stays near 20:00Z, as the reload
  // applies the same shift again, so "Published" cannot come from the device's time.
  await expect(await page.request.post('/demo/clock', { data: { to: '2030-05-01T21:00:00Z' } })).toBeOK()
  await page.reload()
  await openPost(page, 'Bagels at five')
  await expect(
    sectionOf(page, 'Post status').getByRole('link', { name: /LinkedIn.*Published/ }),
  ).toBeVisible()
  await expect(acceptButton(page)).toHaveCount(0)
  await expect(networksButton(page)).toBeDisabled()
  await expect(editorOf(page).getByRole('switch', { name: 'Draft' })).toBeDisabled()
  await page.keyboard.press('Escape')
  await expect(editorOf(page)).toHaveCount(0)
})

test('the errors come into sight when Accept is refused, and never move the field in hand', async ({
  page,
  openAs,
}) => {
  await page.setViewportSize({ width: 360, height: 400 })
  await openAs('marta', AGENDA, 101)
  await openNewPost(page)
  // As in WebKit.
  await page.addStyleTag({ content: 'ion-content::part(scroll) { overflow-anchor: none }' })
  const errors = editorOf(page).locator('ol li')
  await postText(page).fill('Short enough')
  await expect(acceptButton(page)).toBeEnabled()
  // The handle lets the click run inside the page. Playwright's own click would first wait for an
  // enabled button and could miss the short gap.
  const accept = await acceptButton(page).elementHandle()
  // In one go, before the pause in typing has disabled the button.
  await accept!.evaluate((element: HTMLElement) => {
    // Adds 8 × 40 = 320 characters to the 12 already there. The command writes into the focused
    // element, which is the post's text, since fill left the focus there.
    document.execCommand('insertText', false, ' no more'.repeat(40))
    setTimeout(() => element.click(), 100)
  })
  await expect(errors).toBeInViewport()

  await chooseNetworks(page, ['YouTube'])
  const noTitle = errors.filter({ hasText: 'title is required' })
  await expect(noTitle).toHaveCount(1)
  const title = editorOf(page).getByRole('textbox', { name: 'Video or short title' })
  await title.click()
  // Measured before typing, because the title clears its own error from the list, which could
  // shift the field. The second measurement must wait until that error is gone, or it would prove
  // nothing.
  const { y } = (await title.boundingBox())!
  await page.keyboard.type('Spring')
  await expect(noTitle).toHaveCount(0)
  expect(Math.abs((await title.boundingBox())!.y - y)).toBeLessThan(2)
})

test.describe('on a tablet with a keyboard', () => {
  test.use({ platform: 'android', viewport: { width: 1280, height: 800 } })

  test('nothing but Accept gives up what was typed', async ({ page, openAs, phone, remember }) => {
    // Must precede openAs, since the values are written by a script that runs as the page loads.
    await remember({ userDeviceData: { id: 7, label: 'Tablet' } })
    await openAs('marta', AGENDA, 101)
    await openNewPost(page)
    await expect(postText(page)).toBeFocused()
    await page.keyboard.type('Half a thought')

    const tapBeside = () => page.mouse.click(20, 450)
    const escape = () => page.keyboard.press('Escape')
    const backKey = () => pressBackKey(page)
    const link = () => phone.openLink('https://app.quorvella.example/connections?blogId=102')
    // A tap beside the editor must neither close it nor ask: an alert would block the click on the
    // text that follows.
    await tapBeside()
    await postText(page).click()
    // Pairs a way of leaving with a way of declining the question. Escape and the back key appear
    // in both roles, so they must reach the alert while it is open and not the editor beneath.
    for (const [leave, decline] of [
      [escape, tapBeside],
      [backKey, backKey],
      [() => button(editorOf(page), 'Close').click(), escape],
      [link, backKey],
    ] as const) {
      await leave()
      // It takes the focus when it has come in.
      await expect(page.locator('ion-alert:focus-within')).toContainText('Your changes will be lost.')
      await decline()
      // Without this wait, the next round could take the old alert for its own.
      await expect(page.locator('ion-alert')).toHaveCount(0)
      await expect(postText(page)).toHaveText('Half a thought')
    }
    await phone.openLink('https://app.quorvella.example/planner?blogId=101')
    await expect(page.locator('ion-alert:focus-within')).toBeVisible()
    // The handle stays with the first question, where a locator would pass on to its successor.
    // The second link has to replace the open question, and accepting then leads to brand 102, not
    // to the planner of 101.
    const question = await alertOf(page).elementHandle()
    await link()
    await question?.waitForElementState('hidden')
    await button(alertOf(page), 'Accept').click()
    await expect(button(page, /Website lumbrebrooklyn/)).toBeVisible()
    await expect(page.locator('ion-alert')).toHaveCount(0)
  })
})

test('a browser asks before a reload gives up what was typed', async ({ page, openAs }) => {
  await openAs('marta', AGENDA, 101)
  await openNewPost(page)
  await expect(postText(page)).toBeFocused()
  await page.keyboard.type('Half a thought')
  const asked = page.waitForEvent('dialog')
  // The page stands still while it asks, so nothing may wait for the reload.
  await page.evaluate(() => void setTimeout(() => location.reload()))
  // Dismissing means staying, so the same page must still hold the text.
  await (await asked).dismiss()
  await expect(postText(page)).toHaveText('Half a thought')
})

test('who may not publish is told so, in place of an editor', async ({ page, openAs }) => {
  await openAs('marta', AGENDA, 301)
  await page.locator('ion-fab-button').click()
  // Waiting for the alert gives the next check its worth: right after the tap, an editor could be
  // absent merely because it had not opened yet.
  await expect(alertOf(page)).toContainText('Operation not supported')
  await expect(editorOf(page)).toHaveCount(0)
})
