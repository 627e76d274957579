/*
 * Reports the installation, opening and update of the app by comparing the present state with what
 * earlier starts stored. The checks run one after another, and an error in one is logged and skips
 * those after it.
 */
import { getAppInfo } from '@/platform/app'
import { getDeviceInfo } from '@/platform/device'
import { getLogger } from '@/plugins/logger'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import { stgAppInstalled, stgLastAppInfoSaved, stgLastDayAppOpen } from '@/store/StorageManager'
import { formatDeviceMobileAppEvent } from '@/utils/format/format-device-info'

const logger = getLogger('mobile-app-events')

/**
 * The mark is set after the dispatch, which waits for no answer, so an event that is lost on the
 * way is not sent again.
 */
async function checkForFirstTimeAppIsInstalled(platform: string) {
  if (await stgAppInstalled.get()) return
  dispatchEventToRudderStack('MobileApp - Installed', { platform })
  await stgAppInstalled.set(true)
}

async function checkForFirstTimeOpenToday(platform: string) {
  const today = new Date().getDate()
  if ((await stgLastDayAppOpen.get()) === today) return
  dispatchEventToRudderStack('MobileApp - Opened', { platform })
  await stgLastDayAppOpen.set(today)
}

/**
 * Without a valid earlier version, as on a first start, nothing is reported and the current one is
 * just stored. Versions are compared by number: 1.10.0 counts as newer than 1.9.0.
 */
async function checkForUpdate(platform: string) {
  const [appInfo, lastAppInfo] = await Promise.all([getAppInfo(), stgLastAppInfoSaved.get()])
  if (!appInfo) return
  const { version } = appInfo
  const { gt, valid } = await import('semver')
  if (valid(version) && valid(lastAppInfo?.version) && gt(version, lastAppInfo!.version)) {
    dispatchEventToRudderStack('MobileApp - Updated', { platform, version })
  }
  await stgLastAppInfoSaved.set(appInfo)
}

/** Tells that the app was installed, opened today or updated, each once. The start goes on without it. */
export async function checkMobileAppEvents() {
  try {
    const platform = formatDeviceMobileAppEvent((await getDeviceInfo()).platform)
    await checkForFirstTimeAppIsInstalled(platform)
    await checkForFirstTimeOpenToday(platform)
    await checkForUpdate(platform)
  } catch (error) {
    logger.error('The app events could not be checked', error)
  }
}
