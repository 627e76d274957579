import { Repository } from '@/api/Repository'
import type { GenericCampaignRaw, GenericPostRaw } from '@/services/analytics/summary/models'
import type { TimeRange } from '@/services/BaseService'
import type { ListBody } from './list-query'

/** A list over all networks of the brand. Its range carries the offset, so it takes no time zone. */
export class BrandSummaryRepository<Raw> extends Repository {
  constructor(private readonly path: string) {
    super()
  }

  search(params: TimeRange) {
    return this.get<ListBody<Raw>>(`api/v2/analytics/brand-summary/${this.path}`, { params })
  }
}

export const brandSummaryCampaignsRepository = new BrandSummaryRepository<GenericCampaignRaw>('ads-campaigns')
export const brandSummaryPostsRepository = new BrandSummaryRepository<GenericPostRaw>('posts')
