/*
 * Draws TikTok's average video views for the chosen dates as horizontal bars.
 */
import { textOr } from '@/plugins/i18n'
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'AverageVideoViews',
  'evolution.tiktok.averageVideoViews.title',
  'evolution.tiktok.sections.videosPublished',
  () => ({
    network: TIKTOK,
    chart: 'bar',
    type: 'horizontalBar',
    xAxesLabel: 's',
    ignoresDateRange: false,
    isPercent: false,
    hidePercentColumn: true,
    dataProvider: {
      // The range is passed on because ignoresDateRange is false.
      handler: range => tiktokService.getAverageVideoViews(range),
      // A key without a translation is shown as it is, so its bar still has a label.
      labelCallback: key => textOr(`evolution.tiktok.averageVideoViews.boxes.${key}`, key),
    },
  }),
)
