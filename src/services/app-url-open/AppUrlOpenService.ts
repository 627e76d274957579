import { onAppUrlOpen } from '@/platform/app'
import { openInBrowser, openOverApp } from '@/platform/browser'
import { isAndroid } from '@/platform/device'
import { getLogger } from '@/plugins/logger'
import { t } from '@/plugins/i18n'
import { push } from '@/router/navigation'
import { BaseService } from '@/services/BaseService'
import { mayHaveHappened } from '@/services/errors/ServiceError'
import { accountService } from '@/services/settings/account/AccountService'
import { type User, userService } from '@/services/settings/users/UserService'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { buildSettings } from '@/settings/build'
import { closeAllOpenAlerts, closeAllOverlays } from '@/utils/overlays/closing'
import { openAlert } from '@/utils/overlays/dialogs'
import { confirmLeaving, hasUnsavedWork, pendingQuestion } from '@/utils/overlays/useLeaveGuard'
import type { UpdateLoading } from '@/utils/ui/useLoadingOverlay'

const logger = getLogger('AppUrlOpenService')

const ACTIVATION_PATH = '/activateUser'

/** The pages of the web application that the app has too. The native projects and the web site name the same. */
const ROUTER_PATHS: Partial<Record<string, string>> = {
  '/': '/tabs/analytics',
  '/evolution': '/tabs/analytics',
  '/connections': '/tabs/settings/brand/connections',
  '/planner': '/tabs/scheduler',
  '/evolution-blog': '/tabs/analytics/web',
  '/evolution-twitter': '/tabs/analytics/twitter',
  '/evolution-facebook': '/tabs/analytics/facebook',
  '/evolution-instagram': '/tabs/analytics/instagram',
  '/evolution-linkedin': '/tabs/analytics/linkedin',
}

export interface AppUrlOpenEvent {
  url: string
}

export type AppUrlOpenError =
  | { kind: 'no-pathname-available'; error: { handler: () => void } }
  | { kind: 'no-brands-available' | 'no-token-available' | 'no-token-valid' }
  | { kind: 'could-not-activate-account'; error: unknown }

/** Other apps answer through links too, such as a sign-in that ran in a browser: those have schemes of their own. */
const isWebLink = (url: string) => /^https?:/i.test(url)

/** Leads the links of the web application that open the app to their places in it. */
class AppUrlOpenService extends BaseService {
  readonly logName = 'AppUrlOpenService'

  private listener?: (event: AppUrlOpenEvent) => unknown
  private isListening = false
  /** Whose link is kept. One that came while nobody was signed in is for whoever comes next. */
  private keptFor?: number

  /** Follows the link that is kept, which may have waited for the sign-in. One that leads nowhere is forgotten, too. */
  async followKeptLink(updateLoading?: UpdateLoading): Promise<void> {
    const path = statusManager.getAppUrlOpenRouterPath().value
    if (!path || !statusManager.isAccountDefined()) return
    const visit = new Visit()
    try {
      if ((this.keptFor ?? visit.userId) === visit.userId)
        await this.checkBrandAndRedirect(path, statusManager.getAppUrlOpenBlogId().value, updateLoading)
    } finally {
      // Meanwhile the session may have ended, or a newer link have come.
      if (visit.isSignedIn() && path === statusManager.getAppUrlOpenRouterPath().value) {
        statusManager.setAppUrlOpenRouterPath(null)
        statusManager.setAppUrlOpenBlogId(null)
      }
    }
  }

  /** From now on every link goes to this listener alone. */
  async init(listener: (event: AppUrlOpenEvent) => unknown): Promise<void> {
    this.listener = listener
    if (this.isListening) return
    this.isListening = true
    try {
      await onAppUrlOpen(url => isWebLink(url) && this.listener?.({ url }))
    } catch (error) {
      this.isListening = false
      logger.error('Links will not reach the app', error)
    }
  }

  /** For a signed-in user, who may prefer the post that they are writing to the link. */
  async redirectEvent(event: AppUrlOpenEvent, updateLoading?: UpdateLoading): Promise<void> {
    // The sign-in's page, which listens from then on, may not have come in yet.
    if (!statusManager.isAccountDefined()) return this.activateUser(event, updateLoading)
    const visit = new Visit()
    const link = new URL(event.url)
    if (hasUnsavedWork()) {
      await updateLoading?.(false)
      // The end of the session closes the question as well: the link then waits, like the post.
      if (!(await this.mayLeave()) && statusManager.isAccountDefined()) return
      await updateLoading?.(true)
    }
    await this.clearModals()
    if (link.pathname === ACTIVATION_PATH) {
      await updateLoading?.(false)
      return this.activateUser(event)
    }
    // Kept until it has been followed: the first request may show that the session has ended.
    statusManager.setAppUrlOpenRouterPath(this.mapPathnameKindToRouterPath(link.pathname, event.url))
    this.keptFor = visit.userId
    statusManager.setAppUrlOpenBlogId(link.searchParams.get('blogId'))
    await this.followKeptLink(updateLoading)
  }

