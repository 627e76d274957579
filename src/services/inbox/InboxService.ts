import { ref } from 'vue'
import { authorizationsRepository, type AuthorizationType } from '@/api/v2/inbox/AuthorizationsRepository'
import { conversationsRepository } from '@/api/v2/inbox/ConversationsRepository'
import { postCommentsRepository } from '@/api/v2/inbox/PostCommentsRepository'
import { reviewsRepository } from '@/api/v2/inbox/ReviewsRepository'
import { statusRepository } from '@/api/v2/inbox/StatusRepository'
import { getLogger } from '@/plugins/logger'
import { AbstractService } from '@/services/AbstractService'
import {
  FILTER_TYPES,
  getConversationLastMessageDate,
  getProviders,
} from '@/services/inbox/helpers/inbox.helpers'
import { mapInboxConversationRawToInboxConversation } from '@/services/inbox/mappers/inbox.mappers'
import type {
  ConversationStatus,
  InboxConversation,
  InboxConversationsResult,
  InboxFilter,
  InboxFilterType,
  ReplyAttachment,
} from '@/services/inbox/models/Inbox'
import { mediaService } from '@/services/resource/MediaService'
import { currentBrandId } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { sort } from '@/utils/array/arrayutils'
import { readable } from '@/utils/readable'

const logger = getLogger('InboxService')

const REPOSITORIES = {
  privateMessages: conversationsRepository,
  comments: postCommentsRepository,
  reviews: reviewsRepository,
}

const STATUS_TYPES = { CHAT: 'message', POST: 'comment', REVIEW: 'review' } as const

function newestFirst(conversations: InboxConversation[]) {
  // Each date is read once, not in every comparison: an inbox may hold thousands.
  const dated = conversations.map(item => ({ item, time: getConversationLastMessageDate(item)?.getTime() }))
  sort(dated, [({ time }) => time], [false])
  return dated.map(({ item }) => item)
}

/** Each call works for the brand that is current when it starts. A failure is passed on as it is. */
class InboxService extends AbstractService {
  readonly logName = 'InboxService'
  /** Counts the replies to reviews, failed ones too, which may have arrived. The analytics show the same reviews. */
  readonly reviewReplies = ref(0)

  /** Never fails: where a request does, the `loaded` conversations stand in for its answer, or else it's in `errors`. */
  async getFilteredConversations(
    { types, networks }: Pick<InboxFilter, 'types' | 'networks'>,
    loaded: InboxConversation[] = [],
    brandId = currentBrandId(),
  ): Promise<InboxConversationsResult> {
    const sources = types.flatMap(type => getProviders(type, networks).map(provider => ({ type, provider })))
    const outcomes = await Promise.allSettled(
      sources.map(({ type, provider }) => this.search(type, provider, brandId)),
    )

    const errors: InboxConversationsResult['errors'] = new Map()
    const lists = sources.map(({ type, provider }, index) => {
      const outcome = outcomes[index]!
      if (outcome.status === 'fulfilled') return outcome.value
      logger.error(`The ${type} of ${provider.toUpperCase()} could not be loaded`, outcome.reason)
      const kept = loaded.filter(
        conversation =>
          FILTER_TYPES[conversation.type] === type && conversation.provider === provider.toUpperCase(),
      )
      if (!kept.length) errors.set(`${provider}:${type}`, outcome.reason)
      return kept
    })
    return { result: newestFirst(lists.flat()), errors }
  }

  /** The status once the service has confirmed it. The conversation itself stays as it is. */
  async updateStatus(
    { id, provider, type }: InboxConversation,
    status: ConversationStatus,
    brandId = currentBrandId(),
  ) {
    const update = {
      provider: provider.toLowerCase(),
      conversationType: STATUS_TYPES[type],
      conversationId: id,
      status,
    }
    const { data } = await this.call(() => statusRepository.update(update, brandId))
    return data === 'OK' ? status : undefined
  }

  async getAuthorizations(provider: string, type: AuthorizationType) {
    return (await this.call(() => authorizationsRepository.search(provider, type, currentBrandId()))).data
  }

  async sendMessage(
    provider: string,
    text: string,
    recipient: string,
    conversationId: string,
    media?: ReplyAttachment,
    brandId = currentBrandId(),
  ) {
    const attachment = (await this.uploadSingleMedia(media, brandId))?.src
    const body = { provider, text, recipient, conversationId, attachment }
    await this.call(() => conversationsRepository.createMessage(body, brandId))
  }

  async sendComment(
    provider: string,
    text: string,
    objectId: string,
    media?: ReplyAttachment,
    brandId = currentBrandId(),
  ) {
    const attachment = (await this.uploadSingleMedia(media, brandId))?.src
    await this.call(() => postCommentsRepository.create({ provider, text, objectId, attachment }, brandId))
  }

  /** Replaces an earlier reply. */
  async sendReviewComment(
    provider: string,
    text: string,
    reviewId: string,
    media?: ReplyAttachment,
    brandId = currentBrandId(),
  ) {
    const attachment = (await this.uploadSingleMedia(media, brandId))?.src
    const body = { provider, text, reviewId, attachment }
    await this.call(() => reviewsRepository.create(body, brandId)).finally(() => this.reviewReplies.value++)
  }

  /** Gives it with the address under which the recipient can fetch it. */
  async uploadSingleMedia(media: ReplyAttachment | undefined, brandId: number) {
    if (!media?.value) return media
    const visit = new Visit()
    const stored = await mediaService.uploadFile(media.value, { brandId, folder: 'temp' })
    // The medium's own address works only on this device.
    if (!stored) throw new Error('The service gave no address for the attachment')
    visit.check()
    return { type: media.type, src: stored.url }
  }

  private async search(type: InboxFilterType, provider: string, brandId: number) {
    const { data } = await this.call(() => REPOSITORIES[type].search(provider, brandId))
    // A null stands for an empty list.
    if (data === undefined) throw new Error('The answer has no list of conversations')
    return (data ?? []).flatMap(readable(mapInboxConversationRawToInboxConversation))
  }
}

export const inboxService = new InboxService()
