/*
 * Charts impressions and cost for the whole Google Ads account, from the datasets shared with the
 * campaign's reach page.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { reachSeries } from '@/views/tabs/analytics/googleAds/series'

export default timelinePage(
  'Reach',
  'evolution.googleAds.reach.title',
  'evolution.googleAds.sections.account',
  () => ({
    network: GOOGLE_ADS,
    timelineDatasetProviders: reachSeries,
  }),
)
