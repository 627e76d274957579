/*
 * Finds out whether the user allows tracking. On iOS 14 and later it reads the current status and,
 * unless that is a yes already, requests permission; on other systems it answers yes without
 * consulting the status.
 */
import { getDeviceInfo, getOsMajorVersion } from '@/platform/device'
import { getTrackingStatus, requestTrackingPermission } from '@/platform/tracking'
import { getLogger } from '@/plugins/logger'
import { BaseService } from '@/services/BaseService'

const logger = getLogger('IosTrackingService')

const FIRST_IOS_THAT_ASKS = 14

class IosTrackingService extends BaseService {
  readonly logName = 'IosTrackingService'

  /** Asks the user where the system wants that. Everywhere else the answer is yes. */
  async isTrackingAuthorized(): Promise<boolean> {
    const device = await getDeviceInfo()
    logger.info(`Device.getInfo(): ${JSON.stringify(device)}`)
    // A version that can't be read counts as 0, hence as a system that doesn't ask: iOS 13 gives
    // false here, iOS 14 true.
    const asks = device?.operatingSystem === 'ios' && (getOsMajorVersion(device) ?? 0) >= FIRST_IOS_THAT_ASKS
    if (!asks || (await this.getTrackingStatus()).status === 'authorized') return true
    // iOS shows its prompt once; after a refusal this request returns the standing answer.
    return (await this.requestPermission()).status === 'authorized'
  }

  async getTrackingStatus() {
    logger.info('Get current tracking status...')
    const answer = await getTrackingStatus()
    logger.info('Current tracking status: ', answer)
    return answer
  }

  async requestPermission() {
    logger.info('Requesting tracking permissions...')
    const answer = await requestTrackingPermission()
    logger.info('New tracking permissions: ', answer)
    return answer
  }
}

export const iosTrackingService = new IosTrackingService()
