/*
 * Holds the series that timeline pages import: the bar of videos, which goes beside the subscriber
 * lines, and the five series of the viewed videos page. They are constants built once, so their
 * handlers are read from the service while this module loads. Whoever imports them gets the same
 * objects, and changing one in place would change it for every importer.
 */
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'

export const videosBar: TimelineDatasetProvider = {
  textKey: 'evolution.youtube.growth.boxes.videos',
  color: 'yellow',
  type: 'bar',
  handler: youtubeService.growthVideosTimelineHandler,
}

/** Of the videos that the page's `postsType` names. */
export const videoSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.youtube.videos.boxes.videoViews',
    color: 'teal',
    handler: youtubeService.youtubeViewsTimelineHandler,
  },
  {
    textKey: 'evolution.youtube.videos.boxes.likes',
    color: 'blue',
    handler: youtubeService.youtubeLikesTimelineHandler,
  },
  {
    textKey: 'evolution.youtube.videos.boxes.dislikes',
    color: 'pink',
    handler: youtubeService.youtubeDislikesTimelineHandler,
  },
  {
    textKey: 'evolution.youtube.videos.boxes.comments',
    color: 'purple',
    handler: youtubeService.youtubeCommentsTimelineHandler,
  },
  {
    textKey: 'evolution.youtube.videos.boxes.shares',
    color: 'cyan',
    handler: youtubeService.youtubeSharesTimelineHandler,
  },
]
