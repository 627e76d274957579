import { Repository } from '@/api/Repository'

const PATH = 'api/v2/settings/brands/ip-filters'

/** Keeps the user's own visits out of a website's statistics. The service takes the address from the request. */
class IpFiltersRepository extends Repository {
  retrieve(blogId: number) {
    return this.get<{ data?: { filtered?: boolean } | null } | null>(PATH, { params: { blogId } })
  }

  create(blogId: number) {
    return this.post(PATH, undefined, { params: { blogId } })
  }

  destroy(blogId: number) {
    return this.delete(PATH, { params: { blogId } })
  }
}

export const ipFiltersRepository = new IpFiltersRepository()
