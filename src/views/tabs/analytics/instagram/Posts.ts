/*
 * Defines the table page of published Instagram posts, mixing organic figures with paid ones in
 * one row. Unlike the stories and hashtags tables, it names a root component for its modal,
 * PostsModal, which comes from the boost folder.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import PostsModal from '@/views/tabs/analytics/common/boost/PostsModal.vue'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Comments is the default order. The first argument of a column is its id and the third its
 * translation key, and the two need not match: likes is labeled as organic likes, and
 * interactionsPaid uses the key postInteractionsPaid. Renaming a label therefore leaves the id
 * alone.
 */
export default postsPage(
  'Posts',
  'evolution.instagram.posts.list.title',
  'evolution.instagram.sections.postsPublished',
  () => ({
    network: INSTAGRAM,
    modalRootComponent: PostsModal,
    dataProvider: {
      handler: instagramService.getPosts,
      columns: [
        field('type', 'type', 'evolution.tables.instagram.type'),
        field('date', 'date', 'common.date.date'),
        metric('impressions', 'number', 'evolution.tables.instagram.impressions'),
        metric('reach', 'number', 'evolution.tables.instagram.reachOrganic'),
        metric('reachPaid', 'number', 'evolution.tables.instagram.reachPaid'),
        metric('likes', 'number', 'evolution.tables.instagram.likesOrganic'),
        metric('saved', 'number', 'evolution.tables.instagram.savedOrganic'),
        metric('comments', 'number', 'evolution.tables.instagram.commentsOrganic', { defaultOrderBy: true }),
        metric('interactions', 'number', 'evolution.tables.instagram.interactionsOrganic'),
        metric('interactionsPaid', 'number', 'evolution.tables.instagram.postInteractionsPaid'),
        metric('engagement', 'number', 'evolution.tables.instagram.engagementOrganic'),
        metric('videoViews', 'number', 'evolution.tables.instagram.videoViews'),
        metric('clicksPaid', 'number', 'evolution.tables.instagram.postClicksPaid'),
        metric('spend', 'number', 'evolution.tables.instagram.spend'),
      ],
    },
  }),
)
