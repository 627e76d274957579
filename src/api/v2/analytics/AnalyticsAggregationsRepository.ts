/*
 * Asks the newer API for a single figure of a network's metric; each instance is bound to one
 * network.
 */
import { Repository } from '@/api/Repository'
import type { ExtraParams } from '@/services/analytics/common/timeline/models'
import type { TimeRange } from '@/services/BaseService'

export class AnalyticsAggregationsRepository extends Repository {
  constructor(readonly network: string) {
    super()
  }

  /** One figure for the metric over the whole range. */
  search(range: TimeRange, metric: string, extra?: ExtraParams, headers?: Record<string, string>) {
    // `extra` is spread last, so it can replace any parameter before it, the network included.
    const params = { ...range, metric, network: this.network, ...extra }
    return this.get<{ data?: number | null }>('api/v2/analytics/aggregation', { params, headers })
  }
}
