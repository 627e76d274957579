import type { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import type {
  DataHandler,
  ExtraParams,
  FirstOrderHandler,
  RangeRequest,
  SecondOrderHandler,
  ThirdOrderHandler,
  TimelineHandler,
  TimelineRaw,
} from '@/services/analytics/common/timeline/models'
import { timelineService } from '@/services/analytics/common/timeline/TimelineService'

/** A series: where its points come from, and how its card's figure is made. */
export const series = (
  key: string,
  data: DataHandler,
  first?: FirstOrderHandler,
  higher: { second?: SecondOrderHandler; third?: ThirdOrderHandler } = {},
): TimelineHandler => ({
  key,
  dataHandler: data,
  firstOrderAggregationHandler: first,
  secondOrderAggregationHandler: higher.second,
  thirdOrderAggregationHandler: higher.third,
})

/** Points from the older API. A request that takes only the range drops the page's extra parameters. */
export const older =
  (request: RangeRequest<TimelineRaw>, transform?: (value: number) => number): DataHandler =>
  (range, extra) =>
    timelineService.getTimelinePoints(range, request, extra, undefined, transform)

/** Points from the newer API. The `fixed` parameters win over the page's. */
export const newer =
  (
    repository: AnalyticsTimelinesRepository,
    metric: string,
    fixed?: ExtraParams,
    rangeForm: 'offset' | 'local' = 'offset',
  ): DataHandler =>
  (range, extra) =>
    timelineService.getTimelinePoints(
      range,
      (times, params) => repository.search(times, metric, params),
      { ...extra, ...fixed },
      rangeForm === 'local'
        ? timelineService.getApiRangeISO8601LocalFormat
        : timelineService.getApiRangeISO8601Format,
    )
