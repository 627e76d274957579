/*
 * Changes the status of one inbox entry, be it a message thread, a comment or a review.
 */
import { Repository } from '@/api/Repository'
import type { InboxConversationRaw } from './inbox.raw'

interface InboxStatusUpdate {
  /** In small letters, unlike everywhere else. */
  provider: string
  conversationType: 'message' | 'comment' | 'review'
  conversationId: string
  /**
   * Borrowed from the conversation's type, so that what is written can't drift from what is read.
   */
  status: InboxConversationRaw['status']
}

class StatusRepository extends Repository {
  update(body: InboxStatusUpdate, blogId: number) {
    return this.put<{ data?: string }>('api/v2/inbox/status', body, { params: { blogId } })
  }
}

export const statusRepository = new StatusRepository()
