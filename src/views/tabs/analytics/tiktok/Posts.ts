/*
 * Charts how TikTok videos perform in engagement, interactions, reach and views, against the
 * number of videos published as bars.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Two handlers have names that are easy to mix up: postsTimelineHandler supplies the series
 * labelled as engagement, while the one labelled as posts counts videos through
 * videosTimelineHandler. Swapping them would put each figure under the other's label.
 */
export default timelinePage(
  'Posts',
  'evolution.tiktok.posts.title',
  'evolution.tiktok.sections.videosPublished',
  () => ({
    network: TIKTOK,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.tiktok.posts.boxes.engagement',
        color: 'blue',
        handler: tiktokService.postsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.posts.boxes.interactions',
        color: 'teal',
        handler: tiktokService.interactionsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.posts.boxes.reach',
        color: 'pink',
        handler: tiktokService.reachTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.posts.boxes.videoViewsAccount',
        color: 'purple',
        handler: tiktokService.viewsTimelineHandler,
      },
      {
        textKey: 'evolution.tiktok.posts.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: tiktokService.videosTimelineHandler,
      },
    ],
  }),
)
