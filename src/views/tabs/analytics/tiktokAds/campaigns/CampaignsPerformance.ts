/*
 * Plots the cost rates of a single campaign, passing network and series directly to
 * campaignTimelinePage instead of through a config function.
 */
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { performanceSeries } from '@/views/tabs/analytics/tiktokAds/series'

export default campaignTimelinePage(
  'CampaignsPerformance',
  'evolution.tiktokAds.performance.title',
  TIKTOK_ADS,
  performanceSeries,
)
