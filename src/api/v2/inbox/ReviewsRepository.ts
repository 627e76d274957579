/*
 * Lists a brand's reviews in the same raw form as conversations and comments, and sends replies to
 * them, which go to a path of their own below the reviews.
 */
import { Repository } from '@/api/Repository'
import type { InboxConversationRaw, ReplyBody } from './inbox.raw'

class ReviewsRepository extends Repository {
  search(provider: string, blogId: number) {
    return this.get<{ data?: InboxConversationRaw[] | null }>('api/v2/inbox/reviews', {
      params: { provider, blogId },
    })
  }

  /** Replaces an earlier reply. */
  create(body: ReplyBody & { reviewId: string }, blogId: number) {
    return this.post('api/v2/inbox/reviews/replies', body, { params: { blogId } })
  }
}

export const reviewsRepository = new ReviewsRepository()
