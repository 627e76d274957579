import type { HttpResponse } from '@/api/http'
import { admin } from '@/api/v1/AdminRepository'
import { brandAssignmentRepository } from '@/api/v2/authorization/BrandAssignmentRepository'
import { BaseService } from '@/services/BaseService'
import { accountService } from '@/services/settings/account/AccountService'
import type { Account } from '@/services/settings/account/models'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import type { Brand } from '@/services/settings/brand/models'
import { mapSubscriptionPlanRawToPlan } from '@/services/settings/common/mappers/plan.mapper'
import { mapSubscriptionRawToSubscription } from '@/services/settings/common/mappers/subscription.mappers'
import type { Subscription } from '@/services/settings/common/models'
import { currentBrandId, statusManager } from '@/services/StatusManager'

const listedBrands = () => statusManager.getCurrentAccountBrands() ?? []
/** A brand may be held twice: as the current one and in the account's list. */
const recordsOf = (brandId: number) =>
  [statusManager.getCurrentBrand().value, ...listedBrands()].filter(({ id }) => id === brandId)

/** Changes and removes brands. Each call is about the brand that it began with, whichever is current later. */
class BrandService extends BaseService {
  readonly logName = 'BrandService'

  /** Without a name or a picture the brand keeps its own. */
  updateBrandInfo(name: string | undefined, logoUrl: string | undefined, brandId = currentBrandId()) {
    return this.change(brandId, { name, logoUrl }, brand =>
      admin.updateBrandInfo(brand.name, brand.logoUrl, brandId),
    )
  }

  updateBrandTimezone(timezone: string, brandId = currentBrandId()) {
    return this.change(brandId, { timezone }, () => admin.setTimezone(timezone, brandId))
  }

  /** For good, with all its data. The next brand becomes current. */
  deleteBrand(account: Account, brand: Brand) {
    return this.remove(account, brand, () => admin.deleteBrand(brand.id))
  }

  /** Gives up the access to somebody else's brand. The next brand becomes current. */
  deleteSharedBrand(account: Account, brand: Brand) {
    return this.remove(account, brand, () => brandAssignmentRepository.destroy(account.id, brand.id))
  }

  /** The owner's, whose plan rules a shared brand. */
  async getBrandSubscription(brandId: number): Promise<Subscription | undefined> {
    const raw = await this.call(() => admin.brandSuscription(brandId))
    const subscription = mapSubscriptionRawToSubscription(raw)
    if (!subscription) return undefined
    return { ...subscription, plan: raw?.plan ? mapSubscriptionPlanRawToPlan(raw.plan) : undefined }
  }

  private async change<K extends keyof Brand>(
    brandId: number,
    changes: { [P in K]: Brand[P] | undefined },
    request: (fields: Pick<Brand, K>) => Promise<HttpResponse>,
  ) {
    const fields = await this.callChange(request, changes, async () => {
      const brand = await accountService.fetchBrand(brandId)
      return { ...brand, name: brand.name ?? '', logoUrl: brand.logoUrl ?? '' }
    }).catch(this.throwServiceError)
    for (const record of recordsOf(brandId)) Object.assign(record, fields)
    // By the new record a reload under way sees that its answer is older.
    const current = statusManager.getCurrentBrand().value
    if (current.id === brandId) statusManager.setCurrentAccountBrand({ ...current })
  }

  /** A repeat goes on where the last try stopped: the service signs out whoever removes a brand twice. */
  private async remove(account: Account, { id }: Brand, request: () => Promise<HttpResponse>) {
    const isGone = async () =>
      !(await this.call(() => admin.simpleBrands()))?.some(raw => Number(raw.id) === id)
    if (recordsOf(id).length) await this.callOnce(request, isGone, String(id)).catch(this.throwServiceError)
    this.forget(id)
    await accountService.loadAccountBrands(account)
  }

  /** At once: should the list fail to load, nobody must go on working on a brand that is gone. */
  private forget(id: number) {
    const others = listedBrands().filter(brand => brand.id !== id)
    statusManager.setCurrentAccountBrands(others)
    if (currentBrandId() === id) statusManager.setCurrentBrand(others[0] ?? BRAND_NULL)
  }
}

export const brandService = new BrandService()
