/*
 * Exercises the text of a post from the first key to the body that the service receives. It covers
 * mentions and hashtags, input methods, the clipboard, the character count, campaign links, the
 * first comment and the assistant that writes texts. Most checks compare the paragraphs of the
 * field or the saved text exactly, since a lost blank or line break is a fault here. Options open
 * a second modal above the editor, so helpers look for buttons in the topmost one and count the
 * open modals before going on.
 */
import type { Page } from '@playwright/test'
import type { ReceivedRequest } from '../demo/world.ts'
import { openNewPost, openPost, postText } from './editing.ts'
import { alertOf, expect, test } from './fixtures.ts'
import { POSTS } from './planning.ts'

const COMPLETION = 'api/v2/integrations/ai/text-completion'
const COUNTERS = 'api/v2/scheduler/counters'
/**
 * Must come through as these very characters. Read as HTML it would turn into elements, and the
 * &amp; into a bare ampersand.
 */
const MARKUP = '<img src=x onerror="throw 1"> &amp; <b>'

const linesOf = (page: Page) => postText(page).locator('p').allTextContents()
const topModal = (page: Page) => page.locator('ion-modal.show-modal').last()
const button = (page: Page, name: string) => topModal(page).getByRole('button', { name, exact: true })
const suggestions = (page: Page) => page.locator('ion-footer ion-item')

const savedTexts = (requests: ReceivedRequest[]) =>
  requests.map(({ body }) => (body as { text: string }).text)

async function startPost(page: Page) {
  await openNewPost(page)
  await expect(postText(page)).toBeFocused()
}

/** Each opens a modal above the editor, which has fields and buttons of the same names. */
async function chooseOption(page: Page, name: string) {
  await page.getByRole('button', { name: 'More options' }).click()
  await page.locator('ion-action-sheet').getByRole('button', { name }).click()
  await expect(page.locator('ion-action-sheet')).toHaveCount(0)
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(2)
}

async function closeWith(page: Page, name: string) {
  await button(page, name).first().click()
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(1)
}

const paste = (page: Page, contents: Record<string, string>) =>
  postText(page).evaluate((field, given) => {
    // Built by hand so that a test can choose the exact types on the clipboard, such as HTML
    // without plain text. The event is cancelable so that the editor can take the paste over.
    const clipboardData = new DataTransfer()
    for (const [type, text] of Object.entries(given)) clipboardData.setData(type, text)
    field.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  }, contents)

test.beforeEach(async ({ page, openAs, remember }) => {
  await remember({
    userDeviceData: { id: 7, label: 'Pixel' },
    brandsSchedulerPostEditorConfig: { 101: { networks: ['twitter', 'facebook'] } },
  })
  await openAs('marta', '/tabs/scheduler/agenda', 101)
  await expect(page.locator('ion-fab-button')).toBeVisible()
})

test('mentions and hashtags are chosen by key or by tap, and saved as the service writes them', async ({
  page,
  service,
}) => {
  await startPost(page)
  await page.keyboard.type('Meet @ noon with @tosta')
  await expect(suggestions(page)).toHaveCount(2)
  await page.keyboard.press('ArrowUp')
  // Screen readers read out whom Enter will take.
  const chosen = await page
    .getByRole('option', { name: 'Tostadero Norte', selected: true })
    .getAttribute('id')
  await expect(page.getByRole('combobox', { name: 'Post content', expanded: true })).toHaveAttribute(
    'aria-activedescendant',
    chosen!,
  )
  await page.keyboard.press('Enter')
  await page.keyboard.type('and @mirlo')
  await suggestions(page).first().click()
  // The two Backspaces reopen the finished hashtag and leave just its #, so typing "brunch" gives
  // "#brunch".
  await page.keyboard.type('#wrong ')
  await page.keyboard.press('Backspace')
  await page.keyboard.press('Backspace')
  await page.keyboard.type('brunch')
  await page.keyboard.press('Enter')
  await page.keyboard.type('@no')
  await page.keyboard.press('Escape')
  await page.keyboard.type(' more')

  await expect(postText(page).locator('.mention, .hashtag')).toHaveText([
    'Tostadero Norte',
    '@cafemirlo',
    '#brunch',
  ])
  // X refuses a mention of a Facebook page.
  await page.getByRole('switch', { name: 'Draft' }).click()
  await button(page, 'Accept').click()
  await expect(postText(page)).toHaveCount(0)
  // The Facebook page is saved as an id and a name in brackets, the other mention as its handle.
  // Enter behind the hashtag has left a blank and a new line.
  expect(savedTexts(await service.posted(POSTS))[0]).toMatch(
    /^Meet @ noon with @\[\d+\|Tostadero Norte\] and @cafemirlo #brunch \n@no more$/,
  )
})

