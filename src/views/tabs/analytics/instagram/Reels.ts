/*
 * Defines the table page of published Instagram reels, with organic and paid figures side by side.
 * It shares PostsModal with the posts table but reads its rows from getReels, and it has a column
 * for shares that the posts table lacks.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import PostsModal from '@/views/tabs/analytics/common/boost/PostsModal.vue'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Comments is the default order, as for posts. The ids of the paid columns differ between the two
 * tables: here they are postInteractionsPaid and postClicksPaid, there interactionsPaid and
 * clicksPaid. Column lists therefore cannot be copied from one to the other unchanged.
 */
export default postsPage(
  'Reels',
  'evolution.instagram.reels.list.title',
  'evolution.instagram.sections.reelsPublished',
  () => ({
    network: INSTAGRAM,
    modalRootComponent: PostsModal,
    dataProvider: {
      handler: instagramService.getReels,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('videoViews', 'number', 'evolution.tables.instagram.videoViews'),
        metric('reach', 'number', 'evolution.tables.instagram.reachOrganic'),
        metric('reachPaid', 'number', 'evolution.tables.instagram.reachPaid'),
        metric('likes', 'number', 'evolution.tables.instagram.likesOrganic'),
        metric('saved', 'number', 'evolution.tables.instagram.savedOrganic'),
        metric('shares', 'number', 'evolution.tables.instagram.shares'),
        metric('comments', 'number', 'evolution.tables.instagram.commentsOrganic', { defaultOrderBy: true }),
        metric('interactions', 'number', 'evolution.tables.instagram.interactionsOrganic'),
        metric('postInteractionsPaid', 'number', 'evolution.tables.instagram.postInteractionsPaid'),
        metric('engagement', 'number', 'evolution.tables.instagram.engagementOrganic'),
        metric('postClicksPaid', 'number', 'evolution.tables.instagram.postClicksPaid'),
        metric('spend', 'number', 'evolution.tables.instagram.spend'),
      ],
    },
  }),
)
