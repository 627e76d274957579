import { type Component, reactive } from 'vue'
import QvGmbAccounts from '@/components/modals/connections/QvGmbAccounts.vue'
import QvGoogleAdsAccounts from '@/components/modals/connections/QvGoogleAdsAccounts.vue'
import QvLinkedinPages from '@/components/modals/connections/QvLinkedinPages.vue'
import QvTiktokAdsAccounts from '@/components/modals/connections/QvTiktokAdsAccounts.vue'
import { t } from '@/plugins/i18n'
import { browserAuthorizations } from '@/services/connections/browser-authorizations'
import { showConnectionFailed } from '@/services/connections/connection-alerts'
import type { ConnectionAttempt } from '@/services/connections/ConnectionAttempt'
import { connectionsService } from '@/services/connections/ConnectionsService'
import type { Brand, Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { openAlert } from '@/utils/overlays/dialogs'
import { openAccountPicker } from './pickers'

type Key = keyof typeof browserAuthorizations

interface Choice {
  list: (attempt: ConnectionAttempt) => Promise<unknown[] | undefined>
  picker: Component
  /** The picker's property for the list. */
  property: string
  emptyTitle: string
  /** An empty list may also be a failed one, which is no reason to give the authorisation up. */
  keepsAuthorization?: true
}

const choices: Record<Key, Choice> = {
  linkedin: {
    list: attempt => connectionsService.getLinkedinPages(attempt),
    picker: QvLinkedinPages,
    property: 'linkedinPages',
    emptyTitle: 'brands.networks.linkedin.title',
    keepsAuthorization: true,
  },
  gmb: {
    list: attempt => connectionsService.getGmbAccounts(attempt),
    picker: QvGmbAccounts,
    property: 'gmbAccounts',
    emptyTitle: 'brands.networks.gmb.title',
  },
  googleAds: {
    list: attempt => connectionsService.getGoogleAdsAccounts(attempt),
    picker: QvGoogleAdsAccounts,
    property: 'googleAdsAccounts',
    emptyTitle: 'brands.networks.googleAds.title',
  },
  tiktokAds: {
    list: attempt => connectionsService.getTiktokAdsAccounts(attempt),
    picker: QvTiktokAdsAccounts,
    property: 'tiktokAdsAccounts',
    emptyTitle: 'brands.networks.tiktok.title',
  },
}

// Outside the rows, since the user may come back from the browser when the row is no longer shown.
const waiting = new Map<Key, AbortController>()
const choosing = reactive(new Set<string>())
const nameOf = (brand: Brand, network: Network) => `${brand.id}/${network.key}`

/** From the listing until the chosen account is bound. */
export const isChoosing = (brand: Brand, network: Network) => choosing.has(nameOf(brand, network))

async function chooseAccount(attempt: ConnectionAttempt, key: Key) {
  const { network } = browserAuthorizations[key]
  const { list, picker, property, emptyTitle, keepsAuthorization } = choices[key]
  const isWanted = () => attempt.isInBrand() && !statusManager.getCurrentBrandNetworkConnection(network)
  if (!isWanted() || isChoosing(attempt.brand, network)) return
  choosing.add(nameOf(attempt.brand, network))
  try {
    const accounts = await list(attempt)
    if (!accounts || !isWanted()) return
    if (accounts.length) {
      await openAccountPicker(attempt, picker, { [property]: accounts })
    } else {
      await openAlert(t(emptyTitle), '', t(`brands.networks.${key}.empty`))
      if (!keepsAuthorization) await connectionsService.withdrawAuthorization(attempt, network)
    }
  } catch (error) {
    if (await attempt.outlastsFailure()) void showConnectionFailed(error)
  } finally {
    choosing.delete(nameOf(attempt.brand, network))
  }
}

/** For `useConnector`: opens the service's page, and the account picker when the user is back with the access. */
export function browserAuthorized(key: Key) {
  const authorization = browserAuthorizations[key]
  function connect(attempt: ConnectionAttempt) {
    // The listener of an abandoned attempt would open a second picker.
    waiting.get(key)?.abort()
    const own = new AbortController()
    waiting.set(key, own)
    const choose = () => void chooseAccount(attempt, key)
    window.addEventListener(authorization.successEvent, choose, { once: true, signal: own.signal })
    return connectionsService.authorize(attempt, authorization)
  }
  return { network: authorization.network, connect }
}
