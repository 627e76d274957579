import { ref } from 'vue'
import { FACEBOOK, INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand, Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'

/** The connections that go when the network is removed: Facebook holds Instagram's permissions, too. */
export const connectionsRestingOn = (brand: Brand, network: Network) =>
  brand.connections.filter(
    connected => connected.network === network || (network === FACEBOOK && connected.network === INSTAGRAM),
  )

/**
 * One tap's work on a brand's connections. It may take minutes, in which the user can switch brand or sign out,
 * and somebody else can connect the same network.
 */
export class ConnectionAttempt extends Visit {
  /** Stays as the user saw it at the tap: a reload makes a new record. */
  readonly brand: Brand = statusManager.getCurrentBrand().value

  /** True from the closing of the network's page until the brand is reloaded, which tells what was done there. */
  readonly isReloading = ref(false)

  /** Whether a newer record of the brand has an account of the network that the user didn't know of. */
  isOvertaken(network: Network, newer: Brand = statusManager.getCurrentBrand().value) {
    const known = connectionsRestingOn(this.brand, network).map(({ identifier }) => identifier)
    return connectionsRestingOn(newer, network).some(({ identifier }) => !known.includes(identifier))
  }
}
