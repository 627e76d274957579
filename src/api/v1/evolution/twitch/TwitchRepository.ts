/*
 * Reads Twitch's lists for a range of days: subscriptions, videos, clips and competitors.
 * Parameters go to the service as given, and only `videoClips` adds one of its own.
 */
import { Repository } from '@/api/Repository'
import type {
  TwitchClipRaw,
  TwitchCompetitorRaw,
  TwitchDistributionRaw,
  TwitchSubscriberRaw,
  TwitchVideoRaw,
} from '@/services/analytics/twitch/models'
import type { DayRange } from '@/services/BaseService'

/** Videos and clips are the brand's own, unless `twitchcompetitorid` names a competitor's channel. */
class TwitchRepository extends Repository {
  /**
   * The breakdown may be null, unlike the lists, so callers have to allow for that.
   */
  stats(params: DayRange) {
    return this.get<TwitchDistributionRaw | null>('api/stats/twitch/subscriptions/doughnut', { params })
  }

  subscriptions(params: DayRange) {
    return this.get<TwitchSubscriberRaw[]>('api/stats/twitch/subscriptions', { params })
  }

  videos(params: DayRange) {
    return this.get<TwitchVideoRaw[]>('api/stats/twitch/videos', { params })
  }

  clips(params: DayRange) {
    return this.get<TwitchClipRaw[]>('api/stats/twitch/clips', { params })
  }

  /**
   * The clips of one video within the range. `videoid` comes after the days, so it wins over a
   * parameter of that name among them.
   */
  videoClips(days: DayRange, videoid: unknown) {
    return this.get<TwitchClipRaw[]>('api/stats/twitch/video/clips', { params: { ...days, videoid } })
  }

  competitors(params: DayRange) {
    return this.get<TwitchCompetitorRaw[]>('api/stats/influencers/twitch', { params })
  }
}

export const twitch = new TwitchRepository()
