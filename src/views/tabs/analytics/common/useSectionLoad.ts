import { computed, shallowRef } from 'vue'
import type { DateRange } from '@/services/range/models'
import { getDateRangeFromRangeConfig } from '@/services/range/RangeResolver'
import { statusManager } from '@/services/StatusManager'
import { handleServiceError } from '@/utils/ui/errors'
import { type LoaderOptions, useLoader } from '@/utils/ui/useLoader'

/** The range of all analytics pages. A shortcut's days are those of the moment when the page first asks. */
export function useGlobalRange() {
  const config = statusManager.getCurrentRangeConfig()
  return computed(() => getDateRangeFromRangeConfig(config.value))
}

/** A section's data for the current brand and the global range. A failure gets the shared alert, without Retry. */
export function useSectionLoad<Data>(
  load: (range: DateRange, isNewest: () => boolean) => Promise<Data>,
  { sources = [], onError = error => handleServiceError(error) }: LoaderOptions = {},
) {
  const range = useGlobalRange()
  const brand = statusManager.getCurrentBrand()
  // A brand can swap one account for another, whose name must not stand over the old one's figures.
  const account = () => brand.value.connections.map(({ identifier }) => identifier).join()
  const loadedRange = shallowRef<DateRange>()
  const loader = useLoader(
    async isNewest => {
      const asked = range.value
      const data = await load(asked, isNewest)
      if (isNewest()) loadedRange.value = asked
      return data
    },
    {
      sources: [() => range.value.start.getTime(), () => range.value.end.getTime(), ...sources],
      account,
      onError,
    },
  )

  /** The range of the data that a failed load has left, if the calendar shows another one. */
  const formerRange = computed(() => {
    const loaded = loadedRange.value
    if (!loader.failed.value || !loader.data.value || !loaded) return undefined
    return +loaded.start === +range.value.start && +loaded.end === +range.value.end ? undefined : loaded
  })
  return { ...loader, range, formerRange }
}
