import { Repository } from '@/api/Repository'
import type { DayRange } from '@/services/BaseService'

/** From a label to its number. The body is empty where the service knows nothing. */
export type DistributionRaw = Record<string, number> | null | ''

/** Who follows an account, and what it publishes: the older API tells it alike for several networks. */
export class AudienceRepository extends Repository {
  constructor(private readonly network: 'facebook' | 'instagram' | 'tiktokbusiness' | 'youtube') {
    super()
  }

  gender() {
    return this.get<DistributionRaw>(`api/stats/gender/${this.network}`)
  }

  age() {
    return this.get<DistributionRaw>(`api/stats/age/${this.network}`)
  }

  followersByCountry() {
    return this.get<DistributionRaw>(`api/stats/country/${this.network}`, { params: { format: 'percent' } })
  }

  followersByCity() {
    return this.get<DistributionRaw>(`api/stats/city/${this.network}`, { params: { format: 'percent' } })
  }

  postTypes(params: DayRange) {
    return this.get<DistributionRaw>(`api/stats/${this.network}/posts/types`, { params })
  }
}
