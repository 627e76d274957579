import { Repository } from '@/api/Repository'
import type { ScheduledPostRaw } from '@/api/v2/scheduler/scheduled-post.raw'

const PATH = 'api/v2/scheduler/posts'

class PostsRepository extends Repository {
  /** The ends are on the clock of the zone. The answer may hold posts beyond them. */
  search(range: { start: string; end: string }, timezone: string, blogId: number) {
    return this.get<{ data?: ScheduledPostRaw[] | null }>(PATH, {
      params: { ...range, timezone, extendedRange: true, blogId },
    })
  }

  /** Without a brand, among all of the user's. */
  find(id: number, blogId?: number) {
    return this.get<{ data: ScheduledPostRaw }>(`${PATH}/${id}`, { params: { blogId }, neverEmpty: true })
  }

  /** Always a new post, whatever id the body carries. */
  create(post: ScheduledPostRaw, blogId: number) {
    return this.post<{ data: ScheduledPostRaw }>(PATH, post, { params: { blogId } })
  }

  destroy(id: number, blogId: number) {
    return this.delete(`${PATH}/${id}`, { params: { blogId } })
  }
}

export const postsRepository = new PostsRepository()
