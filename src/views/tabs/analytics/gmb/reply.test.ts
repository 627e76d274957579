/*
 * Checks the reply dialog for reviews against a demo service, with the dialogs replaced by mocks
 * that answer as a user would. Each test queues its answers, taps a review and then compares the
 * result, the requests sent, the stored reply and the list's own row. Before each test the mocks
 * are emptied and the rows are loaded anew.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { TableData } from '@/services/analytics/common/table/models'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { accountService } from '@/services/settings/account/AccountService'
import { stgBlogId } from '@/store/StorageManager'
import { isAskedBeforeReload } from '@/test/reload'
import { useDemoService } from '@/test/service'
import { openAlert, openToast } from '@/utils/overlays/dialogs'
import { editOrCreateReply } from './reply'

// Just the two functions that show something are replaced; the rest, such as cancelButton, stays
// real.
vi.mock('@/utils/overlays/dialogs', async original => ({
  ...(await original<object>()),
  openAlert: vi.fn(),
  openToast: vi.fn(),
}))

const service = useDemoService()
let open: TableData
let answered: TableData

beforeEach(async () => {
  // Also drops answers that were queued but never used, as in the case of the review that is gone,
  // where no dialog opens.
  vi.resetAllMocks()
  await service.signIn('marta')
  const rows = await gmbService.getReviews({ start: new Date(2000, 0), end: new Date(2100, 0) }, 'UTC')
  // The demo data has to hold at least one review of each kind.
  open = rows.find(row => !row.metrics.replied)!
  answered = rows.find(row => row.metrics.replied)!
})

const tap = (row: TableData, isShown = () => true) => editOrCreateReply({ row, brandId: 101, isShown })
/**
 * Answers queue up, so a second dialog in the same test gets the second one.
 */
const choose = (role: string, message = '') =>
  vi.mocked(openAlert).mockResolvedValueOnce({ role, data: { values: { message } } })
/**
 * The star covers both saving and removing.
 */
const writes = () => service.requests('api/stats/gmb/review/reply*')

it('sends the text as typed, once, for the brand of the tap', async () => {
  const message = ' Thanks & see you?\n100% '
  choose('confirm', message)
  // The current brand is now 107, yet the tap carries 101 and the reply has to go there.
  await stgBlogId.set(107)
  // The second tap comes while the first still runs, so it yields undefined and sends nothing.
  expect(await Promise.all([tap(open), tap(open)])).toEqual([true, undefined])
  expect(await writes()).toHaveLength(1)
  expect(await gmbService.getReview(String(open.id), 101)).toMatchObject({
    replied: true,
    replyText: message,
  })
})

// A text of blanks counts as no text, even when it is confirmed.
it.each([
  ['confirm', ' \n'],
  ['cancel', 'Thanks'],
  ['backdrop', 'Thanks'],
])('changes nothing after %s with %j', async (role, message) => {
  choose(role, message)
  expect(await tap(answered)).toBe(false)
  expect(await writes()).toEqual([])
  expect(answered.metrics.replied).toBe(1)
})

// The first case fails while the review is loaded, as the answer has no review in it, so no dialog
// opens. The second fails after the dialog. Both end in the same toast.
it.each([
  ['gone', { path: 'api/stats/gmb/reviewbyid', status: 200 }, 0],
  ['not removed', { path: 'api/stats/gmb/review/reply/remove', status: 500 }, 1],
])('tells of a review that is %s, and leaves its row', async (_case, answer, dialogs) => {
  await service.planAnswer(answer)
  choose('destructive')
  expect(await tap(answered)).toBeUndefined()
  expect(openAlert).toHaveBeenCalledTimes(dialogs)
  expect(openToast).toHaveBeenCalledExactlyOnceWith('There was an error loading the review', 'danger')
  expect(answered.metrics.replied).toBe(1)
})

// The change is carried out but its answer is cut off; the row must still follow what was stored.
it.each([
  ['confirm', 'reply', 'Thanks', 1],
  ['destructive', 'reply/remove', undefined, 0],
])('a lost answer to %s is no failure', async (role, path, replyText, replied) => {
  await service.planAnswer({ path: `api/stats/gmb/review/${path}`, cut: true, carriedOut: true })
  choose(role, 'Thanks')
  expect(await tap(answered)).toBe(true)
  expect(openToast).not.toHaveBeenCalled()
  expect(answered.metrics.replied).toBe(replied)
  expect((await gmbService.getReview(String(answered.id), 101)).replyText).toBe(replyText)
})

