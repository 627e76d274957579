/*
 * Defines the timeline page of new Instagram followers, drawn as a single bar dataset.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Trends are switched off explicitly here, which the other Instagram timelines leave at the
 * default.
 */
export default timelinePage(
  'FollowersBalance',
  'evolution.instagram.followers.title',
  'evolution.instagram.sections.community',
  () => ({
    network: INSTAGRAM,
    computeTrends: false,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.followers.boxes.newFollowers',
        color: 'teal',
        type: 'bar',
        handler: instagramService.newFollowersTimelineHandler,
      },
    ],
  }),
)
