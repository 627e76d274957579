/** Private messages, comments and reviews. A provider is spelled in three ways, and each endpoint takes only its own. */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import type { DemoBrand } from '../../brands.ts'
import { bodyOf } from '../../fields.ts'
import { topicOf } from '../analytics/captions.ts'
import { clip } from '../media/drawn.ts'
import { subjectOf } from '../media/names.ts'
import { serve } from '../media/serve.ts'
import { storedAt } from '../media/storage.ts'
import { addReview, findReview, replyTo } from '../reviews.ts'
import { CLIPS, threadOf } from './outline.ts'
import type { Outline } from './outline.ts'
import { reviewRecordsOf, reviewStatusesOf } from './reviews.ts'
import { isLively, THANKS } from './script.ts'
import {
  customer,
  customersOf,
  entriesUntil,
  heardUntil,
  kindOf,
  providers,
  recordOf,
  rootIdOf,
  selfOf,
  statuses,
} from './thread.ts'
import type { Kind, Provider, Status } from './thread.ts'
import { threadsOf, write } from './threads.ts'

/** What a customer writes. Without a conversation it begins one: a private one where the network has them. */
export interface IncomingMessage {
  blogId: number
  provider: Provider
  conversationId?: string
  text: string
  /** The customer's name. */
  from?: string
}

/**
 * One shape serves the bodies of three endpoints, and each finds its target by another field: a
 * private message by conversationId and recipient, a comment by objectId, an answer to a review by
 * reviewId. Only text and attachment mean the same to all three.
 */
interface Reply {
  provider: string
  text: string
  attachment: string
  recipient: string
  conversationId: string
  objectId: string
  reviewId: string
}

const PATH = '/api/v2/inbox'

/**
 * TIKTOKBUSINESS is 'tiktokBusiness' to the listing endpoints, stays as it is in the bodies of
 * replies, and is 'tiktokbusiness' to the authorizations and the status endpoint.
 */
const spellings = {
  list: (provider: string) => (provider === 'TIKTOKBUSINESS' ? 'tiktokBusiness' : provider.toLowerCase()),
  record: (provider: string) => provider,
  small: (provider: string) => provider.toLowerCase(),
}

/**
 * Spells every known provider in the asked way and compares exactly, so a missing name or one in
 * another endpoint's spelling finds nothing. With a kind, the network must also have it: 'twitter'
 * with 'comment' gives undefined, as Twitter has only messages here.
 */
const providerNamed = (name: unknown, spelling: keyof typeof spellings, kind?: unknown) =>
  (Object.keys(providers) as Provider[]).find(
    provider =>
      spellings[spelling](provider) === name &&
      (kind === undefined || providers[provider].kinds.some(own => own === kind)),
  )

/**
 * This closes Instagram's comments as well as its private messages, since threadsAt asks it for
 * either kind.
 */
const isClosed = (brand: DemoBrand, provider: Provider) => provider === 'INSTAGRAM' && !!brand.instagramClosed

/** Those that the brand can reach through its connection. */
const threadsAt = (
  { var: { world, brand } }: Context<DemoEnv>,
  provider: Provider | undefined,
  kind: Kind,
) =>
  provider && selfOf(brand, provider) && !isClosed(brand, provider)
    ? threadsOf(world, brand).filter(thread => thread.provider === provider && kindOf(thread) === kind)
    : []

const mayRead = onBrand('viewInbox', 'fullAccessInbox')
const mayWrite = onBrand('fullAccessInbox')

export const inbox = new Hono<DemoEnv>()

