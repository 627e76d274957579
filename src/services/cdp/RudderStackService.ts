import { BaseService } from '@/services/BaseService'
import { statusManager } from '@/services/StatusManager'
import { buildSettings } from '@/settings/build'
import { getBrowserTimezone } from '@/utils/timezone'

type Properties = Record<string, unknown>

const { origin, writeKey } = buildSettings.dataPlane

/** Tells the customer-data platform how the app is used. Off in a build without its settings. */
class RudderStackService extends BaseService {
  readonly logName = 'RudderStackService'

  /** Nobody waits for the answer, and an event that can't be delivered is lost. */
  dispatchEvent(accountId: number, version: string, locale: string, event: string, properties?: Properties) {
    if (!origin || !writeKey) return
    const body = {
      type: 'track',
      event,
      eventSource: 'Mobile App',
      userId: String(accountId),
      integrations: { All: true },
      properties: properties ?? {},
      originalTimestamp: new Date().toISOString().replace(/\.\d+/, ''),
      context: {
        timezone: getBrowserTimezone(),
        library: { name: 'Quorvella RudderStackService for mobile/web', version },
        locale,
      },
    }
    const headers = {
      Authorization: `Basic ${btoa(`${writeKey}:`)}`,
      'Content-Type': 'application/json; charset=utf-8',
      charset: 'utf-8',
    }
    fetch(`${origin}/v1/track`, { method: 'POST', headers, body: JSON.stringify(body) }).catch(() => {})
  }
}

export const rudderStackService = new RudderStackService()

/** Reports a use of the app by the signed-in user. */
export function dispatchEventToRudderStack(eventType: string, properties?: Properties): void {
  const { id, defaultLanguage } = statusManager.getCurrentAccount().value
  const version = statusManager.getCurrentAppInfo().value?.version ?? '0.0.0'
  rudderStackService.dispatchEvent(id, version, defaultLanguage || 'en', eventType, properties)
}