test('a late or failed search leaves the newest suggestions', async ({ page, service }) => {
  const path = 'api/actions/twitter/suggestions'
  await service.planAnswer({ path, query: { q: 'ca' }, hold: 'old' })
  await service.planAnswer({ path, query: { q: 'canela' }, status: 500 })
  await startPost(page)
  await page.keyboard.type('@ca')
  // The request for "ca" must be out before more is typed, or there would be no older search to
  // come in late.
  await expect.poll(() => service.requests(path)).toHaveLength(1)
  await page.keyboard.type('nel')
  await expect(suggestions(page)).toHaveCount(2)
  // Lets the answer for "ca" arrive when the list already belongs to "canel". The failing search
  // for "canela" follows, and the two suggestions must outlast both.
  await service.release('old')
  const failure = page.waitForResponse(answer => answer.status() === 500)
  await page.keyboard.type('a')
  await failure
  await expect(page.locator('ion-footer ion-progress-bar')).toHaveCount(0)
  await expect(suggestions(page)).toHaveText([/canela/i, /canela/i])
})

test('an input method composes text and hashtags', async ({ page, context }) => {
  // Playwright's keyboard can't compose text, so the steps go through the DevTools protocol, which
  // ties this test to Chromium.
  const session = await context.newCDPSession(page)
  async function compose(steps: string[], text: string) {
    for (const step of steps) {
      const end = step.length
      await session.send('Input.imeSetComposition', { text: step, selectionStart: end, selectionEnd: end })
      // The key that asks for the next conversion must not end the hashtag.
      await session.send('Input.dispatchKeyEvent', {
        type: 'rawKeyDown',
        code: 'Space',
        windowsVirtualKeyCode: 229,
      })
    }
    await session.send('Input.insertText', { text })
  }

  await startPost(page)
  await compose(['k', 'きょ', 'きょうは'], '今日は')
  await page.keyboard.type(' #')
  await compose(['か', 'かふぇ'], 'カフェ')
  await page.keyboard.press('Space')
  await compose(['で', 'です'], 'です')
  // Escape during a composition belongs to the input method, so the editor must stay open. The
  // checks that follow rely on it.
  await postText(page).dispatchEvent('keydown', { key: 'Escape', isComposing: true })

  await expect.poll(() => linesOf(page)).toEqual(['今日は #カフェ です'])
  await expect(postText(page).locator('.hashtag')).toHaveText('#カフェ')
  // Japanese characters count double: 6 for the first word, 1 for the blank, 7 for the hashtag
  // with its #, 1 for the next blank and 4 for the last word make 19.
  await expect(topModal(page).getByText('19 / 280')).toBeVisible()
  await chooseOption(page, 'Add UTM')
})

test('a pasted text keeps its lines and brings no markup; copied mentions stay mentions', async ({
  page,
}) => {
  await startPost(page)
  // The empty line and the double blank have to survive. The line break at the end opens a fourth
  // line, into which the mention is typed.
  await paste(page, {
    'text/plain': `One  two\r\n\r\n${MARKUP}\n`,
    'text/html': '<h1>One  two</h1><br><img src=x onerror="throw 1">',
  })
  await page.keyboard.type('@ana ')
  const lines = ['One  two', '', MARKUP, '@ana ']
  expect(await linesOf(page)).toEqual(lines)

  await page.keyboard.press('ControlOrMeta+a')
  // Everything is selected and the clipboard holds no plain text. The paste must leave text and
  // selection alone, as the cut on the next line has to take the whole post.
  await paste(page, { 'text/html': '<img src=x>' })
  await page.keyboard.press('ControlOrMeta+x')
  await expect(postText(page)).toHaveText('')
  await page.keyboard.press('ControlOrMeta+v')
  await expect.poll(() => linesOf(page)).toEqual(lines)
  await expect(postText(page).locator('.mention')).toHaveText('@ana')

  await page.keyboard.type('hi')
  // Undo is pressed on a button outside the field, so it must not take back what was typed in the
  // field.
  await page.getByRole('button', { name: 'More options' }).press('ControlOrMeta+z')
  await expect(postText(page)).toContainText('@ana hi')
})

