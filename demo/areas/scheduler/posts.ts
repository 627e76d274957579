/*
 * Serves a brand's planned posts over HTTP: listing by time range, reading, creating and deleting
 * them, and adding notes. The posts lie in one list per world and brand, which postsOf yields and
 * the handlers change in place, so a later request sees a change only because postsOf gives the
 * same list again. A new post passes refusalOf before it is stored. On reading, shown turns the
 * stored record into its state at the world's present time.
 */
import { Hono } from 'hono'
import type { Context } from 'hono'
import type { ScheduledPostRaw } from '../../../src/api/v2/scheduler/scheduled-post.raw.ts'
import { refuse, signedIn } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { may } from '../../brand-records.ts'
import type { DemoBrand } from '../../brands.ts'
import { bodyOf } from '../../fields.ts'
import { digits } from '../../hash.ts'
import { dateTimeInfo, dayOf, instantOf } from '../../time.ts'
import { perBrand } from '../../world.ts'
import { crowded, livedIn } from './calendar.ts'
import { cases } from './cases.ts'
import { seedPosts } from './entry.ts'
import { MINUTE, recordAt, zoneOf } from './post.ts'
import type { Post } from './post.ts'
import { refusalOf } from './refusals.ts'
import { asViewer, asWriter, viewing } from './rights.ts'

/**
 * A planned count wins over oddRecords, and it's compared with undefined so that a count of 0
 * still goes to crowded. Only livedIn gets a day: the one on which the world began, in the brand's
 * zone, not the day of the request.
 */
function entriesOf(brand: DemoBrand, began: Date) {
  if (brand.plannedPosts !== undefined) return crowded(brand, brand.plannedPosts)
  return brand.oddRecords ? cases : livedIn(brand, dayOf(began, zoneOf(brand)))
}

export const postsOf = perBrand((world, brand) => seedPosts(world, brand, entriesOf(brand, world.began)))

/**
 * Identifiers are compared as text because they come from the path or the query. A missing id
 * therefore matches nothing, which the notes route relies on when no source is named.
 */
const find = (c: Context<DemoEnv>, id?: string, brand = c.var.brand) =>
  postsOf(c.var.world, brand).find(({ record }) => String(record.id) === id)

/** Texts are left alone: one that looks like a path of the service is still the user's. */
function shown(c: Context<DemoEnv>, post: Post) {
  // The stored record stays as it is: the spread makes a copy, and only that copy gets the
  // rewritten media. A record without media keeps its empty value.
  const record = recordAt(post, c.var.world.now())
  return { ...record, media: record.media && withAddresses(c, record.media) }
}

/** An extended range holds what falls on its days in any zone. */
const EXTENSION = 24 * 60 * MINUTE

export const posts = new Hono<DemoEnv>().basePath('/api/v2/scheduler/posts')

posts.get('/', asViewer, c => {
  const { start = '', end = '', timezone = '', extendedRange } = c.req.query()
  const [first, last] = [instantOf(start, timezone), instantOf(end, timezone)]
  // Written as a negation so that NaN is refused too: any comparison with NaN is false, so first >
  // last would let an unreadable date through. A start equal to the end is accepted.
  if (!(first <= last)) return refuse(c, 400, 'start, end and timezone are no range')
  const margin = extendedRange === 'true' ? EXTENSION : 0
  // Both ends are inclusive. With the extended range, a start of 10 March 00:00 also finds a post
  // due on 9 March 00:00.
  const found = postsOf(c.var.world, c.var.brand).filter(
    ({ due }) => due >= first - margin && due <= last + margin,
  )
  return c.json({ data: found.map(post => shown(c, post)) })
})

