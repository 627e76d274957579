/*
 * Turns brands, conversations, messages and dates into what the inbox shows of them: networks,
 * icons, translated labels and titles. Where several answers could fit, the first match in a fixed
 * list decides. No function here keeps state or changes the record it gets.
 */
import { differenceInCalendarDays } from 'date-fns'
import { d, t } from '@/plugins/i18n'
import {
  hasMultimedia,
  isNotSupported,
  isProviderOf,
  isStoryMention,
  isStoryReply,
} from '@/services/inbox/helpers/inbox.helpers'
import type {
  ConversationMessage,
  ConversationType,
  InboxConversation,
  InboxFilterType,
} from '@/services/inbox/models/Inbox'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { ALL_NETWORKS_INBOX } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand } from '@/services/settings/brand/models'
import { currentTime } from '@/utils/date/clock'

export const getInboxConnectedNetworks = (brand: Brand) =>
  ALL_NETWORKS_INBOX.filter(network => getBrandConnection(brand, network))

/**
 * Undefined when none of the inbox's networks answers to the provider.
 */
export const getConversationNetwork = ({ provider }: InboxConversation) =>
  ALL_NETWORKS_INBOX.find(({ key }) => isProviderOf(provider, key))

export const TYPE_ICONS: Record<InboxFilterType, string> = {
  privateMessages: 'mail-outline',
  comments: 'chatbubble-outline',
  reviews: 'star-outline',
}

const TYPE_LABELS = { CHAT: 'privateMessage', POST: 'comment', REVIEW: 'review' }

export const getConversationTypeLabel = (type: ConversationType) =>
  t(`inbox.chat.conversation.types.${TYPE_LABELS[type]}`)

/** The first that applies names the message. */
const MESSAGE_KINDS: [kind: string, applies: (message: ConversationMessage) => boolean][] = [
  ['storyMention', isStoryMention],
  ['storyReply', isStoryReply],
  ['multimedia', hasMultimedia],
  ['notSupported', isNotSupported],
  ['deleted', ({ status }) => status === 'DELETED'],
]

export function getMessageKindDesc(message?: ConversationMessage) {
  // As `deleted` comes last, a deleted message that `isStoryReply` accepts is still called a story
  // reply. Without a message, or when no kind applies, the result is undefined.
  const kind = message && MESSAGE_KINDS.find(([, applies]) => applies(message))?.[0]
  return kind && t(`inbox.menu.conversations.kind.${kind}`)
}

/** Whoever has no name is "Unknown". */
export function getConversationName({ participants }: InboxConversation): string {
  // Fills three places however many participants there are, so `first` exists even for an empty
  // list. `||` also catches a name of nothing but blanks, which `trim` leaves empty.
  const [first, second, third] = [0, 1, 2].map(
    at => participants[at]?.name?.trim() || t('common.misc.unknown'),
  )
  if (participants.length < 2) return first!
  if (participants.length === 2) return t('inbox.chat.conversation.title.two', { first, second })
  if (participants.length === 3) return t('inbox.chat.conversation.title.three', { first, second, third })
  // Five participants give two names and a count of 3.
  return t('inbox.chat.conversation.title.many', { first, second, count: participants.length - 2 })
}

/** On the device's clock. */
export function getDayLabel(date: Date) {
  // Counts midnights, not spans of 24 hours: at 00:10 an entry from 23:50 is already yesterday's.
  // A date in the future gives a negative number and is written out.
  const daysAgo = differenceInCalendarDays(currentTime(), date)
  if (daysAgo === 0) return t('common.date.shortcuts.today')
  return daysAgo === 1 ? t('common.date.shortcuts.yesterday') : d(date, 'short')
}

/** Also the parameter of the chat's route. */
export const getConversationKey = ({ id, provider }: InboxConversation) => `${id}::${provider}`
