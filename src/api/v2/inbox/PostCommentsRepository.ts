/*
 * Lists the comment threads of a brand at one provider and posts replies to them.
 */
import { Repository } from '@/api/Repository'
import type { InboxConversationRaw, ReplyBody } from './inbox.raw'

class PostCommentsRepository extends Repository {
  search(provider: string, blogId: number) {
    return this.get<{ data?: InboxConversationRaw[] | null }>('api/v2/inbox/post-comments', {
      params: { provider, blogId },
    })
  }

  /**
   * `objectId` says what is being answered; the brand isn't part of the body but goes in the
   * query.
   */
  create(body: ReplyBody & { objectId: string }, blogId: number) {
    return this.post('api/v2/inbox/post-comments', body, { params: { blogId } })
  }
}

export const postCommentsRepository = new PostCommentsRepository()
