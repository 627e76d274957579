/*
 * Runs `useInbox` in a bare Vue app, with the service's answers and the clock in the tests' hands.
 * The set-up signs in, picks a brand and opens the list, so one load has been made before a test
 * begins. From there the tests change route, brand or filter, raise inbox events or let time pass,
 * and often hold an answer back to see what becomes of it when it arrives late.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type App, createApp } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { currentRoute } from '@/router/navigation'
import { inboxService } from '@/services/inbox/InboxService'
import type { InboxConversation, InboxConversationsResult } from '@/services/inbox/models/Inbox'
import { accountService } from '@/services/settings/account/AccountService'
import { FACEBOOK, LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand, NetworkConnection } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { stgInboxFilterNetworks, stgInboxFilterTypes } from '@/store/StorageManager'
import { aBrand, anAccount } from '@/test/builders'
import { closeAllOverlays } from '@/utils/overlays/closing'
import { openToast } from '@/utils/overlays/dialogs'
import { openModal } from '@/utils/overlays/modals'
import { dispatchInboxEvent } from './inbox-events'
import { useInbox } from './useInbox'

vi.mock('@/services/inbox/InboxService')
vi.mock('@/services/settings/account/AccountService')
vi.mock('@/utils/overlays/dialogs')
vi.mock('@/utils/overlays/modals')

const LIST = '/tabs/inbox'
const CHAT = '/tabs/inbox/a::FACEBOOK'
const ELSEWHERE = '/tabs/settings'
const PERIOD = 30_000

const loads = vi.mocked(inboxService).getFilteredConversations
/**
 * The extra 10 ms let timers of zero length run too, such as the pause before rows are shown.
 * Pending promises settle on the way.
 */
const wait = (ms = 0) => vi.advanceTimersByTimeAsync(ms + 10)
/**
 * A personal LinkedIn profile counts as lacking access whatever the authorizations say, so
 * requests normally name only Facebook.
 */
const connections = [{ network: FACEBOOK }, { network: LINKED_IN, kind: 'personal' }] as NetworkConnection[]
/**
 * The id doubles as the participant's name, which lets a search find a conversation by it.
 */
const chats = (...names: string[]): InboxConversationsResult => ({
  result: names.map((id): InboxConversation => ({
    id,
    provider: 'FACEBOOK',
    type: 'CHAT',
    status: 'PENDING',
    self: 'us',
    participants: [{ id, name: id }],
  })),
  errors: new Map(),
})

let app: App
/**
 * Ionic keeps a component's view hooks in arrays on its public instance, which is what `mount`
 * returns. No router outlet runs here, so `go` calls them itself.
 */
let hooks: Record<string, (() => void)[]>
let inbox: ReturnType<typeof useInbox>
const ids = () => inbox.rows.value.map(({ id }) => id)

/**
 * The route changes before the hooks run, so they already see the new place. Opening a chat also
 * counts as leaving the list's view.
 */
function go(path: string) {
  currentRoute.value = { path } as RouteLocationNormalizedLoaded
  for (const hook of hooks[path === LIST ? 'onIonViewWillEnter' : 'onIonViewDidLeave']!) hook()
  return wait()
}

function pickBrand(fields: Partial<Brand>) {
  statusManager.setCurrentBrand(aBrand({ connections, ...fields }))
  return wait()
}

/** The test gives its answer by hand. */
function holdNextLoad() {
  let answer!: (result: InboxConversationsResult) => void
  loads.mockReturnValueOnce(
    new Promise(resolve => {
      // The promise runs this at once, so `answer` is set before the function returns. Only the
      // next load is held; later ones get the usual answer.
      answer = resolve
    }),
  )
  // Hands back the wait, so that awaiting the answer also awaits what the list makes of it.
  return (result: InboxConversationsResult) => (answer(result), wait())
}

async function startSlowRefresh() {
  const answer = holdNextLoad()
  await wait(PERIOD)
  return answer
}

beforeEach(async () => {
  vi.useFakeTimers()
  // Takes away the answers set by earlier tests, so the defaults below have to come after it.
  vi.resetAllMocks()
  localStorage.clear()
  loads.mockImplementation(async () => chats('a', 'b'))
  vi.mocked(inboxService).getAuthorizations.mockResolvedValue({})
  // Echoing the status counts as the service's consent; an empty answer would leave the record as
  // it was.
  vi.mocked(inboxService).updateStatus.mockImplementation(async (_conversation, status) => status)
  await statusManager.setCurrentAccount(anAccount())
  await pickBrand({})
  app = createApp({
    setup() {
      inbox = useInbox()
      return () => null
    },
  })
  hooks = app.mount(document.createElement('div')) as unknown as typeof hooks
  await go(LIST)
})
afterEach(() => {
  app.unmount()
  vi.useRealTimers()
})

