import { differenceInCalendarDays } from 'date-fns'
import { getLogger } from '@/plugins/logger'
import type {
  FirstOrderHandler,
  PendingAggregation,
  RangeRequest,
  SecondOrderHandler,
  ThirdOrderHandler,
  TimelinePoint,
} from '@/services/analytics/common/timeline/models'
import { timelineService } from '@/services/analytics/common/timeline/TimelineService'

const logger = getLogger('TimelineHandler')

/** Of the days that have a value: some networks send their latest days late. Without any there's no figure, not 0. */
const ofValues =
  (name: string, condense: (values: number[]) => number | undefined) =>
  async (key: string, pending: Promise<TimelinePoint[] | undefined>): PendingAggregation => {
    const values = (await pending)?.map(point => point.value).filter(Number.isFinite)
    return values?.length ? { key, function: `${name} of ${key}`, value: condense(values) } : undefined
  }

const total = (values: number[]) => values.reduce((sum, value) => sum + value, 0)

export const last = ofValues('last value', values => values.at(-1))
export const avg = ofValues('average value', values => total(values) / values.length)

const sumOfValues = ofValues('sum', total)

/** The previous period is summed up without as many last days as the current one still waits for. */
export const sum: FirstOrderHandler = (key, pending, { end }, _extra, lateDays) =>
  sumOfValues(
    key,
    Promise.all([pending, lateDays]).then(([points, late]) =>
      late ? points?.filter(({ date }) => differenceInCalendarDays(end, date) >= late) : points,
    ),
  )

/** The figure comes from a request of its own: it's the answer, or what `valueTransformer` picks out of it. */
export const apiCall =
  <Body>(
    repositoryCall: RangeRequest<Body>,
    valueTransformer?: (key: string, body: Body) => unknown,
  ): FirstOrderHandler =>
  (key, _points, range, extra) =>
    timelineService.getTimelineAggregationFromRepositoryCall(
      key,
      range,
      extra,
      repositoryCall,
      valueTransformer,
    )

/** A figure of another series of the run. The entry is taken at the call, before a later handler can replace it. */
async function input<Field extends string>(
  purpose: string,
  results: ReadonlyMap<string, Promise<Partial<Record<Field, number>> | undefined>>,
  key: string,
  field: Field,
) {
  const pending = results.get(key)
  if (!pending) logger.warn(`Cannot compute ${purpose}: ${key} is not among ${[...results.keys()].join(',')}`)
  const value = (await pending)?.[field]
  if (pending && value === undefined) {
    logger.warn(`Cannot compute ${purpose}: the ${field} of ${key} is needed and missing`)
  }
  return value
}

const times = (multiplier?: number) => (multiplier === undefined ? '' : ` * ${multiplier}`)

/** One series' figure divided by another's. Both must be on the page, if need be invisibly. */
export const ratio =
  (numeratorKey: string, denominatorKey: string, multiplier?: number): SecondOrderHandler =>
  async (key, aggregations) => {
    const purpose = `ratio ${key}`
    const [numerator, denominator] = await Promise.all([
      input(purpose, aggregations, numeratorKey, 'value'),
      input(purpose, aggregations, denominatorKey, 'value'),
    ])
    if (numerator === undefined || denominator === undefined) return undefined
    if (denominator === 0) {
      logger.warn(`Cannot compute ${purpose}: Denominator can not be 0`)
      return undefined
    }
    return {
      key,
      function: `ratio between ${numeratorKey} and ${denominatorKey}${times(multiplier)}`,
      value: (numerator * (multiplier ?? 1)) / denominator,
    }
  }

/** One series' figure plus another's change against the previous period. */
export const addAggregationToTrend =
  (aggregationKey: string, trendKey: string, multiplier?: number): ThirdOrderHandler =>
  async (key, aggregations, trends) => {
    const purpose = `addition ${key}`
    const value = await input(purpose, aggregations, aggregationKey, 'value')
    if (value === undefined) return undefined
    const change = await input(purpose, trends, trendKey, 'absolute')
    if (change === undefined) return undefined
    return {
      key,
      function: `add ${aggregationKey} to ${trendKey}' trend${times(multiplier)}`,
      value: value + change * (multiplier ?? 1),
    }
  }
