/*
 * Charts clicks, conversions and cost for one Google Ads campaign, with the account page's title
 * and datasets.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { resultsSeries } from '@/views/tabs/analytics/googleAds/series'

export default campaignTimelinePage(
  'CampaignsResults',
  'evolution.googleAds.results.title',
  GOOGLE_ADS,
  resultsSeries,
)
