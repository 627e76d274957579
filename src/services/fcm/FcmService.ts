import { isAndroid } from '@/platform/device'
import {
  createLocalChannel,
  onLocalNotificationTap,
  showLocalNotification,
} from '@/platform/local-notifications'
import {
  createPushChannel,
  getPushToken,
  hasPush,
  onPush,
  type PushNotification,
  requestPushPermission,
} from '@/platform/push'
import { admin } from '@/api/v1/AdminRepository'
import { getLogger } from '@/plugins/logger'
import { BaseService } from '@/services/BaseService'
import { diagnosisService } from '@/services/diagnosis/DiagnosisService'
import type { DeviceUserInfo } from '@/services/AppStatus'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData, stgUserDevice } from '@/store/StorageManager'
import type { UpdateLoading } from '@/utils/ui/useLoadingOverlay'

const logger = getLogger('FcmService')

/** The payload's version that this app understands. */
const PUSH_VERSION = '2'

/** The native project names the same channel for the pushes that the system shows by itself. */
const CHANNEL = {
  id: 'pop-notifications',
  name: 'Pop notifications',
  description: 'Pop notifications',
  importance: 5,
  visibility: 1,
} as const

const RE_POST_DELAY = 1000

/** The events that a tapped push raises on the document. */
const PUSH_EVENTS = ['ig_publish', 'tk_publish', 'product_marketing'] as const
type PushEvent = (typeof PUSH_EVENTS)[number]

export type PushHandler = (event: CustomEvent<PushNotification>, updateLoading?: UpdateLoading) => unknown
export type PushHandlers = Record<PushEvent, PushHandler>

/** Ties the app to the phone's pushes. What the platform refuses is logged: the app works without them. */
class FcmService extends BaseService {
  readonly logName = 'FcmService'

  private isListening = false
  private reportedToken?: string
  private registration: Promise<unknown> = Promise.resolve()

  getPermissions = () => requestPushPermission()

  /** Completes with the user's answer. The token comes later. */
  async registerPush(handlers: PushHandlers, updateLoading?: UpdateLoading): Promise<void> {
    if (!hasPush()) return
    try {
      const permission = await this.getPermissions()
      if (permission.receive !== 'granted') {
        diagnosisService.sendLogMessage('error', this, 'firebasePushNotificationPermissions', permission)
        return
      }
    } catch (error) {
      logger.error('The push permission could not be asked', error)
      return
    }
    this.start('registerChannel', () => this.registerChannel())
    if (!this.isListening) {
      this.isListening = true
      // First what a tap sets off: the tap that started the app is reported as soon as somebody listens.
      for (const name of PUSH_EVENTS) {
        document.addEventListener(name, event => handlers[name](event as CustomEvent, updateLoading))
      }
      this.start('initPushNotificationsTriggers', () => this.initPushNotificationsTriggers())
      this.start('initLocalNotificationTriggers', () => this.initLocalNotificationTriggers())
    }
    void this.requestToken()
  }

  async registerChannel() {
    if (!isAndroid()) return
    await Promise.all([createPushChannel(CHANNEL), createLocalChannel(CHANNEL)])
  }

  initPushNotificationsTriggers() {
    return onPush({
      onToken: token => this.tokenReported(token),
      onReceived: notification => {
        logger.warn('Push received', notification)
        diagnosisService.sendLogMessage('debug', this, 'firebasePushNotificationReceived', notification)
        const isVisible = notification.title || notification.body
        if (!isAndroid() || !isVisible) return
        this.start('sendAndroidForegroundNotification', () =>
          this.sendAndroidForegroundNotification(notification),
        )
      },
      onTapped: action => {
        diagnosisService.sendLogMessage('debug', this, 'firebasePushNotificationActionPerformed', action)
        this.dispatchNotificationEvent(action.notification)
      },
    })
  }

  initLocalNotificationTriggers() {
    return onLocalNotificationTap(extra => this.dispatchNotificationEvent(extra as PushNotification))
  }

  /** While the app is open, Android leaves it to the app to show a push. */
  async sendAndroidForegroundNotification(notification: PushNotification) {
    const now = Date.now()
    await showLocalNotification({
      // A 32-bit number. A second one with the same id would take the first one's place.
      id: now % 2 ** 31,
      title: notification.title ?? '',
      body: notification.body ?? '',
      schedule: { at: new Date(now + RE_POST_DELAY) },
      extra: notification,
      channelId: CHANNEL.id,
    })
  }

  dispatchNotificationEvent(notification?: PushNotification) {
    // Any other name would let a push raise the document's own events, such as the back key's.
    const name = PUSH_EVENTS.find(known => known === notification?.data?.qvType)
    if (name) document.dispatchEvent(new CustomEvent(name, { detail: notification }))
  }

  /**
   * Tells the service about this phone, in the signed-in user's name. One at a time: the first answer brings the
   * id without which the second registration would make another device.
   */
  sendDeviceToken(): Promise<DeviceUserInfo | undefined> {
    const registration = this.registration.then(() => this.registerDevice())
    this.registration = registration.catch(() => undefined)
    return registration
  }

  private async registerDevice(): Promise<DeviceUserInfo | undefined> {
    const deviceInfo = statusManager.getCurrentDeviceInfo().value
    const token = statusManager.getCurrentPushToken().value
    const [authData, userDevice] = await Promise.all([stgAuthData.getReadable(), stgUserDevice.getReadable()])
    diagnosisService.sendLogMessage('debug', this, 'sendDeviceToken', { token, deviceInfo })
    if (!deviceInfo || !token || !authData) return undefined

    const user = { id: authData.userId, username: authData.userName }
    const device = {
      ...deviceInfo,
      label: statusManager.getCurrentDeviceLabel().value ?? '',
      version: statusManager.getCurrentAppInfo().value?.version,
      uuid: 'unknown',
      id: userDevice?.id,
    }
    const push = { token, version: PUSH_VERSION }
    const reply = await this.call(() => admin.sendDeviceToken(user, device, authData.userToken, push))
    if (!reply?.id) {
      diagnosisService.sendLogMessage('error', this, 'sendDeviceToken', { token, deviceInfo, reply })
      return undefined
    }
    const { id, label } = reply
    const deviceUserInfo = { ...reply, id }
    statusManager.setCurrentDeviceUserInfo(deviceUserInfo)
    void stgUserDevice.set({ id, label })
    diagnosisService.sendLogMessage('debug', this, 'sendDeviceToken.response', reply)
    return deviceUserInfo
  }

  private async requestToken() {
    // Asked for again after a new sign-in: the same token then belongs to another user.
    this.reportedToken = undefined
    try {
      this.tokenReported(await getPushToken())
    } catch (error) {
      logger.warn('Token registration error', error)
      diagnosisService.sendLogMessage('error', this, 'firebasePushNotificationRegistrationError', error)
    }
  }

  /** iOS gives each token twice: as the answer and as an event. */
  private tokenReported(token: string) {
    if (token === this.reportedToken) return
    this.reportedToken = token
    logger.info('Push token received')
    statusManager.setCurrentPushToken(token)
    this.sendDeviceToken().catch(() => {
      // Logged by the call; the next start sends it again.
    })
    diagnosisService.sendLogMessage('debug', this, 'firebasePushNotificationRegistration', { token })
  }

  private start(name: string, step: () => Promise<unknown>) {
    step().catch((error: unknown) => logger.error(`${name} failed`, error))
  }
}

export const fcmService = new FcmService()
