import { shallowReactive } from 'vue'
import { t } from '@/plugins/i18n'
import { mayHaveHappened, type ServiceError } from '@/services/errors/ServiceError'
import { FILTER_TYPES, getConversation } from '@/services/inbox/helpers/inbox.helpers'
import { inboxService } from '@/services/inbox/InboxService'
import type { InboxConversation, ReplyAttachment } from '@/services/inbox/models/Inbox'
import { currentBrandId, statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { releaseObjectUrl } from '@/utils/file'
import { openAlert } from '@/utils/overlays/dialogs'
import { handleGenericServiceError, openErrorAlert } from '@/utils/ui/errors'
import { askBeforeReload } from '@/utils/ui/reload-question'
import { confirmReplacing } from '@/views/helpers/replace-question'
import { dispatchInboxEvent } from '@/views/tabs/inbox/helpers/inbox-events'
import { getConversationName, getConversationNetwork } from '@/views/tabs/inbox/helpers/inbox.helpers'
import { type Attempt, Attempts, isAnswer, without } from './arrival'
import { getAuthor, type Reply, withReply } from './entries'

/** The conversation as the service has it now. */
async function lookUp(conversation: InboxConversation, brandId: number) {
  const network = getConversationNetwork(conversation)
  const filter = { types: [FILTER_TYPES[conversation.type]], networks: network ? [network.key] : [] }
  const { result, errors } = await inboxService.getFilteredConversations(filter, [], brandId)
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

/** The conversation couldn't be read, so the reply may have arrived. */
const UNCONFIRMED = 'unconfirmed'
/** It has arrived after all, but other words stand in the box by now. */
const CHANGED = 'changed'

function reportFailure(failure: unknown) {
  const error = failure as ServiceError
  if (error.kind === UNCONFIRMED)
    void openErrorAlert({ error, message: t('inbox.errors.replyUnconfirmed'), detail: true })
  else if (error.kind === CHANGED)
    void openAlert(
      t('inbox.chat.prompts.changedReply.title'),
      '',
      t('inbox.chat.prompts.changedReply.message'),
    )
  else handleGenericServiceError(failure)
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
  private readonly attempts = new Attempts()
  /** What last went out. The record of a review doesn't tell it as the service does. */
  private latest?: Reply
  private readonly brandId = currentBrandId()

  get isEmpty() {
    return !this.text.trim() && !this.attachments.length
  }

  /** Whoever empties the box begins anew: the same words, written later, are another reply. */
  write(text: string) {
    this.text = text
    if (this.isEmpty) this.attempts.forgetDoubts()
  }

  /** Sends the text with the first attachment. Never fails: what doesn't go out comes back into the box. */
  async sendContent(conversation: InboxConversation) {
    if (this.isEmpty) return
    const text = this.text.trim() && this.text
    const [attachment, ...others] = this.attachments
    this.text = ''
    this.attachments = others
    await this.send(conversation, { text, attachment, date: new Date() })
  }

  /** Sends it alone. Where the user has gone to another brand while picking it, it waits for them. */
  async sendAttachment(conversation: InboxConversation, attachment: ReplyAttachment, visit: Visit) {
    const reply = { text: '', attachment, date: new Date() }
    if (visit.isInBrand()) await this.send(conversation, reply)
    else this.putBack(reply)
  }

  remove(attachment: ReplyAttachment) {
    this.attachments = this.attachments.filter(each => each !== attachment)
    if (this.isEmpty) this.attempts.forgetDoubts()
    releaseObjectUrl(attachment.src)
  }

  private async send(conversation: InboxConversation, reply: Reply) {
    const visit = new Visit()
    let rest = reply
    this.sending = [...this.sending, reply]
    dispatchInboxEvent('handlePolling', { polling: false })
    try {
      const arrived = await this.settleDoubts(conversation, reply)
      rest = arrived.reduceRight(without, reply)
      this.sending = this.sending.map(each => (each === reply ? rest : each))
      const isChanged = arrived.some(earlier => earlier.text && without(reply, earlier).text === reply.text)
      if (rest.text && isChanged) throw { kind: CHANGED } satisfies ServiceError
      visit.check()
      if (!rest.text && !rest.attachment) return
      const answer = await this.findNewAnswer(conversation)
      visit.check()
      if (!answer || (await confirmReplacing(answer, getConversationName(conversation))))
        await this.deliver(conversation, rest)
      else this.putBack(rest)
    } catch (error) {
      this.putBack(rest)
      if (visit.isSignedIn()) reportFailure(error)
    } finally {
      const { attachment } = reply
      if (attachment && !this.attachments.includes(attachment)) releaseObjectUrl(attachment.src)
      this.sending = this.sending.filter(each => each !== rest)
      dispatchInboxEvent('handlePolling', { polling: true })
    }
  }

  /** Gives those parts of the reply that the service has from an earlier attempt. */
  private async settleDoubts(conversation: InboxConversation, reply: Reply) {
    const doubts = this.attempts.inDoubt(reply)
    if (!doubts.length) return []
    const arrived = await this.findArrived(conversation, doubts)
    // What is missing goes out anew, as part of this reply.
    for (const doubt of doubts) this.attempts.end(doubt, false)
    return arrived.map(attempt => attempt.reply)
  }

  /** Those that the service has after all. */
  private async findArrived(conversation: InboxConversation, attempts: Attempt[]) {
    // Meanwhile no other reply takes care of them.
    for (const attempt of attempts) attempt.state = 'posted'
    const fresh = await lookUp(conversation, this.brandId)
      .catch(error => {
        throw { kind: UNCONFIRMED, error } satisfies ServiceError
      })
      .finally(() => {
        for (const attempt of attempts) attempt.state = 'lost'
      })
    return attempts.filter(attempt => {
      const isThere = !!fresh && this.attempts.hasArrived(fresh, attempt)
      if (isThere) this.record(conversation, attempt)
      else attempt.state = 'missing'
      return isThere
    })
  }

  /** What a colleague has answered to the review since it was loaded. Where that can't be told, the reply goes out. */
  private async findNewAnswer(conversation: InboxConversation) {
    const { review: known } = this.getCurrent(conversation)
    if (!known) return
    const review = (await lookUp(conversation, this.brandId).catch(() => undefined))?.review
    const answer = review?.reply.text
    if (!answer || answer === known.reply.text || (this.latest && isAnswer(this.latest, answer))) return
    Object.assign(this.getCurrent(conversation), { review })
    return answer
  }

  private async deliver(conversation: InboxConversation, reply: Reply) {
    const visit = new Visit()
    // Apart from the post, since after a failed upload nothing can have reached the customer.
    const attachment = await inboxService.uploadSingleMedia(reply.attachment, this.brandId)
    const attempt = this.attempts.begin(this.getCurrent(conversation), reply, { ...reply, attachment })
    try {
      await post(conversation, attempt.sent, this.brandId)
    } catch (error) {
      if (!mayHaveHappened(error)) {
        this.attempts.end(attempt, false)
        throw error
      }
      attempt.state = 'lost'
      // After a sign-out it can't be looked up until its user is back and sends it again.
      if (!visit.isSignedIn() || !(await this.findArrived(conversation, [attempt])).length) throw error
      return
    }
    this.record(conversation, attempt)
  }

  /** Until the next refresh brings the service's own entry. One may have done so in the meantime. */
  private record(conversation: InboxConversation, attempt: Attempt) {
    const current = this.getCurrent(conversation)
    if (!this.attempts.hasArrived(current, attempt)) Object.assign(current, withReply(current, attempt.sent))
    this.latest = attempt.sent
    this.attempts.end(attempt, true)
  }

  /** A refresh replaces the records. */
  private getCurrent(started: InboxConversation) {
    const loaded = statusManager.getInboxConversations().value.result
    return getConversation(loaded, started.provider, started.id) ?? started
  }

  /** Before whatever was written since. */
  private putBack({ text, attachment }: Reply) {
    this.text = [text, this.text].filter(Boolean).join('\n')
    if (attachment) this.attachments = [attachment, ...this.attachments]
  }
}

/** Only in memory, by user: one whose session has run out finds them after signing in again. */
const boxes = new Map<string, ReplyBox>()

/** That of the current user and brand. */
export function getReplyBox({ provider, id }: InboxConversation): ReplyBox {
  const key = [statusManager.getCurrentAccount().value.id, currentBrandId(), provider, id].join(' ')
  const box = boxes.get(key) ?? shallowReactive(new ReplyBox())
  boxes.set(key, box)
  return box
}

askBeforeReload(() => [...boxes.values()].some(box => !box.isEmpty || box.sending.length))
