/*
 * Describes the Facebook Ads datasets behind the reach, results and performance charts. Each entry
 * joins a label key and a colour to the service handler that loads its values. Spending is one
 * shared object placed last in all three lists, so a change to it shows in every chart.
 */
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'

// The whole account and a single campaign show the same series.

const spent: TimelineDatasetProvider = {
  textKey: 'evolution.facebook.ads.reach.boxes.spent',
  color: 'yellow',
  type: 'bar',
  handler: facebookAdsService.spentTimelineHandler,
}

/**
 * Spending takes its label from the reach texts in the other two lists as well.
 */
export const reachSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.facebook.ads.reach.boxes.impressions',
    color: 'blue',
    handler: facebookAdsService.impressionsTimelineHandler,
  },
  {
    textKey: 'evolution.facebook.ads.reach.boxes.reach',
    color: 'teal',
    handler: facebookAdsService.reachTimelineHandler,
  },
  spent,
]

export const resultsSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.facebook.ads.results.boxes.clicks',
    color: 'blue',
    handler: facebookAdsService.clicksTimelineHandler,
  },
  spent,
]

/**
 * Within a list the colours have to differ; yellow is taken by the spending bars.
 */
export const performanceSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.facebook.ads.performance.boxes.cpm',
    color: 'blue',
    handler: facebookAdsService.cpmPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.facebook.ads.performance.boxes.cpc',
    color: 'teal',
    handler: facebookAdsService.cpcPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.facebook.ads.performance.boxes.ctr',
    color: 'pink',
    handler: facebookAdsService.ctrPerformanceTimelineHandler,
  },
  spent,
]
