/*
 * Builds plain records in the service's shape from a reply's text or attachment and its date. The
 * attachment variants spread the text variant with an empty text and lay the media over it.
 * Messages and comments draw their ids from one counter; review replies carry none.
 */
import type {
  ConversationMessage,
  InboxReviewMessage,
  PostComment,
  ReplyAttachment,
} from '@/services/inbox/models/Inbox'

// These stand for a reply until a refresh brings the service's own entry.

let count = 0
/**
 * Entries of the same text and date still differ: a message may get `dummyMessage_0`, the comment
 * after it `dummyPostComment_1`.
 */
const getDummyIdentifier = (prefix: string) => `${prefix}_${count++}`

export const createDummyTextConversationMessage = (text: string, date: Date): ConversationMessage => ({
  id: getDummyIdentifier('dummyMessage'),
  from: '',
  to: 'someone',
  self: true,
  status: 'NEW',
  text,
  attachments: [],
  publicationDateTime: date.toISOString(),
})

/**
 * A gif counts as an image.
 */
export const createDummyAttachmentConversationMessage = (
  { src, type }: ReplyAttachment,
  date: Date,
): ConversationMessage => ({
  ...createDummyTextConversationMessage('', date),
  attachments: [{ src, isImage: type === 'image' || type === 'gif', isVideo: type === 'video' }],
})

export const createDummyTextPostComment = (text: string, date: Date): PostComment => ({
  id: getDummyIdentifier('dummyPostComment'),
  owner: 'dummyOwner',
  self: true,
  text,
  creationDate: date.toISOString(),
})

export const createDummyAttachmentPostComment = ({ src }: ReplyAttachment, date: Date): PostComment => ({
  ...createDummyTextPostComment('', date),
  mediaUrl: src,
})

export const createDummyTextReviewReply = (text: string, date: Date): InboxReviewMessage => ({
  owner: 'true',
  self: true,
  text,
  creationDate: date.toISOString(),
})
