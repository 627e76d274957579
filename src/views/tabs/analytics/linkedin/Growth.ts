/*
 * Defines the LinkedIn growth chart, which sets followers, paid followers and impressions against
 * the posts published, drawn as bars.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Paid followers and impressions carry active: false, while followers and posts leave the flag out
 * and take the shared page's default. The handler for posts also feeds the Interactions and
 * Summary pages, so a change to it shows in all three.
 */
export default timelinePage(
  'Growth',
  'evolution.linkedin.growth.title',
  'evolution.linkedin.sections.community',
  () => ({
    network: LINKED_IN,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.linkedin.growth.boxes.followers',
        color: 'blue',
        handler: linkedinService.growthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.growth.boxes.paidFollowers',
        color: 'teal',
        active: false,
        handler: linkedinService.growthPaidFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.growth.boxes.impressions',
        color: 'pink',
        active: false,
        handler: linkedinService.growthImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: linkedinService.growthPostsTimelineHandler,
      },
    ],
  }),
)