test('the counter and the rule agree at the limit', async ({ page }) => {
  await startPost(page)
  // 253 letters, 1 for the line break, 2 for the emoji, 1 for the blank and 23 for the address,
  // whatever its length, make exactly 280.
  await paste(page, { 'text/plain': `${'a'.repeat(253)}\n😀 https://cafelumbre.es/a/very/long/address` })
  await expect(topModal(page).getByText('280 / 280')).toBeVisible()
  await expect(button(page, 'Accept')).toBeEnabled()
  // Types at the very start, because a letter added to the address would leave its count at 23.
  await page.keyboard.press('ControlOrMeta+Home')
  await page.keyboard.type('a')
  await expect(topModal(page).getByText('281 / 280')).toBeVisible()
  await expect(button(page, 'Accept')).toBeDisabled()
})

test('a stored text goes back byte for byte', async ({ page, service }) => {
  // Mixes a wide blank, double blanks, joined emoji, two kinds of line break and a mention with
  // leading zeros, each of which a tidy-up on loading or saving would alter.
  const text = `\u3000今日は  👩‍👩‍👧 ${MARKUP}\r\n\n@[007|Café 54] @ana #café \n`
  await startPost(page)
  await page.keyboard.type('Stand-in')
  // Swaps the text in the first saving request, so the service stores something that was never
  // typed in the editor. Later requests pass unchanged.
  await page.route(`**/${POSTS}?*`, route => {
    const request = route.request()
    const first = request.method() === 'POST' && request.postDataJSON().text === 'Stand-in'
    return route.continue(first ? { postData: { ...request.postDataJSON(), text, draft: true } } : {})
  })
  await button(page, 'Accept').click()
  await expect(postText(page)).toHaveCount(0)
  await openPost(page, '今日は')
  await expect(postText(page)).toContainText(MARKUP)
  await button(page, 'Accept').click()
  await expect(postText(page)).toHaveCount(0)

  // The first entry is the swapped text, the second what the editor sent after opening that post
  // and accepting it without a change.
  expect(savedTexts(await service.posted(POSTS))).toEqual([text, text])
})

test('a campaign link is added and edited in place, and the first comment is kept', async ({ page }) => {
  await startPost(page)
  await page.keyboard.type('Hi @ana ')
  await chooseOption(page, 'Add UTM')
  // The other required fields are filled in as well, so the disabled button can be put down to the
  // address, which is neither http nor https.
  await page.getByLabel('URL of the website').fill('ftp://cafelumbre.es')
  await page.getByLabel('Source*').fill('news')
  await page.getByLabel('Medium*').fill('mail')
  await page.getByLabel('Name of the campaign').fill('spring sale')
  await expect(button(page, 'Accept')).toBeDisabled()
  const website = `https://cafelumbre.es/${'menu/'.repeat(30)}`
  await page.getByLabel('URL of the website').fill(website)
  await closeWith(page, 'Accept')

  await chooseOption(page, 'Edit UTM')
  await expect(page.getByLabel('Name of the campaign')).toHaveValue('spring sale')
  // Changing one value must rewrite the link where it stands. The full text below shows that no
  // second link is added and that the blank in the campaign name becomes a plus.
  await page.getByLabel('Source*').fill('x')
  await closeWith(page, 'Accept')
  await expect(postText(page)).toHaveText(
    `Hi @ana ${website}?utm_source=x&utm_medium=mail&utm_campaign=spring+sale`,
  )
  await expect(postText(page).locator('.mention')).toHaveCount(1)

  await chooseOption(page, 'Add first comment')
  await topModal(page).getByRole('textbox').fill(' See\nyou ')
  await closeWith(page, 'Accept')
  await chooseOption(page, 'Edit first comment')
  // Blanks at both ends are trimmed, the line break inside stays.
  await expect(topModal(page).getByRole('textbox')).toHaveValue('See\nyou')
  await button(page, 'Clear text').click()
  await closeWith(page, 'Accept')
  // Finding the option under "Add" again shows that the emptied comment is gone and not kept as an
  // empty one.
  await chooseOption(page, 'Add first comment')
})

