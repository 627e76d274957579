/*
 * Ties TikTok's metric names to the service's paths in four small groups, each a class that
 * `metricsOf` builds over the timeline repository.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

class TiktokGrowthRepository extends metricsOf(EvolutionTimelineRepository, {
  followers: 'timeline/tiktokAccountFollowers',
}) {}

/**
 * The change in followers, kept apart from the growth group, which has their number.
 */
class TiktokFollowersRepository extends metricsOf(EvolutionTimelineRepository, {
  newFollowers: 'timeline/tiktokAccountDeltaFollowers',
}) {}

class TiktokProfileRepository extends metricsOf(EvolutionTimelineRepository, {
  profileViews: 'timeline/tiktokAccountProfileViews',
}) {}

/**
 * Has only metrics under `aggregation/`, no timeline. Their paths say `tiktokBusiness`, where the
 * other groups say `tiktokAccount`.
 */
class TiktokVideosRepository extends metricsOf(EvolutionTimelineRepository, {
  engagementAggregation: 'aggregation/tiktokBusinessEngagement',
  reachAggregation: 'aggregation/tiktokBusinessReach',
}) {}

export const tiktokGrowth = new TiktokGrowthRepository()
export const tiktokFollowers = new TiktokFollowersRepository()
export const tiktokProfile = new TiktokProfileRepository()
export const tiktokVideos = new TiktokVideosRepository()
