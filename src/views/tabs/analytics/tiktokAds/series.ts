/*
 * Holds the chart series of the TikTok Ads pages, each entry pairing a handler that loads the
 * figures with the way they are drawn. The arrays are built once on import and the pages receive
 * the same objects, so changing one in place would affect both the account and the campaign
 * charts.
 */
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'

// The whole account and a single campaign show the same series.

export const reachSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.tiktokAds.reach.boxes.impressions',
    color: 'blue',
    handler: tiktokAdsService.impressionsTimelineHandler,
  },
  {
    textKey: 'evolution.tiktokAds.reach.boxes.cost',
    color: 'yellow',
    type: 'bar',
    handler: tiktokAdsService.costTimelineHandler,
  },
]

/**
 * Cost uses the same handler, colour and bar type as in the other two arrays, but its own text
 * key.
 */
export const resultsSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.tiktokAds.results.boxes.clicks',
    color: 'blue',
    handler: tiktokAdsService.clicksTimelineHandler,
  },
  {
    textKey: 'evolution.tiktokAds.results.boxes.conversions',
    color: 'teal',
    handler: tiktokAdsService.conversionsTimelineHandler,
  },
  {
    textKey: 'evolution.tiktokAds.results.boxes.cost',
    color: 'yellow',
    type: 'bar',
    handler: tiktokAdsService.costTimelineHandler,
  },
]

/**
 * The hidden entries need no text key or colour, yet must stay, since the rates depend on their
 * figures. By the usual definitions, a cost of 50 with 10,000 impressions and 200 clicks gives a
 * cpm of 5, a cpc of 0.25 and a ctr of 2%.
 */
export const performanceSeries: TimelineDatasetProvider[] = [
  // The cards of the three rates are computed from these two and the cost.
  { visible: false, handler: tiktokAdsService.impressionsTimelineHandler },
  { visible: false, handler: tiktokAdsService.clicksTimelineHandler },
  {
    textKey: 'evolution.tiktokAds.performance.boxes.cpm',
    color: 'blue',
    handler: tiktokAdsService.cpmPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.tiktokAds.performance.boxes.cpc',
    color: 'teal',
    handler: tiktokAdsService.cpcPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.tiktokAds.performance.boxes.ctr',
    color: 'pink',
    handler: tiktokAdsService.ctrPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.tiktokAds.performance.boxes.cost',
    color: 'yellow',
    type: 'bar',
    handler: tiktokAdsService.costTimelineHandler,
  },
]
