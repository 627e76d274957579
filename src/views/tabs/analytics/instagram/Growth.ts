/*
 * Defines the timeline page of an Instagram account's growth: followers, accounts followed, and
 * published content as bars.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The following dataset is declared with active set to false, unlike the other two. The handler
 * behind the bars also feeds the Interactions, Profile and Summary pages, so changing it affects
 * them all.
 */
export default timelinePage(
  'Growth',
  'evolution.instagram.growth.title',
  'evolution.instagram.sections.community',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.growth.boxes.followers',
        color: 'blue',
        handler: instagramService.growthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.growth.boxes.following',
        color: 'teal',
        active: false,
        handler: instagramService.growthFollowingTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.growth.boxes.postsAndReels',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.growthPostsTimelineHandler,
      },
    ],
  }),
)
