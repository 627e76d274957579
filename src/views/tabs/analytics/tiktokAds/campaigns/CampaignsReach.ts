/*
 * Plots impressions and cost of a single campaign; a change to reachSeries shows here and on the
 * account page alike.
 */
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { reachSeries } from '@/views/tabs/analytics/tiktokAds/series'

export default campaignTimelinePage(
  'CampaignsReach',
  'evolution.tiktokAds.reach.title',
  TIKTOK_ADS,
  reachSeries,
)
