/*
 * Defines the LinkedIn chart that sums up stories: engagement, interactions and impressions, with
 * the number of stories as bars.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The layout and colours match the Summary page for posts, but the handlers are those for stories.
 * The bars come from the same handler as on the StoriesInteractions page, so both pages count
 * stories alike.
 */
export default timelinePage(
  'StoriesSummary',
  'evolution.linkedin.stories.title',
  'evolution.linkedin.sections.stories',
  () => ({
    network: LINKED_IN,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.linkedin.stories.boxes.engagement',
        color: 'blue',
        handler: linkedinService.storiesSummaryEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.stories.boxes.interactions',
        color: 'teal',
        handler: linkedinService.storiesSummaryInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.stories.boxes.impressions',
        color: 'purple',
        handler: linkedinService.storiesSummaryImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.stories.boxes.stories',
        color: 'yellow',
        type: 'bar',
        handler: linkedinService.storiesTimelineHandler,
      },
    ],
  }),
)
