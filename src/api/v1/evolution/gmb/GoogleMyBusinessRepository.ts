/*
 * Lists the posts, photos and reviews of a Google business profile, and reads, answers or clears
 * the reply to a single review. The lists take a range of days, while the calls about one review
 * take its `reviewname` and the brand's id.
 */
import { Repository } from '@/api/Repository'
import type { GmbPostRaw, GmbReviewRaw } from '@/services/analytics/gmb/models'
import type { DayRange } from '@/services/BaseService'

class GoogleMyBusinessRepository extends Repository {
  posts(params: DayRange) {
    return this.get<GmbPostRaw[]>('api/stats/gmb/media/post', { params })
  }

  photos(params: DayRange) {
    return this.get<GmbPostRaw[]>('api/stats/gmb/media/photo', { params })
  }

  reviews(params: DayRange) {
    return this.get<GmbReviewRaw[]>('api/stats/gmb/review', { params })
  }

  /** The body is empty if there is no such review. */
  review(reviewname: string, blogId: number) {
    return this.get<GmbReviewRaw | '' | null>('api/stats/gmb/reviewbyid', { params: { reviewname, blogId } })
  }

  /** Writes, although it's a GET. `created` is the review's own date, in milliseconds. */
  reply(reviewname: string, text: string, created: number | undefined, blogId: number) {
    return this.get('api/stats/gmb/review/reply', { params: { reviewname, text, created, blogId } })
  }

  removeReply(reviewname: string, created: number | undefined, blogId: number) {
    // A GET that writes, just as `reply` does, with the same name, date and brand but without a
    // text.
    return this.get('api/stats/gmb/review/reply/remove', { params: { reviewname, created, blogId } })
  }
}

export const gmb = new GoogleMyBusinessRepository()
