// @vitest-environment node
import { describe, expect, it } from 'vitest'
import { people } from '../../people.ts'
import { createDemoService } from '../../service.ts'
import type { WorldStart } from '../../world.ts'

/**
 * Only the fields that the tests read. Messages, comments and reviews are all read in this shape.
 */
interface Conversation {
  id: string
  status: string
  participants: { id: string; name?: string }[]
  messages: { text: string }[]
}

/**
 * Nine lists: three of messages, five of comments and one of reviews.
 */
const lists = [
  ...['facebook', 'instagram', 'twitter'].map(provider => `conversations?provider=${provider}`),
  ...['facebook', 'instagram', 'linkedin', 'youtube', 'tiktokBusiness'].map(
    provider => `post-comments?provider=${provider}`,
  ),
  'reviews?provider=gmb',
]

/** Marta, in a world of her own. */
async function begin(start: WorldStart = {}, blogId = 101) {
  const service = createDemoService()
  const control = (name: string, body: unknown) =>
    service.request(`/demo/${name}`, { method: 'POST', body: JSON.stringify(body) })
  // The reset comes before signing in, so that the token belongs to the world that `start`
  // describes.
  await control('reset', start)
  const signIn = await service.request(
    '/api/v2/settings/users/tokens?type=PRIVATE&code_challenge=' + '0'.repeat(64),
    {
      headers: { Authorization: `Basic ${btoa('marta:demo')}` },
    },
  )
  const { token } = ((await signIn.json()) as { data: { token: string } }).data
  // Adds `blogId` with whichever separator the path still needs. Without a body `JSON.stringify`
  // gives undefined, so a GET sends none.
  const ask = (path: string, method = 'GET', body?: object) =>
    service.request(`/api/v2/inbox/${path}${path.includes('?') ? '&' : '?'}blogId=${blogId}`, {
      method,
      body: JSON.stringify(body),
      headers: { 'X-QV-Auth': token },
    })
  // Doesn't look at the status, so a refused request shows up as missing data in the test that
  // asked.
  const read = async <T = Conversation[]>(path: string) =>
    ((await (await ask(path)).json()) as { data: T }).data
  const all = async () => (await Promise.all(lists.map(path => read(path)))).flat()
  // Fetches everything again at each call, so a test sees the conversation as it stands after its
  // last step.
  const ana = async () => (await all()).find(({ participants }) => participants[0]?.name === 'Ana Belmonte')!
  // The path must already carry a query, as `blogId` is always joined with `&`.
  const stats = async (path: string) =>
    service.request(`/api/stats/gmb/${path}&blogId=${blogId}`, { headers: { 'X-QV-Auth': token } })
  return { service, control, stats, ask, read, all, ana }
}

const now = '2026-03-10T12:00:00Z'

describe('the inbox', () => {
  it('lets customers write by themselves for half an hour, and thank for an answer', async () => {
    const { control, ask, all, ana } = await begin()
    // Counted before the clock moves, as the base for the total at the end.
    const before = (await all()).length
    expect(await ana()).toMatchObject({ status: 'READ' })

    // Twenty seconds are enough for Ana to write again, which turns her read conversation into a
    // pending one.
    await control('clock', { by: 20_000 })
    const { id: conversationId, participants, status } = await ana()
    expect(status).toBe('PENDING')
    const recipient = participants[0]!.id
    await ask('conversations', 'POST', { provider: 'INSTAGRAM', text: 'Yes', conversationId, recipient })
    // Resolved by hand, so that the later `PENDING` can only come from her thanks.
    await ask('status', 'PUT', {
      provider: 'instagram',
      conversationType: 'message',
      conversationId,
      status: 'RESOLVED',
    })
    expect(await ana()).toMatchObject({ status: 'RESOLVED' })

    await control('clock', { by: 10_000 })
    const thanked = await ana()
    expect(thanked.status).toBe('PENDING')
    // Messages come newest first, so her thanks stands before the answer it follows.
    expect(thanked.messages.slice(0, 2).map(({ text }) => text)).toEqual(['Thanks!', 'Yes'])

    await control('clock', { by: 86_400_000 })
    // A whole day adds just 32 conversations, which shows that the writing stops. Ana's thanks
    // isn't among them, because it joined her existing conversation.
    expect(await all()).toHaveLength(before + 32)
  })

  it('holds still under a standing clock, until a customer is made to write', async () => {
    const { control, all } = await begin({ now, seeds: ['full-inbox'] })
    await control('clock', { by: 3_600_000 })
    // Ids go through a set, so one that appeared twice would bring the size below 2000. The hour
    // that passed must add nothing.
    expect(new Set((await all()).map(({ id }) => id)).size).toBe(2000)
    // Names no conversation and so opens a new one, which makes 2001.
    await control('inbox', { blogId: 101, provider: 'YOUTUBE', text: 'First!' })
    expect(await all()).toHaveLength(2001)
  })

  // Each row spoils one field of an otherwise valid message, and the last value is the status
  // expected.
  it.each([
    ['an empty text', { text: ' ' }, 400],
    ['an address of the device', { attachment: 'blob:http://localhost/1' }, 400],
    ['another recipient', { recipient: '7' }, 400],
    ['a provider in small letters', { provider: 'instagram' }, 404],
  ])('refuses a message with %s', async (_case, wrong, status) => {
    const { ask, ana } = await begin({ now })
    const { id, participants } = await ana()
    const message = { provider: 'INSTAGRAM', text: 'Hi', conversationId: id, recipient: participants[0]!.id }
    // `wrong` is spread last so that it overrides the valid field. Everything else comes from
    // Ana's real conversation, which leaves the spoilt field as the only ground for refusal.
    expect((await ask('conversations', 'POST', { ...message, ...wrong })).status).toBe(status)
  })

  it("shares a review's answer with the analytics, both ways", async () => {
    const { ask, read, stats } = await begin({ now })
    const reviewId = (await read('reviews?provider=gmb'))[0]!.id
    await ask('reviews/replies', 'POST', { provider: 'GMB', text: 'Thanks', reviewId })
    // The analytics must know the answer given in the inbox. Its `created` is needed for replying
    // from that side.
    const review = (await (await stats(`reviewbyid?reviewname=${reviewId}`)).json()) as { created: number }
    expect(review).toMatchObject({
      replyComment: 'Thanks',
    })
    // The second answer goes in through the analytics and must replace the first one in the inbox.
    await stats(`review/reply?reviewname=${reviewId}&text=Gracias&created=${review.created}`)
    expect((await read('reviews?provider=gmb'))[0]).toMatchObject({ reply: { comment: 'Gracias' } })
  })

  it("opens the cinema's Instagram once Facebook is authorised again", async () => {
    const { service, read } = await begin({ now }, 402)
    const authorization = () => read('conversations/authorizations?provider=instagram')
    expect(await authorization()).toMatchObject({ allowAccessToMessages: false })
    // The body is the token in the form that the Facebook window posts. It reopens Instagram for
    // the brands that Marta may edit, this one among them.
    await service.request('/demo/facebook', { method: 'POST', body: `facebook-${people.marta.id}` })
    expect(await authorization()).toEqual({ missingScopes: [], allowAccessToMessages: true })
    expect(await read('conversations?provider=instagram')).not.toEqual([])
  })
})
