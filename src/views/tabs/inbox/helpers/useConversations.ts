import { computed, onScopeDispose, ref, shallowRef, toRaw } from 'vue'
import { t } from '@/plugins/i18n'
import { filterConversations, getConversation, getProviders } from '@/services/inbox/helpers/inbox.helpers'
import { inboxService } from '@/services/inbox/InboxService'
import type {
  ConversationStatus,
  InboxConversation,
  InboxConversationsResult,
  InboxFilter,
  InboxSource,
} from '@/services/inbox/models/Inbox'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { mapInSlices } from '@/utils/idle'
import { openToast } from '@/utils/overlays/dialogs'
import { getConversationKey } from './inbox.helpers'

const PAGE_SIZE = 20

/** Sorting thousands, searching them and drawing rows would make one long task together. */
const pause = () => new Promise(resolve => setTimeout(resolve))

function describeFailure(source: InboxSource) {
  const [provider, type] = source.split(':')
  return t('inbox.errors.loadConversations', {
    networkName: t(`brands.connections.${provider}`),
    typeName: t(`inbox.menu.filter.type.${type}`).toLowerCase(),
  })
}

/** The networks that failed, unless nothing came at all: the empty list tells that by itself. */
function reportFailures({ result, errors }: InboxConversationsResult, { types, networks }: InboxFilter) {
  const asked = types.flatMap(type => getProviders(type, networks)).length
  if (!errors.size || (!result.length && errors.size === asked)) return
  void openToast([...errors.keys()].map(describeFailure).join('; '), 'danger')
}

/** The conversations that pass the filter, page by page. What it loads, the status manager keeps for the chat. */
export function useConversations(filter: () => InboxFilter) {
  const inbox = statusManager.getInboxConversations()
  /** Unobserved: a search through thousands of Vue's proxies takes several times as long. */
  const loaded = () => toRaw(inbox.value.result)

  /** They stay until the filter is applied again, so that no row leaves under the finger that resolved it. */
  const matches = shallowRef<InboxConversation[]>([])
  /** The search that the rows stand for. */
  const highlight = ref('')
  const count = ref(PAGE_SIZE)
  const rows = computed(() => matches.value.slice(0, count.value))

  let newest = 0
  /** The statuses confirmed since the newest load began: its answers may be older. */
  const confirmed = new Map<string, ConversationStatus>()
  const statusChanges = new Map<string, Promise<void>>()

  /** A load under way will change nothing. */
  function dropLoad() {
    newest++
  }
  onScopeDispose(dropLoad)

  function clear() {
    dropLoad()
    matches.value = []
    highlight.value = ''
    count.value = PAGE_SIZE
  }

  /** Applies the filter to what is loaded, in place of a load under way. False when it was dropped or overtaken. */
  async function showFirstPage() {
    const own = ++newest
    const found = filterConversations(loaded(), filter())
    await pause()
    if (own !== newest) return false
    matches.value = found
    highlight.value = filter().query
    count.value = PAGE_SIZE
    return true
  }

  /** A row is drawn again only when it gets another record. */
  function keepUnchanged(conversations: InboxConversation[]) {
    const shown = new Map(rows.value.map(row => [getConversationKey(row), row]))
    return mapInSlices(conversations, fresh => {
      const row = shown.get(getConversationKey(fresh))
      return row && JSON.stringify(row) === JSON.stringify(fresh) ? row : fresh
    })
  }

  /** Keeps as many pages as are shown. False when it was dropped or overtaken. */
  async function load() {
    const own = ++newest
    const visit = new Visit()
    confirmed.clear()
    const wanted = filter()
    const { result: fresh, errors } = await inboxService.getFilteredConversations(wanted, loaded())
    const result = await keepUnchanged(fresh)
    await pause()
    if (own !== newest || !visit.isInBrand()) return false

    for (const conversation of result) {
      conversation.status = confirmed.get(getConversationKey(conversation)) ?? conversation.status
    }
    statusManager.setInboxConversations({ result, errors })
    matches.value = filterConversations(result, filter())
    highlight.value = filter().query
    reportFailures({ result, errors }, wanted)
    return true
  }

  /** The record changes once the service has agreed. One conversation's changes go out one after the other. */
  function changeStatus(conversation: InboxConversation, status: ConversationStatus) {
    const key = getConversationKey(conversation)
    const visit = new Visit()

    async function send() {
      // A failure is logged, and the row goes on showing the former status.
      const agreed =
        visit.isSignedIn() &&
        (await inboxService.updateStatus(conversation, status, visit.brandId).catch(() => undefined))
      if (!agreed || !visit.isInBrand()) return
      confirmed.set(key, status)
      // A refresh may have replaced the record meanwhile.
      const current = getConversation(inbox.value.result, conversation.provider, conversation.id)
      for (const record of [conversation, current]) if (record) record.status = status
    }

    const change = statusChanges.get(key)?.then(send) ?? send()
    statusChanges.set(key, change)
    return change
  }

  return {
    /** Raw records: a list must wrap each in `reactive`, or its row doesn't follow when a chat changes the record. */
    rows,
    highlight,
    hasMore: computed(() => count.value < matches.value.length),
    showMore() {
      count.value += PAGE_SIZE
    },
    /** Nothing came, and not because there is nothing. */
    failed: computed(() => !inbox.value.result.length && inbox.value.errors.size > 0),
    clear,
    showFirstPage,
    load,
    dropLoad,
    changeStatus,
  }
}
