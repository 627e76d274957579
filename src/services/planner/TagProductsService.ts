import { instagramProductCatalogRepository as catalogs } from '@/api/v2/scheduler/InstagramProductCatalogRepository'
import { AbstractService } from '@/services/AbstractService'
import { statusManager } from '@/services/StatusManager'
import { sort } from '@/utils/array/arrayutils'
import { readable } from '@/utils/readable'
import type { InstagramProduct, InstagramProductCatalog } from './models'

/** The shop of a brand's Instagram account. */
class TagProductsService extends AbstractService {
  readonly logName = 'TagProductsService'

  async getCatalogs(brandId: number): Promise<InstagramProductCatalog[]> {
    return (await this.call(() => catalogs.retrieve(brandId))).data ?? []
  }

  /** Whether the account has a shop whose products can be tagged. */
  async getEligibility(brandId: number): Promise<boolean> {
    return (await this.call(() => catalogs.retrieveEligibility(brandId))).data
  }

  /** The permissions that the connection lacks for tagging products. */
  async getMissingsScopes(brandId: number): Promise<string[]> {
    return (await this.call(() => catalogs.retrieveScopes(brandId))).data ?? []
  }

  async searchProducts(brandId: number, catalogId: string, query = ''): Promise<InstagramProduct[]> {
    const { data } = await this.call(() => catalogs.searchProduct(catalogId, query, brandId))
    // One without a name can't be tagged.
    const named = (data ?? []).flatMap(readable(one => ({ ...one, productName: one.productName.trim() })))
    sort(named, [({ productName }) => productName.toLowerCase()])
    return named
  }

  /** A whole catalogue comes in one large answer, so it's asked for once while the app runs. */
  async getProducts(brandId: number, catalogId: string): Promise<InstagramProduct[]> {
    const known = statusManager.getCatalogProducts().value[catalogId] as InstagramProduct[] | undefined
    if (known?.length) return known
    const products = await this.searchProducts(brandId, catalogId)
    statusManager.setCatalogProducts(catalogId, products)
    return products
  }
}

export const tagProductsService = new TagProductsService()
