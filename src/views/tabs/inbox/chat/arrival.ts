/** The service gives a reply no id, so one whose answer was lost can only be recognised by its looks. */
import type { InboxConversation } from '@/services/inbox/models/Inbox'
import { getEntries, type Reply } from './entries'

/** A reply that was handed to the service, and isn't known to have arrived. */
export interface Attempt {
  /** As it comes back into the box. */
  reply: Reply
  /** With the attachment at the address that the service gave it. */
  sent: Reply
  /** How many entries look like it and stem from replies that are known to have arrived. */
  others: number
  /** A `lost` one got no answer. A `missing` one wasn't in the conversation either, but may still come late. */
  state: 'posted' | 'lost' | 'missing'
}

/**
 * Whether an entry or another reply, told by its text and medium, may be this one. The networks trim a text, and keep a
 * photo under an address of their own. Some make one entry of a text with a photo, others two, so a reply that has a
 * text is known by that alone, and one without by any photo.
 */
const looksLike = ({ sent }: Attempt, text?: string, medium?: unknown) =>
  sent.text.trim() ? text?.trim() === sent.text.trim() : !!medium

/** Whether the text is what the service makes of this answer to a review: an attachment stands in it as a link. */
export const isAnswer = ({ text, attachment }: Reply, shown = '') =>
  attachment ? shown.includes(attachment.src) : shown.trim() === text.trim()

/** The attempts in one conversation, oldest first. */
export class Attempts {
  private open: Attempt[] = []

  begin(conversation: InboxConversation, reply: Reply, sent: Reply): Attempt {
    const attempt: Attempt = { reply, sent, others: 0, state: 'posted' }
    attempt.others = this.count(conversation, attempt)
    this.open.push(attempt)
    return attempt
  }

  end(attempt: Attempt, hasArrived: boolean) {
    this.open = this.open.filter(each => each !== attempt)
    const { text, attachment } = attempt.sent
    if (hasArrived) for (const each of this.open) if (looksLike(each, text, attachment)) each.others++
  }

  /**
   * Earlier attempts whose text or photo came back into the box, and now goes out again as a part of this reply. The
   * user may have changed the text since.
   */
  inDoubt = ({ text, attachment }: Reply) =>
    this.open.filter(
      ({ state, reply }) =>
        state !== 'posted' && ((text && reply.text) || (attachment && reply.attachment === attachment)),
    )

  forgetDoubts() {
    this.open = this.open.filter(({ state }) => state === 'posted')
  }

  hasArrived(conversation: InboxConversation, attempt: Attempt): boolean {
    if (conversation.type === 'REVIEW') return isAnswer(attempt.sent, conversation.review?.reply.text)
    // Of several that look alike, the older has come first. One that is still under way may have come at any time.
    const older = this.open.slice(0, this.open.indexOf(attempt))
    const rivals = this.rivalsOf(attempt).filter(
      rival => rival.state === 'posted' || (rival.state === 'lost' && older.includes(rival)),
    )
    return this.count(conversation, attempt) > attempt.others + rivals.length
  }

  private rivalsOf = (attempt: Attempt) =>
    this.open.filter(each => each !== attempt && looksLike(attempt, each.sent.text, each.sent.attachment))

  private count = (conversation: InboxConversation, attempt: Attempt) =>
    getEntries(conversation).filter(
      ({ self, text, mediaUrl, attachments }) =>
        self && looksLike(attempt, text, mediaUrl || attachments?.length),
    ).length
}

/** What is left of a reply without an earlier one, whose text came back into the box as lines of its own. */
export function without(reply: Reply, earlier: Reply): Reply {
  const lines = `\n${reply.text.trim()}\n`
  const part = `\n${earlier.text.trim()}\n`
  return {
    ...reply,
    text: earlier.text && lines.includes(part) ? lines.replace(part, '\n').trim() : reply.text,
    attachment: reply.attachment === earlier.attachment ? undefined : reply.attachment,
  }
}
