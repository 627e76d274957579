/*
 * Ties YouTube's metric names to timeline paths in two groups, channel growth and subscribers won
 * or lost.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

// With `ytcompetitorid` these tell of that competitor's channel.
class YoutubeGrowthRepository extends metricsOf(EvolutionTimelineRepository, {
  subscribers: 'timeline/yttotalSubscribers',
  videoViews: 'timeline/ytviews',
  totalVideoViews: 'timeline/yttotalViews',
  revenue: 'timeline/ytestimatedRevenue',
  videos: 'timeline/ytVideos',
}) {}

/**
 * Gained and lost are separate series; the number of subscribers itself is in the growth group.
 */
class YoutubeSubscribersRepository extends metricsOf(EvolutionTimelineRepository, {
  gained: 'timeline/ytsubscribersGained',
  lost: 'timeline/ytsubscribersLost',
}) {}

export const youtubeGrowth = new YoutubeGrowthRepository()
export const youtubeSubscribers = new YoutubeSubscribersRepository()
