/*
 * Turns the raw records of a network into table rows and reads totals back out of finished rows. A
 * record's type is trimmed and put in capitals first, because the icon map is keyed that way, and
 * the array helper hands each record with the timezone to the mapper its caller gives. Nothing
 * here keeps state between calls.
 */
import { getLogger } from '@/plugins/logger'
import type { RowMapper, TableData } from './models'

const logger = getLogger('table.mapper')

const OTHER_ICON = 'document-text-outline'

const ICONS = new Map([
  ['ALBUM', 'images-outline'],
  ['CAROUSEL_ALBUM', '/instagram-carousel.svg'],
  ['FEED_CAROUSEL_ALBUM', '/instagram-carousel.svg'],
  ['EVENT', 'calendar-clear-outline'],
  ['IMAGE', 'image-outline'],
  ['FEED_IMAGE', 'image-outline'],
  ['PHOTO', 'image-outline'],
  ['LINK', 'link-outline'],
  ['STATUS', 'pulse-outline'],
  ['VIDEO', 'videocam-outline'],
  ['FEED_VIDEO', 'videocam-outline'],
])

export const mapRawTypeToTableDataType = (rawType?: string | null): string =>
  rawType ? rawType.trim().toUpperCase() : 'UNKNOWN'

/** Takes a type as `mapRawTypeToTableDataType` gives it. */
export function mapRawTypeToIconType(type?: string): string {
  const icon = type ? ICONS.get(type) : OTHER_ICON
  // A type without an entry is only logged: "HOLOGRAM" still gets the document icon below.
  if (!icon) logger.debug(`Cannot find icon for type "${type}"`)
  return icon ?? OTHER_ICON
}

/** The two fields of a row that follow from a record's type. */
export function typeAndIcon(rawType?: string | null) {
  const type = mapRawTypeToTableDataType(rawType)
  return { type, icon: mapRawTypeToIconType(type) }
}

export const mapRawArrayToTableDataArray = <Raw, Row>(
  raws: Raw[] | null | undefined,
  mapper: RowMapper<Raw, Row>,
  timezone: string,
): Row[] => raws?.map(raw => mapper(raw, timezone)) ?? []

export function collectOrganicVsPromotedMetric(rows: TableData[], metricKey: string) {
  const total = (share: 'organicMetrics' | 'promotedMetrics') =>
    rows.reduce((sum, row) => {
      // An absent share, an absent key and null all add nothing, so a row without paid figures can
      // stay in the list.
      const value = row[share]?.[metricKey]
      return typeof value === 'number' ? sum + value : sum
    }, 0)
  return { organic: total('organicMetrics'), promoted: total('promotedMetrics') }
}

/**
 * The default stands in for an absent share. A paid figure of 0 isn't enough: { reach: 0 } gives
 * false.
 */
export const isPromotedPost = ({ promotedMetrics = {} }: Pick<TableData, 'promotedMetrics'>): boolean =>
  Object.values(promotedMetrics).some(value => typeof value === 'number' && value > 0)
