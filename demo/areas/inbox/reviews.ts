/** The brand's reviews as the inbox tells them. It adds nothing to them but a status. */
import type { DemoBrand } from '../../brands.ts'
import { perBrand } from '../../world.ts'
import type { World } from '../../world.ts'
import { reviewsOf } from '../reviews.ts'
import type { Review } from '../reviews.ts'
import { DAY, MINUTE } from './outline.ts'
import { dateText, ownParticipant } from './thread.ts'
import type { Status } from './thread.ts'

/**
 * Judges a review as of the world's beginning: answered before then is RESOLVED, otherwise its age
 * decides. An answer given since then doesn't count.
 */
function seededStatus({ created, reply }: Review, began: number): Status {
  if (reply && reply.updated < began) return 'RESOLVED'
  // DAY is in minutes and MINUTE in milliseconds, so the limit is 7 * 1440 * 60,000 = 604,800,000
  // ms. An unanswered review from eight days before the beginning is READ, one from six days
  // before is PENDING.
  return created < began - 7 * DAY * MINUTE ? 'READ' : 'PENDING'
}

/** By a review's name. One that has none yet is unread. */
export const reviewStatusesOf = perBrand(
  (world, brand) =>
    new Map(reviewsOf(world, brand).map(review => [review.name, seededStatus(review, +world.began)])),
)

/**
 * The status is looked up by name at each call, so one set through the status endpoint shows in
 * the next list. Without an answer, the last update is the day of writing and the reply stays
 * undefined, which JSON leaves out.
 */
export const reviewRecordsOf = (world: World, brand: DemoBrand, self: string) =>
  reviewsOf(world, brand).map(({ name, created, reviewerName, reviewerPhoto, text, stars, reply }) => ({
    id: name,
    provider: 'GMB',
    self,
    status: reviewStatusesOf(world, brand).get(name) ?? 'PENDING',
    creationDate: dateText(created),
    lastUpdateTime: dateText(reply?.updated ?? created),
    participants: [
      { id: `${name}/author`, name: reviewerName, imageProfileUrl: reviewerPhoto },
      ownParticipant(brand, self),
    ],
    stars,
    message: text,
    element: { description: brand.description ?? undefined },
    reply: reply && { comment: reply.comment, updateTime: dateText(reply.updated) },
  }))
