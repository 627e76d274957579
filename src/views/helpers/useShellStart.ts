import { onUnmounted, ref } from 'vue'
import { isPhone } from '@/platform/device'
import { replace } from '@/router/navigation'
import { appUrlOpenService } from '@/services/app-url-open/AppUrlOpenService'
import { checkMobileAppEvents } from '@/services/cdp/mobile-app-events'
import { crispService } from '@/services/crisp/CrispService'
import { clearSession, endsSession, signOutUnderWay } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import type { LoginError } from '@/services/settings/account/login-errors'
import { WELCOME_SLIDER_VERSION } from '@/services/slider/helpers/slider.helpers'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { stgLastSliderVersionSeen } from '@/store/StorageManager'
import { ProgressiveOperation } from '@/utils/ui/operations/ProgressiveOperation'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'
import { initNotifications } from '@/views/helpers/device-start'
import { handleAutoLoginError } from '@/views/sign-in/login.helpers'
import { useAppLinks } from '@/views/helpers/useAppLinks'
import { useSharedContent } from '@/views/helpers/useSharedContent'

let early: { restore: Promise<void>; isValid: () => boolean } | undefined

/** Lets the restore's requests travel while the first shell is still being drawn, which then takes it over. */
export function restoreEarly() {
  early = { restore: accountService.loginWithStorageAuthData(), isValid: new Visit().isSignedIn }
  // The shell reports a failure.
  return early.restore.catch(() => undefined)
}

/** Refused credentials can lead to the sign-in before there is a shell: the next user's has no use for it. */
function takeEarlyRestore() {
  const restore = early?.isValid() ? early.restore : undefined
  early = undefined
  return restore
}

/** Decides what a new tab shell shows first: the welcome slides, the sign-in or the tabs, which are then `ready`. */
export function useShellStart() {
  const ready = ref(false)
  const failed = ref(false)
  const updateLoading = useLoadingOverlay()

  // A link can sign the user out during the restore. What it opened is not to be left or covered.
  const visit = new Visit()
  let isUnmounted = false
  onUnmounted(() => {
    isUnmounted = true
  })
  const isGone = () => isUnmounted || !visit.isSignedIn()

  async function redirectToLoginPage() {
    await clearSession()
    await replace({ name: 'Login' })
  }

  const initAppUrlOpen = useAppLinks((event, show) => appUrlOpenService.redirectEvent(event, show))
  const initShareWith = useSharedContent()

  const restoreAccount = (running?: Promise<void>) => running ?? accountService.loginWithStorageAuthData()
  // The shell shows its own spinner meanwhile: Ionic's loading overlay would add its two animations to every start.
  const restore = new ProgressiveOperation(restoreAccount, {
    onStarted() {
      failed.value = false
    },
    async onSuccess() {
      if (isGone()) return
      if (!statusManager.isAccountDefined()) return redirectToLoginPage()
      crispService.hide()
      if (isPhone()) {
        await checkMobileAppEvents()
        await initNotifications(updateLoading)
        await initAppUrlOpen()
        await initShareWith()
      }
      ready.value = true
    },
    async onError(error, operation) {
      await updateLoading(false)
      // The refusal of the credentials leads to the sign-in, unless another window has changed them meanwhile.
      await signOutUnderWay()
      if (isGone()) return
      if (endsSession((error as LoginError).error)) return operation.run(undefined)
      failed.value = true
      handleAutoLoginError(error, () => operation.run(undefined), redirectToLoginPage)
    },
  })

  async function start() {
    const running = takeEarlyRestore()
    if (((await stgLastSliderVersionSeen.getReadable()) ?? 0) < WELCOME_SLIDER_VERSION) {
      ready.value = true
      await replace({ name: 'WelcomeSlider' })
    } else if (statusManager.isAccountDefined() && !running) {
      if (isPhone()) {
        await checkMobileAppEvents()
        await initAppUrlOpen()
        await initShareWith()
      }
      ready.value = true
    } else {
      await restore.run(running)
    }
  }
  void start()

  return { ready, failed, retry: () => restore.run(undefined) }
}
