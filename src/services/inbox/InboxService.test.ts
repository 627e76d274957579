/*
 * Exercises the inbox service against the demo service, with clock, user and brand set anew before
 * each test. Loading is checked for the providers it asks, the order of its result, and what it
 * does with answers that fail, hold null or contain unreadable records. Sending uses a mocked
 * upload, so that a change of brand or a sign-out can fall in the middle of it. The recorded
 * requests then tell what went out.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getConversationLastMessageDate } from '@/services/inbox/helpers/inbox.helpers'
import { inboxService } from '@/services/inbox/InboxService'
import { AVAILABLE_FILTER_TYPES, type InboxConversation } from '@/services/inbox/models/Inbox'
import { mediaService } from '@/services/resource/MediaService'
import type { NetworkKey } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { useDemoService } from '@/test/service'

const service = useDemoService()
/**
 * The second argument plays the conversations of an earlier load, which stand in for a source that
 * fails.
 */
const load = (networks: NetworkKey[], loaded?: InboxConversation[]) =>
  inboxService.getFilteredConversations({ networks, types: [...AVAILABLE_FILTER_TYPES] }, loaded)
/**
 * Having a value is what makes the service upload it; its blob address must not reach a recipient.
 */
const photo = { src: 'blob:local', type: 'image', value: new File(['x'], 'a.jpg') } as const

beforeEach(async () => {
  await service.reset({ now: '2030-05-10T12:00:00Z' })
  await service.signIn('marta')
  statusManager.setCurrentBrand(aBrand())
})
afterEach(() => vi.restoreAllMocks())

it('asks only the providers that serve a type, and puts the newest first', async () => {
  const { result, errors } = await load(['facebook', 'tiktok', 'gmb'])
  const asked = (await service.requests('api/v2/inbox/*')).map(
    ({ path, query }) => `${path.split('/').at(-1)} ${new URLSearchParams(query).get('provider')}`,
  )
  // Three networks make four requests, since facebook serves both messages and comments. The
  // network tiktok is asked for under the provider name tiktokBusiness. Sorting makes the check
  // independent of the order in which the parallel requests arrive.
  expect(asked.sort()).toEqual([
    'conversations facebook',
    'post-comments facebook',
    'post-comments tiktokBusiness',
    'reviews gmb',
  ])
  const times = result.map(conversation => Number(getConversationLastMessageDate(conversation)))
  expect(times).toEqual(times.toSorted((a, b) => b - a))
  // All three kinds are present, so the order above was checked across sources and not just within
  // one.
  expect(new Set(result.map(({ type }) => type)).size).toBe(3)
  expect(errors.size).toBe(0)
})

// The second answer succeeds but has no data, which search treats as a failure.
it.each([{ status: 500 }, { status: 200, body: { notice: 'no list' } }])(
  'keeps what it had of a source that answers %j, and else reports it',
  async answer => {
    const { result: before } = await load(['tiktok', 'gmb'])
    // Two answers, one for each of the loads below.
    await service.planAnswer({ path: 'api/v2/inbox/post-comments', times: 2, ...answer })
    // No error is reported, because the earlier comments fill the gap.
    expect(await load(['tiktok', 'gmb'], before)).toEqual({ result: before, errors: new Map() })

    const { result, errors } = await load(['tiktok', 'gmb'])
    expect(result).toEqual(before.filter(({ type }) => type === 'REVIEW'))
    // The key names the provider and the type, not the network that was asked for.
    expect([...errors.keys()]).toEqual(['tiktokBusiness:comments'])
  },
)

it('takes null for an empty list, also in place of what it had', async () => {
  const { result: before } = await load(['gmb'])
  // Null counts as a successful answer with no entries. The earlier conversations are consulted
  // only after a failure, so they disappear.
  await service.planAnswer({ path: 'api/v2/inbox/reviews', status: 200, body: { data: null } })
  expect(await load(['gmb'], before)).toEqual({ result: [], errors: new Map() })
})

it('leaves out unreadable records and shows the others', async () => {
  const chat = {
    id: 'a',
    provider: 'FACEBOOK',
    self: 'us',
    participants: [null, { id: 'ann' }],
    messages: [null, { id: '1', from: 'ann', text: 'Hi' }],
  }
  const thread = { id: 'b', provider: 'FACEBOOK', root: { id: 'c', comments: [null, { id: 'd' }] } }
  // Of five records, the null, the one without a provider and the one without an id are dropped.
  // Within the two that stay, the null participants, messages and comments go as well.
  const data = [null, { ...chat, provider: undefined }, { ...chat, id: null }, chat, thread]
  await service.planAnswer({ path: 'api/v2/inbox/conversations', status: 200, body: { data } })
  // One type and one network make a single request, which gets the planned answer.
  const { result, errors } = await inboxService.getFilteredConversations({
    types: ['privateMessages'],
    networks: ['facebook'],
  })
  expect(errors.size).toBe(0)
  expect(result).toMatchObject([
    { id: 'a', participants: [{ id: 'ann' }], messages: [{ id: '1' }] },
    { id: 'b', post: { comments: [{ id: 'd' }] } },
  ])
})

it('gives a status only when the service has confirmed it', async () => {
  const [thread] = (await load(['tiktok'])).result
  // Planned for one request only: the first update gets KO and yields undefined, while the second
  // is confirmed by the demo service itself.
  await service.planAnswer({ path: 'api/v2/inbox/status', status: 200, body: { data: 'KO' } })
  expect(await inboxService.updateStatus(thread!, 'RESOLVED')).toBeUndefined()
  expect(await inboxService.updateStatus(thread!, 'RESOLVED')).toBe('RESOLVED')
  // Loaded again, because updateStatus leaves the conversation it was given unchanged.
  expect((await load(['tiktok'])).result[0]).toMatchObject({ id: thread!.id, status: 'RESOLVED' })
})

it('sends an attachment to the brand for which its upload began', async () => {
  vi.spyOn(mediaService, 'uploadFile').mockImplementation(async () => {
    // The brand changes to 102 during the upload. The default for brandId was evaluated when
    // sendComment was called, so the request must still carry 101.
    statusManager.setCurrentBrand(aBrand({ id: 102 }))
    return { url: 'https://files.test/a.jpg' }
  })
  await service.planAnswer({ path: 'api/v2/inbox/post-comments', status: 200, body: {} })
  await inboxService.sendComment('FACEBOOK', '', 'post', photo)
  expect(await service.requests('api/v2/inbox/*')).toMatchObject([
    { query: 'userId=1&blogId=101', body: { objectId: 'post', attachment: 'https://files.test/a.jpg' } },
  ])
})

// The first upload resolves without an address, which throws at once. The second gives one but
// clears the status data on the way, so the visit check after the upload throws.
it.each([
  ['gives no address', async () => undefined],
  [
    'outlasts the sign-in',
    async () => (statusManager.cleanStatusData(), { url: 'https://files.test/a.jpg' }),
  ],
])('sends nothing when the upload %s', async (_case, upload) => {
  vi.spyOn(mediaService, 'uploadFile').mockImplementation(upload)
  await expect(inboxService.sendMessage('FACEBOOK', 'Look', 'ann', '1', photo)).rejects.toThrow()
  // A rejection alone would not show that the message stayed unsent.
  expect(await service.requests('api/v2/inbox/*')).toEqual([])
})
