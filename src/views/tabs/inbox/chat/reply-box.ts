import { shallowReactive } from 'vue'
import { mayHaveHappened } from '@/services/errors/ServiceError'
import { currentSignIn } from '@/services/forced-sign-out'
import { FILTER_TYPES, getConversation } from '@/services/inbox/helpers/inbox.helpers'
import { inboxService } from '@/services/inbox/InboxService'
import type { InboxConversation, ReplyAttachment } from '@/services/inbox/models/Inbox'
import { currentBrandId, statusManager } from '@/services/StatusManager'
import { releaseObjectUrl } from '@/utils/file'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { dispatchInboxEvent } from '@/views/tabs/inbox/helpers/inbox-events'
import { getConversationNetwork } from '@/views/tabs/inbox/helpers/inbox.helpers'
import { getAuthor, getEntries, type Reply, withReply } from './entries'

interface Attempt extends Reply {
  /** How often the brand had written this very text before. */
  earlier: number
}

/** The networks trim what they are sent. */
const timesWritten = (conversation: InboxConversation, text: string) =>
  getEntries(conversation).filter(entry => entry.self && entry.text?.trim() === text.trim()).length

const hasArrived = (conversation: InboxConversation | undefined, { text, earlier }: Attempt) =>
  !!conversation && !!text && timesWritten(conversation, text) > earlier

/** The conversation as the service has it now. */
async function lookUp(conversation: InboxConversation) {
  const network = getConversationNetwork(conversation)
  const { result, errors } = await inboxService.getFilteredConversations({
    types: [FILTER_TYPES[conversation.type]],
    networks: network ? [network.key] : [],
  })
  if (errors.size) throw [...errors.values()][0]
  return getConversation(result, conversation.provider, conversation.id)
}

/** Gives the attachment's stored address. */
function post(conversation: InboxConversation, { text, attachment }: Reply, brandId: number) {
  const { type, provider, id, post } = conversation
  if (type === 'REVIEW') return inboxService.sendReviewComment(provider, text, id, attachment, brandId)
  if (post) return inboxService.sendComment(provider, text, post.id, attachment, brandId)
  const recipient = getAuthor(conversation)?.id ?? ''
  return inboxService.sendMessage(provider, text, recipient, id, attachment, brandId)
}

/**
 * All that a user has written in one conversation of one brand, and the service doesn't have yet. It outlives the
 * screen. Only what the service has taken goes into the conversation's record.
 */
export class ReplyBox {
  text = ''
  /** Those that wait after a failure. */
  attachments: ReplyAttachment[] = []
  /** On their way, oldest first. */
  sending: Attempt[] = []
  /** They failed in a way that doesn't tell whether they went out. */
  private doubtful: Attempt[] = []
  private readonly owner = statusManager.getInboxOwner()
  private readonly brandId = currentBrandId()

  get isEmpty() {
    return !this.text.trim() && !this.attachments.length
  }

  /** Sends the text with the first attachment. Never fails: what doesn't go out comes back into the box. */
  async sendContent(conversation: InboxConversation) {
    if (this.isEmpty || !this.isOwnerPresent()) return
    const text = this.text.trim() && this.text
    const [attachment, ...others] = this.attachments
    this.text = ''
    this.attachments = others
    await this.send(conversation, { text, attachment, date: new Date() })
  }

  /** Sends it alone. Where the user has gone to another brand while picking it, it waits for them. */
  async sendAttachment(conversation: InboxConversation, attachment: ReplyAttachment) {
    const reply = { text: '', attachment, date: new Date() }
    if (this.isOwnerPresent()) await this.send(conversation, reply)
    else this.putBack(reply)
  }

  remove(attachment: ReplyAttachment) {
    this.attachments = this.attachments.filter(each => each !== attachment)
    releaseObjectUrl(attachment.src)
  }

  private isOwnerPresent() {
    return this.owner === statusManager.getInboxOwner()
  }

  private async send(conversation: InboxConversation, reply: Reply) {
    const signIn = currentSignIn()
    const repeated = this.doubtful.find(
      ({ text, attachment }) => text.trim() === reply.text.trim() && attachment === reply.attachment,
    )
    const attempt = { ...reply, earlier: repeated?.earlier ?? timesWritten(conversation, reply.text) }
    this.doubtful = this.doubtful.filter(each => each !== repeated)
    this.sending = [...this.sending, attempt]
    dispatchInboxEvent('handlePolling', { polling: false })
    try {
      const isThere = repeated && hasArrived(await lookUp(conversation), attempt)
      if (!signIn.lasts()) throw new Error('The reply ended with its sign-in')
      const address = isThere ? undefined : await post(conversation, reply, this.brandId)
      this.record(conversation, attempt, address, !!isThere)
    } catch (error) {
      // A reply to a review takes the place of the last one, so it can't go out twice.
      const canDouble = reply.text && conversation.type !== 'REVIEW'
      if (canDouble && (repeated || mayHaveHappened(error))) this.doubtful.push(attempt)
      this.putBack(reply)
      if (signIn.lasts()) handleGenericServiceError(error)
    } finally {
      this.sending = this.sending.filter(each => each !== attempt)
      dispatchInboxEvent('handlePolling', { polling: true })
    }
  }

  /** Until the next refresh brings the service's own entry. One may have done so in the meantime. */
  private record(
    started: InboxConversation,
    attempt: Attempt,
    address: string | undefined,
    wasThere: boolean,
  ) {
    const loaded = this.isOwnerPresent() ? statusManager.getInboxConversations().value.result : []
    const current = getConversation(loaded, started.provider, started.id) ?? started
    let { attachment } = attempt
    if (attachment && address) {
      releaseObjectUrl(attachment.src)
      attachment = { type: attachment.type, src: address }
    }
    if ((wasThere || current !== started) && hasArrived(current, attempt)) return
    Object.assign(current, withReply(current, { ...attempt, attachment }))
  }

  /** Before whatever was written since. */
  private putBack({ text, attachment }: Reply) {
    this.text = [text, this.text].filter(Boolean).join('\n')
    if (attachment) this.attachments = [attachment, ...this.attachments]
  }
}

/** Only in memory, and only of the last user: one whose session has run out finds them after signing in again. */
let kept = { userId: NaN, boxes: new Map<string, ReplyBox>() }

/** That of the current user and brand. */
export function getReplyBox({ provider, id }: InboxConversation): ReplyBox {
  const userId = statusManager.getCurrentAccount().value.id
  if (userId !== kept.userId) kept = { userId, boxes: new Map() }
  const key = `${currentBrandId()} ${provider} ${id}`
  const box = kept.boxes.get(key) ?? shallowReactive(new ReplyBox())
  kept.boxes.set(key, box)
  return box
}
