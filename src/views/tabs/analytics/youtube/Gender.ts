import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { genderLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Gender',
  'evolution.youtube.stats.gender.title',
  'evolution.youtube.sections.demographics',
  () => ({
    network: YOUTUBE,
    dataProvider: { handler: () => youtubeService.getGenderStats(), labelCallback: genderLabel },
  }),
)
