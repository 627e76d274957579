/*
 * Sets up the table page for the posts of one competitor on Facebook, the newest column of
 * interest being the date, which gives the default order.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'

export default rowPostsPage(
  'CompetitorPosts',
  'evolution.facebook.page.posts.list.title',
  'evolution.facebook.page.sections.postsPublished',
  ({ id = '' }) => ({
    network: FACEBOOK,
    filter: 'idCompetitor',
    filterValue: id,
    dataProvider: {
      // Puts the id before whatever arguments come in: a call with two of them reaches the service
      // with three, the id first.
      handler: (...query) => facebookPageService.getCompetitorPosts(id, ...query),
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('reactions', 'number', 'evolution.tables.facebook.reactions'),
        metric('comments', 'number', 'evolution.tables.facebook.comments'),
        metric('shares', 'number', 'evolution.tables.facebook.shares'),
        metric('engagement', 'number', 'evolution.tables.facebook.engagement'),
      ],
    },
  }),
)
