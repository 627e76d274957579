/*
 * Charts cpm, cpc, ctr and cost for one Google Ads campaign, with the account page's title and
 * datasets.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { performanceSeries } from '@/views/tabs/analytics/googleAds/series'

export default campaignTimelinePage(
  'CampaignsPerformance',
  'evolution.googleAds.performance.title',
  GOOGLE_ADS,
  performanceSeries,
)
