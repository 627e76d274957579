/*
 * Charts impressions, reach and spending for one Facebook Ads campaign, with the account page's
 * title and datasets.
 */
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { reachSeries } from '@/views/tabs/analytics/facebookAds/series'

export default campaignTimelinePage(
  'CampaignsReach',
  'evolution.facebook.ads.reach.title',
  FACEBOOK_ADS,
  reachSeries,
)
