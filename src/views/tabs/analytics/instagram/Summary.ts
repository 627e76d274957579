/*
 * Defines the timeline page that sums up Instagram posts: engagement, interactions, reach and
 * impressions, with the number of posts as bars. Each dataset pairs a label and a color with a
 * service handler.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The four summary handlers belong to this page, but the bars use growthPostsTimelineHandler,
 * which the Growth, Interactions and Profile pages use as well. A change to it reaches them all.
 */
export default timelinePage(
  'Summary',
  'evolution.instagram.posts.title',
  'evolution.instagram.sections.postsPublished',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.posts.boxes.engagement',
        color: 'blue',
        handler: instagramService.summaryEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.posts.boxes.interactions',
        color: 'teal',
        handler: instagramService.summaryInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.posts.boxes.reach',
        color: 'pink',
        handler: instagramService.summaryReachTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.posts.boxes.impressions',
        color: 'purple',
        handler: instagramService.summaryImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.posts.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.growthPostsTimelineHandler,
      },
    ],
  }),
)
