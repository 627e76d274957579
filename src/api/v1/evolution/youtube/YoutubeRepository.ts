/*
 * Adds YouTube's traffic sources and a competitor's videos to what the audience repository offers,
 * which gets the network's name from the constructor.
 */
import { AudienceRepository, type DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import type { YouTubeGlobalVideoRaw } from '@/services/analytics/youtube/models'
import type { DayRange } from '@/services/BaseService'

class YoutubeRepository extends AudienceRepository {
  constructor() {
    super('youtube')
  }

  /**
   * Takes no range, unlike `videos`.
   */
  traffic() {
    return this.get<DistributionRaw>('api/stats/trafficsource/youtube')
  }

  /** The videos of the competitor that `ytcompetitorid` names. */
  videos(params: DayRange) {
    return this.get<YouTubeGlobalVideoRaw[]>('api/stats/youtube/videos', { params })
  }
}

export const youtube = new YoutubeRepository()
