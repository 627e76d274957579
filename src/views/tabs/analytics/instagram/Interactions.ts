/*
 * Defines the timeline page of interactions with Instagram posts. Likes, comments and saves each
 * have their own dataset, and the number of posts is drawn as bars beside them.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The bars reuse growthPostsTimelineHandler, so they show the same values as those on the Growth
 * page. The interaction handlers are for posts; reels have a page and handlers of their own.
 */
export default timelinePage(
  'Interactions',
  'evolution.instagram.interactions.title',
  'evolution.instagram.sections.postsPublished',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.interactions.boxes.likes',
        color: 'teal',
        handler: instagramService.interactionsLikesTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.comments',
        color: 'pink',
        handler: instagramService.interactionsCommentsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.saved',
        color: 'purple',
        handler: instagramService.interactionsSavedTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.growthPostsTimelineHandler,
      },
    ],
  }),
)
