/*
 * Charts cpm, cpc, ctr and cost for the whole Google Ads account, from the datasets that a
 * campaign's performance page shares.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { performanceSeries } from '@/views/tabs/analytics/googleAds/series'

export default timelinePage(
  'Performance',
  'evolution.googleAds.performance.title',
  'evolution.googleAds.sections.account',
  () => ({
    network: GOOGLE_ADS,
    timelineDatasetProviders: performanceSeries,
  }),
)
