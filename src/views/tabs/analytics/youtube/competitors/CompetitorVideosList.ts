/*
 * Builds a table page with the videos of one competitor, whose id comes from the row and goes into
 * the `ytcompetitorid` filter. It shows date, views and the shared reaction columns, without the
 * watch times and shares that `videoColumns` has.
 */
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'
import { reactionColumns } from '@/views/tabs/analytics/youtube/columns'

export default rowPostsPage(
  'CompetitorVideosList',
  'evolution.youtube.videos.list.title',
  'evolution.youtube.sections.videos',
  competitor => ({
    network: YOUTUBE,
    filter: 'ytcompetitorid',
    filterValue: competitor.id,
    dataProvider: {
      handler: youtubeService.getCompetitorVideos,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('views', 'number', 'evolution.tables.youtube.views'),
        ...reactionColumns(),
      ],
    },
  }),
)
