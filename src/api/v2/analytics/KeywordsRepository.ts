/*
 * Fetches keyword lists from the endpoint whose last segment is fixed at construction; the caller
 * picks the row type, which nothing checks at run time.
 */
import { Repository } from '@/api/Repository'
import { type ListBody, listQuery, type Query } from './list-query'

export class KeywordsRepository<Raw> extends Repository {
  constructor(private readonly path: string) {
    super()
  }

  search(range: Query) {
    return this.get<ListBody<Raw> | null>(`api/v2/analytics/keywords/${this.path}`, listQuery(range))
  }
}
