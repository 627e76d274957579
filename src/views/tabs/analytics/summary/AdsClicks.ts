/*
 * Sets the clicks on a brand's Facebook, Google and TikTok ads side by side; a network that the
 * brand hasn't connected gets no series, and clicks add up, so distribution stays on.
 */
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { summaryPage } from './summary-page'

export default summaryPage(
  'AdsClicks',
  'evolution.brandSummary.sections.ads.accounts',
  'evolution.brandSummary.sections.ads.clicks',
  [
    ['facebookAds', facebookAdsService.clicksTimelineHandler],
    ['googleAds', googleAdsService.clicksTimelineHandler],
    ['tiktokAds', tiktokAdsService.clicksTimelineHandler],
  ],
)
