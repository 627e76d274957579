/*
 * Charts impressions and cost for one Google Ads campaign, with the account page's title and
 * datasets.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { reachSeries } from '@/views/tabs/analytics/googleAds/series'

export default campaignTimelinePage(
  'CampaignsReach',
  'evolution.googleAds.reach.title',
  GOOGLE_ADS,
  reachSeries,
)
