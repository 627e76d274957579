/*
 * Loads a breakdown for a date range through a request that the caller supplies, converting the
 * range to the form which that request takes.
 */
import type { ExtraParams, RangeRequest } from '@/services/analytics/common/timeline/models'
import { BaseService, type WrappedRange } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'

class DistributionService extends BaseService {
  readonly logName = 'DistributionService'

  /** A breakdown of a total over the range, from label to value. */
  getDistributionSeries<Range = WrappedRange>(
    dateRange: DateRange,
    repositoryCall: RangeRequest<Record<string, number>, Range>,
    extraParams?: ExtraParams,
    rangeConverter = this.wrapRange as (range: DateRange) => Range,
  ) {
    // The range is converted inside the callback, so an error from the converter also arises
    // within `call`.
    return this.call(() => repositoryCall(rangeConverter(dateRange), extraParams))
  }
}

export const distributionService = new DistributionService()
