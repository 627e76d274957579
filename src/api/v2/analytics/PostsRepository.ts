import { Repository } from '@/api/Repository'
import { type ListBody, listQuery, type Query } from './list-query'

export class PostsRepository<Raw> extends Repository {
  constructor(private readonly network: string) {
    super()
  }

  search(range: Query, timezone?: string, extra?: Query) {
    return this.get<ListBody<Raw>>(
      `api/v2/analytics/posts/${this.network}`,
      listQuery(range, timezone, extra),
    )
  }
}
