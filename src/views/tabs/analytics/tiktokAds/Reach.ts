/*
 * Plots impressions and cost of the whole ad account over time, using the reachSeries array shared
 * with the page for one campaign.
 */
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { reachSeries } from '@/views/tabs/analytics/tiktokAds/series'

export default timelinePage(
  'Reach',
  'evolution.tiktokAds.reach.title',
  'evolution.tiktokAds.sections.account',
  () => ({
    network: TIKTOK_ADS,
    timelineDatasetProviders: reachSeries,
  }),
)
