/*
 * Gives the web answers the shape that the pages show. Distribution entries arrive with a key and
 * their counts; the mappers rename the key, pass the counts on as they are, and in some lists drop
 * rows without a usable name. The hourly record and the activity timeline both go through
 * `pointsOf`, which sorts by instant. Nulls in posts and visits become undefined or a default.
 */
import { formatISO } from 'date-fns'
import type { DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import type { TimelinePoint } from '@/services/analytics/common/timeline/models'
import { entriesOf, type Entry } from '@/services/analytics/common/distribution/counts'
import type { TrafficSource } from '@/services/analytics/common/distribution/models'
import type {
  ActivityRaw,
  ActivityTimelineAndSessions,
  City,
  Country,
  CurrentPageViewValues,
  CurrentValuesRaw,
  PageView,
  VisitorSession,
  VisitRaw,
  WebPostRaw,
} from '@/services/analytics/web/models'
import { sortRecordByKey } from '@/utils/array/arrayutils'

/**
 * The filter looks at the address and not at the count, so a page with 0 views stays.
 */
export const mapEntriesToPageViews = (entries: Entry[]): PageView[] =>
  entries.map(({ key, ...count }) => ({ url: key, ...count })).filter(({ url }) => url)

/**
 * Direct traffic is told by the absence of `source`. The match minds capitals: 'Direct' and
 * 'Directo' lose their source, while 'direct' and an empty key keep theirs.
 */
export const mapEntriesToTrafficSources = (entries: Entry[]): TrafficSource[] =>
  entries.map(({ key, ...count }) => (/^Directo?$/.test(key) ? count : { source: key, ...count }))

/** Visitors from nowhere come under an empty code, or under the word "null". */
export const mapEntriesToCountries = (entries: Entry[]): Country[] =>
  entries.map(({ key, ...count }) => ({ code: key, ...count })).filter(({ code }) => !/^(null)?$/i.test(code))

/**
 * Changes the first letter alone: 'san+sebastián' becomes 'San sebastián'. An empty key stays
 * empty, which lets mapEntriesToCities drop it.
 */
const cityName = (key: string) => key.replaceAll('+', ' ').replace(/^./u, first => first.toUpperCase())

export const mapEntriesToCities = (entries: Entry[]): City[] =>
  entries.map(({ key, ...count }) => ({ name: cityName(key), ...count })).filter(({ name }) => name)

export const mapWebPostRawToTableData = (raw: WebPostRaw): TableData => ({
  link: raw.postUrl ?? undefined,
  date: rowDate(raw.date),
  title: raw.title ?? undefined,
  text: raw.excerpt ?? undefined,
  type: 'POST',
  metrics: present(raw, { comments: 'commentsCount' }, 'pageViews', 'totalPageViews'),
})

export const mapCurrentValuesRawToCurrentPageViewValues = (raw: CurrentValuesRaw): CurrentPageViewValues =>
  present(
    raw,
    { pageViews: 'PageViews', sessionsAccount: 'SessionsCount', visitors: 'Visitors' },
    'activeVisits',
    'reading',
  )

/**
 * The sorting is needed because objects put only small whole-number keys in order by themselves;
 * present-day instants in milliseconds are too large for that and keep the order of the answer.
 */
const pointsOf = (byInstant?: DistributionRaw): TimelinePoint[] =>
  entriesOf(sortRecordByKey(byInstant || {})).map(({ key, value }) => ({
    date: new Date(parseInt(key, 10)),
    value,
  }))

/** The keys carry their offset, so the hour that comes twice when the clocks go back stays two hours. */
export const mapHoursRawToPageViewsPerHour = (raw: DistributionRaw): Record<string, number> =>
  Object.fromEntries(pointsOf(raw).map(({ date, value }) => [formatISO(date), value]))

/**
 * The events are copied first, since `sort` works in place and would reorder the raw answer. A
 * count that comes as text, such as '3', becomes a number.
 */
const mapVisitRawToVisitorSession = (raw: VisitRaw): VisitorSession => ({
  pagesCount: Number(raw.pagesCount),
  lastDate: rowDate(raw.lastDate),
  events: [...(raw.events ?? [])].sort((one, other) => one.date - other.date),
  country: raw.country ?? '',
  region: raw.region ?? undefined,
  fromUrl: raw.fromUrl ?? undefined,
  lastUrl: raw.lastUrl ?? undefined,
})

export const mapActivityRawToActivityTimelineAndSessions = (
  raw: ActivityRaw,
): ActivityTimelineAndSessions => ({
  timelinePoints: pointsOf(raw.timeline),
  sessions: raw.sessions?.map(mapVisitRawToVisitorSession) ?? [],
})
