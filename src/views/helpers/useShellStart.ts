import { onUnmounted, ref } from 'vue'
import { isPhone } from '@/platform/device'
import { replace } from '@/router/navigation'
import { appUrlOpenService } from '@/services/app-url-open/AppUrlOpenService'
import { checkMobileAppEvents } from '@/services/cdp/mobile-app-events'
import { crispService } from '@/services/crisp/CrispService'
import { clearSession, endsSession } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import type { LoginError } from '@/services/settings/account/login-errors'
import { WELCOME_SLIDER_VERSION } from '@/services/slider/helpers/slider.helpers'
import { statusManager } from '@/services/StatusManager'
import { stgLastSliderVersionSeen } from '@/store/StorageManager'
import { ProgressiveOperation } from '@/utils/ui/operations/ProgressiveOperation'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'
import { initNotifications } from '@/views/helpers/device-start'
import { handleAutoLoginError } from '@/views/sign-in/login.helpers'
import { useAppLinks } from '@/views/helpers/useAppLinks'

/** Decides what a new tab shell shows first: the welcome slides, the sign-in or the tabs, which are then `ready`. */
export function useShellStart() {
  const ready = ref(false)
  const failed = ref(false)
  const updateLoading = useLoadingOverlay()

  // A link can sign the user out during the restore. What it opened is not to be left or covered.
  let isGone = false
  onUnmounted(() => void (isGone = true))

  async function redirectToLoginPage() {
    await clearSession()
    await replace({ name: 'Login' })
  }

  const initAppUrlOpen = useAppLinks((event, show) => appUrlOpenService.redirectEvent(event, show))

  const restore = new ProgressiveOperation(() => accountService.loginWithStorageAuthData(), {
    onStarted() {
      failed.value = false
      return updateLoading(true)
    },
    async onSuccess() {
      await updateLoading(false)
      if (isGone) return
      if (!statusManager.isAccountDefined()) return redirectToLoginPage()
      crispService.hide()
      if (isPhone()) {
        await checkMobileAppEvents()
        await initNotifications(updateLoading)
        await initAppUrlOpen()
      }
      ready.value = true
    },
    async onError(error, operation) {
      await updateLoading(false)
      // The session is over and the sign-in on its way: there's nothing left to retry.
      if (isGone || endsSession((error as LoginError).error)) return
      failed.value = true
      handleAutoLoginError(error, () => operation.run(), redirectToLoginPage)
    },
  })

  async function start() {
    if (((await stgLastSliderVersionSeen.getReadable()) ?? 0) < WELCOME_SLIDER_VERSION) {
      ready.value = true
      await replace({ name: 'WelcomeSlider' })
    } else if (statusManager.isAccountDefined()) {
      if (isPhone()) {
        await checkMobileAppEvents()
        await initAppUrlOpen()
      }
      ready.value = true
    } else {
      await restore.run()
    }
  }
  void start()

  return { ready, failed, retry: () => restore.run() }
}
