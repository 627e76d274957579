import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Age',
  'evolution.youtube.stats.age.title',
  'evolution.youtube.sections.demographics',
  () => ({
    network: YOUTUBE,
    chart: 'bar',
    dataProvider: { handler: () => youtubeService.getAgeStats() },
  }),
)
