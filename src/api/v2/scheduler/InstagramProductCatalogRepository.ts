import { Repository } from '@/api/Repository'
import type { InstagramProduct, InstagramProductCatalog } from '@/services/planner/models'

const PATH = 'api/v2/scheduler/catalogs'

class InstagramProductCatalogRepository extends Repository {
  retrieve() {
    return this.get<{ data: InstagramProductCatalog[] }>(`${PATH}/instagram`)
  }

  retrieveEligibility() {
    return this.get<{ data: boolean }>(`${PATH}/instagram/eligibility`)
  }

  retrieveScopes() {
    return this.get<{ data: string[] }>(`${PATH}/instagram/scopes`)
  }

  searchProduct(catalogId: string, q: string) {
    return this.get<{ data: InstagramProduct[] }>(`${PATH}/products/instagram`, { params: { catalogId, q } })
  }
}

export const instagramProductCatalogRepository = new InstagramProductCatalogRepository()
