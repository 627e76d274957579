/*
 * Lists a network's competitors, as a body or as CSV, and adds, changes or removes them. All calls
 * start from one path, fixed in the constructor. The three that write give an `OutcomeBody`, so a
 * request that succeeds may still have been declined and its `data` has to be checked.
 */
import { fieldsParams } from '@/api/fields'
import { Repository } from '@/api/Repository'
import { csvQuery, type ListBody, listQuery, type Query } from './list-query'

export interface CompetitorUpdate {
  id: number
  favorite: boolean
}

/** False, or nothing, when the service declines. */
export type OutcomeBody = { data?: boolean | null } | null

export class CompetitorsRepository<Raw> extends Repository {
  private readonly path: string

  constructor(network: string) {
    super()
    this.path = `api/v2/analytics/competitors/${network}`
  }

  search(range: Query, limit: number, timezone?: string, extra?: Query) {
    return this.get<ListBody<Raw>>(this.path, listQuery(range, timezone, extra, limit))
  }

  searchCsv(range: Query, limit: number, timezone?: string, extra?: Query) {
    return this.getStream(this.path, csvQuery(range, timezone, extra, limit))
  }

  /**
   * Sends no body: the brand and the competitor's id go as parameters.
   */
  create(blogId: number, id: string, timeout?: number) {
    return this.post<OutcomeBody>(this.path, undefined, { params: { blogId, id }, timeout })
  }

  updatePartial(
    blogId: number,
    competitorId: string | number,
    competitor: CompetitorUpdate,
    fieldNames: string[],
  ) {
    const params = fieldsParams(fieldNames)
    // `fieldsParams` gives an object to append to, not a plain record, so the brand joins the
    // field names here.
    params.append('blogId', String(blogId))
    return this.patch<OutcomeBody>(`${this.path}/${encodeURIComponent(competitorId)}`, competitor, { params })
  }

  /**
   * The id goes as a parameter here, whereas `updatePartial` puts it into the path.
   */
  destroy(blogId: number, competitorId: string | number) {
    return this.delete<OutcomeBody>(this.path, { params: { blogId, competitorId } })
  }
}
