/*
 * Sets up the table page for the posts of a Facebook group, with rows from the group service and
 * connectionKind set to match.
 */
import { facebookGroupService } from '@/services/analytics/facebook/FacebookGroupService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The date gives the default order, not engagement as in Posts. Both tables share the title key,
 * so a new text shows in both.
 */
export default postsPage(
  'GroupPosts',
  'evolution.facebook.page.posts.list.title',
  'evolution.facebook.group.sections.posts',
  () => ({
    network: FACEBOOK,
    connectionKind: 'group',
    dataProvider: {
      handler: facebookGroupService.getPosts,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        field('type', 'type', 'evolution.tables.facebook.type'),
        metric('reactions', 'number', 'evolution.tables.facebook.reactions'),
        metric('comments', 'number', 'evolution.tables.facebook.comments'),
        metric('engagement', 'number', 'evolution.tables.facebook.engagement'),
      ],
    },
  }),
)
