/*
 * Defines the LinkedIn chart that sets clicks on stories against the number of stories, drawn as
 * bars.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The title and the clicks label are those of the posts' Interactions page, but the clicks come
 * from a handler for stories.
 */
export default timelinePage(
  'StoriesInteractions',
  'evolution.linkedin.interactions.title',
  'evolution.linkedin.sections.stories',
  () => ({
    network: LINKED_IN,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.linkedin.interactions.boxes.clicks',
        color: 'blue',
        handler: linkedinService.storiesClicksTimelineHandler,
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
