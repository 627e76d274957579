/*
 * Offers the figures of Google Ads by range, split into reach, results, performance and revenue.
 * The classes don't build on one another, so each instance has only the methods listed for it.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

class GoogleAdsReachRepository extends metricsOf(EvolutionTimelineRepository, {
  impressions: 'timeline/adwords_Impressions',
}) {}

class GoogleAdsResultsRepository extends metricsOf(EvolutionTimelineRepository, {
  clicks: 'timeline/adwords_Clicks',
  conversions: 'timeline/adwords_Conversions',
}) {}

/**
 * `performanceAggregation` answers with one record, any figure of which may be missing; the other
 * methods answer with timelines.
 */
class GoogleAdsPerformanceRepository extends metricsOf(EvolutionTimelineRepository, {
  cost: 'timeline/adwords_Cost',
  cpm: 'timeline/adwords_AverageCpm',
  cpc: 'timeline/adwords_AverageCpc',
  ctr: 'timeline/adwords_Ctr',
  performanceAggregation: 'aggregations/adwordsPerformance',
}) {}

class GoogleAdsRevenueRepository extends metricsOf(EvolutionTimelineRepository, {
  roas: 'timeline/adwords_Roas',
  allConversionsValue: 'timeline/adwords_AllConversionValue',
  revenueAggregation: 'aggregations/adwordsRevenue',
}) {}

export const googleAdsReach = new GoogleAdsReachRepository()
export const googleAdsResults = new GoogleAdsResultsRepository()
export const googleAdsPerformance = new GoogleAdsPerformanceRepository()
export const googleAdsRevenue = new GoogleAdsRevenueRepository()
