/*
 * Compares what a click costs on each ad network that the brand has connected.
 */
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { summaryPage } from './summary-page'

/**
 * TikTok's hidden cost and clicks feed the CPC that shows: 50 spent on 100 clicks gives 0.5. All
 * three look up the same connection, so they appear or drop out together.
 */
export default summaryPage(
  'AdsPerformanceCpc',
  'evolution.brandSummary.sections.ads.accounts',
  'evolution.brandSummary.sections.ads.performanceCpc',
  [
    ['facebookAds', facebookAdsService.cpcPerformanceTimelineHandler],
    ['googleAds', googleAdsService.cpcPerformanceTimelineHandler],
    ['tiktokAds', tiktokAdsService.cpcPerformanceTimelineHandler],
    ['tiktokAds', tiktokAdsService.costTimelineHandler, { visible: false }],
    ['tiktokAds', tiktokAdsService.clicksTimelineHandler, { visible: false }],
  ],
  // What one network charges for a click can't be added to what another charges.
  { showDistribution: false },
)
