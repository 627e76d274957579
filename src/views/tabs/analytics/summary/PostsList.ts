/*
 * Lists the posts of all the brand's networks in one table, with the same three metrics for each
 * so that they can be compared.
 */
import { brandSummaryService } from '@/services/analytics/summary/BrandSummaryService'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The metric keys are in capitals because the rows carry them so. The table opens sorted by
 * impressions, the column with defaultOrderBy.
 */
export default postsPage(
  'PostsList',
  'evolution.facebook.page.posts.list.title',
  'evolution.brandSummary.sections.postsTitle',
  () => ({
    dataProvider: {
      handler: brandSummaryService.getPosts,
      columns: [
        field('date', 'date', 'evolution.tables.brandsummary.created'),
        metric('IMPRESSIONS', 'number', 'evolution.tables.brandsummary.impressions', {
          defaultOrderBy: true,
        }),
        metric('INTERACTIONS', 'number', 'evolution.tables.brandsummary.interactions'),
        metric('ENGAGEMENT', 'number', 'evolution.tables.brandsummary.engagement'),
      ],
    },
  }),
)
