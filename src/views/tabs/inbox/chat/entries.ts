/*
 * Brings private messages, comments under a post and reviews into one list of entries, and adds a
 * reply to a copy of the conversation. The records keep messages and comments newest first:
 * `withReply` puts new entries at the front, and `getEntries` turns the order round for reading.
 */
import { t } from '@/plugins/i18n'
import { getPostRootComment } from '@/services/inbox/helpers/inbox.helpers'
import type {
  ConversationMessage,
  InboxConversation,
  InboxReviewMessage,
  PostComment,
  ReplyAttachment,
} from '@/services/inbox/models/Inbox'
import {
  createDummyAttachmentConversationMessage,
  createDummyAttachmentPostComment,
  createDummyTextConversationMessage,
  createDummyTextPostComment,
  createDummyTextReviewReply,
} from '@/views/tabs/inbox/helpers/dummy-entries'

/** What one bubble shows: a private message, a comment, a review or its reply. */
export type ChatEntry = Partial<ConversationMessage & PostComment & Omit<InboxReviewMessage, 'owner'>>

export interface Reply {
  text: string
  attachment?: ReplyAttachment
  date: Date
}

/**
 * With neither date, `NaN` gives an Invalid Date instead of a throw, and comparing it with another
 * date is false.
 */
export const getEntryDate = ({ publicationDateTime, creationDate }: ChatEntry) =>
  new Date(publicationDateTime || creationDate || NaN)

/** Oldest first. */
export function getEntries(conversation: InboxConversation): ChatEntry[] {
  const { type, messages = [], post, review } = conversation
  if (type === 'REVIEW' && review)
    return review.reply.text ? [review.message, review.reply] : [review.message]
  const newestFirst =
    type === 'POST' ? [...(post?.comments ?? []), getPostRootComment(conversation)] : [...messages]
  // The filter has made a new array, so reversing it leaves the record alone. The root comment,
  // put last above, comes out first.
  return newestFirst.filter(entry => entry !== undefined).reverse()
}

/** A copy that holds the reply, too. A review has room for only one. */
export function withReply(
  conversation: InboxConversation,
  { text, attachment, date }: Reply,
): InboxConversation {
  const { type, messages = [], post, review } = conversation
  if (type === 'REVIEW' && review) {
    // With an attachment the prompt replaces the text as well, so this record differs from what
    // was sent.
    const reply = createDummyTextReviewReply(attachment ? t('inbox.chat.prompts.waitUpload') : text, date)
    return { ...conversation, review: { ...review, reply } }
  }
  if (type === 'POST' && post) {
    // The photo precedes the text because the list is newest first: "Look" with a photo on [B, A]
    // gives [photo, Look, B, A], which `getEntries` reads as A, B, Look, photo.
    const comments = [
      ...(attachment ? [createDummyAttachmentPostComment(attachment, date)] : []),
      ...(text ? [createDummyTextPostComment(text, date)] : []),
      ...post.comments,
    ]
    return { ...conversation, post: { ...post, comments } }
  }
  return {
    ...conversation,
    messages: [
      ...(attachment ? [createDummyAttachmentConversationMessage(attachment, date)] : []),
      ...(text ? [createDummyTextConversationMessage(text, date)] : []),
      ...messages,
    ],
  }
}

/** A comment names its author; any other entry is by the one whom the brand talks to. */
export function getAuthor({ type, participants, self }: InboxConversation, { owner }: ChatEntry = {}) {
  return participants.find(({ id }) => (type === 'POST' ? id === owner : id !== self))
}
