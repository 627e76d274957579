/*
 * Joins each ads metric to its source of points and to the way its figure is made. All the series
 * pass the page's extra parameters on, to the request for points and, where the figure has a
 * request of its own, to that one too, so a campaign filter reaches both. The campaign rows and
 * the account lookup stand beside them.
 */
import {
  fbAds,
  fbAdsPerformance,
  fbAdsReach,
  fbAdsResults,
} from '@/api/v1/evolution/facebookAds/FacebookAdsRepository'
import { fbAdsAccountRepository } from '@/api/v2/advertising/FacebookAdsAccountRepository'
import { olderRows } from '@/services/analytics/common/table/rows'
import { apiCall, sum } from '@/services/analytics/common/timeline/aggregations'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import { mapFacebookAdsCampaignsRawToTableData } from './mappers/campaigns.mappers'

class FacebookAdsService extends BaseService {
  readonly logName = 'FacebookAdsService'

  readonly impressionsTimelineHandler = series(
    'facebookAds_impressions',
    older((range, extra) => fbAdsReach.impressions(range, extra)),
    sum,
  )
  /**
   * Reach counts people, who may return on several days, so the figure is asked for over the whole
   * range and not summed.
   */
  readonly reachTimelineHandler = series(
    'facebookAds_reach',
    older((range, extra) => fbAdsReach.reach(range, extra)),
    apiCall((range, extra) => fbAdsReach.reachAggregation(range, extra)),
  )
  readonly spentTimelineHandler = series(
    'facebookAds_spent',
    older((range, extra) => fbAds.spent(range, extra)),
    sum,
  )
  readonly clicksTimelineHandler = series(
    'facebookAds_clicks',
    older((range, extra) => fbAdsResults.clicks(range, extra)),
    sum,
  )

  /** The answer holds all three figures, each under the key of its series. */
  private readonly firstOrderAggregationHandlerPerformance = apiCall(
    (range, extra) => fbAdsPerformance.performanceAggregation(range, extra),
    (key, figures) => figures[key],
  )
  /**
   * Has to stand below the shared handler: fields are set in order, and above it the handler would
   * still be undefined. The key is also the lookup in the answer, so 'cpm' finds 4.2 in `{ cpm:
   * 4.2 }`, and a renamed key would find nothing.
   */
  readonly cpmPerformanceTimelineHandler = series(
    'cpm',
    older((range, extra) => fbAdsPerformance.cpm(range, extra)),
    this.firstOrderAggregationHandlerPerformance,
  )
  readonly cpcPerformanceTimelineHandler = series(
    'cpc',
    older((range, extra) => fbAdsPerformance.cpc(range, extra)),
    this.firstOrderAggregationHandlerPerformance,
  )
  readonly ctrPerformanceTimelineHandler = series(
    'ctr',
    older((range, extra) => fbAdsPerformance.ctr(range, extra)),
    this.firstOrderAggregationHandlerPerformance,
  )

  readonly getCampaigns = olderRows(days => fbAds.campaigns(days), mapFacebookAdsCampaignsRawToTableData)

  async getFacebookAdsAccountInfo(facebookAdsId: string, brandId: number) {
    const account = (await this.call(() => fbAdsAccountRepository.find(facebookAdsId, brandId)))?.data
    // Covers both a call that yields nothing and an answer without data, so the caller gets an
    // account or an error, never undefined.
    if (!account) throw new Error('The answer names no ads account')
    return account
  }
}

export const facebookAdsService = new FacebookAdsService()
