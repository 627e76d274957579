import type { AudienceRepository, DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import { countsOf, entriesOf } from '@/services/analytics/common/distribution/counts'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'

/** Each count as its share of all, in percent. Where nobody is counted there are no shares. */
export function toShares(counts: DistributionRaw): Record<string, number> {
  const entries = entriesOf(counts)
  const total = entries.reduce((sum, { value }) => sum + value, 0)
  return total ? Object.fromEntries(entries.map(({ key, value }) => [key, (value * 100) / total])) : {}
}

export const largestFirst = (shares: DistributionRaw) =>
  shares ? Object.fromEntries(countsOf(shares).map(({ key, value }) => [key, value])) : undefined

/** The charts that the services of Facebook pages and of Instagram have in common. */
export abstract class AudienceService extends BaseService {
  constructor(private readonly audience: AudienceRepository) {
    super()
  }

  async getGenderStats() {
    return toShares(await this.call(() => this.audience.gender()))
  }

  async getAgeStats() {
    return toShares(await this.call(() => this.audience.age()))
  }

  async getFollowersByCountry() {
    return largestFirst(await this.call(() => this.audience.followersByCountry()))
  }

  async getFollowersByCity() {
    return largestFirst(await this.call(() => this.audience.followersByCity()))
  }

  async getTypesStats(range: DateRange) {
    return (await this.call(() => this.audience.postTypes(this.getApiRangeDateFormat(range)))) || undefined
  }
}
