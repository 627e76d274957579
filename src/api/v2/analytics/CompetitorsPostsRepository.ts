import { Repository } from '@/api/Repository'
import { type ListBody, listQuery, type Query } from './list-query'

export class CompetitorsPostsRepository<Raw> extends Repository {
  constructor(
    private readonly network: string,
    private readonly path = 'posts',
  ) {
    super()
  }

  /** The posts of all competitors. */
  search(range: Query, limit: number, timezone?: string, extra?: Query) {
    return this.get<ListBody<Raw>>(
      `api/v2/analytics/competitors/${this.network}/${this.path}`,
      listQuery(range, timezone, extra, limit),
    )
  }

  competitorSearch(
    competitorId: string | number,
    range: Query,
    limit: number,
    timezone?: string,
    extra?: Query,
  ) {
    return this.get<ListBody<Raw>>(
      `api/v2/analytics/competitors/${this.network}/${encodeURIComponent(competitorId)}/${this.path}`,
      listQuery(range, timezone, extra, limit),
    )
  }
}
