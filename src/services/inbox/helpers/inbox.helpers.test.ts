/*
 * Checks the inbox from raw conversations to what a list shows and finds. Small builders make raw
 * data, `map` sends it through the real mapper, and the helpers under test receive the result, so
 * a change in the mapper can fail a helper's case too. The first block covers the mapped shape,
 * the last text and date, and the names; the table after it covers the filters. The dates differ
 * by source, which lets an expected day tell where a value was taken from.
 */
import { describe, expect, it } from 'vitest'
import type { InboxConversationRaw, MessageRaw } from '@/api/v2/inbox/inbox.raw'
import { mapInboxConversationRawToInboxConversation } from '@/services/inbox/mappers/inbox.mappers'
import { AVAILABLE_FILTER_TYPES, type InboxFilter } from '@/services/inbox/models/Inbox'
import { getConversationName, getMessageKindDesc } from '@/views/tabs/inbox/helpers/inbox.helpers'
import {
  filterConversations,
  getConversationLastMessageDate,
  getConversationLastMessageText,
} from './inbox.helpers'

type Raw = Partial<InboxConversationRaw>

/**
 * Takes a single digit: the zero is written out, so 10 would give `2030-05-010`, which is no ISO
 * date.
 */
const day = (number: number) => `2030-05-0${number}T10:00:00Z`
/**
 * The brand's account comes first as `us`, the others follow as `p0`, `p1` and so on. Without
 * names the brand is alone.
 */
const people = (...names: (string | undefined)[]) => [
  { id: 'us', name: 'Café Lumbre' },
  ...names.map((name, at) => ({ id: `p${at}`, name })),
]
/**
 * The given fields are spread last and replace the defaults. Day 9 is used by no other builder, so
 * seeing it means that the last update was the source.
 */
const map = (raw: Raw) =>
  mapInboxConversationRawToInboxConversation({
    id: '1',
    provider: 'INSTAGRAM',
    self: 'us',
    status: 'READ',
    lastUpdateTime: day(9),
    participants: people('Ann'),
    ...raw,
  })
/**
 * The text doubles as the id. The author is `p0`, the first participant after the brand, unless a
 * case overrides `from`.
 */
const message = (text: string, fields?: Partial<MessageRaw>): MessageRaw => ({
  id: text,
  from: 'p0',
  to: 'us',
  status: 'NEW',
  text,
  publicationDateTime: day(3),
  ...fields,
})
const comment = (text?: string, owner = 'p0') => ({ id: 'c', owner, text, creationDate: day(2) })
/**
 * Has neither text nor media by default, so it yields no root comment until a case adds one of
 * them.
 */
const root = (fields?: Partial<Raw['root']>) => ({ id: 'r', owner: 'p0', creationDate: day(1), ...fields })
/**
 * Spread into a raw conversation; the stars are what make the mapper treat it as a review.
 */
const review = { provider: 'GMB', stars: 4, message: 'Good', creationDate: day(4) }

