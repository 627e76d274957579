import { computed } from 'vue'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { statusManager } from '@/services/StatusManager'

/** A page that reads this is built anew, and so loads again, only when the answer changes. */
export const isTiktokBusiness = computed(
  () => statusManager.getCurrentBrandNetworkConnection(TIKTOK)?.kind === 'company',
)
