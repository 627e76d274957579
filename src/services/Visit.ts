import { until } from '@vueuse/core'
import { currentRoute } from '@/router/navigation'
import { signOutUnderWay } from '@/services/forced-sign-out'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import { currentBrandId, statusManager } from '@/services/StatusManager'

/**
 * Whose work it is. Whatever goes on after a tap makes one when it begins, and asks it before each step that somebody
 * would notice: by then another user may be signed in, or this one may work on another brand.
 */
export class Visit {
  readonly brandId = currentBrandId()
  readonly userId = statusManager.getCurrentAccount().value.id
  private readonly signOuts = statusManager.getSignOutCount()

  isSignedIn = () => this.signOuts === statusManager.getSignOutCount()

  /** A sign-in begins in no brand, and so can't have left one. */
  isInBrand = () => this.isSignedIn() && [currentBrandId(), BRAND_NULL.id].includes(this.brandId)

  /** Before a request, which would go out in the next user's name. */
  check() {
    if (!this.isSignedIn()) throw new Error('The user has signed out')
  }

  /** Whether the user is still there after a failure, which may itself end the sign-in and takes a moment to do so. */
  outlastsFailure = () => signOutUnderWay().then(this.isSignedIn)

  /** Completes once this user is at work: at once, or after their next sign-in. Nobody else may see what is theirs. */
  untilBack = async () => {
    if (await this.outlastsFailure()) return
    const account = statusManager.getCurrentAccount()
    const isInTabs = () => statusManager.isBrandDefined() && !!currentRoute.value?.path.startsWith('/tabs/')
    // A link that waited for the sign-in closes all that is open by then, and leads to a brand of its own.
    const keptLink = statusManager.getAppUrlOpenRouterPath()
    await until(() => account.value.id === this.userId && isInTabs() && !keptLink.value).toBe(true)
  }
}
