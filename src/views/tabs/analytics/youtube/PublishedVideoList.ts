import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { videoColumns } from '@/views/tabs/analytics/youtube/columns'

export default postsPage(
  'PublishedVideoList',
  'evolution.youtube.videos.list.title',
  'evolution.youtube.sections.publishedVideos',
  () => ({
    network: YOUTUBE,
    filter: 'postsType',
    filterValue: 'publishedInRange',
    dataProvider: { handler: youtubeService.getYouTubeVideos, columns: videoColumns() },
  }),
)
