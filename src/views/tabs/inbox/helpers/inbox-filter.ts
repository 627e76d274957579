import {
  AVAILABLE_FILTER_STATUSES,
  AVAILABLE_FILTER_TYPES,
  type InboxFilter,
} from '@/services/inbox/models/Inbox'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'
import { inboxStorageService } from '@/store/inbox/InboxStorageService'
import { unlessEmpty } from '@/store/per-brand'
import { getInboxConnectedNetworks } from './inbox.helpers'

/** What the user picks in the filter's modal. */
export type FilterChoice = Omit<InboxFilter, 'query'>

const connectedKeys = (brand: Brand) => getInboxConnectedNetworks(brand).map(({ key }) => key)

/** No network stands for all connected ones, no type for all types. */
export const completeFilter = (
  brand: Brand,
  { networks, types, status }: Partial<FilterChoice>,
): FilterChoice => ({
  networks: unlessEmpty(networks) ?? connectedKeys(brand),
  types: unlessEmpty(AVAILABLE_FILTER_TYPES.filter(known => types?.includes(known))) ?? [
    ...AVAILABLE_FILTER_TYPES,
  ],
  status: AVAILABLE_FILTER_STATUSES.find(known => known === status) ?? 'unresolved',
})

function completeWithout(lacking: NetworkKey[], brand: Brand, choice: Partial<FilterChoice>): FilterChoice {
  const filter = completeFilter(brand, choice)
  return { ...filter, networks: filter.networks.filter(key => !lacking.includes(key)) }
}

/** The brand's remembered filter, without networks that are no longer connected or `lacking` permissions. */
export async function readFilter(brand: Brand, lacking: NetworkKey[]) {
  const stored = await inboxStorageService.getFilter(brand.id)
  const networks = connectedKeys(brand).filter(key => stored.networks?.includes(key))
  return {
    choice: completeWithout(lacking, brand, { ...stored, networks }),
    isStored: Object.values(stored).some(Boolean),
  }
}

/** Without a choice the brand's filter is forgotten. */
export const storeFilter = (brand: Brand, lacking: NetworkKey[], choice?: FilterChoice) =>
  inboxStorageService.setFilter(brand.id, choice ? completeWithout(lacking, brand, choice) : {})
