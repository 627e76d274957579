import { Repository } from '@/api/Repository'
import type { GenericCampaignRaw, GenericPostRaw } from '@/services/analytics/summary/models'
import type { TimeRange } from '@/services/BaseService'
import { csvQuery, type ListBody, listQuery } from './list-query'

/** A list over all networks of the brand. Its range carries the offset, so it needs no time zone. */
export class BrandSummaryRepository<Raw> extends Repository {
  private readonly path: string

  constructor(path: string) {
    super()
    this.path = `api/v2/analytics/brand-summary/${path}`
  }

  search(range: TimeRange, timezone?: string) {
    return this.get<ListBody<Raw>>(this.path, listQuery(range, timezone))
  }

  searchCsv(range: TimeRange, timezone?: string) {
    return this.getStream(this.path, csvQuery(range, timezone))
  }
}

export const brandSummaryCampaignsRepository = new BrandSummaryRepository<GenericCampaignRaw>('ads-campaigns')
export const brandSummaryPostsRepository = new BrandSummaryRepository<GenericPostRaw>('posts')
