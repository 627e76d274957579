/*
 * Fetches breakdowns from the newer API and turns their lists of key and value into records. The
 * base class does the request and the reshaping, and a subclass supplies the path and its own
 * parameters, as the network one does.
 */
import type { HttpResponse } from '@/api/http'
import { Repository } from '@/api/Repository'
import type { ExtraParams } from '@/services/analytics/common/timeline/models'
import type { TimeRange } from '@/services/BaseService'
import { readable } from '@/utils/readable'

interface DistributionRaw {
  data?: { key: string | number; value: number }[]
}

/** Gives a breakdown as a record from label to value. */
export class DistributionsRepository extends Repository {
  protected async doSearch(
    path: string,
    range: TimeRange,
    metric: string,
    own: ExtraParams,
    extra?: ExtraParams,
  ): Promise<HttpResponse<Record<string, number>>> {
    // On equal names the later spread wins: the caller's `extra` over the subclass's `own`, and
    // both over range and metric.
    const params = { ...range, metric, ...own, ...extra }
    const response = await this.get<DistributionRaw | null>(path, { params })
    const items = response.data?.data ?? []
    const entries = items.flatMap(readable(({ key, value }) => [key.toString(), value] as const))
    // Of two items with the same label the last one stays. JavaScript puts whole-number labels
    // first and in ascending order, so `10` and `2` come out as `2`, `10`, whatever order the
    // service sent.
    return { ...response, data: Object.fromEntries(entries) }
  }
}

export class AnalyticsDistributionsRepository extends DistributionsRepository {
  constructor(readonly network: string) {
    super()
  }

  search(range: TimeRange, metric: string, extra?: ExtraParams) {
    return this.doSearch('api/v2/analytics/distribution', range, metric, { network: this.network }, extra)
  }
}
