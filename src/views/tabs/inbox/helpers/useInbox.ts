import { useTimeoutFn } from '@vueuse/core'
import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { currentRoute } from '@/router/navigation'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import { accountService } from '@/services/settings/account/AccountService'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { usePageShown } from '@/utils/ui/usePageShown'
import { onInboxEvent } from './inbox-events'
import { completeFilter, type FilterChoice, readFilter, storeFilter } from './inbox-filter'
import { checkNetworkAccess } from './network-access'
import { useConversations } from './useConversations'

const REFRESH_INTERVAL_MILLISECONDS = 30_000

/** When the list checks, loads and refreshes: on showing, for each brand record, after the user's choices, by the clock. */
export function useInbox() {
  const brand = statusManager.getCurrentBrand()
  const shown = usePageShown()
  /** On the list or in a chat above it. */
  const inTab = computed(() => !!currentRoute.value?.path.startsWith('/tabs/inbox'))

  const phase = ref<'checking' | 'loading' | 'ready' | 'failed'>('checking')
  const filter = shallowRef<FilterChoice>(completeFilter(brand.value, {}))
  const isFiltered = ref(false)
  const searching = ref(false)
  const query = ref('')
  const { clear, showFirstPage, load, dropLoad, ...conversations } = useConversations(() => ({
    ...completeFilter(brand.value, filter.value),
    query: query.value,
  }))

  let lacking: NetworkKey[] = []
  /** The record that the list stands for, until the user leaves the tab. */
  let setUpFor: Brand | undefined
  let round = 0
  /** How many replies are on their way. */
  let sending = 0
  /** Under a chat the list refreshes only once the user has replied there. */
  const replied = ref(false)

  const refreshes = computed(() => phase.value === 'ready' && inTab.value && (shown.value || replied.value))
  const timer = useTimeoutFn(() => void (sending ? arm() : refresh()), REFRESH_INTERVAL_MILLISECONDS, {
    immediate: false,
  })
  const arm = () => (refreshes.value ? timer.start() : timer.stop())
  watch(refreshes, arm, { flush: 'sync' })

  async function refresh() {
    timer.stop()
    if (!(await load())) return
    phase.value = 'ready'
    arm()
  }

  /** Empties the list and calls off what is under way. Gives the test whether this is still the newest beginning. */
  function begin(first: typeof phase.value) {
    const own = ++round
    const visit = new Visit()
    clear()
    phase.value = first
    searching.value = false
    query.value = ''
    return () => own === round && visit.isInBrand()
  }
  onScopeDispose(() => round++)

  async function takeStoredFilter(isNewest: () => boolean) {
    const { choice, isStored } = await readFilter(brand.value, lacking)
    if (!isNewest()) return
    filter.value = choice
    isFiltered.value = isStored
  }

  async function setUp() {
    const isNewest = begin('checking')
    setUpFor = brand.value
    if (!hasPermissions(Permission.ViewInbox)) return
    // The brand's short record, without authorizations, makes a LinkedIn page look like a personal profile.
    if (!brand.value.authorizations) return fetchFullBrand(isNewest)
    const found = await checkNetworkAccess(brand.value, isNewest)
    if (!isNewest()) return
    lacking = found
    await takeStoredFilter(isNewest)
    if (!isNewest()) return
    phase.value = 'loading'
    await refresh()
  }

  /** The short record is left over when the full one failed to load. Its arrival starts the set-up anew. */
  async function fetchFullBrand(isNewest: () => boolean) {
    try {
      await accountService.reloadCurrentBrand(statusManager.getCurrentAccount().value)
    } catch {
      if (isNewest()) phase.value = 'failed'
    }
  }

  /** Without a choice, back to the defaults. */
  async function saveFilter(choice?: FilterChoice) {
    const before = round
    await storeFilter(brand.value, lacking, choice)
    if (before !== round) return
    const isNewest = begin('loading')
    if (choice) filter.value = choice
    else await takeStoredFilter(isNewest)
    if (isNewest()) await refresh()
    if (!choice || !isNewest()) return

    // A picked network that lacks permissions has had its try: it's left out again, and the user learns why.
    await takeStoredFilter(isNewest)
    const found = await checkNetworkAccess(brand.value, isNewest, choice.networks)
    if (isNewest()) lacking = found
  }

  /** The matches among what is loaded show at once; the service is asked for news behind them. */
  async function search(text: string) {
    query.value = text
    if (await showFirstPage()) await refresh()
  }

  function closeSearch() {
    searching.value = false
    return search('')
  }

  watch(inTab, () => {
    if (inTab.value) return
    round++
    dropLoad()
    setUpFor = undefined
    replied.value = false
  })

  function onShown() {
    replied.value = false
    if (brand.value !== setUpFor) return void setUp()
    // Back from a chat.
    searching.value = false
    if (!query.value) return
    query.value = ''
    void showFirstPage().then(arm)
  }

  watch(
    // A page counts as shown until its transition has ended, by when the route has long moved on.
    [() => brand.value.id, () => shown.value && inTab.value && brand.value],
    ([id, isShown], [formerId]) => {
      // Also on a hidden page: nobody may catch a glimpse of another brand's or user's rows.
      if (id !== formerId) {
        begin('checking')
        setUpFor = undefined
        sending = 0
      }
      if (isShown) onShown()
    },
    { immediate: true },
  )

  onInboxEvent(
    'updateConversationStatus',
    ({ conversation, status }) => conversation && status && conversations.changeStatus(conversation, status),
  )
  onInboxEvent('handlePolling', ({ polling = true }) => {
    sending = Math.max(0, sending + (polling ? -1 : 1))
    if (!inTab.value) return
    // The answers of a load under way may lack the reply.
    if (phase.value === 'loading') return void refresh()
    if (phase.value !== 'ready') return
    dropLoad()
    replied.value = true
    arm()
  })

  return {
    ...conversations,
    phase,
    filter,
    isFiltered,
    searching,
    retry: setUp,
    saveFilter,
    search,
    closeSearch,
  }
}
