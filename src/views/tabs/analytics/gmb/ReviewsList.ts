/*
 * Lists the reviews of the profile with their rating and whether they were answered, and opens a
 * modal of its own for them.
 */
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { inboxService } from '@/services/inbox/InboxService'
import { metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { listOf } from './lists'
import ReviewsListModal from './ReviewsListModal.vue'

export default postsPage(
  'ReviewsList',
  'evolution.gmb.reviews.list.title',
  'evolution.gmb.sections.reviews',
  () => {
    const list = listOf(
      gmbService.getReviews,
      metric('starRating', 'ratio5', 'evolution.tables.gmb.starrating'),
      metric('replied', 'boolean', 'evolution.tables.gmb.replied'),
    )
    // The spread comes first so that the new dataProvider wins while handler and columns are kept.
    // Revision is a function, so the count of replies is read at each call and not frozen here.
    return {
      ...list,
      dataProvider: { ...list.dataProvider, revision: () => inboxService.reviewReplies.value },
      modalRootComponent: ReviewsListModal,
    }
  },
)
