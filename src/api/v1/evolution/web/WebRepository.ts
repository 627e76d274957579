/*
 * Reads a website's posts and its breakdowns by page, source and country, and ties the site's
 * growth metrics to timeline paths. The three breakdowns share `distribution`, which asks for
 * encoded keys and decodes them before callers see them.
 */
import type { DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'
import { Repository } from '@/api/Repository'
import type { WebPostRaw } from '@/services/analytics/web/models'
import type { DayRange } from '@/services/BaseService'

class WebRepository extends Repository {
  posts(params: DayRange) {
    return this.get<WebPostRaw[]>('api/stats/posts', { params })
  }

  pageViews(params: DayRange) {
    return this.distribution('referers', params)
  }

  /** With a source, its referring addresses. These keys alone are encoded as in a form. */
  sources(params: DayRange & { source?: string }) {
    // Pluses become spaces before the decoding, so that an encoded plus survives: `a+b%2Bc` gives
    // `a b+c`. The other way round it would give `a b c`.
    return this.distribution('sources', params, key => decodeURIComponent(key.replaceAll('+', ' ')))
  }

  /** With a country, its cities. */
  countries(params: DayRange & { country?: string }) {
    return this.distribution('country', params)
  }

  private async distribution(name: string, params: DayRange, decode = decodeURIComponent) {
    // `encode` comes last so that no parameter can switch it off, since the decoding below relies
    // on it.
    const response = await this.get<DistributionRaw>(`api/stats/distribution/${name}`, {
      params: { ...params, encode: true },
    })
    // An empty or null body gives an empty record. Should two keys decode to the same text, the
    // later count replaces the earlier; they aren't added up.
    const decoded = Object.entries(response.data || {}).map(([key, count]) => [decode(key), count] as const)
    return { ...response, data: Object.fromEntries(decoded) }
  }
}

class WebGrowthRepository extends metricsOf(EvolutionTimelineRepository, {
  pageViews: 'timeline/PageViews',
  visits: 'timeline/SessionsCount',
  visitors: 'timeline/Visitors',
  posts: 'timeline/DailyPosts',
  comments: 'timeline/DailyComments',
}) {}

export const web = new WebRepository()
export const webGrowth = new WebGrowthRepository()
