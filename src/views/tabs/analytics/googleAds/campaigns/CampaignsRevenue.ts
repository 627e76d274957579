/*
 * Charts conversion value, roas and cost for one Google Ads campaign, under the title of the
 * account's page.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { revenueSeries } from '@/views/tabs/analytics/googleAds/series'

export default campaignTimelinePage(
  'CampaignsRevenue',
  'evolution.facebook.ads.revenue.title',
  GOOGLE_ADS,
  revenueSeries,
)