describe('a mapped conversation', () => {
  // `toMatchObject` compares the listed fields only, but arrays must agree in length. That is how
  // `[{ id: 'us' }]` also proves that nobody else is among the participants.
  it.each<[string, Raw, object]>([
    [
      'is a chat without root or stars',
      { stars: 0, messages: [], reply: { comment: 'x' } },
      { type: 'CHAT', messages: undefined },
    ],
    [
      'is a review even with a root',
      { ...review, root: root() },
      { type: 'REVIEW', review: { reply: { text: undefined } } },
    ],
    [
      'has the brand as participant when it is alone',
      { participants: people() },
      { participants: [{ id: 'us' }] },
    ],
    [
      'knows its own messages',
      { messages: [message('a', { from: 'us', attachments: ['u'] }), message('b')] },
      {
        messages: [
          { self: true, attachments: [{ src: 'u', isImage: true, isVideo: true }] },
          { self: false, attachments: [] },
        ],
      },
    ],
    [
      'knows the brand also where ids come as numbers',
      {
        id: 7 as never,
        self: 17 as never,
        participants: [{ id: '17' }, { id: 18 as never }],
        messages: [message('a', { from: '17' }), message('b', { from: 18 as never })],
        root: root({ owner: 17 as never, comments: [comment('c', 18 as never)] }),
      },
      {
        id: '7',
        self: '17',
        participants: [{ id: '18' }],
        messages: [{ self: true }, { self: false }],
        post: { owner: '17', comments: [{ owner: '18' }] },
      },
    ],
    [
      "takes the post's author for the brand",
      {
        root: root({
          element: { owner: { id: 'page' } },
          comments: [comment('a', 'page'), comment('b', 'us')],
        }),
      },
      { type: 'POST', post: { type: 'REEL', comments: [{ self: true }, { self: false }] } },
    ],
    [
      'tells a feed post',
      { root: root({ element: { properties: { igMediaProductType: 'FEED' } } }) },
      { post: { type: 'POST' } },
    ],
  ])('%s', (_case, raw, expected) => expect(map(raw)).toMatchObject(expected))

  // Each row gives the raw fields, the expected text and the expected day. The deleted message
  // loses its text but still dates the conversation, and an empty newest comment hides the root's
  // text instead of falling back to it.
  it.each<[string, Raw, string, string?]>([
    ['newest message', { messages: [message('new'), message('old')] }, 'new', day(3)],
    ['deleted message, without its text', { messages: [message('oops', { status: 'DELETED' })] }, '', day(3)],
    [
      'newest comment, even an empty one',
      { root: root({ text: 'root', comments: [comment(), comment('old')] }) },
      '',
      day(2),
    ],
    ['root comment', { root: root({ text: 'root' }) }, 'root', day(1)],
    ['last update when the root is empty', { root: root() }, '', day(9)],
    ['review', review, 'Good', day(4)],
    ["review's reply", { ...review, reply: { comment: 'Thanks', updateTime: day(5) } }, 'Thanks', day(5)],
    ['unreadable date, as none', { lastUpdateTime: 'soon' }, '', undefined],
  ])('shows its %s', (_case, raw, text, date) => {
    expect(getConversationLastMessageText(map(raw))).toBe(text)
    // A row without a date expects `undefined`, which the `&&` passes on instead of building an
    // invalid date.
    expect(getConversationLastMessageDate(map(raw))).toEqual(date && new Date(date))
  })

  // Up to three names are written out in full. With five, two are named and the rest counted, and
  // a blank name reads as unknown.
  it.each([
    [[undefined], 'Unknown'],
    [['Ann', ' '], 'Ann and Unknown'],
    [['Ann', 'Bob', 'Cy'], 'Ann, Bob and Cy'],
    [['Ann', 'Bob', 'Cy', 'Di', 'Ed'], 'Ann, Bob and 3 others'],
  ])('of %j is called %s', (names, title) => {
    expect(getConversationName(map({ participants: people(...names) }))).toBe(title)
  })

  // The message has both an attachment and a mention, so the result depends on which is tested
  // first. The empty `mention` object still counts as one.
  it('is a story mention before it is multimedia', () => {
    const { messages } = map({
      messages: [message('', { attachments: ['u'], properties: { story: { mention: {} } } })],
    })
    expect(getMessageKindDesc(messages![0])).toBe('Story mention')
  })
})

// Each row changes a single field of a filter that admits all three conversations, so whatever is
// missing from the ids was removed by that field.
it.each<[Partial<InboxFilter>, string[]]>([
  [{ networks: ['tiktok'] }, ['thread']],
  [{ types: ['privateMessages', 'reviews'] }, ['chat', 'review']],
  [{ status: 'unresolved' }, ['chat', 'thread']],
  [{ status: 'unread' }, ['chat']],
  [{ query: 'jose' }, ['chat']],
  [{ query: 'OLDER' }, ['chat']],
  [{ query: 'secret' }, []],
  [{ query: 'lumbre' }, ['thread']],
  [{ query: 'first' }, ['thread']],
  [{ query: 'good' }, ['review']],
])('the filter %j leaves %j', (filter, ids) => {
  // The brand's name is found in `thread` alone, because there it is the sole participant; the
  // mapper drops it from the other two. In `chat` the deleted `secret` must stay unfound while
  // `older` behind it is found, and in `review` the customer's text is found behind the reply.
  const conversations = [
    map({
      id: 'chat',
      status: 'PENDING',
      participants: people('José'),
      messages: [message('secret', { status: 'DELETED' }), message('older')],
    }),
    map({
      id: 'thread',
      provider: 'TIKTOKBUSINESS',
      participants: people(),
      root: root({ text: 'First!', comments: [comment('x')] }),
    }),
    map({ id: 'review', status: 'RESOLVED', ...review, reply: { comment: 'Thanks' } }),
  ]
  const all: InboxFilter = {
    networks: ['instagram', 'tiktok', 'gmb'],
    types: [...AVAILABLE_FILTER_TYPES],
    status: 'all',
    query: '',
  }
  // Comparing the ids as a list also checks that filtering keeps the order.
  expect(filterConversations(conversations, { ...all, ...filter }).map(({ id }) => id)).toEqual(ids)
})
