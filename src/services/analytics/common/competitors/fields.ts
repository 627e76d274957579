import type { StatsRaw } from '@/api/raw'
import { rowDate } from '@/services/analytics/common/table/rows'

export type CompetitorRaw<Figure extends string = never> = StatsRaw<
  {
    id: number
    displayName: string
    picture: string
    providerId: string
    screenName: string
    updated: number
    favorite: boolean
  },
  Figure
>

/** A competitor's row but for its figures, on a network whose accounts have a handle. */
export const competitorFields = (raw: CompetitorRaw, site: string) => ({
  id: raw.id ?? undefined,
  parentId: raw.providerId ?? undefined,
  // By the handle: the site would take the account's number for somebody else's handle.
  link: raw.screenName ? `${site}/${raw.screenName}` : undefined,
  title: raw.displayName ?? undefined,
  text: raw.screenName ? `@${raw.screenName}` : undefined,
  date: rowDate(raw.updated),
  imageSrc: raw.picture ?? undefined,
  favorite: raw.favorite ?? false,
})
