/*
 * Defines the LinkedIn chart that sums up published posts: engagement, interactions and
 * impressions, with the number of posts as bars.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The bars take their figures from the Growth page's handler but their label from the posts' own
 * text keys. Rewording the label on the Growth and Interactions pages therefore leaves this one as
 * it is.
 */
export default timelinePage(
  'Summary',
  'evolution.linkedin.posts.title',
  'evolution.linkedin.sections.postsPublished',
  () => ({
    network: LINKED_IN,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.linkedin.posts.boxes.engagement',
        color: 'blue',
        handler: linkedinService.summaryEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.posts.boxes.interactions',
        color: 'teal',
        handler: linkedinService.summaryInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.posts.boxes.impressions',
        color: 'purple',
        handler: linkedinService.summaryImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.posts.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: linkedinService.growthPostsTimelineHandler,
      },
    ],
  }),
)
