/*
 * Lists the campaigns and keywords of Google Ads for a range of days.
 */
import { Repository } from '@/api/Repository'
import type { ExtraParams } from '@/services/analytics/common/timeline/models'
import type { GoogleAdsCampaignsRaw, GoogleAdsKeywordsRaw } from '@/services/analytics/googleAds/models'
import type { DayRange } from '@/services/BaseService'

class GoogleAdsRepository extends Repository {
  campaigns(params: DayRange) {
    return this.get<GoogleAdsCampaignsRaw[]>('api/stats/adwords/campaigns', { params })
  }

  /** This endpoint alone knows the campaign as `campaign`, not as `campaignid`. */
  keywords(params: DayRange & ExtraParams) {
    // The parameters pass through unchanged, so the caller itself has to put the campaign under
    // `campaign`.
    return this.get<GoogleAdsKeywordsRaw[]>('api/stats/adwords/keywords', { params })
  }
}

export const googleAds = new GoogleAdsRepository()
