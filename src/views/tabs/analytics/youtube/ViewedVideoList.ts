/*
 * Builds the table page of viewed videos, with `all` as its post type. Its columns come from the
 * shared `videoColumns`, which is called inside the options function, so each evaluation gets a
 * set of its own.
 */
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { videoColumns } from '@/views/tabs/analytics/youtube/columns'

export default postsPage(
  'ViewedVideoList',
  'evolution.youtube.videos.list.title',
  'evolution.youtube.sections.visitedVideos',
  () => ({
    network: YOUTUBE,
    filter: 'postsType',
    filterValue: 'all',
    dataProvider: { handler: youtubeService.getYouTubeVideos, columns: videoColumns() },
  }),
)
