import type { StatsRaw } from '@/api/raw'

/** How often each type of action happened. */
type CampaignActions = Partial<Record<string, number | null>>

export type FacebookAdsCampaignsRaw = {
  providerCampaignId: string
  /** The ads account. */
  providerId: string
} & StatsRaw<
  {
    name: string
    objective: string
    customEventType: string
    actions: CampaignActions
    updated: number | string
  },
  | 'impressions'
  | 'reach'
  | 'clicks'
  | 'conversions'
  | 'cpm'
  | 'cpc'
  | 'ctr'
  | 'purchaseROAS'
  | 'allConversionsValue'
  | 'spent'
>

/** The account's currency, and the names that it proposes for a paid promotion. */
export interface FacebookAdsAccountInfo {
  currency: string
  defaultDsaPayer?: string | null
  defaultDsaBeneficiary?: string | null
}
