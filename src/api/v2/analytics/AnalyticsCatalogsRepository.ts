/*
 * Searches a network's accounts by handle; the network is part of the path, while handle and brand
 * go as parameters.
 */
import { Repository } from '@/api/Repository'
import type { TwitterEventRaw } from '@/api/v1/SuggestionsRepository'

/**
 * Adds an address, and perhaps a channel id, to the fields of `TwitterEventRaw`.
 */
export interface TwitterEventForYoutubeRaw extends TwitterEventRaw {
  url: string
  channelId?: string | null
}

class AnalyticsCatalogsRepository extends Repository {
  searchAccounts(handle: string, network: string, blogId: number) {
    return this.get<{ data?: TwitterEventForYoutubeRaw[] }>(`api/v2/analytics/catalogs/accounts/${network}`, {
      params: { handle, blogId },
    })
  }
}

export const analyticsCatalogsRepository = new AnalyticsCatalogsRepository()
