/*
 * Answers questions about mapped conversations: which provider and type they belong to, what their
 * last text and date are, and whether they pass a filter. Messages, post and review are tried in
 * that order, and the first entry of a list is taken as the newest, so the lists must arrive
 * newest first. The functions keep no state and leave their input unchanged. They compare ids
 * strictly and count on the mapper having turned them into text.
 */
import type {
  ConversationMessage,
  ConversationType,
  InboxConversation,
  InboxFilter,
  InboxFilterStatus,
  InboxFilterType,
  PostComment,
} from '@/services/inbox/models/Inbox'
import type { NetworkKey } from '@/services/settings/brand/models'
import { lenientContains } from '@/utils/text-search'

/** The providers that serve each type, spelled as the list requests want them. */
const ALL_TYPES_NETWORKS: Record<InboxFilterType, string[]> = {
  privateMessages: ['facebook', 'instagram', 'twitter'],
  comments: ['facebook', 'instagram', 'linkedin', 'youtube', 'tiktokBusiness'],
  reviews: ['gmb'],
}

/**
 * Links a conversation's type to the filter's wording; `filterConversations` looks up each
 * conversation here before comparing it with the chosen types.
 */
export const FILTER_TYPES: Record<ConversationType, InboxFilterType> = {
  CHAT: 'privateMessages',
  POST: 'comments',
  REVIEW: 'reviews',
}

/** Of a provider in any of its spellings. */
export const isProviderOf = (provider: string, network: NetworkKey) =>
  provider.toLowerCase().includes(network)

/** Those of the networks' providers that serve the type. */
export const getProviders = (type: InboxFilterType, networks: NetworkKey[]) =>
  ALL_TYPES_NETWORKS[type].filter(provider => networks.some(network => isProviderOf(provider, network)))

/**
 * Both parts must match exactly, the provider in the capitals that the conversation carries.
 */
export const getConversation = (conversations: InboxConversation[], provider: string, id: string) =>
  conversations.find(conversation => conversation.id === id && conversation.provider === provider)

export const isStoryMention = (message: ConversationMessage) => !!message.properties?.story?.mention
export const isStoryReply = (message: ConversationMessage) => !!message.properties?.story?.reply_to
export const isNotSupported = (message: ConversationMessage) => message.properties?.is_unsupported === true
export const hasMultimedia = (message: ConversationMessage) => message.attachments.length > 0

/** The post as the first entry of its thread. */
export function getPostRootComment({ id, self, post }: InboxConversation): PostComment | undefined {
  // A post with neither text nor media has nothing to show as an entry, so callers must expect
  // `undefined`.
  if (!post?.text && !post?.mediaUrl) return undefined
  const { owner, text, mediaUrl, creationDate } = post
  // The entry carries the conversation's id, not the post's.
  return { id, owner, text, mediaUrl, creationDate, self: owner === self }
}

export const getConversationLastMessage = (conversation: InboxConversation) => conversation.messages?.[0]

/**
 * `??` lets a newest comment without text still count as the last one; the root stands in only
 * when there are no comments.
 */
const getPostLastComment = (conversation: InboxConversation) =>
  conversation.post?.comments[0] ?? getPostRootComment(conversation)

/** A message that was deleted or is held back is neither shown nor found, even when its text still comes along. */
const getText = (entry?: { text?: string; status?: string }) =>
  (entry?.status ?? 'NEW') === 'NEW' ? entry?.text : ''

/**
 * `||` passes over empty texts, so a review without a reply shows the customer's message. A chat
 * whose newest message was deleted ends at the empty string, not at an older message.
 */
export const getConversationLastMessageText = (conversation: InboxConversation) =>
  getText(getConversationLastMessage(conversation)) ||
  getPostLastComment(conversation)?.text ||
  conversation.review?.reply.text ||
  conversation.review?.message.text ||
  ''

/** Nothing for a conversation without a readable date. */
export function getConversationLastMessageDate(conversation: InboxConversation): Date | undefined {
  // The message's date is read without regard to its status, so a deleted message still dates the
  // conversation.
  const text =
    getConversationLastMessage(conversation)?.publicationDateTime ||
    getPostLastComment(conversation)?.creationDate ||
    conversation.review?.reply.creationDate ||
    conversation.review?.message.creationDate ||
    conversation.lastUpdateTime
  // `NaN` makes an invalid date, whereas a null passed on to `Date` would be read as the start of
  // 1970.
  const date = new Date(text ?? NaN)
  return Number.isNaN(date.getTime()) ? undefined : date
}

/** The newest entry whose text contains the term. */
export function searchInMessagesPostCommentsOrReview(conversation: InboxConversation, term: string) {
  const { messages, post, review } = conversation
  // The post or review is searched only when `messages` is undefined, which is what the mapper
  // leaves for an empty list.
  const entries: ({ text?: string } | undefined)[] =
    messages ??
    (post ? [...post.comments, getPostRootComment(conversation)] : [review?.reply, review?.message])
  return entries.find(entry => lenientContains(getText(entry), term))
}

const STATUS_TESTS: Record<InboxFilterStatus, (conversation: InboxConversation) => boolean> = {
  unresolved: ({ status }) => status !== 'RESOLVED',
  unread: ({ status }) => status === 'PENDING',
  all: () => true,
}

const contains = (conversation: InboxConversation, term: string) =>
  conversation.participants.some(({ name }) => lenientContains(name, term)) ||
  !!searchInMessagesPostCommentsOrReview(conversation, term)

/**
 * All four conditions must hold. An empty list of networks or types therefore leaves nothing,
 * while an empty query skips the text search, which comes last.
 */
export const filterConversations = (
  conversations: InboxConversation[],
  { networks, types, status, query }: InboxFilter,
) =>
  conversations.filter(
    conversation =>
      networks.some(network => isProviderOf(conversation.provider, network)) &&
      STATUS_TESTS[status](conversation) &&
      types.includes(FILTER_TYPES[conversation.type]) &&
      (!query || contains(conversation, query)),
  )
