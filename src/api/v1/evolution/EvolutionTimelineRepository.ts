import type { HttpResponse } from '@/api/http'
import { Repository } from '@/api/Repository'
import type { ExtraParams, TimelineRaw } from '@/services/analytics/common/timeline/models'
import type { WrappedRange } from '@/services/BaseService'

/** Base of the older statistics API, which takes its period as the days `start` and `end`. */
export class EvolutionTimelineRepository extends Repository {
  getWithRange<Body = TimelineRaw>(url: string, range: WrappedRange, extra?: ExtraParams) {
    return this.get<Body>(url, { params: { ...range.toYmd(), ...extra } })
  }
}

/** One figure comes as a number, or as an empty text when there is none. */
type BodyOf<Path> = Path extends `timeline/${string}`
  ? TimelineRaw
  : Path extends `aggregations/${string}`
    ? Partial<Record<string, number>>
    : number | ''

type Metrics<Paths> = {
  [Name in keyof Paths]: (
    range: WrappedRange,
    extra?: ExtraParams,
  ) => Promise<HttpResponse<BodyOf<Paths[Name]>>>
}

/** A repository class with one method for each of the paths, which lie under `api/stats/`. */
export function metricsOf<
  Base extends EvolutionTimelineRepository,
  const Paths extends Record<string, string>,
>(base: new () => Base, paths: Paths) {
  class WithMetrics extends (base as typeof EvolutionTimelineRepository) {}
  for (const [name, path] of Object.entries(paths)) {
    Object.assign(WithMetrics.prototype, {
      [name](this: WithMetrics, range: WrappedRange, extra?: ExtraParams) {
        return this.getWithRange(`api/stats/${path}`, range, extra)
      },
    })
  }
  return WithMetrics as new () => Base & Metrics<Paths>
}
