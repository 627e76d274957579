/*
 * Gives access to TikTok's ads: a list of campaigns for a range of days, and timelines of reach,
 * results and performance. The list comes from a plain repository with a method of its own, while
 * the three timeline classes are just tables handed to `metricsOf`.
 */
import { Repository } from '@/api/Repository'
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'
import type { CampaignRaw } from '@/services/analytics/common/table/campaigns'
import type { DayRange } from '@/services/BaseService'

class TiktokAdsRepository extends Repository {
  campaigns(params: DayRange) {
    return this.get<CampaignRaw[]>('api/stats/tiktokads/campaigns', { params })
  }
}

/**
 * Every metric of the timeline groups comes in two forms, one with `Campaign` in its path and one
 * without. A new metric needs both to keep the pairs whole.
 */
class TiktokAdsReachRepository extends metricsOf(EvolutionTimelineRepository, {
  impressions: 'timeline/tiktokAdsImpressions',
  campaignImpressions: 'timeline/tiktokAdsCampaignImpressions',
}) {}

class TiktokAdsResultsRepository extends metricsOf(EvolutionTimelineRepository, {
  clicks: 'timeline/tiktokAdsClicks',
  campaignClicks: 'timeline/tiktokAdsCampaignClicks',
  conversions: 'timeline/tiktokAdsConversions',
  campaignConversions: 'timeline/tiktokAdsCampaignConversions',
}) {}

/**
 * Cost and the rates derived from it or from clicks: in advertising, CPM is the cost per thousand
 * impressions, CPC the cost per click and CTR the share of impressions clicked.
 */
class TiktokAdsPerformanceRepository extends metricsOf(EvolutionTimelineRepository, {
  cost: 'timeline/tiktokAdsCost',
  campaignCost: 'timeline/tiktokAdsCampaignCost',
  cpm: 'timeline/tiktokAdsCpm',
  campaignCpm: 'timeline/tiktokAdsCampaignCpm',
  cpc: 'timeline/tiktokAdsCpc',
  campaignCpc: 'timeline/tiktokAdsCampaignCpc',
  ctr: 'timeline/tiktokAdsCtr',
  campaignCtr: 'timeline/tiktokAdsCampaignCtr',
}) {}

export const tiktokAds = new TiktokAdsRepository()
export const tiktokAdsReach = new TiktokAdsReachRepository()
export const tiktokAdsResults = new TiktokAdsResultsRepository()
export const tiktokAdsPerformance = new TiktokAdsPerformanceRepository()
