/*
 * Defines the timeline page that sums up Instagram reels: engagement, interactions, reach and
 * video views, with the number of reels as bars. It mirrors the summary of posts, with video views
 * in the place of impressions.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The title key is the one used by the posts summary, so only the section tells the two headings
 * apart. The bars use the same handler as the reels interactions page.
 */
export default timelinePage(
  'ReelsSummary',
  'evolution.instagram.posts.title',
  'evolution.instagram.sections.reelsPublished',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.reels.boxes.engagement',
        color: 'blue',
        handler: instagramService.reelsSummaryEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.reels.boxes.interactions',
        color: 'teal',
        handler: instagramService.reelsSummaryInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.reels.boxes.reach',
        color: 'pink',
        handler: instagramService.reelsSummaryReachTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.reels.boxes.videoViews',
        color: 'purple',
        handler: instagramService.reelsSummaryVideoViewsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.reels.boxes.reels',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.growthReelsTimelineHandler,
      },
    ],
  }),
)
