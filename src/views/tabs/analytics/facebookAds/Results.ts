/*
 * Charts clicks and spending for the whole Facebook Ads account, from the datasets shared with the
 * campaign's results page.
 */
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { resultsSeries } from '@/views/tabs/analytics/facebookAds/series'

export default timelinePage(
  'Results',
  'evolution.facebook.ads.results.title',
  'evolution.facebook.ads.sections.account',
  () => ({
    network: FACEBOOK_ADS,
    timelineDatasetProviders: resultsSeries,
  }),
)
