import {
  tiktokAds,
  tiktokAdsPerformance,
  tiktokAdsReach,
  tiktokAdsResults,
} from '@/api/v1/evolution/tiktokAds/TiktokAdsRepository'
import { olderRows } from '@/services/analytics/common/table/rows'
import { ratio, sum } from '@/services/analytics/common/timeline/aggregations'
import type { RangeRequest, TimelineRaw } from '@/services/analytics/common/timeline/models'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import { mapTiktokAdsCampaignsRawToTableData } from './mappers/campaigns.mappers'

/** Unlike the other ads networks, this one has each metric at a second path for a single campaign. */
const accountOrCampaign = <Metric extends string>(
  repository: Record<NoInfer<Metric>, RangeRequest<TimelineRaw>>,
  ofAccount: Metric,
  ofCampaign: Metric,
) => older((range, extra) => repository[extra?.campaignid ? ofCampaign : ofAccount](range, extra))

class TiktokAdsService extends BaseService {
  readonly logName = 'TiktokAdsService'

  readonly impressionsTimelineHandler = series(
    'tiktokAds_impressions',
    accountOrCampaign(tiktokAdsReach, 'impressions', 'campaignImpressions'),
    sum,
  )
  readonly costTimelineHandler = series(
    'tiktokAds_cost',
    accountOrCampaign(tiktokAdsPerformance, 'cost', 'campaignCost'),
    sum,
  )
  readonly clicksTimelineHandler = series(
    'tiktokAds_clicks',
    accountOrCampaign(tiktokAdsResults, 'clicks', 'campaignClicks'),
    sum,
  )
  readonly conversionsTimelineHandler = series(
    'tiktokAds_conversions',
    accountOrCampaign(tiktokAdsResults, 'conversions', 'campaignConversions'),
    sum,
  )

  readonly cpmPerformanceTimelineHandler = series(
    'tiktok_Cpm',
    accountOrCampaign(tiktokAdsPerformance, 'cpm', 'campaignCpm'),
    undefined,
    { second: ratio(this.costTimelineHandler.key, this.impressionsTimelineHandler.key, 1000) },
  )
  readonly cpcPerformanceTimelineHandler = series(
    'tiktok_Cpc',
    accountOrCampaign(tiktokAdsPerformance, 'cpc', 'campaignCpc'),
    undefined,
    { second: ratio(this.costTimelineHandler.key, this.clicksTimelineHandler.key) },
  )
  readonly ctrPerformanceTimelineHandler = series(
    'tiktok_Ctr',
    accountOrCampaign(tiktokAdsPerformance, 'ctr', 'campaignCtr'),
    undefined,
    { second: ratio(this.clicksTimelineHandler.key, this.impressionsTimelineHandler.key, 100) },
  )

  readonly getCampaigns = olderRows(days => tiktokAds.campaigns(days), mapTiktokAdsCampaignsRawToTableData)
}

export const tiktokAdsService = new TiktokAdsService()
