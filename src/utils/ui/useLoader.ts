import { onScopeDispose, readonly, ref, shallowRef, watch } from 'vue'
import { getLogger } from '@/plugins/logger'
import { currentRoute, isRefused } from '@/router/navigation'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { handleServiceError } from '@/utils/ui/errors'
import { usePageShown } from '@/utils/ui/usePageShown'

const logger = getLogger('useLoader')

export interface LoaderOptions {
  /**
   * What the load reads besides the brand's id, as getters of plain values: the brand's time zone, name and plan
   * change in place, and the kinds of its connections come only with its full record.
   */
  sources?: (() => unknown)[]
  /** Whose data they are within the brand. Like another brand, another account empties them. */
  account?: () => unknown
  /** Without it the shared alert reports a failure, with Retry. */
  onError?: (error: unknown, retry: () => unknown) => unknown
}

/**
 * The current brand's data for a page. Only the newest load counts; one that hands over its results piece by piece
 * asks `isNewest` before each. Another brand empties the data, a failed reload keeps them, and a hidden page waits
 * until it's shown again.
 */
export function useLoader<Data>(
  load: (isNewest: () => boolean) => Promise<Data>,
  { sources = [], account, onError = handleServiceError }: LoaderOptions = {},
) {
  const brand = statusManager.getCurrentBrand()
  const shown = usePageShown()
  const route = currentRoute.value
  const data = shallowRef<Data>()
  const loading = ref(false)
  /** Whether the last load failed. */
  const failed = ref(false)

  let newest = 0
  /** What the newest load was started for: the brand's id, the account, then the sources. */
  let loadedFor: unknown[] = []
  /** Whether it came to nothing while the page was hidden, which then tries again when it's back. */
  let missed = false
  const read = () => [brand.value.id, account?.(), ...sources.map(source => source())]

  async function run(quietly: boolean) {
    // An overtaken load can't end its own loading state or report its failure, so this one takes both over.
    const tells = !quietly || loading.value
    const own = ++newest
    const visit = new Visit()
    const isNewest = () => own === newest && visit.isInBrand()
    if (loadedFor[0] !== visit.brandId || loadedFor[1] !== account?.()) data.value = undefined
    loadedFor = read()
    missed = false
    loading.value = tells && statusManager.isBrandDefined()
    if (!statusManager.isBrandDefined()) return
    if (tells) failed.value = false

    try {
      const result = await load(isNewest)
      if (isNewest()) {
        data.value = result
        failed.value = false
      } else if (own === newest) missed = true
    } catch (error) {
      if (own !== newest) return
      // A page that the new brand may not see is still on its way out when the service refuses its request.
      if (!isNewest() || !shown.value || isRefused(route)) missed = true
      else if (tells) {
        logger.error(error)
        failed.value = true
        onError(error, reload)
      }
    } finally {
      if (own === newest) loading.value = false
    }
  }

  /** For Retry and for a pull. Never fails. */
  const reload = () => run(false)

  watch(
    () => shown.value && read(),
    wanted => {
      if (wanted && (missed || wanted.some((value, at) => !Object.is(value, loadedFor[at])))) void reload()
    },
    { immediate: true },
  )
  onScopeDispose(() => newest++)

  return {
    data,
    loading: readonly(loading),
    failed: readonly(failed),
    reload,
    /** For polling: without a loading state, and without a word about a failure. */
    reloadQuietly: () => run(true),
  }
}
