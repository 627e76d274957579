/*
 * Defines the chart page for the impressions of a Facebook page's posts. trafficChart makes all
 * the options from the network and a loader that needs range and timezone.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'
import { trafficChart } from '@/views/tabs/analytics/common/chart/traffic'

export default chartPage(
  'Impressions',
  'evolution.facebook.page.posts.impressions.title',
  'evolution.facebook.page.sections.postsPublished',
  () => trafficChart(FACEBOOK, (range, timezone) => facebookPageService.getImpressionsStats(range, timezone)),
)
