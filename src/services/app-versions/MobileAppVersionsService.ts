/*
 * Asks the back office for the minimum app version for a language and platform, and unwraps the
 * answer; failures are not caught here.
 */
import { mobileAppVersionsRepository } from '@/api/v2/backoffice/MobileAppVersionsRepository'
import { AbstractService } from '@/services/AbstractService'

class MobileAppVersionsService extends AbstractService {
  readonly logName = 'MobileAppVersionsService'

  async getMinimumAppVersion(language: string, platform: string) {
    return (await this.call(() => mobileAppVersionsRepository.retrieve(language, platform))).data
  }
}

export const mobileAppVersionsService = new MobileAppVersionsService()
