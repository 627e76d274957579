/*
 * Shows where the impressions of a TikTok account's videos come from, in four fixed colours.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { postTypeLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'ImpressionSources',
  'evolution.tiktok.impressionSources.title',
  'evolution.tiktok.sections.videosPublished',
  () => ({
    network: TIKTOK,
    ignoresDateRange: false,
    customColorArray: ['blue', 'teal', 'pink', 'purple'],
    dataProvider: {
      // Needs the range, since ignoresDateRange is false here and the shares depend on the chosen
      // dates.
      handler: range => tiktokService.getImpressionSources(range),
      labelCallback: postTypeLabel,
    },
  }),
)