/** A push names no brand, so without one the post is looked for in all of the person's. */
posts.get('/:id', signedIn, c => {
  const { world, person } = c.var
  const named = c.req.query('blogId')
  for (const brand of world.brands) {
    // Brands in which the person has none of the viewing actions are passed over, so a post there
    // gives the same 404 as one that doesn't exist.
    if ((named && named !== String(brand.id)) || !viewing.some(action => may(person, brand, action))) continue
    const post = find(c, c.req.param('id'), brand)
    if (post) return c.json({ data: shown(c, post) })
  }
  return refuse(c, 404, 'No such post')
})

/** Always a new post: the `id` of the body names the one that was edited or copied. */
posts.post('/', asWriter, async c => {
  const { world, brand, person } = c.var
  const sent = await bodyOf<ScheduledPostRaw>(c)
  const { dateTime = '', timezone = '' } = sent.publicationDate ?? {}
  const due = instantOf(dateTime, timezone)
  // Must come before the record is built: it makes sure that providers is a list, which the map
  // below takes for granted. A refused post also uses up no identifier.
  const refusal = refusalOf(world, brand, sent, due)
  if (refusal) return refuse(c, 400, refusal)

  const id = world.nextId()
  // The body is spread first so that the fields after it win: a client can't choose the
  // identifier, the creator or the status. Providers are cut down to network and status, and
  // notes, queue and approval data of a copied post don't carry over.
  const record: Post['record'] = {
    ...sent,
    id,
    uuid: digits(`post/${id}`),
    publicationDate: { dateTime, timezone },
    creationDate: dateTimeInfo(world.now(), timezone),
    creatorUserId: person.id,
    creatorUserMail: person.email,
    providers: sent.providers!.map(({ network }) => ({ network, status: sent.draft ? 'DRAFT' : 'PENDING' })),
    notes: [],
    rotaqueueData: undefined,
    postApprovalData: undefined,
  }
  // The due time is kept beside the record because the list route filters by it and doesn't read
  // publicationDate again.
  postsOf(world, brand).push({ due, record })
  return c.json({ data: record })
})

posts.delete('/:id', asWriter, c => {
  const post = find(c, c.req.param('id'))
  if (!post) return refuse(c, 404, 'No such post')
  const all = postsOf(c.var.world, c.var.brand)
  // Needs the very object that find returned to be in this array. If postsOf built a new list for
  // each call, indexOf would give -1 and splice would remove the last post instead.
  all.splice(all.indexOf(post), 1)
  return c.json({ data: true })
})

/** With `sourcePostId` it adds all notes of that post in place of the one that it's sent. */
posts.post('/:id/notes', asWriter, async c => {
  const { world, brand, person } = c.var
  const { content } = await bodyOf<{ content: string }>(c)
  const sourceId = c.req.query('sourcePostId')
  const record = find(c, c.req.param('id'))?.record
  const source = find(c, sourceId)?.record
  // A source that is named but not found is an error, not a reason to fall back on the content.
  // Both posts are looked up in the request's brand, so notes can't be copied from another one.
  if (!record || (sourceId && !source)) return refuse(c, 404, 'No such post')
  if (typeof content !== 'string' || !content) return refuse(c, 400, 'content is missing')

  const created = dateTimeInfo(world.now(), zoneOf(brand))
  const own = {
    userId: person.id,
    userName: person.username,
    content,
    created,
    updated: false,
    deleted: false,
  }
  // Notes are copied with a new identifier and the target's postId, so those of the source stay
  // untouched. A source with an empty list adds nothing, while one without a list adds the sent
  // note.
  const added = (source?.notes ?? [own]).map(note => ({ ...note, id: world.nextId(), postId: record.id }))
  record.notes = [...(record.notes ?? []), ...added]
  record.hasNotReadNotes = true
  return c.json({ data: record.notes })
})

// Viewing rights are enough to mark notes as read. The flag lies on the record itself, so it's
// cleared for everybody who sees the post, until the next note sets it again.
posts.put('/:id/notes/status', asViewer, c => {
  const post = find(c, c.req.param('id'))
  if (!post) return refuse(c, 404, 'No such post')
  post.record.hasNotReadNotes = false
  return c.json({ data: true })
})
