/*
 * Loads the series of a page and works out their figures and trends without letting one slow or
 * failed series hold up the others. Each result is a promise kept under its handler's key, so
 * later orders can await just the figures they need. The order in which the maps are filled
 * matters: first-order figures, then second-order ones, then trends, and third-order figures last,
 * since these replace entries the trends have already picked up. Results reach the caller only
 * through listeners, by the position of the handler.
 */
import { differenceInDays, endOfDay, startOfDay, subDays } from 'date-fns'
import { getLogger } from '@/plugins/logger'
import { toFigure } from '@/services/analytics/common/figure'
import type {
  ExtraParams,
  PendingAggregation,
  RangeRequest,
  TimelineAggregation,
  TimelineHandler,
  TimelinePoint,
  TimelineRaw,
  TrendData,
} from '@/services/analytics/common/timeline/models'
import { mapTimelineRawToTimelinePoints } from '@/services/analytics/common/timeline/timeline.mappers'
import { computeTrend, countLateDays } from '@/services/analytics/common/timeline/trend'
import { BaseService, type WrappedRange } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import { statusManager } from '@/services/StatusManager'

const logger = getLogger('TimelineService')

/** Hears of a result with the position of its handler, and of what went wrong if there is none. */
type Listener<Result> = (index: number, result: Result, failure?: unknown) => void

/** Starts a step at once. One that fails gives nothing, so that all others go on. */
async function step<Result>(
  work: () => Promise<Result>,
  report: (result?: Result, failure?: unknown) => void,
) {
  let result: Result | undefined
  let failure: unknown
  try {
    // The call stands inside the try, so a handler that throws before returning a promise is
    // caught like one that rejects.
    result = await work()
  } catch (error) {
    logger.error(error)
    failure = error
  }
  // Reported outside the try, so that an error thrown by a listener isn't taken for a failure of
  // the step.
  report(result, failure)
  return result
}

/** Starts the series of one period with their figures of the first and second order. */
function startPeriod(
  handlers: TimelineHandler[],
  range: DateRange,
  extra: ExtraParams | undefined,
  lateDays: Promise<number>[],
  onData?: Listener<TimelinePoint[]>,
  onAggregation?: Listener<TimelineAggregation | undefined>,
) {
  // `work` runs before its promise is stored. A handler that asks for its own key therefore finds
  // the earlier entry or none, and can't wait for itself.
  const aggregations = new Map<string, PendingAggregation>()
  const register = (index: number, key: string, work: () => PendingAggregation) =>
    aggregations.set(
      key,
      step(work, (aggregation, failure) => onAggregation?.(index, aggregation, failure)),
    )

  const series = handlers.map(({ key, dataHandler, firstOrderAggregationHandler: first }, index) => {
    const points = step(
      () => dataHandler(range, extra),
      (points, failure) => onData?.(index, points ?? [], failure),
    )
    // The handler gets the promise of the points, not the points, so a figure with its own request
    // needn't wait for them.
    if (first) register(index, key, () => first(key, points, range, extra, lateDays[index]))
    return points
  })
  // A second pass, because a ratio may be listed before the series it divides. By now all
  // first-order figures are in the map.
  handlers.forEach(({ key, secondOrderAggregationHandler: second }, index) => {
    if (second) register(index, key, () => second(key, aggregations))
  })
  return { series, aggregations, register }
}

export class TimelineService extends BaseService {
  readonly logName = 'TimelineService'

  /** As many days as the range has, up to the day before it. A range that ends before its start is made to end now. */
  static getPreviousDateRange(range: DateRange): DateRange {
    if (range.end < range.start) range.end = new Date()
    const lastDay = subDays(range.start, 1)
    // Full days are counted: from 1 November 00:00 to the end of 30 November it is 29, and 31
    // October less 29 days is 2 October, which makes 30 days again.
    return {
      start: startOfDay(subDays(lastDay, differenceInDays(range.end, range.start))),
      end: endOfDay(lastDay),
    }
  }

  async getTimelinePoints<Range = WrappedRange>(
    dateRange: DateRange,
    repositoryCall: RangeRequest<TimelineRaw, Range>,
    extraParams?: ExtraParams,
    rangeConverter = this.wrapRange as (range: DateRange) => Range,
    valueTransformer?: (value: number) => number,
  ): Promise<TimelinePoint[]> {
    const raw = await this.call(() => repositoryCall(rangeConverter(dateRange), extraParams))
    // The points are checked against the plain range, not the converted one that went to the
    // repository.
    return mapTimelineRawToTimelinePoints(raw, dateRange, valueTransformer)
  }

  async getTimelineAggregationFromRepositoryCall<Body>(
    key: string,
    dateRange: DateRange | undefined,
    extraParams: ExtraParams | undefined,
    repositoryCall: RangeRequest<Body>,
    valueTransformer?: (key: string, body: Body) => unknown,
  ): PendingAggregation {
    if (!dateRange) return undefined
    const body = await this.call(() => repositoryCall(this.wrapRange(dateRange), extraParams))
    // An empty text has no field to pick, so it skips the transformer and goes to `toFigure` as it
    // is.
    const value = valueTransformer && body !== '' ? valueTransformer(key, body) : body
    return { key, function: 'customApiCall', value: toFigure(value) }
  }

  /** Starts every request of both periods and returns. The listeners hear of each result as soon as it's there. */
  processTimelineDataProviders(
    dateRange: DateRange,
    extraParams: ExtraParams | undefined,
    computeTrends: boolean,
    handlers: TimelineHandler[],
    dataListener?: Listener<TimelinePoint[]>,
    aggregationListener?: Listener<TimelineAggregation | undefined>,
    trendsListener?: Listener<TrendData | undefined>,
  ): void {
    // The empty list leaves `lateDays` undefined for each handler, so current sums keep all their
    // days.
    const current = startPeriod(handlers, dateRange, extraParams, [], dataListener, aggregationListener)
    if (!computeTrends) return
    const previousRange = TimelineService.getPreviousDateRange(dateRange)
    const { timezone } = statusManager.getCurrentBrand().value
    // Each count waits for the current points of its own series. A failed series gives undefined
    // here instead of rejecting.
    const lateDays = current.series.map(async points => countLateDays(await points, dateRange, timezone))
    // No listeners are passed, as the previous figures serve only the trends.
    const previous = startPeriod(handlers, previousRange, extraParams, lateDays)

    const trends = new Map<string, Promise<TrendData | undefined>>()
    handlers.forEach(({ key }, index) => {
      const compare = async () => {
        // Both entries are looked up as soon as `compare` is called, before the third order below
        // replaces any. A card may end up showing 8 while its trend still compares the first
        // figure, 5 against 2.
        const [now, before] = await Promise.all([
          current.aggregations.get(key),
          previous.aggregations.get(key),
        ])
        return computeTrend(now?.value, before?.value)
      }
      trends.set(
        key,
        step(compare, trend => trendsListener?.(index, trend)),
      )
    })
    // This needs a loop of its own: a third-order handler may ask for the trend of a series listed
    // after it, so all trends must be in the map.
    handlers.forEach(({ key, thirdOrderAggregationHandler: third }, index) => {
      if (third) current.register(index, key, () => third(key, current.aggregations, trends))
    })
  }
}

export const timelineService = new TimelineService()
