import { until } from '@vueuse/core'
import { currentRoute } from '@/router/navigation'
import { currentSignIn } from '@/services/forced-sign-out'
import { statusManager } from '@/services/StatusManager'

/** For what the user of this moment must still see, even if a sign-out comes between. */
export function expectUser() {
  const account = statusManager.getCurrentAccount()
  const { id } = account.value
  const signIn = currentSignIn()
  const isInTabs = () => statusManager.isBrandDefined() && !!currentRoute.value?.path.startsWith('/tabs/')

  /** Completes once this user is at work: at once, or after their next sign-in. Nobody else may see the post. */
  return async function untilBack() {
    if (await signIn.outlastsFailure()) return
    await until(() => account.value.id === id && isInTabs()).toBe(true)
  }
}
