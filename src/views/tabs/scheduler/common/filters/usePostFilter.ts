/*
 * Holds the filter of the current brand for one view, loads it from storage whenever the page is
 * shown or the brand changes, and stores what the user picks in the modal.
 */
import { shallowRef, watch } from 'vue'
import { getLogger } from '@/plugins/logger'
import { schedulerStorageService } from '@/services/scheduler/SchedulerStorageService'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { openModal } from '@/utils/overlays/modals'
import { usePageShown } from '@/utils/ui/usePageShown'
import FiltersModal from './FiltersModal.vue'
import { type SchedulerSectionFilterConfig, toPostFilter } from './post-filter'

const logger = getLogger('usePostFilter')

/** The current brand's filter. The views meet through the stored one, which each reads when it's entered. */
export function usePostFilter() {
  const brand = statusManager.getCurrentBrand()
  const shown = usePageShown()
  // Lets everything through until the stored filter arrives.
  const filter = shallowRef(toPostFilter())

  watch(
    () => shown.value && brand.value.id,
    async brandId => {
      // False means hidden. Since it differs from any id, coming back reads the filter again even
      // for the same brand.
      if (brandId === false) return
      const visit = new Visit()
      const stored = await schedulerStorageService.getSchedulerSectionFilterConfigurationFromStorage(brandId)
      // An answer that arrives after a change of brand is dropped.
      if (visit.isInBrand()) filter.value = toPostFilter(stored)
    },
    { immediate: true },
  )

  async function openFiltersModal() {
    const visit = new Visit()
    const chosen = await openModal<SchedulerSectionFilterConfig>(FiltersModal, { filter: filter.value })
    if (!chosen) return
    if (visit.isInBrand()) filter.value = toPostFilter(chosen)
    // Stored under the brand for which the modal was opened, even if another is current by now.
    await schedulerStorageService
      .setSchedulerSectionFilterConfigurationInStorage(visit.brandId, chosen)
      .catch((error: unknown) => logger.error('The filter could not be stored', error))
  }

  return { filter, openFiltersModal }
}
