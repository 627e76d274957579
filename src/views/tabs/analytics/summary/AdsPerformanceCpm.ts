/*
 * Compares what a thousand impressions cost on each ad network that the brand has connected.
 */
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { summaryPage } from './summary-page'

/**
 * TikTok's hidden cost and impressions feed the CPM that shows: 20 spent on 8,000 impressions
 * gives 20 / 8,000 × 1,000 = 2.5. Removing either would leave the ratio without one of its parts.
 */
export default summaryPage(
  'AdsPerformanceCpm',
  'evolution.brandSummary.sections.ads.accounts',
  'evolution.brandSummary.sections.ads.performanceCpm',
  [
    ['facebookAds', facebookAdsService.cpmPerformanceTimelineHandler],
    ['googleAds', googleAdsService.cpmPerformanceTimelineHandler],
    ['tiktokAds', tiktokAdsService.cpmPerformanceTimelineHandler],
    ['tiktokAds', tiktokAdsService.costTimelineHandler, { visible: false }],
    ['tiktokAds', tiktokAdsService.impressionsTimelineHandler, { visible: false }],
  ],
  // What one network charges for a thousand impressions can't be added to what another charges.
  { showDistribution: false },
)
