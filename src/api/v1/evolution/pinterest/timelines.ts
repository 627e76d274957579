/*
 * Ties Pinterest's metric names to the service's paths in three groups of metrics. The classes add
 * nothing but their tables; `metricsOf` turns each table into a class over the shared timeline
 * repository.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

class PinterestImpressionsRepository extends metricsOf(EvolutionTimelineRepository, {
  impressions: 'timeline/pinterestImpressions',
}) {}

/**
 * Engagement appears twice: as a series under `timeline/` and under `aggregation/`, with the same
 * last part in both paths.
 */
class PinterestEngagementRepository extends metricsOf(EvolutionTimelineRepository, {
  interactions: 'timeline/pinterestInteractions',
  engagement: 'timeline/pinterestEngagement',
  engagementAggregation: 'aggregation/pinterestEngagement',
}) {}

class PinterestInteractionsRepository extends metricsOf(EvolutionTimelineRepository, {
  pinClicks: 'timeline/pinterestPinClicks',
  saves: 'timeline/pinterestSaves',
  outboundClicks: 'timeline/pinterestOutboundClicks',
}) {}

export const pinterestImpressions = new PinterestImpressionsRepository()
export const pinterestEngagement = new PinterestEngagementRepository()
export const pinterestInteractions = new PinterestInteractionsRepository()
