/*
 * Offers the figures, campaigns and keywords of Google Ads, all from the older API. Each timeline
 * handler joins a key, a loader of points and a way to get one figure for the whole range. Amounts
 * that add up are summed from the points, while averages and ratios are asked from the service.
 * The extra parameters, such as a campaign's identifier, are passed on to the loaders and to those
 * requests.
 */
import { googleAds } from '@/api/v1/evolution/googleAds/GoogleAdsRepository'
import {
  googleAdsPerformance,
  googleAdsReach,
  googleAdsResults,
  googleAdsRevenue,
} from '@/api/v1/evolution/googleAds/timelines'
import { olderRows } from '@/services/analytics/common/table/rows'
import { apiCall, sum } from '@/services/analytics/common/timeline/aggregations'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import {
  mapGoogleAdsCampaignsRawToTableData,
  mapGoogleAdsKeywordsRawToKeywordsData,
} from './mappers/googleAds.mappers'

class GoogleAdsService extends BaseService {
  readonly logName = 'GoogleAdsService'

  /**
   * Counts and costs of separate days can be added, so this needs no second request.
   */
  readonly impressionsTimelineHandler = series(
    'adwords_impressions',
    older((range, extra) => googleAdsReach.impressions(range, extra)),
    sum,
  )
  readonly costTimelineHandler = series(
    'adwords_cost',
    older((range, extra) => googleAdsPerformance.cost(range, extra)),
    sum,
  )
  readonly clicksTimelineHandler = series(
    'adwords_clicks',
    older((range, extra) => googleAdsResults.clicks(range, extra)),
    sum,
  )
  readonly conversionsTimelineHandler = series(
    'adwords_conversions',
    older((range, extra) => googleAdsResults.conversions(range, extra)),
    sum,
  )

  /** The answer holds all three figures, each under the key of its series. */
  private readonly firstOrderAggregationHandlerPerformance = apiCall(
    (range, extra) => googleAdsPerformance.performanceAggregation(range, extra),
    (key, figures) => figures[key],
  )
  /**
   * A rate can't be rebuilt from its points: 1 click in 10 views and 1 in 90 average about 5.6 %,
   * but the true rate is 2 %. The key also picks the figure from the answer, so changing it would
   * empty the card. Fields are set from top to bottom, so the shared handler has to stay above its
   * users.
   */
  readonly cpmPerformanceTimelineHandler = series(
    'adwords_AverageCpm',
    older((range, extra) => googleAdsPerformance.cpm(range, extra)),
    this.firstOrderAggregationHandlerPerformance,
  )
  readonly cpcPerformanceTimelineHandler = series(
    'adwords_AverageCpc',
    older((range, extra) => googleAdsPerformance.cpc(range, extra)),
    this.firstOrderAggregationHandlerPerformance,
  )
  readonly ctrPerformanceTimelineHandler = series(
    'adwords_Ctr',
    older((range, extra) => googleAdsPerformance.ctr(range, extra)),
    this.firstOrderAggregationHandlerPerformance,
  )

  /**
   * Also a ratio, but its figure comes from another aggregation than the three above, so it has
   * its own request.
   */
  readonly roasPerformanceTimelineHandler = series(
    'adwords_Roas',
    older((range, extra) => googleAdsRevenue.roas(range, extra)),
    apiCall(
      (range, extra) => googleAdsRevenue.revenueAggregation(range, extra),
      (key, figures) => figures[key],
    ),
  )
  readonly conversionValuePerformanceTimelineHandler = series(
    'adwords_conversionValue',
    older((range, extra) => googleAdsRevenue.allConversionsValue(range, extra)),
    sum,
  )

  readonly getCampaigns = olderRows(days => googleAds.campaigns(days), mapGoogleAdsCampaignsRawToTableData)
  /**
   * Unlike the campaigns, the keywords take extra parameters. They are spread last, so they win
   * over a date field of the same name.
   */
  readonly getKeywords = olderRows(
    (days, extra) => googleAds.keywords({ ...days, ...extra }),
    mapGoogleAdsKeywordsRawToKeywordsData,
  )
}

export const googleAdsService = new GoogleAdsService()
