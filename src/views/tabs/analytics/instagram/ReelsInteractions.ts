/*
 * Defines the timeline page of interactions with Instagram reels. It follows the page for posts,
 * with a further dataset for shares, and draws the number of reels as bars.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The title and the labels for likes, comments and saves use the same translation keys as the
 * posts page, so a change of wording shows on both. The handlers are separate, and the bars share
 * theirs with the reels summary.
 */
export default timelinePage(
  'ReelsInteractions',
  'evolution.instagram.interactions.title',
  'evolution.instagram.sections.reelsPublished',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.interactions.boxes.likes',
        color: 'teal',
        handler: instagramService.reelsInteractionsLikesTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.comments',
        color: 'pink',
        handler: instagramService.reelsInteractionsCommentsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.saved',
        color: 'purple',
        handler: instagramService.reelsInteractionsSavedTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.shares',
        color: 'cyan',
        handler: instagramService.reelsInteractionsSharesTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.reels.boxes.reels',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.growthReelsTimelineHandler,
      },
    ],
  }),
)
