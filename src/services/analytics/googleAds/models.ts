/*
 * Describes the raw campaigns and keywords by adding their own fields and figures to the shared
 * shapes.
 */
import type { StatsRaw } from '@/api/raw'
import type { CampaignRaw } from '@/services/analytics/common/table/campaigns'

/**
 * The plain object type adds no descriptive fields, only the two figures.
 */
export type GoogleAdsCampaignsRaw = CampaignRaw & StatsRaw<object, 'allConversionsValue' | 'purchaseROAS'>

export type GoogleAdsKeywordsRaw = StatsRaw<
  { name: string },
  'impressions' | 'clicks' | 'conversions' | 'averageCPM' | 'averageCPC' | 'CTR' | 'cost'
>
