/*
 * Reads the statistics of Facebook ads: the campaigns as a list, and the figures for reach,
 * results and performance by range. The three specialised classes extend the first, so each also
 * offers `campaigns` and `spent`.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'
import type { ExtraParams } from '@/services/analytics/common/timeline/models'
import type { FacebookAdsCampaignsRaw } from '@/services/analytics/facebookAds/models'
import type { DayRange, WrappedRange } from '@/services/BaseService'

class FacebookAdsRepository extends metricsOf(EvolutionTimelineRepository, { spent: 'timeline/spend' }) {
  campaigns(params: DayRange) {
    return this.get<FacebookAdsCampaignsRaw[]>('api/stats/facebookads/campaigns', { params })
  }
}

class FacebookAdsReachRepository extends metricsOf(FacebookAdsRepository, {
  impressions: 'timeline/impressions',
  reach: 'timeline/reach',
}) {
  /** This endpoint alone knows the campaign as `idCampaign`. */
  reachAggregation(range: WrappedRange, extra?: ExtraParams) {
    // The order counts: `idCampaign` and `metric` come after the spread and win over keys of the
    // same name in `extra`. A `campaignid` of 7 is sent under both names, and an empty one leaves
    // `idCampaign` undefined.
    return this.getWithRange<number | ''>('api/stats/facebookads/metricvalue', range, {
      ...extra,
      idCampaign: extra?.campaignid || undefined,
      metric: 'reach',
    })
  }
}

class FacebookAdsResultsRepository extends metricsOf(FacebookAdsRepository, { clicks: 'timeline/clicks' }) {}

/**
 * 'aggregations/' in the plural answers with a record of figures, not a single number.
 */
class FacebookAdsPerformanceRepository extends metricsOf(FacebookAdsRepository, {
  cpm: 'timeline/cpm',
  cpc: 'timeline/cpc',
  ctr: 'timeline/ctr',
  performanceAggregation: 'aggregations/fbAdsPerformance',
}) {}

export const fbAds = new FacebookAdsRepository()
export const fbAdsReach = new FacebookAdsReachRepository()
export const fbAdsResults = new FacebookAdsResultsRepository()
export const fbAdsPerformance = new FacebookAdsPerformanceRepository()
