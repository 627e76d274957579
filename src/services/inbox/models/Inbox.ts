import type { CommentRaw, InboxConversationRaw, InboxPostRaw, MessageRaw } from '@/api/v2/inbox/inbox.raw'
import type { NetworkKey } from '@/services/settings/brand/models'
import type { FileType } from '@/utils/file'

export const AVAILABLE_FILTER_TYPES = ['privateMessages', 'comments', 'reviews'] as const
export const AVAILABLE_FILTER_STATUSES = ['unresolved', 'unread', 'all'] as const

export type InboxFilterType = (typeof AVAILABLE_FILTER_TYPES)[number]
export type InboxFilterStatus = (typeof AVAILABLE_FILTER_STATUSES)[number]
export type ConversationType = 'CHAT' | 'POST' | 'REVIEW'
/** `PENDING` is unread. */
export type ConversationStatus = InboxConversationRaw['status']

export interface InboxFilter {
  networks: NetworkKey[]
  types: InboxFilterType[]
  status: InboxFilterStatus
  query: string
}

export interface Participant {
  id: string
  name?: string
  avatar?: string
}

/** An address doesn't tell its kind: a received one has both flags. */
export interface MessageAttachment {
  src: string
  isImage: boolean
  isVideo: boolean
}

export interface ConversationMessage extends Omit<MessageRaw, 'attachments'> {
  attachments: MessageAttachment[]
  /** Written by the brand. */
  self: boolean
}

export interface PostComment extends CommentRaw {
  self: boolean
}

export interface InboxPost extends InboxPostRaw {
  /** Newest first. */
  comments: PostComment[]
  media: { preview: string }[]
  /** Only on Instagram and Facebook. */
  type?: 'POST' | 'REEL'
}

export interface InboxReviewMessage {
  /** A bubble shows the text of whatever has an owner. */
  owner: 'true'
  self: boolean
  text?: string
  stars?: number
  creationDate?: string
}

export interface InboxReview {
  stars: number
  message: InboxReviewMessage
  /** Without a text while the brand hasn't replied. */
  reply: InboxReviewMessage
}

export interface InboxConversation {
  /** Unique only together with the provider. */
  id: string
  /** In capitals: `INSTAGRAM`, `TIKTOKBUSINESS`. */
  provider: string
  type: ConversationType
  status: ConversationStatus
  /** The id of the brand's own account. */
  self: string
  lastUpdateTime?: string
  /** All but the brand's own account; that one when there is nobody else. */
  participants: Participant[]
  /** Newest first. */
  messages?: ConversationMessage[]
  post?: InboxPost
  review?: InboxReview
}

/** What one request brings: a provider's conversations of one type, as in `tiktokBusiness:comments`. */
export type InboxSource = `${string}:${InboxFilterType}`

export interface InboxConversationsResult {
  /** Newest first. */
  result: InboxConversation[]
  /** The failures for which no earlier conversations could stand in. */
  errors: Map<InboxSource, unknown>
}

interface NetworkAuthStatus {
  hasMissingScopes: boolean
  hasAccessToMessages: boolean
}

export type AuthStatusByNetwork = Map<NetworkKey, NetworkAuthStatus>

/** A picture or video that goes with a reply. */
export interface ReplyAttachment {
  src: string
  type: FileType
  /** The file, while it's only on this device. */
  value?: File
}
