import type { RouteParamsGeneric } from 'vue-router'
import type { RouteRecord } from '@/router/records'
import { statusManager } from '@/services/StatusManager'

/** The parameter is the id, "::" and the provider. Only the id is the network's own, and may hold anything. */
function readConversation(params?: RouteParamsGeneric) {
  const [, id = '', provider = ''] = /^(.*)::(.*)$/s.exec(String(params?.conversation)) ?? []
  return { id, provider }
}

const INBOX_CHAT: RouteRecord = {
  name: 'InboxChat',
  path: 'inbox/:conversation',
  component: () => import('@/views/tabs/inbox/chat/InboxChat.vue'),
  props: ({ params }) => readConversation(params),
  meta: {
    // Only the list fetches conversations, so after a restart or under another brand the way leads there.
    guard(params) {
      const { id, provider } = readConversation(params)
      const { result } = statusManager.getInboxConversations().value
      return result.some(loaded => loaded.id === id && loaded.provider === provider)
    },
  },
}

export default [INBOX_CHAT]
