/** Private messages and the comments under a post are both threads: entries by customers and by the brand. */
import type { DemoBrand } from '../../brands.ts'
import { hash } from '../../hash.ts'

/** The field of a brand's record that tells its account, and the kinds of conversation that the network has. */
export const providers = {
  FACEBOOK: { account: 'facebookPageId', kinds: ['message', 'comment'] },
  INSTAGRAM: { account: 'fbBusinessId', kinds: ['message', 'comment'] },
  TWITTER: { account: 'twitter', kinds: ['message'] },
  LINKEDIN: { account: 'linkedinCompany', kinds: ['comment'] },
  YOUTUBE: { account: 'youtube', kinds: ['comment'] },
  TIKTOKBUSINESS: { account: 'tiktok', kinds: ['comment'] },
  GMB: { account: 'gmb', kinds: ['review'] },
} satisfies Record<string, { account: keyof DemoBrand['accounts']; kinds: Kind[] }>

export type Provider = keyof typeof providers
export type Kind = 'message' | 'comment' | 'review'

export const statuses = ['PENDING', 'READ', 'RESOLVED'] as const
export type Status = (typeof statuses)[number]

export interface Customer {
  id: string
  name?: string
  imageProfileUrl?: string
}

export interface Entry {
  id: string
  /** It may lie ahead: then nobody sees the entry yet. */
  at: number
  /** Nobody stands for the brand. */
  from?: Customer
  text: string
  attachments?: string[]
  status?: string
  properties?: object
}

export interface Post {
  text?: string
  mediaUrls?: string[]
  link?: string
  properties?: { igMediaProductType?: string; description?: string }
}

export interface Thread {
  id: string
  provider: Provider
  /** With a post the entries are comments, and the first is the one that the others answer. */
  post?: Post
  entries: Entry[]
  /** Set when customers had written so many entries; one more makes the thread unread. */
  mark: { status: Status; heard: number }
}

/** One in five has no picture. */
export const customer = (name: string): Customer => ({
  id: String(7e9 + hash(name)),
  name,
  imageProfileUrl: hash(name) % 5 ? `/demo/pictures/person/${hash(name)}.svg` : undefined,
})

export const kindOf = ({ post }: Thread): Kind => (post ? 'comment' : 'message')

export const rootIdOf = ({ id }: Thread) => `root_${id}`

/** The brand's own account on a network. Only business accounts of TikTok and pages of LinkedIn have an inbox. */
export function selfOf({ accounts }: DemoBrand, provider: Provider): string | undefined {
  if (provider === 'TIKTOKBUSINESS' && accounts.tiktokAccountType !== 'BUSINESS') return undefined
  if (provider === 'LINKEDIN' && accounts.linkedinCompany?.includes(':person:')) return undefined
  return accounts[providers[provider].account] ?? undefined
}

/** Oldest first. */
export const entriesUntil = ({ entries }: Thread, now: number) =>
  entries.filter(({ at }) => at <= now).sort((a, b) => a.at - b.at)

export const heardUntil = (thread: Thread, now: number) =>
  thread.entries.filter(({ at, from }) => from && at <= now).length

export const customersOf = (entries: Entry[]) => [
  ...new Map(entries.flatMap(({ from }) => (from ? [[from.id, from] as const] : []))).values(),
]

export const dateText = (instant: number) => new Date(instant).toISOString().replace(/\.\d+Z$/, '+00:00')

export const ownParticipant = (brand: DemoBrand, self: string): Customer => ({
  id: self,
  name: brand.label ?? undefined,
  imageProfileUrl: brand.picture ?? undefined,
})

/** The thread as the API tells it; nothing before its first entry is written. */
export function recordOf(thread: Thread, brand: DemoBrand, self: string, now: number) {
  const entries = entriesUntil(thread, now)
  const [first, ...later] = entries
  if (!first) return undefined
  const { id, provider, post, mark } = thread
  const customers = customersOf(entries)

  const message = ({ at, from, status = 'NEW', ...entry }: Entry) => ({
    ...entry,
    status,
    from: from?.id ?? self,
    to: from ? self : (customers[0]?.id ?? self),
    publicationDateTime: dateText(at),
  })
  const comment = (entry: Entry) => ({
    id: entry.id,
    owner: entry.from?.id ?? self,
    text: entry.text,
    mediaUrl: entry.attachments?.[0],
    creationDate: dateText(entry.at),
  })
  const root = post && {
    ...comment(first),
    id: rootIdOf(thread),
    comments: later.map(entry => ({ ...comment(entry), parentId: rootIdOf(thread) })).reverse(),
    element: { ...post, owner: { id: self } },
  }
  return {
    id,
    provider,
    self,
    status: heardUntil(thread, now) > mark.heard ? 'PENDING' : mark.status,
    creationDate: dateText(first.at),
    lastUpdateTime: dateText(entries.at(-1)!.at),
    participants: [...customers, ownParticipant(brand, self)],
    ...(root ? { root } : { messages: entries.map(message).reverse() }),
  }
}