for (const [path, kind] of [
  ['conversations', 'message'],
  ['post-comments', 'comment'],
  ['reviews', 'review'],
] as const) {
  inbox.get(`${PATH}/${path}`, mayRead, c => {
    const { world, brand } = c.var
    const provider = providerNamed(c.req.query('provider'), 'list', kind)
    if (!provider) return refuse(c, 400, 'No such provider')
    const self = selfOf(brand, provider)
    // A known network without a usable account is no error: the list is just empty. Only an
    // unknown spelling, or a network without this kind of conversation, gets a 400.
    if (!self) return c.json({ data: [] })
    // recordOf returns undefined for a thread whose entries all lie ahead, and the empty array
    // makes flatMap drop it, so a conversation shows up only once its first entry is due.
    const data =
      kind === 'review'
        ? reviewRecordsOf(world, brand, self)
        : threadsAt(c, provider, kind).flatMap(thread => recordOf(thread, brand, self, +world.now()) ?? [])
    return c.json(withAddresses(c, { data }))
  })

  if (kind === 'review') continue
  inbox.get(`${PATH}/${path}/authorizations`, mayRead, c => {
    const { brand } = c.var
    const provider = providerNamed(c.req.query('provider'), 'small', kind)
    if (!provider) return refuse(c, 400, 'No such provider')
    // For a closed Instagram the answer names one scope and allowAccessToMessages is false. A
    // TikTok account that isn't a business one also misses a scope, yet allowAccessToMessages
    // stays true.
    const missingScopes = [
      ...(isClosed(brand, provider) ? ['instagram_manage_messages'] : []),
      ...(provider === 'TIKTOKBUSINESS' && !selfOf(brand, provider) ? ['comment.list'] : []),
    ]
    return c.json({ data: { missingScopes, allowAccessToMessages: !isClosed(brand, provider) } })
  })
}

/**
 * Returns the reason for refusing, or undefined when the reply may be sent. The text must be a
 * string even beside an attachment, but it may then be empty; alone, a text of mere spaces is
 * refused.
 */
function refusalOf(c: Context<DemoEnv>, { provider, text, attachment }: Partial<Reply>) {
  if (typeof text !== 'string') return 'text is missing'
  if (attachment === undefined) return text.trim() ? undefined : 'There is nothing to send'
  if (provider === 'TIKTOKBUSINESS' || provider === 'YOUTUBE') return 'This network takes no attachments'
  if (!storedAt(c.var.world, attachment)) return 'The attachment could not be fetched'
}

const entryOf = ({ text = '', attachment }: Partial<Reply>) => ({
  text,
  attachments: attachment ? [attachment] : undefined,
})

inbox.post(`${PATH}/conversations`, mayWrite, async c => {
  const { world, brand } = c.var
  const reply = await bodyOf<Reply>(c)
  // No kind is asked of providerNamed here, because threadsAt filters by it anyway. An unknown
  // provider leaves no threads, and so ends in the 404 below.
  const threads = threadsAt(c, providerNamed(reply.provider, 'record'), 'message')
  const thread = threads.find(({ id }) => id === reply.conversationId)
  if (!thread) return refuse(c, 404, 'No such conversation')
  const recipient = customersOf(thread.entries).find(({ id }) => id === reply.recipient)
  const refusal = recipient ? refusalOf(c, reply) : 'The recipient is not in this conversation'
  if (refusal) return refuse(c, 400, refusal)
  write(world, thread, entryOf(reply))
  // The thanks are written at once but dated ten seconds ahead, so entriesUntil and heardUntil
  // pass over them until then. When they fall due they count as one more customer entry, which
  // turns a thread marked READ back to PENDING.
  if (isLively(world, brand)) {
    write(world, thread, { from: recipient, text: THANKS.text }, +world.now() + THANKS.after)
  }
  return c.json({ data: 'OK' })
})

inbox.post(`${PATH}/post-comments`, mayWrite, async c => {
  const reply = await bodyOf<Reply>(c)
  const threads = threadsAt(c, providerNamed(reply.provider, 'record'), 'comment')
  // The client knows a comment thread by the id of its root, not by its own: thread 'new_7' is
  // answered with the objectId 'root_new_7'.
  const thread = threads.find(each => rootIdOf(each) === reply.objectId)
  if (!thread) return refuse(c, 404, 'No such comment')
  const refusal = refusalOf(c, reply)
  if (refusal) return refuse(c, 400, refusal)
  write(c.var.world, thread, entryOf(reply))
  return c.json({ data: 'OK' })
})

