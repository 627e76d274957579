/*
 * Sets up the table page for competitors' posts on Facebook. Its handler is given no competitor's
 * id, unlike the one in CompetitorPosts, which is for a single row.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * As in the other tables here, one column alone has defaultOrderBy. To change the first order,
 * move the flag instead of adding another.
 */
export default postsPage(
  'AllCompetitors',
  'evolution.facebook.page.posts.list.title',
  'evolution.facebook.page.sections.competitors',
  () => ({
    network: FACEBOOK,
    dataProvider: {
      handler: facebookPageService.getCompetitorsPosts,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('reactions', 'number', 'evolution.tables.facebook.reactions'),
        metric('comments', 'number', 'evolution.tables.facebook.comments'),
        metric('shares', 'number', 'evolution.tables.facebook.shares'),
        metric('engagement', 'number', 'evolution.tables.facebook.engagement', { defaultOrderBy: true }),
      ],
    },
  }),
)
