/*
 * Plots the cost rates of the whole ad account over time, using the same performanceSeries array
 * that the page for one campaign uses.
 */
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { performanceSeries } from '@/views/tabs/analytics/tiktokAds/series'

export default timelinePage(
  'Performance',
  'evolution.tiktokAds.performance.title',
  'evolution.tiktokAds.sections.account',
  () => ({
    network: TIKTOK_ADS,
    timelineDatasetProviders: performanceSeries,
  }),
)
