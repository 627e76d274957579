/*
 * Charts clicks and spending for one Facebook Ads campaign, with the account page's title and
 * datasets.
 */
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { resultsSeries } from '@/views/tabs/analytics/facebookAds/series'

export default campaignTimelinePage(
  'CampaignsResults',
  'evolution.facebook.ads.results.title',
  FACEBOOK_ADS,
  resultsSeries,
)
