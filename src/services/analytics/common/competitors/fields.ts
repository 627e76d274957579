import type { StatsRaw } from '@/api/raw'
import type { RowId } from '@/services/analytics/common/table/models'
import { rowDate } from '@/services/analytics/common/table/rows'

export type CompetitorRaw<Figure extends string = never> = StatsRaw<
  {
    id: RowId
    displayName: string
    picture: string
    providerId: string
    screenName: string
    updated: number | string
    favorite: boolean
  },
  Figure
>

/** What every network tells of a competitor's account. */
export const accountFields = (raw: CompetitorRaw) => ({
  id: raw.id ?? undefined,
  parentId: raw.providerId ?? undefined,
  // Not every account gives itself a name, and a row must say whose it is.
  title: raw.displayName || raw.screenName || undefined,
  date: rowDate(raw.updated),
  imageSrc: raw.picture ?? undefined,
  favorite: raw.favorite ?? false,
})

/** A competitor's row but for its figures, on a network whose accounts have a handle. */
export const competitorFields = (raw: CompetitorRaw, site: string) => ({
  ...accountFields(raw),
  // By the handle: the site would take the account's number for somebody else's handle.
  link: raw.screenName ? `${site}/${raw.screenName}` : undefined,
  text: raw.screenName ? `@${raw.screenName}` : undefined,
})
