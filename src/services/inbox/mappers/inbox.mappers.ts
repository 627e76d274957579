/*
 * Turns a raw conversation into the one the inbox works with. The ids are made text first, since
 * the brand's `self` is then compared with participants and message authors. Participants,
 * messages, post and review are mapped separately and joined at the end, where the type is
 * decided.
 */
import type { InboxConversationRaw, InboxPostRaw, MessageRaw, ParticipantRaw } from '@/api/v2/inbox/inbox.raw'
import type {
  ConversationMessage,
  InboxConversation,
  InboxPost,
  InboxReview,
  Participant,
} from '@/services/inbox/models/Inbox'
import { readable } from '@/utils/readable'

/** An id may come as a number, and is compared with others and with the route's text. */
const toId = <Id extends string | undefined>(raw: Id) => (raw && String(raw)) as Id

function mapParticipantsRawToParticipants(self: string, raws: ParticipantRaw[]) {
  const all = raws.flatMap(
    readable(({ id, name, imageProfileUrl }): Participant => ({
      id: toId(id),
      name,
      avatar: imageProfileUrl,
    })),
  )
  // If several entries carry the brand's id, the last one stands for it. With `us` and `p0` the
  // result is `p0`; with `us` alone it is `us`; with no entries it is empty.
  const owner = all.findLast(({ id }) => id === self)
  const others = all.filter(({ id }) => id !== self)
  return !others.length && owner ? [owner] : others
}

/**
 * The author's id is converted for the comparison, as the number 17 would never equal the text
 * `17`. Missing attachments become an empty list, so readers can take its length directly.
 */
const mapMessagesRawToMessages = (self: string, raws: MessageRaw[]): ConversationMessage[] =>
  raws.flatMap(
    readable(raw => ({
      ...raw,
      self: toId(raw.from) === self,
      attachments: (raw.attachments ?? []).map(src => ({ src, isImage: true, isVideo: true })),
    })),
  )

function getPostType({ element }: InboxPostRaw, provider: string): InboxPost['type'] {
  // On Instagram whatever isn't marked `FEED` counts as a reel, including a post without an
  // element.
  if (provider === 'INSTAGRAM') return element?.properties?.igMediaProductType === 'FEED' ? 'POST' : 'REEL'
  return provider === 'FACEBOOK' ? 'POST' : undefined
}

/**
 * The raw fields are spread first so that the mapped ones replace them.
 */
const mapInboxPostRawToInboxPost = (raw: InboxPostRaw, provider: string): InboxPost => ({
  ...raw,
  owner: toId(raw.owner),
  // The brand comments as the post's author, who needn't be the conversation's `self`.
  comments: (raw.comments ?? []).flatMap(
    readable(comment => {
      const owner = toId(comment.owner)
      return { ...comment, owner, self: owner === toId(raw.element?.owner?.id) }
    }),
  ),
  media: (raw.element?.mediaUrls ?? []).map(preview => ({ preview })),
  type: getPostType(raw, provider),
})

function mapInboxConversationRawToInboxReview(raw: InboxConversationRaw): InboxReview | undefined {
  const { stars, message, creationDate, reply } = raw
  // Zero stars count as no review, even if a reply came along.
  if (!stars) return undefined
  return {
    stars,
    message: { owner: 'true', self: false, text: message, stars, creationDate },
    reply: { owner: 'true', self: true, text: reply?.comment, creationDate: reply?.updateTime },
  }
}

export function mapInboxConversationRawToInboxConversation(raw: InboxConversationRaw): InboxConversation {
  const { provider, status, lastUpdateTime } = raw
  const [id, self] = [toId(raw.id), toId(raw.self)]
  if (!id || !provider) throw new Error('The conversation lacks its id or its provider')
  const post = raw.root?.id ? mapInboxPostRawToInboxPost(raw.root, provider) : undefined
  const review = mapInboxConversationRawToInboxReview(raw)
  // Stars outrank a root, so a conversation with both is a `REVIEW` that keeps its post. An empty
  // message list becomes `undefined`, which lets the search move on to the post or review.
  return {
    id,
    provider,
    type: review ? 'REVIEW' : post ? 'POST' : 'CHAT',
    status,
    self,
    lastUpdateTime,
    participants: mapParticipantsRawToParticipants(self, raw.participants ?? []),
    messages: raw.messages?.length ? mapMessagesRawToMessages(self, raw.messages) : undefined,
    post,
    review,
  }
}
