/*
 * Reads what a brand needs to tag Instagram products: its catalogs, its eligibility, its scopes
 * and the products themselves. Every request carries the brand's `blogId`.
 */
import { Repository } from '@/api/Repository'
import type { InstagramProduct, InstagramProductCatalog } from '@/services/planner/models'

const PATH = 'api/v2/scheduler/catalogs'

class InstagramProductCatalogRepository extends Repository {
  retrieve(blogId: number) {
    return this.get<{ data: InstagramProductCatalog[] | null }>(`${PATH}/instagram`, { params: { blogId } })
  }

  retrieveEligibility(blogId: number) {
    return this.get<{ data: boolean }>(`${PATH}/instagram/eligibility`, { params: { blogId } })
  }

  retrieveScopes(blogId: number) {
    return this.get<{ data: string[] | null }>(`${PATH}/instagram/scopes`, { params: { blogId } })
  }

  /**
   * Searches within a single catalog, so the caller needs a catalog's id first. The segments stand
   * the other way round here: `products/instagram`, not `instagram/products`.
   */
  searchProduct(catalogId: string, q: string, blogId: number) {
    const params = { blogId, catalogId, q }
    return this.get<{ data: InstagramProduct[] | null }>(`${PATH}/products/instagram`, { params })
  }
}

export const instagramProductCatalogRepository = new InstagramProductCatalogRepository()
