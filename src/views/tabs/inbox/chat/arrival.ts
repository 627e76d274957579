/** The service gives a reply no id, so one whose answer was lost can only be recognised by its looks. */
import type { InboxConversation } from '@/services/inbox/models/Inbox'
import { getEntries, type Reply } from './entries'

export interface Attempt extends Reply {
  /** How many entries that look like it may stem from other replies. One more is this one. */
  others: number
}

/** The networks trim a text, and keep a photo under an address of their own: any photo may be this one. */
export const looksLike = ({ text }: Reply, other: { text?: string; attachment?: unknown }) =>
  text ? other.text?.trim() === text.trim() : !!other.attachment

export const timesWritten = (conversation: InboxConversation, reply: Reply) =>
  getEntries(conversation).filter(
    ({ self, text, mediaUrl, attachments }) =>
      self && looksLike(reply, { text, attachment: mediaUrl || attachments?.[0] }),
  ).length

export const hasArrived = (conversation: InboxConversation, attempt: Attempt) =>
  timesWritten(conversation, attempt) > attempt.others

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

export function repeats(reply: Reply, earlier: Reply) {
  const { text, attachment } = without(reply, earlier)
  return text !== reply.text || attachment !== reply.attachment
}
