import { format, parseISO, subMonths } from 'date-fns'
import type { DemoBrand } from '../../brands.ts'
import { daysBetween } from '../../series.ts'
import { dateTimeInfo } from '../../time.ts'
import type { Days } from '../../time.ts'
import { perWorld } from '../../world.ts'
import type { World } from '../../world.ts'
import { reviewsOf } from '../reviews.ts'
import type { Review } from '../reviews.ts'
import { topicOf } from './captions.ts'
import type { Topic } from './captions.ts'

/** Whose figures are asked for, and when: a brand's own account on a network, or a competitor's. */
export interface Account {
  /** The network's own identifier. */
  id: string
  /** All figures derive from it: the brand's id, or a number that belongs to the competitor. */
  seed: number
  brand: DemoBrand
  name: string
  handle: string
  picture: string
  topic: Topic
  /** The audience beside that of a usual account. */
  scale: number
  /** Which share of the occasions to publish it takes. */
  diligence: number
  timezone: string
  today: string
  /** How many minutes of today have passed. */
  minute: number
  /** What was paid for promoting a post, by the post's id. */
  boosts: Map<string, number>
  /** Of the brand's Google Business Profile. */
  reviews: Review[]
  recentPosts?: number
  /** Narrows an ads account to one campaign. */
  campaignId?: string
  /** The request's, for an answer that it narrows further. */
  query?: Record<string, string>
}

const boostsOf = perWorld(() => new Map<string, number>())

export function ownAccount(world: World, brand: DemoBrand, id: string): Account {
  const timezone = brand.timezone ?? 'Europe/Madrid'
  const { dateTime } = dateTimeInfo(world.now(), timezone)
  return {
    id,
    seed: brand.id,
    brand,
    name: brand.label ?? '',
    handle: brand.accounts.instagram ?? id,
    picture: brand.picture ?? '',
    topic: topicOf(brand),
    scale: 1,
    diligence: 1,
    timezone,
    today: dateTime.slice(0, 10),
    minute: Number(dateTime.slice(11, 13)) * 60 + Number(dateTime.slice(14, 16)),
    boosts: boostsOf(world),
    reviews: reviewsOf(world, brand),
    recentPosts: brand.recentPosts,
  }
}

/** Twelve months, the twelve before them that a trend compares with, and some to spare. */
const MONTHS_KEPT = 26

/** The asked days that the service knows about; without a range, all of them. */
export function knownDays({ today }: Account, asked?: Days): string[] {
  const oldest = format(subMonths(parseISO(today), MONTHS_KEPT), 'yyyy-MM-dd')
  const { first = oldest, last = today } = asked ?? {}
  return daysBetween(first > oldest ? first : oldest, last < today ? last : today)
}