  /** While nobody is signed in. A link into the tabs waits for the next sign-in. */
  async activateUser(event: AppUrlOpenEvent, updateLoading?: UpdateLoading): Promise<void> {
    const link = new URL(event.url)
    await this.clearModals()
    await updateLoading?.(false)
    if (link.pathname === ACTIVATION_PATH) return this.followActivationLink(link.searchParams)

    statusManager.setAppUrlOpenRouterPath(this.mapPathnameKindToRouterPath(link.pathname, event.url))
    // Without a brand, that of the link before it stays, unless that link waits for a certain user.
    const blogId = link.searchParams.get('blogId')
    if (blogId || this.keptFor) statusManager.setAppUrlOpenBlogId(blogId)
    this.keptFor = undefined
  }

  mapPathnameKindToRouterPath(pathname: string, url: string): string {
    const path = ROUTER_PATHS[pathname]
    if (path) return path
    const handler = () => void openInBrowser(url)
    throw { kind: 'no-pathname-available', error: { handler } } satisfies AppUrlOpenError
  }

  /** Android would hand the pages that the app has too back to it: they open in a browser over the app. */
  openOutside(url: string): Promise<void> {
    const { origin, pathname } = new URL(url)
    const opensApp = pathname === ACTIVATION_PATH || pathname in ROUTER_PATHS
    const comesBack = isAndroid() && opensApp && `${origin}/` === buildSettings.webAppOrigin
    return comesBack ? openOverApp(url) : openInBrowser(url)
  }

  /** Without an id the account's first brand is meant. */
  async checkBrandAndRedirect(path: string, blogId?: string | null, updateLoading?: UpdateLoading) {
    await this.clearModals()
    // The session may have ended while they closed.
    if (!statusManager.isAccountDefined()) return
    const brands = statusManager.getCurrentAccountBrands() ?? []
    const brand = blogId ? brands.find(({ id }) => id === parseInt(blogId)) : brands[0]
    if (!brand) throw { kind: 'no-brands-available' } satisfies AppUrlOpenError

    const visit = new Visit()
    try {
      if (!(await accountService.switchBrand(statusManager.getCurrentAccount().value, brand))) return
    } catch (error) {
      if (await visit.outlastsFailure()) throw error
      return
    }
    // Until the step is taken, the page that is left loads the new brand and may even open something for it.
    void updateLoading?.(false)
    await push(path)
  }

  /** Answers with the next screen. */
  async getPathAndActivateAccount(token: string, recovery: boolean, user: User): Promise<string> {
    if (recovery || user.changePasswordRequired) {
      statusManager.setAppUrlOpenTokenUser(token)
      statusManager.setAppUrlOpenEnabledUser(recovery ? null : true)
      return '/login/recovery-password'
    }
    try {
      await userService.updateUserBearer(token, { enabled: true })
    } catch (error) {
      throw { kind: 'could-not-activate-account', error } satisfies AppUrlOpenError
    }
    void openAlert(
      t('login.recoveryPassword.activateUserAlert.title'),
      '',
      t('login.recoveryPassword.activateUserAlert.message'),
    )
    return '/login/userpass'
  }

  clearModals() {
    return closeAllOverlays()
  }

  /** An earlier link's question may lie below what was opened since: it goes, and this one comes on top. */
  private async mayLeave() {
    if (pendingQuestion()) await closeAllOpenAlerts()
    return confirmLeaving()
  }

  private async followActivationLink(query: URLSearchParams) {
    accountService.logout()
    const token = query.get('token')
    if (!token) throw { kind: 'no-token-available' } satisfies AppUrlOpenError
    const user = await userService.getUserBearer(token).catch((error: unknown) => {
      // Without a refusal nobody knows whether the link is still good.
      throw mayHaveHappened(error) ? error : ({ kind: 'no-token-valid' } satisfies AppUrlOpenError)
    })
    await push(await this.getPathAndActivateAccount(token, query.get('recovery') === 'true', user))
  }
}

export const appUrlOpenService = new AppUrlOpenService()
