/*
 * Compares the money spent on a brand's ads by network, and lets it be summed; Facebook's service
 * calls this figure spent, the other two call it cost.
 */
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { summaryPage } from './summary-page'

export default summaryPage(
  'AdsSpent',
  'evolution.brandSummary.sections.ads.accounts',
  'evolution.brandSummary.sections.ads.spent',
  [
    ['facebookAds', facebookAdsService.spentTimelineHandler],
    ['googleAds', googleAdsService.costTimelineHandler],
    ['tiktokAds', tiktokAdsService.costTimelineHandler],
  ],
)
