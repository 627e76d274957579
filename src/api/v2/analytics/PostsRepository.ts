/*
 * Reads a network's analytics posts from one path, either as a typed list or as a stream of CSV.
 */
import { Repository } from '@/api/Repository'
import { csvQuery, type ListBody, listQuery, type Query } from './list-query'

export class PostsRepository<Raw> extends Repository {
  private readonly path: string

  constructor(network: string) {
    super()
    this.path = `api/v2/analytics/posts/${network}`
  }

  search(range: Query, timezone?: string, extra?: Query) {
    return this.get<ListBody<Raw>>(this.path, listQuery(range, timezone, extra))
  }

  /**
   * Builds its query through `listQuery` just as `search` does, so equal arguments select alike;
   * the `Accept` header is what asks for CSV.
   */
  searchCsv(range: Query, timezone?: string, extra?: Query) {
    return this.getStream(this.path, csvQuery(range, timezone, extra))
  }
}
