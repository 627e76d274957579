/** The short form in which threads are seeded. */
import { hash } from '../../hash.ts'
import { photoOf } from '../../photos.ts'
import type { Motif } from '../../photos.ts'
import { captions, withoutHashtags } from '../analytics/captions.ts'
import type { Topic } from '../analytics/captions.ts'
import { clipOf, DELIVERY, nameOf } from '../media/names.ts'
import type { Shape } from '../media/names.ts'
import { customer } from './thread.ts'
import type { Customer, Entry, Post, Provider, Status, Thread } from './thread.ts'

export const MINUTE = 60_000

/** Ages are told in minutes. */
export const HOUR = 60
export const DAY = 24 * HOUR

/** The networks' own addresses of media tell nothing of their type. */
export const CLIPS = '/demo/inbox/clips'

export const picture = (motif: Motif, shape: Shape = 'square') =>
  `${DELIVERY}/${nameOf({ motif, shape, variant: hash(motif) % 40 })}/public`

export const video = (motif: Motif) => `${CLIPS}/${nameOf(clipOf(motif, 'upright'))}`

export const EXPIRED = `${CLIPS}/expired`

export const story = (kind: 'mention' | 'reply_to', link?: string) => ({
  properties: { story: { [kind]: { link } } },
})

/** The author of the brand's own lines. */
export const US = null

type Extras = Pick<Entry, 'attachments' | 'status' | 'properties'>
type Line = [author: string | Customer | typeof US, text: string, extras?: Extras]

/** The network for private messages; for comments with the post, or with what the post shows. */
type Place = Provider | [Provider, Motif | Post, 'reel'?]

/** The age is that of the last line. */
export type Outline = [place: Place, status: Status, age: number, ...lines: Line[]]

const postPages: Partial<Record<Provider, string>> = {
  FACEBOOK: 'https://www.facebook.com/',
  INSTAGRAM: 'https://www.instagram.com/p/',
  LINKEDIN: 'https://www.linkedin.com/feed/update/',
  YOUTUBE: 'https://www.youtube.com/watch?v=',
  TIKTOKBUSINESS: 'https://www.tiktok.com/video/',
}

function postOf([provider, subject, reel]: Exclude<Place, Provider>, topic: Topic): Post {
  if (typeof subject !== 'string') return subject
  const { posts, reels } = captions[topic]
  const textIn = (pool: typeof posts) => pool.find(([motif]) => motif === subject)?.[1] ?? ''
  const text = textIn(reel ? reels : posts)
  const key = `${provider}/${subject}`
  const post = { text, mediaUrls: [photoOf(subject, key)], link: `${postPages[provider]}${hash(key)}` }
  if (provider === 'INSTAGRAM')
    return { ...post, properties: { igMediaProductType: reel ? 'REELS' : 'FEED' } }
  if (provider !== 'YOUTUBE') return post
  return { ...post, text: withoutHashtags(text), properties: { description: textIn(posts) } }
}

export function threadOf([place, status, age, ...lines]: Outline, id: string, began: number, topic: Topic) {
  const pause = (3 + (hash(id) % 20)) * MINUTE
  // Whole days alone would have all older threads end at the same time of day.
  const end = began - (age + (age < DAY ? 0 : hash(`end/${id}`) % (5 * HOUR))) * MINUTE
  const entries = lines.map(([author, text, extras], index): Entry => ({
    id: `${id}_${index}`,
    at: end - (lines.length - 1 - index) * pause,
    from: typeof author === 'string' ? customer(author) : (author ?? undefined),
    text,
    ...extras,
  }))
  return {
    id,
    ...(typeof place === 'string' ? { provider: place } : { provider: place[0], post: postOf(place, topic) }),
    entries,
    mark: { status, heard: entries.filter(({ from }) => from).length },
  } satisfies Thread
}
