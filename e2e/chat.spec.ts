/*
 * Drives the inbox in a browser and checks what a chat does with replies, photos, strangers'
 * texts, long threads and the passing of time. The tests sign in with openAs, go in and out of a
 * chat with openChat and backToList, and steer the service where an answer has to fail, wait or
 * get lost. Such a plan is made before the tap that asks for the answer, and release lets a held
 * one go. At the end the recorded requests tell what reached the service, which the screen alone
 * can't show.
 */
import type { Page } from '@playwright/test'
import { samplePath } from '../demo/files/index.ts'
import { alertOf, closeAlert, expect, shiftClock, test } from './fixtures.ts'

const MESSAGES = 'api/v2/inbox/conversations'
const NOW = '2026-03-10T15:00:00+01:00'

const box = (page: Page) => page.getByRole('textbox', { name: 'Write an answer...' })
const thread = (page: Page) => page.getByRole('log')
/**
 * Resolved anew at each use, so after a reply it means the new bubble and not the one that was
 * last before.
 */
const lastBubble = (page: Page) => thread(page).locator('.bubble').last()
/**
 * An exact name keeps a short one like 'Send' from matching other buttons that merely contain it.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function openChat(page: Page, name: string) {
  await page.locator('ion-item-sliding', { hasText: name }).click()
  await expect(page.getByRole('heading', { name })).toBeVisible()
  // The heading can show while the list is still sliding out. Waiting for the list to be hidden
  // keeps the next step from acting in the middle of the change.
  await expect(page.locator('ion-item-sliding').first()).toBeHidden()
}

async function backToList(page: Page) {
  await tap(page, 'Back')
  // The CSS selector also counts a hidden thread, which getByRole would leave out. So this waits
  // until the chat is gone from the document, not just covered.
  await expect(page.locator('[role=log]')).toHaveCount(0)
  await expect(page.locator('ion-tab-bar')).toBeVisible()
}

test('a reply outlasts the way back and a failure, goes out once, and is there after a reload', async ({
  openAs,
  page,
  service,
  startAt,
}) => {
  await startAt(NOW)
  await openAs('marta', '/tabs/inbox')
  await openChat(page, 'José Antúnez')
  await expect(page.locator('ion-tab-bar')).toBeHidden()
  await box(page).fill('Whole beans are on their way.')
  await backToList(page)
  await openChat(page, 'José Antúnez')

  await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'slow', status: 400 })
  // The double click must send one reply. The count of posts at the end of the test would be 3
  // instead of 2 if both clicks went through.
  await page.getByRole('button', { name: 'Send' }).dblclick()
  await expect(lastBubble(page)).toHaveText('Whole beans are on their way.Sending...')
  await backToList(page)
  // The failure arrives while the list is open, so the alert has to reach the user outside the
  // chat. The bubble is then gone from the thread, and the text is found in the box again further
  // down.
  await service.release('slow')
  await closeAlert(page)
  await openChat(page, 'José Antúnez')
  await expect(thread(page)).not.toContainText('on their way')

  // A photo leaves the text alone, and one that failed waits in sight.
  await service.planAnswer({ path: 'api/utils/upload', status: 400 })
  await tap(page, 'Attach a photo or video')
  await expect(page.locator('ion-action-sheet')).toHaveText(/^Photos/)
  // The wait for the file chooser starts together with the tap, as the event could otherwise pass
  // before anyone listens.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, 'Photos')])
  await chooser.setFiles(samplePath('photo.png'))
  await closeAlert(page)
  await expect(box(page)).toHaveValue('Whole beans are on their way.')
  await expect(page.getByRole('button', { name: 'Remove' })).toBeVisible()
  // The box wasn't filled again: this sends the text kept since the failed attempt, together with
  // the photo that is still waiting. The upload was planned to fail once, so now it gets through.
  await tap(page, 'Send')
  await expect(lastBubble(page).locator('img')).toHaveAttribute('src', /uploads/)
  await expect(lastBubble(page).locator('.time')).toBeInViewport()
  await tap(page, 'Mark as resolved')
  await tap(page, 'Mark as unresolved')
  await expect(page.getByRole('button', { name: 'Mark as resolved' })).toBeVisible()

  await page.reload()
  await expect(page).toHaveURL(/tabs\/inbox$/)
  await openChat(page, 'José Antúnez')
  await expect(lastBubble(page)).toContainText('Whole beans are on their way.')
  await lastBubble(page).getByRole('button', { name: 'Multimedia' }).click()
  await expect(page.locator('ion-modal img')).toBeVisible()
  // One post is the refused reply, the other the one sent with the photo.
  expect(await service.posted(MESSAGES)).toHaveLength(2)
  const statuses = (await service.requests('api/v2/inbox/status')).map(({ body }) => body)
  // The match also fixes length and order. The chat was opened three times before it was resolved,
  // yet one READ stands there, and marking it unresolved and opening it again after the reload add
  // just one more.
  expect(statuses).toMatchObject([{ status: 'READ' }, { status: 'RESOLVED' }, { status: 'READ' }])
})

test('a reply whose answer was lost is no error, and never goes out in two versions', async ({
  openAs,
  page,
  service,
  startAt,
}) => {
  await startAt(NOW)
  await openAs('marta', '/tabs/inbox')
  await openChat(page, 'José Antúnez')
  // Takes the last part of the address up to the '::', so an ending like 'abc::def' would give
  // 'abc'. The customer's message below needs this id to land in the same conversation.
  const [conversationId] = page.url().split('/').at(-1)!.split('::')

  // The reply is carried out but its answer is cut off, so to the page it looks like a failed
  // request although the service has the text.
  await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'slow', cut: true, carriedOut: true })
  await box(page).fill('Yes, at nine.')
  await tap(page, 'Send')
  await expect(lastBubble(page)).toContainText('Sending...')
  await service.customerWrites({ blogId: 101, provider: 'FACEBOOK', conversationId, text: 'Hello?' })
  await service.release('slow')
  // A digit right after the text means that a time has taken the place of 'Sending...'. The
  // customer's message came in between, and still the reply has to be the last bubble, with no
  // alert and an empty box.
  await expect(lastBubble(page)).toHaveText(/^Yes, at nine\.\d/)
  await expect(box(page)).toHaveValue('')

  // Now the conversation can't be read, either.
  await service.planAnswer({ path: MESSAGES, method: 'POST', status: 504, carriedOut: true })
  // Without this the page could read the conversation and find the reply there, as in the first
  // half. With both requests failing it can't know, so it says so and keeps the text.
  await service.planAnswer({ path: MESSAGES, method: 'GET', status: 500 })
  await box(page).fill('See you then')
  await tap(page, 'Send')
  await expect(alertOf(page)).toContainText("We couldn't confirm whether your reply has arrived.")
  await closeAlert(page)
  await expect(box(page)).toHaveValue('See you then')
  // The changed text must not go out beside the first one. Send now reports the earlier version as
  // sent, leaves the new text in the box and posts nothing, so the count stays at 2: 'Yes, at
  // nine.' and 'See you then'.
  await box(page).fill('See you there')
  await tap(page, 'Send')
  await expect(alertOf(page)).toContainText('Already sent')
  await closeAlert(page)
  await expect(box(page)).toHaveValue('See you there')
  await expect(lastBubble(page)).toContainText('See you then')
  expect(await service.posted(MESSAGES)).toHaveLength(2)
})

test("strangers' texts and addresses run nothing, and a review's answer is replaced only on request", async ({
  openAs,
  page,
  service,
  startAt,
}) => {
  await startAt(NOW, ['odd-records'])
  await service.customerWrites({ blogId: 101, provider: 'GMB', from: 'Rita Reviewer', text: 'Lovely' })
  await openAs('marta', '/tabs/inbox')
  await openChat(page, '<b>Tom & Jerry</b>')
  // The tags are expected as visible characters, which holds only if the text was never parsed as
  // markup.
  await expect(thread(page)).toContainText('<b>2 < 3</b> & {braces}')
  const links = thread(page).locator('a[target=_blank]')
  // The attribute is read as it was written; the href property would add a slash to the second
  // address. The full list also proves that nothing else in the thread became such a link.
  expect(await links.evaluateAll(all => all.map(link => link.getAttribute('href')))).toEqual([
    'https://example.com/menu?a=1&b=2',
    'https://example.org',
  ])
  await backToList(page)

  await openChat(page, 'Mia Media')
  await expect(thread(page).getByText('Media failed to load')).toHaveCount(2)
  await expect(thread(page).getByRole('button', { name: 'Play video' })).toHaveCount(1)
  await expect(thread(page)).not.toContainText('held back')
  await backToList(page)

  await openChat(page, 'Eve Stranger')
  // Waits for the thread's text first, because a count of no links would also pass on a thread
  // that isn't drawn yet.
  await expect(thread(page)).toContainText('Post reply')
  await expect(thread(page).getByRole('link')).toHaveCount(0)
  await backToList(page)

  await openChat(page, 'Rita Reviewer')
  // The first text goes out at once. The second meets an answer that already exists, so its Send
  // opens a sheet that asks.
  for (const text of ['Thank you', 'Thank you, Rita']) {
    await box(page).fill(text)
    await tap(page, 'Send')
  }
  await tap(page, 'Cancel')
  await expect(page.locator('ion-action-sheet')).toHaveCount(0)
  // Cancel left the text in the box, so Send can be tapped again without filling it. Two posts in
  // the end, the first answer and the confirmed replacement, show that the cancelled round sent
  // nothing.
  await tap(page, 'Send')
  await tap(page, 'Replace review comment')
  await expect(thread(page).locator('.bubble')).toHaveText([/4 \/ 5.*Lovely/, /^Thank you, Rita\d/])
  expect(await service.posted('api/v2/inbox/reviews/replies')).toHaveLength(2)
})

test('a chat of thousands opens at its newest message, and older ones come above without a jump', async ({
  openAs,
  page,
  service,
}) => {
  // Newest first, one hour apart: age 0 is 'Message 2000' and age 1999 is 'Message 1'. Odd ages
  // are the brand's own messages.
  const messages = Array.from({ length: 2000 }, (_, age) => ({
    id: String(age),
    from: age % 2 ? 'us' : 'ann',
    status: 'NEW',
    text: `Message ${2000 - age}`,
    publicationDateTime: new Date(Date.now() - age * 3_600_000),
  }))
  const participants = [{ id: 'ann', name: 'Ann Long' }]
  const data = [{ id: 'long', provider: 'FACEBOOK', self: 'us', status: 'READ', participants, messages }]
  const query = { provider: 'facebook' }
  // One plan serves up to nine reads, since the chat may be read more than once. Its body never
  // gains the reply sent below, so that bubble can't come from here.
  await service.planAnswer({ path: MESSAGES, method: 'GET', query, times: 9, status: 200, body: { data } })
  await service.planAnswer({ path: MESSAGES, method: 'POST', status: 200, body: { data: 'OK' } })
  await openAs('marta', '/tabs/inbox')
  await openChat(page, 'Ann Long')
  await expect(lastBubble(page)).toContainText('Message 2000')
  await expect(lastBubble(page)).toBeInViewport()
  const bubbles = thread(page).locator('.bubble')
  const drawn = await bubbles.count()
  // Only part of the 2000 messages may be in the document at first; the rest is drawn on scrolling
  // up.
  expect(drawn).toBeLessThan(200)

  // As in WebKit.
  await page.addStyleTag({ content: 'ion-content::part(scroll) { overflow-anchor: none }' })
  // The view grows, which scrolls it, and the thread grows before the page hears of that.
  await thread(page).evaluate(log => {
    const content = log.closest('ion-content')!
    content.parentElement!.querySelector('ion-header')!.style.display = 'none'
    // Reading the box forces a layout, so the larger view takes effect before the paragraph goes
    // in. Otherwise both changes would be laid out as one.
    content.getBoundingClientRect()
    log.prepend(Object.assign(document.createElement('p'), { style: 'height: 500px' }))
  })
  await expect(thread(page).locator('> p')).toBeAttached()
  await expect(lastBubble(page)).toBeInViewport({ ratio: 1 })

  // A handle stays with this one element. The locator would move on to another bubble as soon as
  // older ones are put before it, and the comparison would be between two different bubbles.
  const oldest = (await bubbles.first().elementHandle())!
  await oldest.scrollIntoViewIfNeeded()
  const place = () =>
    oldest.evaluate(
      bubble =>
        bubble.getBoundingClientRect().top - bubble.closest('ion-content')!.getBoundingClientRect().top,
    )
  const before = await place()
  await expect.poll(() => bubbles.count()).toBeGreaterThan(drawn)
  // Older bubbles above would push this one down by their height unless the scroll position makes
  // up for it. Less than 2 pixels allows for rounding.
  expect(Math.abs((await place()) - before)).toBeLessThan(2)

  await box(page).fill('Good to hear')
  await tap(page, 'Send')
  await expect(lastBubble(page)).toHaveText(/^Good to hear\d/)
  await expect(lastBubble(page)).toBeInViewport({ ratio: 1 })

  // Within a size container WebKit would lay the thread out while a sent reply changes, and leave its end.
  const containers = await page
    .locator(':has([role=log])')
    .evaluateAll(all => all.map(each => getComputedStyle(each).containerType))
  // Comparing sets checks each ancestor at once, and it also fails if the selector found none.
  expect(new Set(containers)).toEqual(new Set(['normal']))
})

test("a chat left open over midnight doesn't go on calling yesterday today", async ({
  openAs,
  page,
  startAt,
}) => {
  await startAt(NOW)
  await openAs('marta', '/tabs/inbox')
  await openChat(page, 'José Antúnez')
  const latestDay = thread(page).getByRole('heading').last()
  await expect(latestDay).toHaveText('Today')
  // Moves the page's clock from 15:00 to 15:00 on the next day, with no reload, so the open chat
  // has to rename the heading by itself.
  await page.evaluate(shiftClock, 24 * 3_600_000)
  await expect(latestDay).toHaveText('Yesterday')
})

test('a browser asks before a reload takes a half-written reply along', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/inbox')
  await openChat(page, 'José Antúnez')
  await box(page).fill('Whole beans are')
  const question = page.waitForEvent('dialog')
  // Not awaited here: the reload can't finish before the question is answered, and the answer
  // comes two lines below. Awaiting it at once would hang the test.
  const reload = page.reload()
  expect((await question).type()).toBe('beforeunload')
  await (await question).accept()
  await reload
})

test.describe('on a phone', () => {
  test.use({ platform: 'android' })

  test('a chat left open does not show under the brand that a link has led to', async ({
    openAs,
    page,
    phone,
    remember,
  }) => {
    await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
    await openAs('marta', '/tabs/inbox')
    await openChat(page, 'José Antúnez')
    await phone.openLink('https://app.quorvella.example/planner?blogId=107')
    await expect(page).toHaveURL(/scheduler/)
    await expect(page.locator('ion-loading')).toHaveCount(0)
    await page.getByRole('tab', { name: 'Inbox' }).click()
    await expect(page).toHaveURL(/tabs\/inbox$/)
    // The text must be absent, not just hidden, so a chat or list entry kept in the background
    // from the former brand would fail this.
    await expect(page.getByText('José Antúnez')).toHaveCount(0)

    // This brand may only be read.
    await openChat(page, 'Hannah Fischer')
    await expect(box(page)).toHaveCount(0)
    await backToList(page)
  })
})
