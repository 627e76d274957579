import type { AppInfo } from '@capacitor/app'
import type { DeviceInfo } from '@capacitor/device'
import { currentLanguage, t } from '@/plugins/i18n'
import { openStorePage } from '@/platform/store-page'
import { mobileAppVersionsService } from '@/services/app-versions/MobileAppVersionsService'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'

/** Offers an update when the service no longer supports the installed version. It never shows an error. */
export async function checkAppVersion(appInfo: AppInfo, deviceInfo: DeviceInfo) {
  if (deviceInfo.platform === 'web') return
  try {
    const { version, message } = await mobileAppVersionsService.getMinimumAppVersion(
      currentLanguage(),
      deviceInfo.platform,
    )
    const { lt } = await import('semver')
    if (!lt(appInfo.version, version)) return
    await openAlert(t('misc.appVersions.newVersion'), '', message, [
      cancelButton(),
      { text: t('common.actions.update'), handler: () => void openStorePage() },
    ])
  } catch {
    // No answer or no proper version: the next start asks again.
  }
}
