/*
 * Defines the LinkedIn chart of reactions, comments, clicks and shares on published posts, with
 * the number of posts as bars beside them.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The posts series reuses both the handler and the text key of the Growth page, so its name and
 * figures stay the same on both. The other four leave out the type, which leaves their form to the
 * shared timeline page.
 */
export default timelinePage(
  'Interactions',
  'evolution.linkedin.interactions.title',
  'evolution.linkedin.sections.postsPublished',
  () => ({
    network: LINKED_IN,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.linkedin.interactions.boxes.reactions',
        color: 'blue',
        handler: linkedinService.reactionsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.interactions.boxes.comments',
        color: 'teal',
        handler: linkedinService.commentsTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.interactions.boxes.clicks',
        color: 'pink',
        handler: linkedinService.clicksTimelineHandler,
      },
      {
        textKey: 'evolution.linkedin.interactions.boxes.shares',
        color: 'purple',
        handler: linkedinService.sharesTimelineHandler,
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
