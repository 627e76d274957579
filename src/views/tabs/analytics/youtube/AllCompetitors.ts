import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { reactionColumns } from '@/views/tabs/analytics/youtube/columns'

export default postsPage(
  'AllCompetitors',
  'evolution.youtube.videos.list.title',
  'evolution.youtube.sections.competitors',
  () => ({
    network: YOUTUBE,
    dataProvider: {
      handler: youtubeService.getCompetitorsVideos,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('views', 'number', 'evolution.tables.youtube.views', { defaultOrderBy: true }),
        ...reactionColumns(),
      ],
    },
  }),
)
