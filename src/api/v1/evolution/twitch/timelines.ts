/*
 * Ties Twitch's metric names to timeline paths in three groups: growth, subscribers and streams.
 * `metricsOf` makes each table into a class, and the file exports one instance of each.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

// Despite their names, the totals of videos, views and duration are amounts per day.

class TwitchGrowthRepository extends metricsOf(EvolutionTimelineRepository, {
  followers: 'timeline/twitchTotalFollowers',
  newFollowers: 'timeline/twitchDeltaFollowers',
  subscribers: 'timeline/twitchTotalSubscribers',
  videos: 'timeline/twitchTotalVideos',
}) {}

/**
 * Splits the subscribers by tier, with gifts beside them; the figure for all subscribers is in the
 * growth group.
 */
class TwitchSubscribersRepository extends metricsOf(EvolutionTimelineRepository, {
  tier1: 'timeline/twitchTotalTier1',
  tier2: 'timeline/twitchTotalTier2',
  tier3: 'timeline/twitchTotalTier3',
  gifts: 'timeline/twitchTotalGifts',
}) {}

class TwitchStreamsRepository extends metricsOf(EvolutionTimelineRepository, {
  views: 'timeline/twitchTotalViews',
  duration: 'timeline/twitchTotalDuration',
  clips: 'timeline/twitchTotalClips',
}) {}

export const twitchGrowth = new TwitchGrowthRepository()
export const twitchSubscribers = new TwitchSubscribersRepository()
export const twitchStreams = new TwitchStreamsRepository()
