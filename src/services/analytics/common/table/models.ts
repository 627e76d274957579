import type { ExtraParams } from '@/services/analytics/common/timeline/models'
import type { DateRange } from '@/services/range/models'
import type { Network } from '@/services/settings/brand/models'

export type RowId = string | number

/** As a rule a number. A few columns hold a text, a text's key or a flag. */
export type MetricValue = number | string | boolean | null

/** One line of the breakdown under a metric. */
export interface ItemizedMetric {
  /** An identifier, which the page turns into a label. */
  text?: string
  value?: number
  kind?: 'percent'
}

/** One row of an analytics table. What the service didn't send is absent. */
export interface TableData {
  /** Not unique in every table. */
  id?: RowId
  /** The owner: the brand, or a competitor's or campaign's account on its network. */
  parentId?: RowId
  link?: string
  type?: string
  icon?: string
  date?: Date
  title?: string
  titleImageSrc?: string
  text?: string
  imageSrc?: string
  images?: string[]
  /** Only in lists that mix networks. */
  network?: Network
  favorite?: boolean
  metrics: Partial<Record<string, MetricValue>>
  organicMetrics?: Partial<Record<string, number>>
  promotedMetrics?: Partial<Record<string, number>>
  promoted?: boolean
  itemizedMetrics?: Partial<Record<string, ItemizedMetric[]>>
}

/** The fields of a row by which a table can be sorted. */
export type SortField = 'date' | 'type' | 'title' | 'text' | 'favorite'

/** Metrics decide first, then fields. A missing flag means ascending. */
export interface TableOrderBy {
  properties?: string[]
  propertiesAscs?: boolean[]
  fallbackProperties?: SortField[]
  fallbackPropertiesAscs?: boolean[]
}

export type RowMapper<Raw, Row = TableData> = (raw: Raw, timezone: string) => Row

/** Loads a table's rows, already in the order asked for. */
export type RowsHandler<Row = TableData> = (
  range: DateRange,
  timezone: string,
  order?: TableOrderBy,
  extraParams?: ExtraParams,
) => Promise<Row[]>
