/*
 * Turns a raw pin into a table row, with null fields becoming undefined.
 */
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import type { PinterestPinRaw } from '@/services/analytics/pinterest/models'
import { networkSites } from '@/settings/build'

/**
 * The link is built from the id: '81' gives a path ending in /pin/81/, while a null or empty id
 * gives no link instead of a broken address.
 */
export const mapPinterestPinRawToTableData = (raw: PinterestPinRaw): TableData => ({
  id: raw.id ?? undefined,
  parentId: raw.accountId ?? undefined,
  link: raw.id ? `${networkSites.pinterest}/pin/${raw.id}/` : undefined,
  date: rowDate(raw.createdAt),
  imageSrc: raw.imageUrl ?? undefined,
  title: raw.title ?? undefined,
  text: raw.description ?? undefined,
  metrics: {
    ...present(raw, 'impressions', 'saves', 'pinClicks', 'outboundClicks'),
    ...present(raw, 'videoMrcViews', 'videoAvgWatchTime'),
  },
})