it("never shows a brand's conversations under the next one, nor offers them in place of a failed request", async () => {
  const answer = await startSlowRefresh()
  loads.mockResolvedValueOnce(chats('other'))
  await pickBrand({ id: 102 })
  // The second argument is what was loaded before. It has to be empty here, or the former brand's
  // records could stand in for a failed request.
  expect(loads.mock.lastCall![1]).toEqual([])
  await answer(chats('late'))
  expect(ids()).toEqual(['other'])

  await go(CHAT)
  await pickBrand({})
  expect(ids()).toEqual([])
  await go(LIST)
  expect(ids()).toEqual(['a', 'b'])
})

it.each([
  ['the tab is left', () => go(ELSEWHERE)],
  ['the list is destroyed', () => app.unmount()],
  ['the user signs out', () => statusManager.cleanStatusData()],
])('ends a refresh and starts no other once %s', async (_case, leave) => {
  const answer = await startSlowRefresh()
  await leave()
  // One failure among several requests would raise a toast if this answer still counted.
  await answer({ result: [], errors: new Map([['gmb:reviews', 'down']]) })
  await wait(3 * PERIOD)
  // The set-up's load and the held one.
  expect(loads).toHaveBeenCalledTimes(2)
  expect(openToast).not.toHaveBeenCalled()
})

it.each([
  ['names what failed beside what came', ['comments'], 1],
  ['leaves it to the empty list to tell that everything failed', ['privateMessages', 'comments'], 0],
] as const)('%s', async (_case, failed, toasts) => {
  // Facebook is asked for two of the types. One failure of two raises a toast; two of two with an
  // empty result raise none, though `failed` is true in both cases.
  const errors = new Map(failed.map(type => [`facebook:${type}` as const, 'down']))
  loads.mockResolvedValueOnce({ result: [], errors })
  await wait(PERIOD)
  expect(inbox.failed.value).toBe(true)
  expect(openToast).toHaveBeenCalledTimes(toasts)
})

it('refreshes under a chat only after a reply, never during one, and not beyond the tab', async () => {
  const answer = await startSlowRefresh()
  await go(CHAT)
  // Two replies begin and one ends, so one is still on its way. The held answer is dropped, and
  // two more periods bring no third load.
  for (const polling of [false, false, true]) dispatchInboxEvent('handlePolling', { polling })
  await answer(chats('without the reply'))
  await wait(2 * PERIOD)
  expect([ids(), loads.mock.calls.length]).toEqual([['a', 'b'], 2])
  // Plain events carry no detail, and listeners get an empty object instead. Here that ends the
  // second reply, after which the next period refreshes again.
  for (const name of ['handlePolling', 'updateConversationStatus']) window.dispatchEvent(new Event(name))
  await wait(PERIOD)
  expect(loads).toHaveBeenCalledTimes(3)

  await go(LIST)
  await go(CHAT)
  await wait(2 * PERIOD)
  // This reply would permit a refresh under the chat, but leaving the tab comes before the period
  // is over.
  dispatchInboxEvent('handlePolling', { polling: false })
  dispatchInboxEvent('handlePolling', { polling: true })
  await go(ELSEWHERE)
  await wait(2 * PERIOD)
  expect(loads).toHaveBeenCalledTimes(3)
})

it.each([
  ['the tab is opened again', () => go(ELSEWHERE).then(() => go(LIST))],
  ['a search begins', () => (void inbox.search('reply'), wait())],
])('keeps a reply that arrives while the list loads because %s', async (_case, startLoad) => {
  // The reply is under way before the load starts and ends before its answer, so that answer can't
  // be relied on to contain it. Both names contain "reply", so the search itself hides neither.
  dispatchInboxEvent('handlePolling', { polling: false })
  const answer = holdNextLoad()
  await startLoad()
  loads.mockResolvedValue(chats('with the reply'))
  dispatchInboxEvent('handlePolling', { polling: true })
  await answer(chats('without the reply'))
  expect(ids()).not.toContain('without the reply')
  await wait(PERIOD)
  expect(ids()).toEqual(['with the reply'])
})

