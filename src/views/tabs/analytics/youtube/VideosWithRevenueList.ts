/*
 * Builds a table page that lists the videos with their revenue, from the date through the revenue
 * figures to impressions and monetized playbacks. The page takes all post types through
 * `postsType`, and one handler fetches the rows. Each column's first argument has to match a
 * property of those rows, and the date carries the default order.
 */
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

export default postsPage(
  'VideosWithRevenueList',
  'evolution.youtube.videos.list.title',
  'evolution.youtube.sections.periodRevenue',
  () => ({
    network: YOUTUBE,
    filter: 'postsType',
    filterValue: 'all',
    dataProvider: {
      handler: youtubeService.getVideosWithPeriodRevenue,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('totalRevenue', 'number', 'evolution.tables.youtube.totalrevenue'),
        metric('estimatedRedPartnerRevenue', 'number', 'evolution.tables.youtube.estimatedpartnerrevenue'),
        metric('estimatedAdRevenue', 'number', 'evolution.tables.youtube.estimatedadrevenue'),
        metric('adImpressions', 'number', 'evolution.tables.youtube.adimpressions'),
        metric('monetizedPlaybacks', 'number', 'evolution.tables.youtube.monetizedplaybacks'),
      ],
    },
  }),
)
