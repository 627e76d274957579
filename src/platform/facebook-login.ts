import type { SocialLoginPlugin } from '@capgo/capacitor-social-login'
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

/** By its types only: the package itself brings the browser forms of seven other providers along. */
const SocialLogin = registerPlugin<SocialLoginPlugin>('SocialLogin')

/** The plug-in reports this on both platforms when the user closes the login. */
const CANCELLED = 'Login cancelled'

let initialized: Promise<void> | undefined

async function loginOnPhone(permissions: string[]): Promise<FacebookLoginResult | undefined> {
  const { appId = '', clientToken } = buildSettings.facebook
  initialized ??= SocialLogin.initialize({ facebook: { appId, clientToken } })
  await initialized.catch((error: unknown) => {
    initialized = undefined
    throw error
  })
  // Otherwise the user who signed in last on this phone would be taken without asking.
  await SocialLogin.logout({ provider: 'facebook' })
  try {
    const { result } = await SocialLogin.login({ provider: 'facebook', options: { permissions } })
    const { accessToken, isLimitedLogin } = result
    return {
      accessToken: accessToken ?? undefined,
      recentlyGrantedPermissions: accessToken?.permissions,
      isLimitedLogin,
    }
  } catch (error) {
    if ((error as Error).message === CANCELLED) return undefined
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

/** Nothing when the user closed the login. The texts tell the user of a browser why there's none. */
export async function loginWithFacebook(
  permissions: string[],
  texts: { blocked: string; unavailable: string },
): Promise<FacebookLoginResult | undefined> {
  if (isPhone()) return loginOnPhone(permissions)
  const { loginPage } = buildSettings.facebook
  if (!loginPage) throw new Error(texts.unavailable)
  return loginInWindow(loginPage, texts.blocked)
}
