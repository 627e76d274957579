import { createEventHook } from '@vueuse/core'
import { computed, reactive } from 'vue'
import { statusManager } from '@/services/StatusManager'
import { toServiceError } from '@/utils/ui/errors'
import type { CompetitorsSettings, TableDataProvider } from './models'

// Adding can take minutes, in which the user may close the search, change the brand, or leave the page and come back.
// So these two outlive the pages, and name a list by its network and brand.
const awaitingAdd = reactive(new Set<string>())
const changed = createEventHook<{ list: string; isGone?: boolean }>()

/**
 * Gives a provider whose changes reach `onChanged` of whichever page shows their list when they are made. It also hears
 * of a competitor that `isGone`: somebody else had removed it before the change.
 */
export function useCompetitorChanges(settings: CompetitorsSettings, onChanged: (isGone?: boolean) => void) {
  const brand = statusManager.getCurrentBrand()
  const listOf = (brandId: number) => `${settings.network.key} ${brandId}`

  changed.on(({ list, isGone }) => {
    if (list === listOf(brand.value.id)) onChanged(isGone)
  })

  async function follow(change: Promise<boolean>, brandId: number) {
    const made = await change
    if (made) void changed.trigger({ list: listOf(brandId) })
    return made
  }

  /** True also for a competitor that is gone, since nothing is left to do. */
  const followUpdate = (update: Promise<boolean>, brandId: number) =>
    follow(update, brandId).catch((error: unknown) => {
      if (toServiceError(error).kind !== 'not-found') throw error
      void changed.trigger({ list: listOf(brandId), isGone: true })
      return true
    })

  function followAdd(add: Promise<boolean>, brandId: number) {
    awaitingAdd.add(listOf(brandId))
    return follow(add, brandId).finally(() => awaitingAdd.delete(listOf(brandId)))
  }

  const provider = computed((): TableDataProvider => {
    const { addHandler: add, updateHandler: update, removeHandler: remove } = settings.dataProvider
    return {
      ...settings.dataProvider,
      addHandler: add && ((account, brandId) => followAdd(add(account, brandId), brandId)),
      updateHandler:
        update && ((id, favorite, brandId) => followUpdate(update(id, favorite, brandId), brandId)),
      removeHandler: remove && ((id, brandId) => follow(remove(id, brandId), brandId)),
    }
  })

  return { provider, adding: computed(() => awaitingAdd.has(listOf(brand.value.id))) }
}
