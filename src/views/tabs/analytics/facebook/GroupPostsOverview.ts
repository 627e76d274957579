/*
 * Describes a timeline page for how a Facebook group's posts do: four lines for the response to
 * them and bars for the posts themselves. All handlers come from the group service.
 */
import { facebookGroupService } from '@/services/analytics/facebook/FacebookGroupService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * In loadSeries a result finds its record by the index of its provider, so the order here is also
 * that of the records. A colour must be a key of the theme's colours, as emptySeries reads its
 * light shade.
 */
export default timelinePage(
  'GroupPostsOverview',
  'evolution.facebook.group.posts.title',
  'evolution.facebook.group.sections.posts',
  () => ({
    network: FACEBOOK,
    connectionKind: 'group',
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.group.posts.boxes.engagement',
        color: 'blue',
        handler: facebookGroupService.postsEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.group.posts.boxes.interactions',
        color: 'teal',
        handler: facebookGroupService.postsInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.group.posts.boxes.reactions',
        color: 'pink',
        handler: facebookGroupService.postsReactionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.group.posts.boxes.comments',
        color: 'purple',
        handler: facebookGroupService.postsCommentsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.group.posts.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: facebookGroupService.postsTimelineHandler,
      },
    ],
  }),
)
