/*
 * Defines the table of a competitor's Instagram posts: a handler that fetches them, the
 * competitor's id as filter, and the columns to show.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Rows start out ordered by date, unlike the hashtags table, which starts by count. The flag for
 * this sits on a single column, so move it rather than add a second one.
 */
export default rowPostsPage(
  'CompetitorPosts',
  'evolution.instagram.posts.list.title',
  'evolution.instagram.sections.postsPublished',
  competitor => ({
    network: INSTAGRAM,
    filter: 'idCompetitor',
    filterValue: competitor.id,
    dataProvider: {
      handler: instagramService.getCompetitorPosts,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('likes', 'number', 'evolution.tables.instagram.likes'),
        metric('comments', 'number', 'evolution.tables.instagram.comments'),
        metric('interactions', 'number', 'evolution.tables.instagram.interactions'),
        metric('engagement', 'number', 'evolution.tables.instagram.engagement'),
      ],
    },
  }),
)
