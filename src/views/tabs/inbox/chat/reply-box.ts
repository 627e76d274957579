import { shallowReactive } from 'vue'
import { isPhone } from '@/platform/device'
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
import { type Attempt, hasArrived, looksLike, repeats, timesWritten, without } from './arrival'
import { getAuthor, type Reply, withReply } from './entries'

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
  sending: Reply[] = []
  /** Handed to the service, which hasn't answered yet. */
  private readonly posting = new Set<Attempt>()
  /** They failed in a way that doesn't tell whether they went out. */
  private doubtful: Attempt[] = []
  private readonly owner = statusManager.getInboxOwner()
  private readonly brandId = currentBrandId()

  get isEmpty() {
    return !this.text.trim() && !this.attachments.length
  }

  /** Whoever empties the box begins anew: the same words, written later, are another reply. */
  write(text: string) {
    this.text = text
    if (this.isEmpty) this.doubtful = []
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
    const repeated = this.doubtful.filter(attempt => repeats(reply, attempt))
    this.doubtful = this.doubtful.filter(attempt => !repeated.includes(attempt))
    let rest = reply
    this.sending = [...this.sending, reply]
    dispatchInboxEvent('handlePolling', { polling: false })
    try {
      if (repeated.length) {
        const arrived = await this.findArrived(conversation, repeated)
        rest = arrived.reduceRight(without, reply)
        this.sending = this.sending.map(each => (each === reply ? rest : each))
      }
      if (!signIn.lasts()) throw new Error('The reply ended with its sign-in')
      if (rest.text || rest.attachment) await this.deliver(conversation, rest)
      if (reply.attachment) releaseObjectUrl(reply.attachment.src)
    } catch (error) {
      this.doubtful.unshift(...repeated.filter(attempt => repeats(rest, attempt)))
      this.putBack(rest)
      if (signIn.lasts()) handleGenericServiceError(error)
    } finally {
      this.sending = this.sending.filter(each => each !== rest)
      dispatchInboxEvent('handlePolling', { polling: true })
    }
  }

  /** Those that the service has after all. The thread then shows them. */
  private async findArrived(conversation: InboxConversation, attempts: Attempt[]) {
    const fresh = await lookUp(conversation)
    if (!fresh) return []
    Object.assign(this.getCurrent(conversation), { messages: fresh.messages, post: fresh.post })
    return attempts.filter(attempt => hasArrived(fresh, attempt))
  }

  private async deliver(conversation: InboxConversation, reply: Reply) {
    // Apart from the post, since after a failed upload nothing can have reached the customer.
    const attachment = await inboxService.uploadSingleMedia(reply.attachment, this.brandId)
    const stored = { ...reply, attachment }
    const attempt = { ...reply, others: timesWritten(this.getCurrent(conversation), reply) }
    for (const rival of [...this.posting, ...this.doubtful]) {
      if (looksLike(attempt, rival)) attempt.others++
      if (looksLike(rival, attempt)) rival.others++
    }
    this.posting.add(attempt)
    try {
      await post(conversation, stored, this.brandId)
    } catch (error) {
      // A reply to a review takes the place of the last one, so it can't go out twice.
      if (conversation.type !== 'REVIEW' && mayHaveHappened(error)) this.doubtful.push(attempt)
      throw error
    } finally {
      this.posting.delete(attempt)
    }
    // Until the next refresh brings the service's own entry. One may have done so in the meantime.
    const current = this.getCurrent(conversation)
    if (!hasArrived(current, attempt)) Object.assign(current, withReply(current, stored))
  }

  /** A refresh replaces the records. */
  private getCurrent(started: InboxConversation) {
    const loaded = this.isOwnerPresent() ? statusManager.getInboxConversations().value.result : []
    return getConversation(loaded, started.provider, started.id) ?? started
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

// A browser asks before a reload or a closed tab takes a reply along. A phone has neither.
window.addEventListener('beforeunload', event => {
  const isPresent = kept.userId === statusManager.getCurrentAccount().value.id
  const isAtStake = [...kept.boxes.values()].some(box => !box.isEmpty || box.sending.length)
  if (!isPhone() && isPresent && isAtStake) event.preventDefault()
})
