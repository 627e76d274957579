/*
 * Defines the table of a competitor's hashtags by handing names, text keys and a configuration
 * function to the shared row page.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { metric } from '@/views/tabs/analytics/common/table/columns'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The configuration is a function of the competitor, whose id becomes the value of the
 * idCompetitor filter. The 'posts' column holds the default order.
 */
export default rowPostsPage(
  'CompetitorHashtags',
  'evolution.instagram.hashtags.list.title',
  'evolution.instagram.sections.hashtags',
  competitor => ({
    network: INSTAGRAM,
    imageComponent: 'none',
    filter: 'idCompetitor',
    filterValue: competitor.id,
    dataProvider: {
      handler: instagramService.getCompetitorsHashtags,
      columns: [
        metric('posts', 'number', 'evolution.tables.instagram.count', { defaultOrderBy: true }),
        metric('likes', 'number', 'evolution.tables.instagram.likes'),
        metric('comments', 'number', 'evolution.tables.instagram.comments'),
      ],
    },
  }),
)
