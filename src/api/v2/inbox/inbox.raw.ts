export interface ParticipantRaw {
  id: string
  name?: string
  imageProfileUrl?: string
}

export interface MessageRaw {
  id: string
  from: string
  to: string
  text: string
  publicationDateTime: string
  /** `NEW` or `DELETED`; it has nothing to do with the conversation's status. */
  status: string
  attachments?: string[]
  properties?: {
    story?: { mention?: { link?: string }; reply_to?: { link?: string } }
    is_unsupported?: boolean
  }
}

export interface CommentRaw {
  id: string
  owner: string
  text?: string
  creationDate: string
  mediaUrl?: string
  parentId?: string
}

/** The comment that opens a thread, with the published post in `element`. */
export interface InboxPostRaw extends CommentRaw {
  comments?: CommentRaw[]
  element?: {
    owner?: { id: string }
    /** Of a YouTube video: its title. */
    text?: string
    mediaUrls?: string[]
    link?: string
    properties?: { igMediaProductType?: string; description?: string }
  }
}

export interface ReviewReplyRaw {
  comment?: string
  updateTime?: string
}

/** One form for private messages (`messages`), comments (`root`) and reviews (`stars`). Lists are newest first. */
export interface InboxConversationRaw {
  id: string
  /** In capitals. */
  provider: string
  /** The brand's own account. */
  self: string
  status: 'PENDING' | 'READ' | 'RESOLVED'
  creationDate?: string
  lastUpdateTime?: string
  participants?: ParticipantRaw[]
  messages?: MessageRaw[]
  root?: InboxPostRaw
  stars?: number
  message?: string
  reply?: ReviewReplyRaw
}

export interface ReplyBody {
  /** In capitals. */
  provider: string
  text: string
  attachment?: string
}
