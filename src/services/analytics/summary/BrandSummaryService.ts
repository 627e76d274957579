/*
 * Supplies the brand summary's tables of campaigns and posts across networks. Both handlers are
 * built by `rowsOf`, which passes a repository's search and a row mapper to the shared table
 * service, along with the caller's range, time zone and order.
 */
import {
  brandSummaryCampaignsRepository,
  brandSummaryPostsRepository,
  type BrandSummaryRepository,
} from '@/api/v2/analytics/BrandSummaryRepository'
import type { ListBody } from '@/api/v2/analytics/list-query'
import type { RowMapper, RowsHandler } from '@/services/analytics/common/table/models'
import { tableService } from '@/services/analytics/common/table/TableService'
import { BaseService } from '@/services/BaseService'
import {
  mapGenericCampaignRawToTableData,
  mapGenericPostRawToTableData,
} from './mappers/brandSummary.mappers'

class BrandSummaryService extends BaseService {
  readonly logName = 'BrandSummaryService'

  /**
   * These fields call `rowsOf` while the instance is being built. That works because it is a
   * method of the class; as an arrow function in a field further down it would still be undefined
   * here.
   */
  readonly getCampaigns = this.rowsOf(brandSummaryCampaignsRepository, mapGenericCampaignRawToTableData)
  readonly getPosts = this.rowsOf(brandSummaryPostsRepository, mapGenericPostRawToTableData)

  private rowsOf<Raw>(repository: BrandSummaryRepository<Raw>, mapper: RowMapper<Raw>): RowsHandler {
    return (range, timezone, order) =>
      tableService.getTableData(
        range,
        timezone,
        times => repository.search(times),
        mapper,
        order,
        this.getApiRangeISO8601Format,
        (body: ListBody<Raw>) => body.data,
      )
  }
}

export const brandSummaryService = new BrandSummaryService()
