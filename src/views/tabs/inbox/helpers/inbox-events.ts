import { useEventListener } from '@vueuse/core'
import type { InboxConversation } from '@/services/inbox/models/Inbox'

/** How the chat steers the list below it. */
interface InboxEvents {
  /** False before a reply is sent, true when that is over: no refresh replaces the conversations in between. */
  handlePolling: { polling: boolean }
  /** The list asks the service, then writes the status into the record. */
  updateConversationStatus: { conversation: InboxConversation; status: 'READ' | 'RESOLVED' }
}

export function dispatchInboxEvent<Name extends keyof InboxEvents>(name: Name, detail: InboxEvents[Name]) {
  window.dispatchEvent(new CustomEvent(name, { detail }))
}

/** Listens for as long as the calling component exists. Others may raise the same events without a detail. */
export function onInboxEvent<Name extends keyof InboxEvents>(
  name: Name,
  listener: (detail: Partial<InboxEvents[Name]>) => unknown,
) {
  useEventListener<CustomEvent<InboxEvents[Name] | null>>(window, name, ({ detail }) =>
    listener(detail ?? {}),
  )
}
