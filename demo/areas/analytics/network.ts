import type { PublicBlogRaw } from '../../../src/services/settings/brand/models.ts'
import type { DemoBrand } from '../../brands.ts'
import type { Account } from './accounts.ts'
import type { Measure } from './measures.ts'

/** By the name that requests use, in its exact case. */
export type Measures = Record<string, Measure>

export type Row = Record<string, unknown>

/** A list or a distribution. Dates that carry a zone are written in the given one. */
export type Answer<T = Row[] | Record<string, number | '' | undefined>> = (
  account: Account,
  days: string[],
  timezone: string,
) => T

/** What the older API tells of an account, under `api/stats/`. */
export interface Statistics {
  /** `timeline/{metric}` */
  timelines?: Measures
  /** `aggregation/{metric}` */
  aggregations?: Measures
  /** Whatever else takes a range of days, by its path. */
  answers?: Record<string, Answer>
}

export interface Competitors extends Statistics {
  /** The query fields by which the older API names a competitor. */
  filters: string[]
  /** They hold its identifier on the network, not that of its record. */
  filtersByAccount?: boolean
  /** How the network's identifiers begin. */
  idPrefix?: string
  /** The figures in a competitor's row. */
  figures: Measures
  /** The last segment of the path of their posts. */
  postsPath: string
  posts: Answer<Row[]>
}

/** Everything that the service knows of one kind of connection. Whatever no table names is refused. */
export interface Network extends Statistics {
  /** As the newer API names it. */
  key: string
  /** The fields of a brand's record that identify the account. One of them must be set. */
  connections: (keyof PublicBlogRaw)[]
  /** What holds today, whatever the range, by its path under `api/stats/`. */
  audience?: Record<string, (account: Account) => Record<string, number>>
  /** Under `api/v2/analytics/`. A metric with a subject or a `metricType` is named `subject/metric`. */
  newer?: {
    /** `timelines`, by the form in which the range must come. */
    timelines?: { offset?: Measures; local?: Measures }
    aggregations?: Measures
    distributions?: Record<string, Answer<Record<string, number>>>
    posts?: Answer<Row[]>
    reels?: Answer<Row[]>
  }
  competitors?: Competitors
}

export const accountIdOf = (brand: DemoBrand, { connections }: Pick<Network, 'connections'>) =>
  connections.map(field => brand.accounts[field]).find(id => typeof id === 'string' && id !== '') as
    string | undefined
