/*
 * Plots clicks, conversions and cost of the whole ad account over time, using the resultsSeries
 * array shared with the page for one campaign.
 */
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { resultsSeries } from '@/views/tabs/analytics/tiktokAds/series'

export default timelinePage(
  'Results',
  'evolution.tiktokAds.results.title',
  'evolution.tiktokAds.sections.account',
  () => ({
    network: TIKTOK_ADS,
    timelineDatasetProviders: resultsSeries,
  }),
)
