/*
 * Keeps the inbox filter of each brand, and a list of networks per brand, in four stored entries
 * that are records by brand id. Reading and changing go through `read` and `change`, which touch
 * one brand's member and leave the others.
 */
import type { InboxFilter } from '@/services/inbox/models/Inbox'
import type { NetworkKey } from '@/services/settings/brand/models'
import { change, read, unlessEmpty } from '@/store/per-brand'
import {
  stgInboxAuthNetworkToShow,
  stgInboxFilterNetworks,
  stgInboxFilterStatus,
  stgInboxFilterTypes,
} from '@/store/StorageManager'

/**
 * The search text is never stored, so a restored filter comes without it.
 */
type StoredFilter = Partial<Omit<InboxFilter, 'query'>>

/** What the device remembers of each brand's inbox. */
class InboxStorageService {
  async getFilter(brandId: number): Promise<StoredFilter> {
    const [networks, types, status] = await Promise.all([
      read(stgInboxFilterNetworks, brandId),
      read(stgInboxFilterTypes, brandId),
      read(stgInboxFilterStatus, brandId),
    ])
    return { networks, types, status }
  }

  /** What is absent or empty is forgotten. */
  async setFilter(brandId: number, { networks, types, status }: StoredFilter) {
    // Replaces the whole filter: a call with `types` alone also forgets the brand's networks and
    // status. These are three separate updates, so one that fails doesn't undo the others.
    await Promise.all([
      change(stgInboxFilterNetworks, brandId, () => unlessEmpty(networks)),
      change(stgInboxFilterTypes, brandId, () => unlessEmpty(types)),
      change(stgInboxFilterStatus, brandId, () => status),
    ])
  }

  /** The networks of whose missing permissions the user has been told. */
  async getInboxAuthNetworkToShow(brandId: number) {
    return (await read(stgInboxAuthNetworkToShow, brandId)) ?? []
  }

  addInboxAuthNetworkToShow(brandId: number, networks: NetworkKey[]) {
    // Merging inside the update keeps overlapping calls from losing networks: stored a, b with b,
    // c added gives a, b, c.
    return change(stgInboxAuthNetworkToShow, brandId, (stored = []) => [...new Set([...stored, ...networks])])
  }
}

export const inboxStorageService = new InboxStorageService()
