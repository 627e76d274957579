/*
 * Fetches the choices for the editor's options and keeps them apart from the form. Bioboards are
 * asked for at the opening, Pinterest boards and YouTube categories once their network is among
 * the form's, and the ads account when a boost is on or a caller asks. Lists share a request that
 * is under way and stop asking once they are filled.
 */
import { ref, shallowReactive, watch } from 'vue'
import { getLogger } from '@/plugins/logger'
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { bioboardService } from '@/services/bioboard/BioboardService'
import { categoriesService } from '@/services/planner/CategoriesService'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { FACEBOOK_ADS, PINTEREST } from '@/services/settings/brand/helpers/network.helpers'
import { statusManager } from '@/services/StatusManager'
import type { EditorBase } from './editor-base'

const logger = getLogger('PostEditor')

/** Asked for until it holds something. A failure isn't shown: the user may never want the list. */
function quietList<Item>(ask: () => Promise<Item[]>) {
  // The request under way. Loads that overlap wait for this one, and it is cleared at the end so
  // that a failed or empty list can be asked for again.
  let request: Promise<void> | undefined

  async function fill() {
    list.loading = true
    try {
      list.items = await ask()
      // An empty answer replaces the items but doesn't complete the list, so the next load asks
      // again. A failure leaves both as they were.
      list.complete = list.items.length > 0
    } catch (error) {
      logger.error(error)
    } finally {
      list.loading = false
      request = undefined
    }
  }

  const list = shallowReactive({
    items: [] as Item[],
    loading: false,
    /** The service has named them all: what isn't among the items no longer exists. */
    complete: false,
    async load(): Promise<void> {
      if (!list.complete) await (request ??= fill())
    },
  })
  return list
}

/** What the options choose from. Loading changes nothing in the form. */
export function useLists({ form, brand, brandId, connectedNetworks }: EditorBase) {
  const bioboards = quietList(() => bioboardService.getBioboards(brandId))
  const pinterestBoards = quietList(() => schedulerService.getPinterestBoards(brandId))
  const youtubeCategories = quietList(() =>
    categoriesService.getYoutubeCategories(statusManager.getCurrentAccountLanguage() || 'en'),
  )

  void bioboards.load()
  watch(
    () => [...form.networks],
    keys => {
      // Read here and not watched: a connection that appears later starts no load until the
      // networks of the form change.
      if (keys.includes('pinterest') && connectedNetworks.value.includes(PINTEREST))
        void pinterestBoards.load()
      if (keys.includes('youtube')) void youtubeCategories.load()
    },
    { immediate: true },
  )

  const facebookAdsCurrency = ref('')

  /** Nothing after a failure. */
  async function readAdsAccount() {
    const identifier = getBrandConnection(brand.value, FACEBOOK_ADS)?.identifier
    if (!identifier) return
    try {
      const account = await facebookAdsService.getFacebookAdsAccountInfo(identifier, brandId)
      // The first currency found stays, whatever later calls bring.
      facebookAdsCurrency.value ||= account.currency
      return account
    } catch (error) {
      logger.error(error)
    }
  }
  const { facebook, instagram } = form.configuration
  // A boost that is already on at the opening is no change for a watcher, so the currency is
  // fetched here.
  if (facebook.boost || instagram.boost) void readAdsAccount()

  return { bioboards, pinterestBoards, youtubeCategories, facebookAdsCurrency, readAdsAccount }
}

export type EditorLists = ReturnType<typeof useLists>
