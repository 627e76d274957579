import { computed, reactive, ref, shallowReactive, shallowRef } from 'vue'
import type { TwitterEventKind, TwitterUser } from '@/services/analytics/twitter/models'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import type { DateRange } from '@/services/range/models'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { useSectionLoad } from '@/views/tabs/analytics/common/useSectionLoad'

/** The service sends a hundred at a time, which would take long to draw. */
const ROWS_AT_ONCE = 20

/** Each start has a list of its own, so the late page of an overtaken one shows nowhere. */
function pagedList(brandId: number, kind: TwitterEventKind, range: DateRange) {
  const pages = shallowReactive<TwitterUser[][]>([])
  const load = (page: number) => twitterService.getTwitterUsers(kind, range, page)

  const count = ref(0)
  const users = computed(() => pages.flat().slice(0, count.value))

  async function grow() {
    if (count.value >= pages.flat().length) {
      const page = await load(pages.length + 1)
      // Only now, or a page that failed would be skipped.
      pages.push(page)
      if (!page.length) return false
    }
    count.value += ROWS_AT_ONCE
    return true
  }

  /** As the service has it by now. */
  async function isFollowedNow(user: TwitterUser) {
    const page = await load(pages.findIndex(users => users.includes(user)) + 1)
    return page.find(({ twitterId }) => twitterId === user.twitterId)?.isFollowedByMe
  }

  return { brandId, users, grow, isFollowedNow }
}

/** Who came and who left in the global range, and whether the brand follows each of them. */
export function useAcquisition() {
  const brand = statusManager.getCurrentBrand()
  const kind = ref<TwitterEventKind>('follows')
  const list = shallowRef<ReturnType<typeof pagedList>>()

  // By account and not by row: one account can stand in both lists, and a change can outlast the list of its tap.
  const sending = reactive(new Map<string, boolean>())
  const changed = reactive(new Map<string, boolean>())
  const keyOf = ({ twitterId }: TwitterUser) => `${list.value?.brandId}/${twitterId}`

  const { loading, failed, reload } = useSectionLoad(
    range => {
      changed.clear()
      list.value = pagedList(brand.value.id, kind.value, range)
      return list.value.grow()
    },
    // The page itself shows that its list failed.
    { sources: [() => kind.value], onError: () => {} },
  )

  async function loadMore() {
    const own = list.value
    if (!own || loading.value) return false
    return own.grow().catch((error: unknown) => {
      if (own === list.value) throw error
      return false
    })
  }

  const isFollowed = (user: TwitterUser) =>
    sending.get(keyOf(user)) ?? changed.get(keyOf(user)) ?? user.isFollowedByMe

  /** Until the change is through, another tap does nothing. */
  const isSending = (user: TwitterUser) => sending.has(keyOf(user))

  /** The change shows at once, and takes itself back when it fails. */
  async function toggleFollow(user: TwitterUser) {
    const { twitterId, screenName } = user
    const key = keyOf(user)
    if (!list.value || !twitterId || sending.has(key)) return
    const { brandId, isFollowedNow } = list.value
    const visit = new Visit()
    const follows = !isFollowed(user)

    // The list can be asked for the current brand only.
    const isMade = async () => visit.isInBrand() && (await isFollowedNow(user)) === follows
    const send = () =>
      twitterService[follows ? 'userFollow' : 'userUnfollow'](twitterId, screenName, brandId, isMade)

    // An operation for each tap, since several rows may be under way. The row's own button is the Retry.
    const { run } = useOperation(send, {
      onSuccess: () => changed.set(key, follows),
      onError: error => handleGenericServiceError(error),
    })
    sending.set(key, follows)
    await run()
    sending.delete(key)
  }

  const users = computed(() => list.value?.users.value ?? [])
  return { kind, users, loading, failed, reload, loadMore, isFollowed, isSending, toggleFollow }
}
