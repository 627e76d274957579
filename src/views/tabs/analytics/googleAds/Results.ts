/*
 * Charts clicks, conversions and cost for the whole Google Ads account, from the datasets shared
 * with the campaign's results page.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { resultsSeries } from '@/views/tabs/analytics/googleAds/series'

export default timelinePage(
  'Results',
  'evolution.googleAds.results.title',
  'evolution.googleAds.sections.account',
  () => ({
    network: GOOGLE_ADS,
    timelineDatasetProviders: resultsSeries,
  }),
)
