/**
 * The reviews of a brand's Google Business Profile. The analytics and the inbox both show these, so that an answer
 * given in one stands in the other.
 */
import type { DemoBrand } from '../brands.ts'
import { digits, fraction } from '../hash.ts'
import { perBrand } from '../world.ts'
import type { World } from '../world.ts'
import { topicOf } from './analytics/captions.ts'
import { arrivalsOf } from './inbox/script.ts'
import { furtherReviews, reviewTexts } from './review-texts.ts'
import type { ReviewText } from './review-texts.ts'

export interface Review {
  /** Its identifier, which has slashes in it. */
  name: string
  created: number
  reviewerName?: string
  /** A path of this service: `withAddresses` completes it. */
  reviewerPhoto?: string
  text?: string
  stars: number
  reply?: { comment: string; updated: number }
}

const HOUR = 60 * 60 * 1000

/** One comes about every second day. */
const HOURS_APART = 47

function reviewOf(brand: DemoBrand, [reviewer, stars, text, comment]: ReviewText, created: number): Review {
  return {
    name: `${brand.accounts.gmb}/reviews/${digits(`review/${brand.id}/${reviewer}/${text}`).slice(0, 16)}`,
    created,
    reviewerName: reviewer,
    reviewerPhoto: `/demo/pictures/person/${reviewer.toLowerCase().replace(/[^a-z]/g, '')}.svg`,
    text,
    stars,
    reply: comment ? { comment, updated: created + 3 * HOUR } : undefined,
  }
}

const seededOf = (world: World, brand: DemoBrand) =>
  [...reviewTexts[topicOf(brand) === 'coffee' ? 'coffee' : 'general'], ...furtherReviews].map(
    (text, index) => {
      const age = 2 + HOURS_APART * Math.max(0, index - fraction(`review/${brand.id}/${index}`) / 2)
      return reviewOf(brand, text, +world.began - Math.round(age * HOUR))
    },
  )

const keptOf = perBrand((world, brand) => [
  ...seededOf(world, brand),
  ...arrivalsOf(world, brand).flatMap(({ at, name, text, about }) =>
    typeof about === 'number' ? reviewOf(brand, [name, about, text], at) : [],
  ),
])

/** Those written by now, newest first; none without a location. The records are the kept ones: change `reply` on them. */
export const reviewsOf = (world: World, brand: DemoBrand): Review[] =>
  brand.accounts.gmb
    ? keptOf(world, brand)
        .filter(({ created }) => created <= +world.now())
        .sort((one, other) => other.created - one.created)
    : []

export const findReview = (world: World, brand: DemoBrand, name: unknown) =>
  reviewsOf(world, brand).find(review => review.name === name)

/** It replaces an earlier answer. */
export function replyTo(world: World, review: Review, comment: string) {
  review.reply = { comment, updated: +world.now() }
}

/** A customer writes one. */
export function addReview(world: World, brand: DemoBrand, text: ReviewText): Review {
  const review = reviewOf(brand, text, +world.now())
  review.name += world.nextId()
  keptOf(world, brand).push(review)
  return review
}