it('keeps a resolved row until the next refresh, whose older answer does not bring it back', async () => {
  const answer = await startSlowRefresh()
  // Only the first update fails: `a` stays pending, while `b` is resolved and keeps its row.
  vi.mocked(inboxService).updateStatus.mockRejectedValueOnce(new Error('down'))
  for (const row of inbox.rows.value) await inbox.changeStatus(row, 'RESOLVED')
  expect(inbox.rows.value.map(({ status }) => status)).toEqual(['PENDING', 'RESOLVED'])
  // This answer still calls `b` pending. The status confirmed since the load began wins, and the
  // default filter for unresolved conversations then leaves `b` out.
  await answer(chats('a', 'b'))
  expect(ids()).toEqual(['a'])
})

it('sends a status that waits for an earlier one also after a change of brand, but not after a sign-out', async () => {
  const updates = vi.mocked(inboxService).updateStatus
  const [first, second] = inbox.rows.value
  const answers = [first!, second!].map(row => {
    let answer!: (status: 'READ') => void
    updates.mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
    // READ goes out at once and takes the held answer; RESOLVED waits in line behind it. Two rows
    // make two calls so far.
    for (const status of ['READ', 'RESOLVED'] as const) void inbox.changeStatus(row, status)
    return answer
  })
  await pickBrand({ id: 102 })
  answers[0]!('READ')
  await wait()
  // The third call still names brand 101, where the change was made, although 102 is the current
  // one.
  expect(updates.mock.lastCall).toEqual([first, 'RESOLVED', 101])

  statusManager.cleanStatusData()
  answers[1]!('READ')
  await wait()
  expect(updates).toHaveBeenCalledTimes(3)
})

it('leaves a search behind on the way back from a chat, without a request', async () => {
  void inbox.search('B')
  await wait()
  expect(ids()).toEqual(['b'])
  // Zeroes the calls but keeps the answers, so any request on the way to the chat and back would
  // show.
  loads.mockClear()
  await go(CHAT)
  await go(LIST)
  expect(ids()).toEqual(['a', 'b'])
  expect(loads).not.toHaveBeenCalled()
})

it('leaves out what a remembered filter names and the app does not know', async () => {
  await go(ELSEWHERE)
  // The cast gets an unknown type past the compiler. It is stored while the tab is closed, as the
  // filter is read on the way in.
  await stgInboxFilterTypes.set({ 101: ['comments', 'calls' as 'comments'] })
  await go(LIST)
  expect([inbox.phase.value, inbox.filter.value.types]).toEqual(['ready', ['comments']])
})

it('tells of a lacking network until the user has closed that, and again when it is picked', async () => {
  // The first notice is closed by the app, not by the user, so it isn't remembered and comes
  // again. The second ends normally, and the last visit opens none: two in all.
  vi.mocked(openModal).mockClear().mockImplementationOnce(closeAllOverlays)
  await pickBrand({ id: 102 })
  for (const path of [ELSEWHERE, LIST, ELSEWHERE, LIST]) await go(path)
  expect(openModal).toHaveBeenCalledTimes(2)
  expect(loads.mock.lastCall![0].networks).toEqual(['facebook'])

  void inbox.saveFilter({ networks: ['facebook', 'linkedin'], types: [], status: 'all' })
  await wait()
  expect(loads.mock.lastCall![0].networks).toEqual(['facebook', 'linkedin'])
  expect(openModal).toHaveBeenCalledTimes(3)
  // The request named both networks, but the lacking one is left out of what is remembered.
  expect(await stgInboxFilterNetworks.get()).toEqual({ 102: ['facebook'] })
  void inbox.saveFilter()
  await wait()
  expect([await stgInboxFilterNetworks.get(), inbox.isFiltered.value]).toEqual([undefined, false])
})

it("judges nothing by a brand's short record, and fetches the full one", async () => {
  // The first attempt fails, so no check of the networks is made and no notice opens. The retry
  // puts the full brand in place, and the list loads from that.
  vi.mocked(accountService)
    .reloadCurrentBrand.mockRejectedValueOnce(new Error('down'))
    .mockImplementationOnce(async () => void pickBrand({ id: 102 }))
  vi.mocked(openModal).mockClear()
  await pickBrand({ id: 102, authorizations: undefined })
  expect(inbox.phase.value).toBe('failed')
  expect(openModal).not.toHaveBeenCalled()
  await inbox.retry()
  await wait()
  expect(ids()).toEqual(['a', 'b'])
})
