/*
 * Reads a network's reels through `listQuery`, so a field in `extra` replaces one of the same name
 * in `range` or the timezone.
 */
import { Repository } from '@/api/Repository'
import { type ListBody, listQuery, type Query } from './list-query'

export class ReelsRepository<Raw> extends Repository {
  constructor(private readonly network: string) {
    super()
  }

  search(range: Query, timezone?: string, extra?: Query) {
    return this.get<ListBody<Raw>>(
      `api/v2/analytics/reels/${this.network}`,
      listQuery(range, timezone, extra),
    )
  }
}
