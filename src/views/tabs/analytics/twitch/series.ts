/*
 * Holds the bar series of published videos that several Twitch timelines share.
 */
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { twitchService } from '@/services/analytics/twitch/TwitchService'

/**
 * Growth, Streams and Subscribers receive this very object, so changing it in place would show on
 * all three.
 */
export const videosBar: TimelineDatasetProvider = {
  textKey: 'evolution.twitch.growth.boxes.videos',
  color: 'yellow',
  type: 'bar',
  handler: twitchService.growthVideosTimelineHandler,
}
