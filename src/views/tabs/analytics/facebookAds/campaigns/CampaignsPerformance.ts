/*
 * Charts cpm, cpc, ctr and spending for one Facebook Ads campaign, under the same title as the
 * account's page.
 */
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { performanceSeries } from '@/views/tabs/analytics/facebookAds/series'

export default campaignTimelinePage(
  'CampaignsPerformance',
  'evolution.facebook.ads.performance.title',
  FACEBOOK_ADS,
  performanceSeries,
)
