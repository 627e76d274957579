import { computed, shallowRef } from 'vue'
import { webService } from '@/services/analytics/web/WebService'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { useLoader } from '@/utils/ui/useLoader'

/** Whether the current brand's statistics leave out the user's visits. A change shows at once, and goes back if it fails. */
export function useOwnVisitFilter() {
  const brand = statusManager.getCurrentBrand()
  const { data: stored, reloadQuietly } = useLoader(() => webService.areOwnVisitsExcluded(brand.value.id), {
    onError: () => undefined,
  })
  /** The newest tap, until the service has had its say. */
  const wish = shallowRef<{ visit: Visit; excluded: boolean }>()

  async function change(excluded: boolean) {
    const visit = new Visit()
    const own = { visit, excluded }
    wish.value = own
    const made = await webService.setOwnVisitsExcluded(visit.brandId, excluded).then(
      () => true,
      () => false,
    )
    if (visit.isInBrand()) {
      if (made) stored.value = excluded
      // This overtakes a first answer that is still on its way, and finds a change whose answer was lost.
      if (wish.value === own) void reloadQuietly()
    }
    if (wish.value === own) wish.value = undefined
  }

  return computed({
    get: () => (wish.value?.visit.isInBrand() ? wish.value.excluded : (stored.value ?? false)),
    set: excluded => void change(excluded),
  })
}
