import { Repository } from '@/api/Repository'

export interface MinimumAppVersion {
  /** A semantic version. */
  version: string
  /** In the language asked for, shown as received. */
  message: string
}

class MobileAppVersionsRepository extends Repository {
  retrieve(language: string, platform: string) {
    return this.get<{ data: MinimumAppVersion }>('api/v2/backoffice/mobile-app-versions/version-required', {
      params: { language, platform },
    })
  }
}

export const mobileAppVersionsRepository = new MobileAppVersionsRepository()
