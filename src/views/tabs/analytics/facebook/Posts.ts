/*
 * Sets up the table page for a Facebook page's own posts, with more columns than the other post
 * tables here. It also passes PostsModal as the root component of the modal, which those tables
 * leave out.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import PostsModal from '@/views/tabs/analytics/common/boost/PostsModal.vue'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Field names and text keys don't always match: clicks has the key ending in linkclicks, while
 * linkClicks has fblinkclicks. Go by the field when looking for a column's data. videoTimeWatched
 * is the one metric with the format 'secs'; the others, spend among them, are plain numbers.
 */
export default postsPage(
  'Posts',
  'evolution.facebook.page.posts.list.title',
  'evolution.facebook.page.sections.postsPublished',
  () => ({
    network: FACEBOOK,
    modalRootComponent: PostsModal,
    dataProvider: {
      handler: facebookPageService.getPosts,
      columns: [
        field('date', 'date', 'common.date.date'),
        field('type', 'type', 'evolution.tables.facebook.type'),
        metric('reactions', 'number', 'evolution.tables.facebook.reactions'),
        metric('comments', 'number', 'evolution.tables.facebook.comments'),
        metric('shares', 'number', 'evolution.tables.facebook.shares'),
        metric('clicks', 'number', 'evolution.tables.facebook.linkclicks'),
        metric('linkClicks', 'number', 'evolution.tables.facebook.fblinkclicks'),
        metric('impressions', 'number', 'evolution.tables.facebook.impressions'),
        metric('reach', 'number', 'evolution.tables.facebook.reach'),
        metric('videoViews', 'number', 'evolution.tables.facebook.videoviews'),
        metric('videoTimeWatched', 'secs', 'evolution.tables.facebook.videotimewatched'),
        metric('engagement', 'number', 'evolution.tables.facebook.engagement', { defaultOrderBy: true }),
        metric('spend', 'number', 'evolution.tables.facebook.spend'),
      ],
    },
  }),
)
