import type { StatsRaw } from '@/api/raw'
import type { CampaignRaw } from '@/services/analytics/common/table/campaigns'

/** How often each type of action happened. */
type CampaignActions = Partial<Record<string, number | null>>

export type FacebookAdsCampaignsRaw = CampaignRaw &
  StatsRaw<
    { customEventType: string; actions: CampaignActions },
    'reach' | 'purchaseROAS' | 'allConversionsValue'
  >

/** The account's currency, and the names that it proposes for a paid promotion. */
export interface FacebookAdsAccountInfo {
  currency: string
  defaultDsaPayer?: string | null
  defaultDsaBeneficiary?: string | null
}
