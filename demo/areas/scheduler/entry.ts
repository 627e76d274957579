import type { ProviderStatusRaw, ScheduledPostRaw } from '../../../src/api/v2/scheduler/scheduled-post.raw.ts'
import type { DemoBrand } from '../../brands.ts'
import { digits } from '../../hash.ts'
import { shiftDay } from '../../series.ts'
import { dateTimeInfo, dayOf, instantOf } from '../../time.ts'
import type { World } from '../../world.ts'
import { isConnected, MINUTE, zoneOf } from './post.ts'
import type { Network, Post } from './post.ts'

/** A post of a seeded calendar, told briefly. It goes to those of its networks that the brand has. */
export interface Entry extends Omit<Partial<ScheduledPostRaw>, 'id' | 'providers' | 'notes'> {
  on: Network[]
  /** The networks on which it isn't simply waiting for its time. */
  states?: Partial<Record<Network, Omit<ProviderStatusRaw, 'network'>>>
  /** Oldest first. */
  notes?: [author: string, content: string][]
  approval?: 'pending' | 'rejected' | 'approved'
  thread?: string[]
  /** If it isn't the brand's. */
  timezone?: string
}

/** Days from the one on which the world began, and the time on the clock; or the minutes since it began. */
export type Slot = [days: number, time: string] | number

/** Seeded posts are numbered by their brand, far above the numbers of new things. */
const FIRST_ID = 10_000

const DAY = 24 * 60 * MINUTE

/** Turns a brand's entries into its posts. */
export function seedPosts(world: World, brand: DemoBrand, entries: [Slot, Entry][]): Post[] {
  const owner = world.people.find(({ id }) => id === brand.ownerId)
  const today = dayOf(world.began, zoneOf(brand))

  return entries.flatMap(([slot, entry], index): Post[] => {
    const { on, states, notes = [], approval, thread = [], timezone = zoneOf(brand), ...given } = entry
    const providers = on
      .filter(network => isConnected(brand, network))
      .map(network => ({ network, status: given.draft ? 'DRAFT' : 'PENDING', ...states?.[network] }))
    if (!providers.length) return []

    const id = brand.id * FIRST_ID + index + 1
    const due =
      typeof slot === 'number'
        ? (Math.floor(+world.began / MINUTE) + slot) * MINUTE
        : instantOf(`${shiftDay(today, slot[0])}T${slot[1]}:00`, timezone)
    const written = Math.min(due, +world.began) - 2 * DAY
    const publicationDate = dateTimeInfo(due, timezone)
    const creationDate = dateTimeInfo(written, timezone)
    // TikTok lets the service publish for business accounts only.
    const byHand = on.includes('tiktok') && brand.accounts.tiktokAccountType === 'PERSONAL'
    const record: Post['record'] = {
      id,
      uuid: digits(`post/${id}`),
      publicationDate,
      creationDate,
      creatorUserId: owner?.id,
      creatorUserMail: owner?.email,
      autoPublish: !byHand,
      draft: false,
      shortener: false,
      providers,
      notes: notes.map(([userName, content], number) => ({
        id: id * 10 + number,
        postId: id,
        userId: world.findPerson(userName)?.id ?? 0,
        userName,
        content,
        created: dateTimeInfo(written + (number + 1) * 95 * MINUTE, timezone),
        updated: false,
        deleted: false,
      })),
      descendants: thread.map(text => ({ publicationDate, text, providers })),
      postApprovalData: approval && {
        approvalStatus: approval,
        approvalCriteria: 'all',
        approvalEvents: [{ postId: id, updatedDate: creationDate }],
      },
      ...given,
    }
    return [{ due, record }]
  })
}
