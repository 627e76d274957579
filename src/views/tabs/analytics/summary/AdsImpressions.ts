/*
 * Compares how often a brand's ads were shown on Facebook, Google and TikTok, with one series for
 * each of these that the brand has connected; impressions add up, so the default distribution
 * stays on.
 */
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { summaryPage } from './summary-page'

export default summaryPage(
  'AdsImpressions',
  'evolution.brandSummary.sections.ads.accounts',
  'evolution.brandSummary.sections.ads.impressions',
  [
    ['facebookAds', facebookAdsService.impressionsTimelineHandler],
    ['googleAds', googleAdsService.impressionsTimelineHandler],
    ['tiktokAds', tiktokAdsService.impressionsTimelineHandler],
  ],
)
