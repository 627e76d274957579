/*
 * Lists a brand's private conversations with one provider and posts messages into them.
 */
import { Repository } from '@/api/Repository'
import type { InboxConversationRaw, ReplyBody } from './inbox.raw'

class ConversationsRepository extends Repository {
  search(provider: string, blogId: number) {
    return this.get<{ data?: InboxConversationRaw[] | null }>('api/v2/inbox/conversations', {
      params: { provider, blogId },
    })
  }

  /**
   * The body must name both the conversation and the recipient, while the brand travels in the
   * query string.
   */
  createMessage(body: ReplyBody & { recipient: string; conversationId: string }, blogId: number) {
    return this.post('api/v2/inbox/conversations', body, { params: { blogId } })
  }
}

export const conversationsRepository = new ConversationsRepository()
