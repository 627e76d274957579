import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import type { Network } from '@/services/settings/brand/models'
import { mapNetworkKeyToNetworkEvent, mapRouteHistoryToFeatureGroup } from '../mappers/connector.mappers'

/** Tells from which part of the app the user came, so without a page before this one there is nothing to tell. */
export function reportClicked({ key }: Network, connectionAction: 'Connect' | 'Disconnect') {
  const back: unknown = history.state?.back
  if (typeof back !== 'string') return
  dispatchEventToRudderStack('Connection - Clicked', {
    network: mapNetworkKeyToNetworkEvent(key),
    featureGroup: mapRouteHistoryToFeatureGroup(back),
    connectionAction,
  })
}

export const reportAdded = ({ key }: Network) =>
  dispatchEventToRudderStack('Connection - Added', { network: mapNetworkKeyToNetworkEvent(key) })
