/*
 * Plots clicks, conversions and cost of a single campaign; a change to resultsSeries shows here
 * and on the account page alike.
 */
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { resultsSeries } from '@/views/tabs/analytics/tiktokAds/series'

export default campaignTimelinePage(
  'CampaignsResults',
  'evolution.tiktokAds.results.title',
  TIKTOK_ADS,
  resultsSeries,
)
