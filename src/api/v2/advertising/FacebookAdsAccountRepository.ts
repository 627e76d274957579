/*
 * Looks up one Facebook Ads account by its id, encoded because it becomes part of the path. The
 * account sits under `data`, and either it or the whole body may be null.
 */
import { Repository } from '@/api/Repository'
import type { FacebookAdsAccountInfo } from '@/services/analytics/facebookAds/models'

class FacebookAdsAccountRepository extends Repository {
  find(facebookAdsId: string, blogId: number) {
    return this.get<{ data?: FacebookAdsAccountInfo | null } | null>(
      `api/v2/advertising/ads/facebookads-accounts/${encodeURIComponent(facebookAdsId)}`,
      { params: { blogId } },
    )
  }
}

export const fbAdsAccountRepository = new FacebookAdsAccountRepository()
