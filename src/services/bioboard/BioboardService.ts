/*
 * Loads a brand's bioboards and answers with an empty list when the response carries no data.
 */
import { bioboardRepository } from '@/api/v2/bio-boards/BioboardRepository'
import { BaseService } from '@/services/BaseService'

class BioboardService extends BaseService {
  readonly logName = 'BioboardService'

  async getBioboards(brandId: number) {
    return (await this.call(() => bioboardRepository.retrieve(brandId))).data ?? []
  }
}

export const bioboardService = new BioboardService()