inbox.post(`${PATH}/reviews/replies`, mayWrite, async c => {
  const { world, brand } = c.var
  const reply = await bodyOf<Reply>(c)
  // For a provider other than GMB this is false, which ends in the same 404 as an unknown review.
  const review = reply.provider === 'GMB' && findReview(world, brand, reply.reviewId)
  if (!review) return refuse(c, 404, 'No such review')
  const refusal = refusalOf(c, reply)
  if (refusal) return refuse(c, 400, refusal)
  // An answer to a review is only a text, so an attachment stands in it as a link.
  replyTo(world, review, [reply.text, reply.attachment].filter(Boolean).join('\n'))
  return c.json({ data: 'OK' })
})

inbox.put(`${PATH}/status`, mayWrite, async c => {
  const { world, brand } = c.var
  const change = await bodyOf<{
    provider: string
    conversationType: Kind
    conversationId: string
    status: Status
  }>(c)
  const { conversationType: kind, conversationId: id, status } = change
  const provider = providerNamed(change.provider, 'small', kind)
  if (!kind || !provider || !status || !statuses.includes(status))
    return refuse(c, 400, 'No such provider, type or status')
  // At most one of these two is found: kindOf never says 'review', so threadsAt is empty for that
  // kind, and the review is false for the others.
  const review = kind === 'review' && findReview(world, brand, id)
  const thread = threadsAt(c, provider, kind).find(each => each.id === id)
  // A review simply keeps the status set here. A thread also remembers how many customer entries
  // are visible now: RESOLVED at three heard holds until a fourth falls due, then recordOf tells
  // PENDING. Entries still ahead aren't counted, or their arrival would go unnoticed.
  if (review) reviewStatusesOf(world, brand).set(review.name, status)
  else if (thread) thread.mark = { status, heard: heardUntil(thread, +world.now()) }
  else return refuse(c, 404, 'No such conversation')
  return c.json({ data: 'OK' })
})

inbox.get(`${CLIPS}/:name`, c => {
  const subject = subjectOf(c.req.param('name'))
  return serve(c, subject && clip(subject))
})

// Plays the customer's side. The brand is looked up by the blogId in the body, and the provider
// may come in upper or lower case, unlike in the endpoints above.
inbox.post('/demo/inbox', async c => {
  const { world } = c.var
  const { blogId, conversationId, text, from, ...message } = await bodyOf<IncomingMessage>(c)
  const brand = world.brands.find(({ id }) => id === blogId)
  const provider = providerNamed(message.provider?.toUpperCase(), 'record')
  if (!brand || !provider || !text) return refuse(c, 400, 'No such brand or provider, or no text')
  const name = from ?? 'Robin Keller'
  // A review belongs to no thread, so for GMB a conversationId is ignored, and the id in the
  // answer is the review's name. It gets four stars.
  if (provider === 'GMB') return c.json({ id: addReview(world, brand, [name, 4, text]).name })

  const threads = threadsOf(world, brand)
  if (conversationId === undefined) {
    // The first kind listed for a network decides: FACEBOOK begins a private conversation, while
    // YOUTUBE has only comments and so needs a post, here one that shows the shop.
    const place: Outline[0] = providers[provider].kinds[0] === 'message' ? provider : [provider, 'shop']
    const id = `new_${world.nextId()}`
    // With an age of 0 and the present in place of the world's beginning, the single line is dated
    // now and is visible at once. It counts as heard, but the thread is unread through its own
    // PENDING.
    threads.push(threadOf([place, 'PENDING', 0, [name, text]], id, +world.now(), topicOf(brand)))
    return c.json({ id })
  }
  const thread = threads.find(each => each.provider === provider && each.id === conversationId)
  if (!thread) return refuse(c, 404, 'No such conversation')
  // Without a name, the first customer who has already written goes on speaking. If only the brand
  // has written so far, the fallback name joins as a new customer.
  const [known] = from ? [] : customersOf(entriesUntil(thread, +world.now()))
  write(world, thread, { from: known ?? customer(name), text })
  return c.json({ id: thread.id })
})
