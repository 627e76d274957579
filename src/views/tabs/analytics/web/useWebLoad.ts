import { computed, ref } from 'vue'
import type { DateRange } from '@/services/range/models'
import { useDepartures } from '@/utils/ui/usePageShown'
import { useSectionLoad } from '@/views/tabs/analytics/common/useSectionLoad'

/**
 * A website page's figures. Real-time ones are asked for again at each return to the page. A failure raises no alert:
 * the figures on the screen stay, unless they are of another range than the calendar now shows.
 */
export function useWebLoad<Data>(load: (range: DateRange) => Promise<Data>, isRealTime = () => true) {
  const departures = useDepartures()
  const loader = useSectionLoad(load, {
    sources: [() => isRealTime() && departures()],
    onError: () => undefined,
  })

  const isOutdated = () => !isRealTime() && !!loader.formerRange.value
  const failed = computed(() => loader.failed.value && (!loader.data.value || isOutdated()))

  const updating = ref(false)
  async function refresh() {
    updating.value = true
    await loader.reloadQuietly()
    updating.value = false
  }

  return {
    data: loader.data,
    range: loader.range,
    loading: loader.loading,
    /** During a pull, under which the figures stay on the screen. */
    updating,
    /** What `WebSection` needs to know. */
    frame: computed(() => ({ realTime: isRealTime(), failed: failed.value, retry: loader.reload, refresh })),
  }
}
