import type { HttpResponse } from '@/api/http'
import type { WrappedRange } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'

/** Further query parameters of a page, such as the filter for one competitor or campaign. */
export type ExtraParams = Record<string, unknown>

export type RangeRequest<Body, Range = WrappedRange> = (
  range: Range,
  extra?: ExtraParams,
) => Promise<HttpResponse<Body>>

/** In any order. The older API says "no data" with one item: a day written yyyyMMdd, and "0". */
export type TimelineRaw = [milliseconds: string, value?: string][]

export interface TimelinePoint {
  date: Date
  /** NaN where the service sent none. */
  value: number
}

/** The one figure that sums up a series. */
export interface TimelineAggregation {
  key: string
  /** How it was computed; never shown. */
  function: string
  value?: number
}

export type Trend = 'Upward' | 'Downward' | 'Steady' | 'Unknown'

/** The change against the previous period. */
export interface TrendData {
  absolute: number
  percent: number
  trend: Trend
}

export type PendingAggregation = Promise<TimelineAggregation | undefined>
/** By the key of the handler. */
export type AggregationMap = ReadonlyMap<string, PendingAggregation>
export type TrendMap = ReadonlyMap<string, Promise<TrendData | undefined>>

export type DataHandler = (range: DateRange, extra?: ExtraParams) => Promise<TimelinePoint[] | undefined>

/** From the series' own points, or from a request of its own. */
export type FirstOrderHandler = (
  key: string,
  points: Promise<TimelinePoint[] | undefined>,
  range: DateRange,
  extra?: ExtraParams,
  /** Of the previous period only: how many days at the end of the current one still wait for their value. */
  lateDays?: Promise<number>,
) => PendingAggregation
/** From other series' figures. */
export type SecondOrderHandler = (key: string, aggregations: AggregationMap) => PendingAggregation
/** From other series' figures and trends. */
export type ThirdOrderHandler = (
  key: string,
  aggregations: AggregationMap,
  trends: TrendMap,
) => PendingAggregation

/** A series as a network's service defines it. */
export interface TimelineHandler {
  /** Unique among the series of a page. */
  key: string
  dataHandler: DataHandler
  firstOrderAggregationHandler?: FirstOrderHandler
  secondOrderAggregationHandler?: SecondOrderHandler
  thirdOrderAggregationHandler?: ThirdOrderHandler
}

/** How a value is shown. */
export type ValueKind =
  'number' | 'percent' | 'secs' | 'mins' | 'hours' | 'ratio5' | 'boolean' | 'i18nKey' | 'string'

/** The product's palette for series and cards, and two of Ionic's greys. */
export type AnalyticsColor =
  | 'blue'
  | 'teal'
  | 'pink'
  | 'yellow'
  | 'purple'
  | 'cyan'
  | 'green'
  | 'red'
  | 'slate'
  | 'charcoal'
  | 'medium'
  | 'light'

export type SeriesType = 'line' | 'bar'

/** A series as a page describes it. */
export interface TimelineDatasetProvider {
  handler: TimelineHandler
  textKey?: string
  color?: AnalyticsColor
  /** Whether it starts switched on; it does by default. */
  active?: boolean
  /** False for a series without card and curve, which only feeds another's ratio. */
  visible?: boolean
  type?: SeriesType
  kind?: ValueKind
}

/** A series as the chart draws it. */
export interface TimelineDataset {
  name: string
  type: SeriesType
  hexColor: string
  active: boolean
  visible: boolean
  kind?: ValueKind
  loading?: boolean
  /** In the order of time; absent until loaded. */
  data?: TimelinePoint[]
}

/** A series as its card shows it. */
export interface TimelineSummary {
  name: string
  color: AnalyticsColor
  active: boolean
  visible: boolean
  kind?: ValueKind
  value?: number
  trend?: Trend
  trendAbsolute?: number
  trendPercent?: number
  loadingValue: boolean
  loadingTrend: boolean
}

/** What every series has at a tapped date. */
export interface TimelinePopoverData {
  date: Date
  data: { name: string; color: string; value: number; kind?: ValueKind }[]
}

/** A further line of a card, such as the promoted share of its figure. */
export interface SummaryCardSecondaryItem {
  text?: string
  value?: number
  kind?: ValueKind
}
