import type { FacebookLoginOptions, SocialLoginPlugin } from '@capgo/capacitor-social-login'
import { registerPlugin } from '@capacitor/core'
import { buildSettings } from '@/settings/build'
import { isPhone } from './device'
import { openPopup } from './popup'

export interface FacebookLoginResult {
  /** Absent when the user closed the login, or Facebook gave none. */
  accessToken?: { token: string }
  recentlyGrantedPermissions?: string[]
  recentlyDeniedPermissions?: string[]
  /** On iOS without the consent to tracking Facebook lets the user log in, and then withholds the token. */
  isLimitedLogin?: boolean
}

/** The package's own registration brings the browser forms of seven other providers along. */
const SocialLogin = registerPlugin<SocialLoginPlugin>('SocialLogin', {
  async web() {
    const { FacebookSocialLogin } = await import('@capgo/capacitor-social-login/dist/esm/facebook-provider')
    const facebook = new FacebookSocialLogin()
    return {
      initialize: ({ facebook: { appId } }: { facebook: { appId: string } }) => facebook.initialize(appId),
      login: ({ options }: { options: FacebookLoginOptions }) => facebook.login(options),
    }
  },
})

/** The plug-in reports this everywhere when the user closes the login. */
const CANCELLED = 'USER_CANCELLED'

/** Tell the user of a browser why the login can't be shown. */
interface Texts {
  blocked: string
  unavailable: string
}

let initialized: Promise<void> | undefined

async function initialize() {
  const { appId = '', clientToken } = buildSettings.facebook
  initialized ??= SocialLogin.initialize({ facebook: { appId, clientToken } })
  await initialized.catch((error: unknown) => {
    initialized = undefined
    throw error
  })
}

/** For browsers, which open a window only right after a tap: Facebook's own script has to be there by then. */
export async function prepareFacebookLogin() {
  if (!isPhone() && buildSettings.facebook.appId) await initialize().catch(() => undefined)
}

/** Facebook's script opens the window itself, and never answers when the browser blocks that. */
function failWhenBlocked(text: string): Promise<never> {
  const { open } = window
  return new Promise((_resolve, reject) => {
    window.open = (...request) => {
      window.open = open
      const popup = window.open(...request)
      if (!popup) reject(new Error(text))
      return popup
    }
  })
}

async function loginThroughPlugin(
  permissions: string[],
  texts: Texts,
): Promise<FacebookLoginResult | undefined> {
  try {
    await initialize()
  } catch (error) {
    // Some browsers keep Facebook's script away.
    throw error instanceof Event ? new Error(texts.unavailable) : error
  }
  // Otherwise the user who signed in last on this phone would be taken without asking. In a browser Facebook asks by
  // itself, and a logout would sign the user out of its own pages, too.
  if (isPhone()) await SocialLogin.logout({ provider: 'facebook' })
  try {
    const login = SocialLogin.login({ provider: 'facebook', options: { permissions } })
    const { result } = await (isPhone() ? login : Promise.race([login, failWhenBlocked(texts.blocked)]))
    const { accessToken, isLimitedLogin } = result
    return {
      accessToken: accessToken ?? undefined,
      recentlyGrantedPermissions: accessToken?.permissions,
      isLimitedLogin,
    }
  } catch (error) {
    if ((error as { code?: string }).code === CANCELLED) return undefined
    throw error
  }
}

/** What the window that plays the provider posts to the app. */
export type FacebookLoginMessage = { source: 'facebook-login' } & (
  { result: FacebookLoginResult } | { cancelled: true } | { error: string }
)

/** A window plays the provider. Only that window, on its own address, may answer. */
function loginInWindow(page: string, whenBlocked: string): Promise<FacebookLoginResult | undefined> {
  const address = new URL(page, location.href)
  const { popup, ended } = openPopup(address, whenBlocked)

  return new Promise((resolve, reject) => {
    const receive = ({ source, origin, data }: MessageEvent<FacebookLoginMessage>) => {
      if (source !== popup || origin !== address.origin || data?.source !== 'facebook-login') return
      // A window that closed itself could be seen closed before its message arrives, and count as cancelled.
      popup.close()
      if ('error' in data) reject(new Error(data.error))
      else resolve('result' in data ? data.result : undefined)
    }
    window.addEventListener('message', receive)
    void ended.then(() => {
      window.removeEventListener('message', receive)
      resolve(undefined)
    })
  })
}

/** Nothing when the user closed the login. */
export async function loginWithFacebook(
  permissions: string[],
  texts: Texts,
): Promise<FacebookLoginResult | undefined> {
  const { appId, loginPage } = buildSettings.facebook
  if (!isPhone() && loginPage) return loginInWindow(loginPage, texts.blocked)
  if (!isPhone() && !appId) throw new Error(texts.unavailable)
  return loginThroughPlugin(permissions, texts)
}
