import { createEventHook } from '@vueuse/core'
import { computed, reactive } from 'vue'
import { statusManager } from '@/services/StatusManager'
import type { CompetitorsSettings, TableDataProvider } from './models'

// Adding can take minutes, in which the user may close the search, change the brand, or leave the page and come back.
// So these two outlive the pages, and name a list by its network and brand.
const awaitingAdd = reactive(new Set<string>())
const changed = createEventHook<string>()

/** Gives a provider whose changes reach `onChanged` of whichever page shows their list when they are made. */
export function useCompetitorChanges(settings: CompetitorsSettings, onChanged: () => void) {
  const brand = statusManager.getCurrentBrand()
  const listOf = (brandId: number) => `${settings.network.key} ${brandId}`

  changed.on(list => {
    if (list === listOf(brand.value.id)) onChanged()
  })

  async function follow(change: Promise<boolean>, brandId: number) {
    const made = await change
    if (made) void changed.trigger(listOf(brandId))
    return made
  }

  function followAdd(add: Promise<boolean>, brandId: number) {
    awaitingAdd.add(listOf(brandId))
    return follow(add, brandId).finally(() => awaitingAdd.delete(listOf(brandId)))
  }

  const provider = computed((): TableDataProvider => {
    const { addHandler: add, updateHandler: update, removeHandler: remove } = settings.dataProvider
    return {
      ...settings.dataProvider,
      addHandler: add && ((account, brandId) => followAdd(add(account, brandId), brandId)),
      updateHandler: update && ((id, favorite, brandId) => follow(update(id, favorite, brandId), brandId)),
      removeHandler: remove && ((id, brandId) => follow(remove(id, brandId), brandId)),
    }
  })

  return { provider, adding: computed(() => awaitingAdd.has(listOf(brand.value.id))) }
}
