/*
 * Defines the chart page for the types of a Facebook page's posts, in plain numbers instead of
 * percentages and for the chosen dates.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { postTypeLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Types',
  'evolution.facebook.page.posts.types.title',
  'evolution.facebook.page.sections.postsPublished',
  () => ({
    network: FACEBOOK,
    ignoresDateRange: false,
    isPercent: false,
    dataProvider: {
      // Needs the range, in line with ignoresDateRange being false.
      handler: range => facebookPageService.getTypesStats(range),
      labelCallback: postTypeLabel,
    },
  }),
)
