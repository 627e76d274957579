/*
 * Builds the chart page of viewers by country. The arrow around the handler calls it as a method
 * of the service and drops whatever arguments the page may pass, while `countryLabel` makes the
 * labels.
 */
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { countryLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'ViewersCountry',
  'evolution.youtube.stats.country.title',
  'evolution.youtube.sections.demographics',
  () => ({
    network: YOUTUBE,
    dataProvider: { handler: () => youtubeService.getViewersByCountry(), labelCallback: countryLabel },
  }),
)
