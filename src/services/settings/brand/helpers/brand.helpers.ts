import type { Brand, ConnectionKind, Network, NetworkConnection } from '@/services/settings/brand/models'
import { ALL_NETWORKS_ANALYTICS } from './network.helpers'

/** Stands for the absence of a brand. Frozen, since everybody shares it. */
export const BRAND_NULL: Brand = Object.freeze({
  id: -1,
  name: '',
  description: '',
  logoUrl: '',
  shared: false,
  connections: [],
  authorizations: [],
  timezone: 'Europe/Madrid',
  role: '',
})
Object.freeze(BRAND_NULL.connections)
Object.freeze(BRAND_NULL.authorizations)

const positionIn = (networks: readonly Network[], { network }: NetworkConnection) =>
  networks.findIndex(({ key }) => key === network.key)

/** Compares connections by their networks' places in the list. */
export const byNetworkOrder =
  (networks: readonly Network[]) => (a: NetworkConnection, b: NetworkConnection) =>
    positionIn(networks, a) - positionIn(networks, b)

/** The brand's first connection to the network. Only Facebook can have two: the page, then the group. */
export const getBrandConnection = (brand: Brand, network: Network, kind?: ConnectionKind) =>
  brand.connections.find(
    connection => connection.network.key === network.key && (!kind || connection.kind === kind),
  )

/** The network's key when its sign-in at the service is done, with or without a connected account. */
export const getBrandAuthorization = (brand: Brand, network: Network) =>
  brand.authorizations?.find(key => key === network.key)

export const getBrandSupportedConnectionsInAnalytics = (brand: Brand, supported = true) =>
  brand.connections
    .filter(connection => positionIn(ALL_NETWORKS_ANALYTICS, connection) >= 0 === supported)
    .sort(byNetworkOrder(ALL_NETWORKS_ANALYTICS))
