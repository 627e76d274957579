/*
 * Defines the LinkedIn page that charts new followers as a single series of bars.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Trends are switched off explicitly here, which the other LinkedIn timeline pages do not do. Keep
 * the flag when copying settings between them.
 */
export default timelinePage(
  'FollowersBalance',
  'evolution.linkedin.followers.title',
  'evolution.linkedin.sections.community',
  () => ({
    network: LINKED_IN,
    computeTrends: false,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.linkedin.followers.boxes.newFollowers',
        color: 'teal',
        type: 'bar',
        handler: linkedinService.followersFollowersTimelineHandler,
      },
    ],
  }),
)
