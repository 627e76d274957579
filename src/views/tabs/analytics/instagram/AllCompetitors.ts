/*
 * Defines the table page that lists the posts of Instagram competitors, one column for the date
 * and four for figures.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Engagement carries the default order, so it decides which posts come first until another column
 * is chosen. The handler is handed over as a reference and is not called here.
 */
export default postsPage(
  'AllCompetitors',
  'evolution.instagram.posts.list.title',
  'evolution.instagram.sections.competitors',
  () => ({
    network: INSTAGRAM,
    dataProvider: {
      handler: instagramService.getCompetitorsPosts,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('likes', 'number', 'evolution.tables.instagram.likes'),
        metric('comments', 'number', 'evolution.tables.instagram.comments'),
        metric('interactions', 'number', 'evolution.tables.instagram.interactions'),
        metric('engagement', 'number', 'evolution.tables.instagram.engagement', { defaultOrderBy: true }),
      ],
    },
  }),
)