// The row counts as answered in both cases, since the other answer exists whether or not it is
// replaced.
it.each([
  ['cancel', false, 'From the inbox'],
  ['destructive', true, 'Thanks'],
])('shows an answer that came meanwhile, and after %s replaces it: %s', async (role, replaces, replyText) => {
  const id = String(open.id)
  // Queued before choose, so it plays the first dialog, and the other answer arrives while that is
  // open. The role given to choose then answers the question about replacing.
  vi.mocked(openAlert).mockImplementationOnce(async () => {
    await gmbService.updateReply(id, open.date!.getTime(), 'From the inbox', 101)
    return { role: 'confirm', data: { values: { message: 'Thanks' } } }
  })
  choose(role)
  expect(await tap(open)).toBe(replaces)
  expect(vi.mocked(openAlert).mock.lastCall![2]).toContain('From the inbox')
  expect((await gmbService.getReview(id, 101)).replyText).toBe(replyText)
  expect(open.metrics.replied).toBe(1)
})

// Instead of removing the unseen answer, the dialog opens again with it, and cancelling there
// keeps it.
it('removes no answer that came while the dialog showed another', async () => {
  const id = String(answered.id)
  vi.mocked(openAlert).mockImplementationOnce(async () => {
    await gmbService.updateReply(id, answered.date!.getTime(), 'From the inbox', 101)
    return { role: 'destructive' }
  })
  choose('cancel')
  expect(await tap(answered)).toBe(false)
  expect(vi.mocked(openAlert).mock.lastCall![5]).toMatchObject([{ value: 'From the inbox' }])
  expect((await gmbService.getReview(id, 101)).replyText).toBe('From the inbox')
})

// The rows are given as functions because this table is built before beforeEach has filled the
// variables.
it.each([
  ['confirm', () => open, { status: 500 }, 1],
  ['destructive', () => answered, { status: 200 }, 0],
])('sends what %s asks for when nothing is known of the review', async (role, row, answer, replied) => {
  vi.mocked(openAlert).mockImplementationOnce(async () => {
    // Planned only once the dialog is open, so that the look-up before it still succeeds and the
    // one after it fails.
    await service.planAnswer({ path: 'api/stats/gmb/reviewbyid', ...answer })
    return { role, data: { values: { message: 'Thanks' } } }
  })
  expect(await tap(row())).toBe(true)
  expect(row().metrics.replied).toBe(replied)
})

it('opens no dialog for a review that was closed while it loaded', async () => {
  await tap(answered, () => false)
  expect(openAlert).not.toHaveBeenCalled()
})

it('keeps a text that the end of the session interrupts, for its user only', async () => {
  const signIn = async (username: string) => {
    await service.signIn(username)
    await accountService.loadAccount()
  }
  // Plays the typing through the field's own onInput. An empty draft asks for no confirmation
  // before a reload, a filled one does. The session then ends with the dialog still open.
  const typeUntilSignOut: typeof openAlert = async (...[, , , , , inputs]) => {
    for (const value of ['', 'Thanks']) {
      const target = Object.assign(document.createElement('textarea'), { value })
      inputs![0]!.attributes!.onInput!({ target } as never)
      expect(isAskedBeforeReload()).toBe(value !== '')
    }
    accountService.logout()
    return { role: undefined }
  }
  await signIn('marta')
  vi.mocked(openAlert).mockImplementationOnce(typeUntilSignOut)
  await tap(open)
  for (const username of ['agata', 'marta']) {
    await signIn(username)
    // Holds for the other user too, since the drafts of all users count.
    expect(isAskedBeforeReload()).toBe(true)
    choose('backdrop')
    await tap(open)
  }
  // First there was nothing to offer, then nothing for the other user, and at last the first
  // user's own text. The draft outlives this test, so one added below it may find it.
  const offered = vi.mocked(openAlert).mock.calls.map(([, , , , , inputs]) => inputs![0]!.value)
  expect(offered).toEqual([undefined, undefined, 'Thanks'])
})
