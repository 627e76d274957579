/*
 * Reports steps and failures to the service's operators, and finds out how far a device's
 * connection reaches. A report is turned into masked text, parsed back and sent without waiting
 * for the result. The check asks the service first and an outside address only if that fails, so
 * the two outcomes together give the diagnosis.
 */
import { admin } from '@/api/v1/AdminRepository'
import { getLogger, type LogLevel } from '@/plugins/logger'
import { BaseService } from '@/services/BaseService'
import { statusManager } from '@/services/StatusManager'
import { buildSettings } from '@/settings/build'
import { toSafeJson } from '@/utils/safe-json'

const logger = getLogger('DiagnosisService')

export interface ConnectionDiagnosis {
  status: 'connection-available' | 'quorvella-blocked' | 'connection-blocked'
  error?: unknown
}

class DiagnosisService extends BaseService {
  readonly logName = 'DiagnosisService'

  /** Tells the service's operators of a step. Neither waits nor fails; credentials in the data are masked. */
  sendLogMessage(logLevel: LogLevel, caller: { logName: string }, method: string, data?: unknown): void {
    const account = statusManager.getCurrentAccount().value
    const deviceInfo = statusManager.getCurrentDeviceInfo().value
    const appInfo = statusManager.getCurrentAppInfo().value
    try {
      const message = JSON.parse(toSafeJson({ caller: caller.logName, method, message: data })) as unknown
      // This rejection comes after the method has returned, where the catch below can't see it, so
      // it is dropped here.
      this.call(() => admin.sendLogMessage(account, deviceInfo, appInfo, logLevel, message)).catch(() => {})
    } catch (error) {
      logger.error(`The data of "${method}" can't be written as text`, error)
    }
  }

  /** For a device that reports a connection: whether something keeps the app from the service, or from all. */
  async checkConnectionWithQuorvella(): Promise<ConnectionDiagnosis> {
    try {
      await this.call(() => admin.healthCheck())
      return { status: 'connection-available' }
    } catch (error) {
      try {
        // With no-cors, a reply of whatever status fulfils the promise, so reaching the next line
        // means that the network answered. The cache is bypassed because a stored reply would
        // prove nothing.
        await fetch(buildSettings.probeAddress, { method: 'HEAD', mode: 'no-cors', cache: 'no-store' })
        return { status: 'quorvella-blocked', error }
      } catch (probeError) {
        return { status: 'connection-blocked', error: { healthCheck: error, probe: probeError } }
      }
    }
  }
}

export const diagnosisService = new DiagnosisService()
