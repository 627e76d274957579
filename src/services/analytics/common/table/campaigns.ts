import type { StatsRaw } from '@/api/raw'
import { rowDate } from './rows'

/** What every ads network tells of a campaign. */
export type CampaignRaw = {
  providerCampaignId: string
  /** The ads account. */
  providerId: string
} & StatsRaw<
  { name: string; objective: string; updated: number | string },
  'impressions' | 'clicks' | 'conversions' | 'cpm' | 'cpc' | 'ctr' | 'spent'
>

/** A campaign's row, but for its figures. */
export const campaignFields = (raw: CampaignRaw) => ({
  id: raw.providerCampaignId,
  parentId: raw.providerId,
  title: raw.name ?? undefined,
  text: raw.objective ?? undefined,
  date: rowDate(raw.updated),
})
