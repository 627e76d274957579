import { gmbService } from '@/services/analytics/gmb/GmbService'
import { metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { listOf } from './lists'
import ReviewsListModal from './ReviewsListModal.vue'

export default postsPage(
  'ReviewsList',
  'evolution.gmb.reviews.list.title',
  'evolution.gmb.sections.reviews',
  () => ({
    ...listOf(
      gmbService.getReviews,
      metric('starRating', 'ratio5', 'evolution.tables.gmb.starrating'),
      metric('replied', 'boolean', 'evolution.tables.gmb.replied'),
    ),
    modalRootComponent: ReviewsListModal,
  }),
)
