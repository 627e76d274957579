/*
 * Finds places, accounts and hashtags to put in a post. Places and accounts are requested anew for
 * each query; hashtags are requested without the query, stored by brand and network, and filtered
 * here as the user types. Lists from several networks are merged in turns. The brand defaults to
 * the one that is current at the call, so a switch during the wait doesn't redirect a search.
 */
import type { HttpResponse } from '@/api/http'
import { suggestions } from '@/api/v1/SuggestionsRepository'
import { analyticsCatalogsRepository } from '@/api/v2/analytics/AnalyticsCatalogsRepository'
import { BaseService } from '@/services/BaseService'
import type { LocationData, Suggestion } from '@/services/search/models'
import {
  mapFacebookLocationRawToLocationData,
  mapTwitterEventForFacebookRawToSuggestion,
  mapTwitterEventForLinkedInRawToSuggestion,
  mapTwitterEventForTwitterRawToSuggestion,
  mapTwitterEventForYoutubeRawToSuggestion,
} from '@/services/search/search.mappers'
import type { NetworkKey } from '@/services/settings/brand/models'
import { currentBrandId } from '@/services/StatusManager'
import { getByKey, stgBrandsHashtagsCache } from '@/store/StorageManager'

/**
 * `searchMentionables` has one search for each of these; a key added here alone would get no
 * results from it.
 */
export const USER_SEARCHABLE_NETWORKS: readonly NetworkKey[] = ['facebook', 'twitter', 'linkedin', 'youtube']

const HASHTAGS_LIFETIME = 4 * 60 * 60 * 1000

/** The first of each list, then the second of each: no network pushes the others out of sight. */
function interleave<T>(lists: T[][]): T[] {
  const length = Math.max(0, ...lists.map(list => list.length))
  // `slice` gives an empty list past the end, where an index would give undefined: [[a, b], [c]]
  // becomes a, c, b.
  return Array.from({ length }, (_, at) => lists.flatMap(list => list.slice(at, at + 1))).flat()
}

class SearchService extends BaseService {
  readonly logName = 'SearchService'

  async searchLocation(query: string, brandId = currentBrandId()): Promise<LocationData[]> {
    const places = await this.call(() => suggestions.location(query, brandId))
    // The mapper gives undefined for a place without an identifier or a name, hence the filter.
    return (places ?? []).map(mapFacebookLocationRawToLocationData).filter(place => place !== undefined)
  }

  /** Fails as a whole when one network's search fails. */
  async searchMentionables(
    query: string,
    networkKeys: readonly NetworkKey[],
    brandId = currentBrandId(),
  ): Promise<Suggestion[]> {
    const search = async <Raw>(
      key: NetworkKey,
      request: () => Promise<HttpResponse<Raw[] | undefined>>,
      mapper: (raw: Raw) => Suggestion,
    ) => (networkKeys.includes(key) ? ((await this.call(request)) || []).map(mapper) : [])
    // The catalogue's answer holds its list one level deeper; this lifts it to where `search`
    // expects it.
    const channels = async () => {
      const response = await analyticsCatalogsRepository.searchAccounts(query, 'youtube', brandId)
      return { ...response, data: response.data?.data }
    }

    // `Promise.all` keeps the order written here, whatever the order of `networkKeys` or of the
    // answers.
    return interleave(
      await Promise.all([
        search(
          'twitter',
          () => suggestions.twitter(query, brandId),
          mapTwitterEventForTwitterRawToSuggestion,
        ),
        search(
          'facebook',
          () => suggestions.facebook(query, brandId),
          mapTwitterEventForFacebookRawToSuggestion,
        ),
        search(
          'linkedin',
          () => suggestions.linkedin(query, brandId),
          mapTwitterEventForLinkedInRawToSuggestion,
        ),
        search('youtube', channels, mapTwitterEventForYoutubeRawToSuggestion),
      ]),
    )
  }

  /** Filters lists that the device keeps for some hours, so that typing sends no request. */
  async searchHashtags(
    query: string,
    networkKeys: readonly NetworkKey[],
    brandId = currentBrandId(),
  ): Promise<Suggestion[]> {
    const cached = await getByKey(stgBrandsHashtagsCache, brandId)
    const now = Date.now()
    const used: NonNullable<typeof cached> = {}
    const lists: Suggestion[][] = []
    let fetched = false

    for (const source of networkKeys) {
      const kept = cached?.[source]
      // An entry exactly four hours old is stale. An empty list with a recent timestamp is fresh,
      // so a network without suggestions is settled too.
      const fresh = kept?.timestamp && now - kept.timestamp < HASHTAGS_LIFETIME
      const entries = fresh ? kept.entries : await this.searchHashtagsByNetwork(source, brandId)
      fetched ||= !fresh
      used[source] = { timestamp: now, entries }
      lists.push(entries.map(text => ({ id: text.replace(/^#/, ''), text, source })))
    }
    if (fetched) {
      // Reached after the whole loop, so a failed fetch leaves the stored lists alone. The merge
      // starts from what is stored now, not from `cached`, which keeps another brand's lists that
      // were saved meanwhile.
      await stgBrandsHashtagsCache.update(all => ({ ...all, [brandId]: { ...all?.[brandId], ...used } }))
    }

    const beginning = query.toLowerCase()
    // The `id` has lost its leading sign while the query keeps its own, so `#tra` finds nothing. A
    // lone `#` leaves an empty `id` and is dropped.
    return interleave(lists).filter(({ id }) => id && id.toLowerCase().startsWith(beginning))
  }

  /** The most used first. Only Instagram suggests any. */
  async searchHashtagsByNetwork(networkKey: NetworkKey, brandId = currentBrandId()): Promise<string[]> {
    if (networkKey !== 'instagram') return []
    const uses = await this.call(() => suggestions.instagramHashtags(brandId))
    return Object.entries(uses ?? {})
      .sort(([, a], [, b]) => b - a)
      .map(([hashtag]) => hashtag)
  }
}

export const searchService = new SearchService()
