/*
 * Fetches time series from the newer API and rewrites them as pairs of texts, a time in
 * milliseconds and a value. The base class does the request and the rewriting; a subclass adds its
 * path and parameters, as the network one does with its network.
 */
import type { HttpResponse } from '@/api/http'
import { Repository } from '@/api/Repository'
import type { ExtraParams, TimelineRaw } from '@/services/analytics/common/timeline/models'
import type { TimeRange } from '@/services/BaseService'
import { readable } from '@/utils/readable'

interface TimelinesRaw {
  data?: { values: { dateTime: string; value?: number | null }[] }[]
}

/** Without its offset a daily point stays on its calendar day, in whatever zone the device is. */
const wallClock = (dateTime: string) => Date.parse(dateTime.replace(/(T[\d:.]+)(Z|[+-][\d:]+)$/, '$1'))

/** Gives the newer API's series in the older API's form. */
export class TimelinesRepository extends Repository {
  protected async doSearch(
    path: string,
    range: TimeRange,
    metric: string,
    own: ExtraParams,
    extra?: ExtraParams,
  ): Promise<HttpResponse<TimelineRaw>> {
    const response = await this.get<TimelinesRaw | null>(path, {
      params: { ...range, metric, ...own, ...extra },
    })
    // Only the first series is used, even if the service sends several. A missing body or an empty
    // list gives an empty series.
    const first = response.data?.data?.[0]
    // `2024-03-01T00:00:00+02:00` loses its `+02:00` and is read as midnight of 1 March on the
    // device. A value of 0 becomes the text `0`, while a null becomes undefined, so a gap stays
    // distinct from a zero.
    const data: TimelineRaw = first
      ? first.values.flatMap(
          readable(({ dateTime, value }): TimelineRaw[number] => [
            String(wallClock(dateTime)),
            value?.toString(),
          ]),
        )
      : []
    return { ...response, data }
  }
}

export class AnalyticsTimelinesRepository extends TimelinesRepository {
  constructor(readonly network: string) {
    super()
  }

  search(range: TimeRange, metric: string, extra?: ExtraParams) {
    return this.doSearch('api/v2/analytics/timelines', range, metric, { network: this.network }, extra)
  }
}