test('the assistant generates once per tap, retries, and its text replaces the post as text', async ({
  page,
  service,
}) => {
  await service.planAnswer({ path: COMPLETION, status: 500 })
  // The first of the two texts is blank and must not be offered. The other keeps its number, hence
  // the lone "Text 2" below, and loses the blanks at its ends.
  await service.planAnswer({ path: COMPLETION, status: 200, body: { data: [' ', ` ${MARKUP}\n\n#brunch `] } })
  await startPost(page)
  await page.keyboard.type('Our brunch')
  await chooseOption(page, 'Text generator with AI')
  await expect(page.getByRole('radio', { name: 'English' })).toBeChecked()
  await page.getByText('😏').click()
  await page.getByRole('radio', { name: 'Automatic' }).click()
  // The second click must not start another generation. The two requests counted at the end are
  // the failed one and its retry.
  await button(page, 'Generate').dblclick()
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()

  await expect(topModal(page).getByText(/^Text \d$/)).toHaveText(['Text 2'])
  await closeWith(page, 'Use text')
  await expect.poll(() => linesOf(page)).toEqual([MARKUP, '', '#brunch'])
  const asked = /&prompt=Our(\+|%20)brunch&tone=IRONIC&size=medium&target=scheduler&numPosts=5$/
  expect((await service.requests(COMPLETION)).map(({ query }) => query)).toEqual([
    expect.stringMatching(asked),
    expect.stringMatching(asked),
  ])
  const events = (await service.events()).filter(({ event }) => event.startsWith('AiCopy'))
  // One "Generated" for two requests: the failed attempt isn't reported.
  expect(events.map(({ event }) => event)).toEqual(['AiCopy - Shown', 'AiCopy - Generated', 'AiCopy - Added'])
})

test('the assistant counts its uses and stops at the allowance', async ({ page, service }) => {
  await startPost(page)
  await page.keyboard.type('Our brunch')
  await chooseOption(page, 'Text generator with AI')
  await page.getByRole('radio', { name: 'Spanish' }).click()
  const remaining = page.getByText('Available uses').locator('span').first()
  const before = Number(await remaining.textContent())
  // Here the counters fail and not the generation itself. The single completion request counted at
  // the end shows that this first attempt never got as far as asking for texts.
  await service.planAnswer({ path: COUNTERS, status: 500 })
  await button(page, 'Generate').click()
  await alertOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(button(page, 'Use text')).toHaveCount(5)
  await page.keyboard.press('Escape')
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(remaining).toHaveText(String(before - 1))
  // With texts on show for the current choices the button is off. Picking another length further
  // down turns it on again.
  await expect(button(page, 'Generate')).toBeDisabled()

  // 101 uses are more than the allowance of 100, and the display must stop at 0 instead of showing
  // -1.
  const data = { aiCopiesAttemptsUsedThisMonth: 101, monthPublishedPostsByUser: 0 }
  await service.planAnswer({ path: COUNTERS, status: 200, body: { data } })
  await page.getByRole('radio', { name: 'Long' }).click()
  await button(page, 'Generate').click()
  await expect(alertOf(page)).toContainText('limited to 100 uses per month')
  await expect(remaining).toHaveText('0')
  expect(await service.requests(COMPLETION)).toHaveLength(1)
})

test('the assistant tells of a post that is too long for it, in place of a refusal', async ({ page }) => {
  await startPost(page)
  // 12 characters 900 times make 10800, above the limit of 10000. The text is still handed over
  // uncut, so the user can shorten it in the prompt.
  await paste(page, { 'text/plain': 'Our brunch. '.repeat(900) })
  await chooseOption(page, 'Text generator with AI')
  const prompt = topModal(page).getByRole('textbox')
  await expect(prompt).toHaveValue(/^Our brunch/)
  await expect(topModal(page).getByText('Max characters allowed 10000.')).toBeVisible()
  await expect(button(page, 'Generate')).toBeDisabled()

  await prompt.fill('Our brunch')
  await expect(topModal(page).getByText('Max characters allowed 10000.')).toBeHidden()
  await button(page, 'Generate').click()
  await expect(button(page, 'Use text')).toHaveCount(5)
})
