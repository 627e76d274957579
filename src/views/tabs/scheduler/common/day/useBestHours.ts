/*
 * Loads the best hours for the section's first day and derives from them the shading of one
 * network. The user's choice is kept per brand in the storage and held in `chosen`. `network`
 * combines it with the loaded data and may fall back to another network without altering the
 * choice. The popover shows this state and writes a new choice back.
 */
import { computed, shallowRef, watch } from 'vue'
import { getLogger } from '@/plugins/logger'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { schedulerStorageService } from '@/services/scheduler/SchedulerStorageService'
import { ALL_NETWORKS, ALL_NETWORKS_MAP } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkKey } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { handleServiceError } from '@/utils/ui/errors'
import { openPopover } from '@/utils/overlays/modals'
import { useLoader } from '@/utils/ui/useLoader'
import { usePageShown } from '@/utils/ui/usePageShown'
import { toCalendarDay } from '../section/days'
import type { SchedulerSectionState } from '../section/useSchedulerSection'
import { getBestHoursNetworks, pickBestHoursNetwork } from './best-hours-networks'
import BestHoursPopover from './BestHoursPopover.vue'

const logger = getLogger('useBestHours')

/** The best hours of the month in which the section starts, for the network that the user has chosen. */
export function useBestHours({ start }: SchedulerSectionState) {
  const brand = statusManager.getCurrentBrand()
  const supportedNetworks = computed(() => getBestHoursNetworks(brand.value))
  const keys = () => supportedNetworks.value.map(({ key }) => key)
  const shown = usePageShown()

  /** Whether the user waits for them. Otherwise the planner works without. */
  let wanted = false
  // `keys()` builds a new array at each call, so the source is their joined text, which differs
  // only when the keys or their order do.
  const { data: bestHours, reload } = useLoader(
    async () => {
      const day = start.value?.firstDay
      return (
        day && schedulerService.getBestHoursByNetworkAndWeekday(keys(), toCalendarDay(day.date), day.timezone)
      )
    },
    {
      sources: [() => start.value, () => keys().join()],
      onError: (error, retry) => wanted && handleServiceError(error, retry),
    },
  )

  // Undefined means that no choice is known and lets a network with data step in; null is kept as
  // it is and turns the shading off.
  const chosen = shallowRef<NetworkKey | null>()
  watch(
    () => brand.value.id,
    async brandId => {
      // Made before the wait, so that a late answer for one brand can't replace the choice of the
      // next.
      const visit = new Visit()
      const stored =
        await schedulerStorageService.getSchedulerSectionBestHoursConfigurationFromStorage(brandId)
      if (visit.isInBrand()) chosen.value = stored
    },
    { immediate: true },
  )

  const availableNetworks = computed(() => ALL_NETWORKS.filter(({ key }) => bestHours.value?.has(key)))
  // With "tiktok" chosen and data for "facebook" alone this gives Facebook. Before any data has
  // come it gives TikTok, and `shading` stays empty for want of grades.
  const network = computed(() => {
    const key = pickBestHoursNetwork(chosen.value, [...(bestHours.value?.keys() ?? [])])
    return key ? ALL_NETWORKS_MAP[key] : undefined
  })
  const shading = computed(() => {
    const grades = network.value && bestHours.value?.get(network.value.key)
    return grades && { color: network.value.color, grades }
  })

  async function openBestHoursPopover() {
    const visit = new Visit()
    if (!bestHours.value) {
      // A second tap during the wait ends here, or each would open a popover of its own.
      if (wanted) return
      wanted = true
      await reload()
      wanted = false
      // The popover would take hours that never came for too little data.
      if (!bestHours.value || !shown.value || !visit.isInBrand()) return
    }
    // Read only after the reload, since the available networks depend on its data.
    const props = {
      bestHoursNetwork: network.value,
      availableNetworks: availableNetworks.value,
      supportedNetworks: supportedNetworks.value,
    }
    await openPopover<NetworkKey | null>(BestHoursPopover, props, key => {
      // After a change of brand the choice is still stored, under the brand for which the popover
      // was opened, but leaves the current one's shading alone.
      if (visit.isInBrand()) chosen.value = key
      // Not awaited: the choice applies at once, and a failure to store it is only logged.
      schedulerStorageService
        .setSchedulerSectionBestHoursConfigurationInStorage(visit.brandId, key)
        .catch((error: unknown) => logger.error('The choice of best hours could not be stored', error))
    })
  }

  return { supportedNetworks, network, shading, openBestHoursPopover }
}
