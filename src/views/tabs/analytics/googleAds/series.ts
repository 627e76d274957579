/*
 * Describes the Google Ads datasets behind the reach, results, performance and revenue charts.
 * Each entry joins a label key and a colour to the service handler that loads its values. The cost
 * closes every list and comes from one helper, which takes the label key because the sections have
 * their own texts for it.
 */
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'

// The whole account and a single campaign show the same series.

const spent = (textKey: string): TimelineDatasetProvider => ({
  textKey,
  color: 'yellow',
  type: 'bar',
  handler: googleAdsService.costTimelineHandler,
})

export const reachSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.googleAds.reach.boxes.impressions',
    color: 'blue',
    handler: googleAdsService.impressionsTimelineHandler,
  },
  spent('evolution.googleAds.reach.boxes.cost'),
]

export const resultsSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.googleAds.results.boxes.clicks',
    color: 'blue',
    handler: googleAdsService.clicksTimelineHandler,
  },
  {
    textKey: 'evolution.googleAds.results.boxes.conversions',
    color: 'teal',
    handler: googleAdsService.conversionsTimelineHandler,
  },
  spent('evolution.googleAds.results.boxes.cost'),
]

export const performanceSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.googleAds.performance.boxes.cpm',
    color: 'blue',
    handler: googleAdsService.cpmPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.googleAds.performance.boxes.cpc',
    color: 'teal',
    handler: googleAdsService.cpcPerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.googleAds.performance.boxes.ctr',
    color: 'pink',
    handler: googleAdsService.ctrPerformanceTimelineHandler,
  },
  spent('evolution.googleAds.performance.boxes.cost'),
]

/**
 * The first two labels come from the Facebook Ads texts, so a change there shows here as well.
 * Roas is the one dataset marked as not active. The cost is turned from bars into a line, which
 * works only because type follows the spread.
 */
export const revenueSeries: TimelineDatasetProvider[] = [
  {
    textKey: 'evolution.facebook.ads.revenue.boxes.conversionValue',
    color: 'blue',
    handler: googleAdsService.conversionValuePerformanceTimelineHandler,
  },
  {
    textKey: 'evolution.facebook.ads.revenue.boxes.roas',
    color: 'teal',
    active: false,
    handler: googleAdsService.roasPerformanceTimelineHandler,
  },
  { ...spent('evolution.googleAds.performance.boxes.cost'), type: 'line' },
]
