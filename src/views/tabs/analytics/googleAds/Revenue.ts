/*
 * Charts conversion value, roas and cost for the whole Google Ads account, under a title borrowed
 * from the Facebook Ads texts.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { revenueSeries } from '@/views/tabs/analytics/googleAds/series'

export default timelinePage(
  'Revenue',
  'evolution.facebook.ads.revenue.title',
  'evolution.googleAds.sections.account',
  () => ({
    network: GOOGLE_ADS,
    timelineDatasetProviders: revenueSeries,
  }),
)
