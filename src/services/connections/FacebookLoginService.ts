import { admin } from '@/api/v1/AdminRepository'
import { type FacebookLoginResult, loginWithFacebook } from '@/platform/facebook-login'
import { t } from '@/plugins/i18n'
import { BaseService } from '@/services/BaseService'
import { diagnosisService } from '@/services/diagnosis/DiagnosisService'
import type { UserStatusRaw } from '@/services/settings/account/models'
import { statusManager } from '@/services/StatusManager'

const FACEBOOK_BASE_PERMISSIONS = [
  'email',
  'pages_show_list',
  'ads_read',
  'public_profile',
  'read_insights',
  'instagram_manage_insights',
  'business_management',
  'instagram_basic',
  'instagram_manage_comments',
  'ads_management',
  'instagram_content_publish',
  'instagram_manage_messages',
]

const FACEBOOK_PAGE_PERMISSIONS = [
  'pages_manage_ads',
  'pages_manage_metadata',
  'pages_read_engagement',
  'pages_read_user_content',
  'pages_manage_posts',
  'pages_manage_engagement',
  'pages_messaging',
  'groups_access_member_info',
  'publish_to_groups',
]

export interface SocialLoginResult {
  socialAuthResult?: {
    tokenData?: FacebookLoginResult['accessToken']
    recentlyDeniedPermissions?: string[]
    recentlyGrantedPermissions?: string[]
  }
  userStatusRaw?: UserStatusRaw
}

/** What may be told of a login: everything but its access token. */
const withoutToken = (login?: FacebookLoginResult) => login && { ...login, accessToken: undefined }

/** Apart from the connections service, which needs the account service: that one signs in through this. */
class FacebookLoginService extends BaseService {
  /** The operators follow a connection's steps under one name. */
  readonly logName = 'ConnectionsService'

  async authorizeFacebook() {
    const login = await loginWithFacebook([...FACEBOOK_BASE_PERMISSIONS, ...FACEBOOK_PAGE_PERMISSIONS], {
      blocked: t('errors.permissions.popup'),
      unavailable: t('errors.login.facebookNeedsPhone'),
    })
    this.report('debug', 'FacebookLogin.authorize', withoutToken(login))
    if (login?.isLimitedLogin) {
      // iOS asks only once, so trying again can't help.
      const why = t('errors.permissions.tracking.text', { network: 'Facebook' })
      throw new Error(`${why} ${t('errors.permissions.tracking.where')}`)
    }
    return login
  }

  /** Who signs in with Facebook. Without a token the user cancelled. */
  async loginFacebook(): Promise<SocialLoginResult> {
    const login = await this.authorizeFacebook()
    const result: SocialLoginResult = {}
    if (login) {
      const { accessToken: tokenData, recentlyDeniedPermissions, recentlyGrantedPermissions } = login
      result.socialAuthResult = { tokenData, recentlyDeniedPermissions, recentlyGrantedPermissions }
    }
    const token = login?.accessToken?.token
    if (token) {
      result.userStatusRaw = await this.call(() => admin.facebookAuth(token))
      this.report(
        'debug',
        'FacebookLogin.login',
        JSON.stringify({ ...result.userStatusRaw, token: undefined }),
      )
    }
    if (!result.userStatusRaw) this.report('error', 'FacebookLogin.login', withoutToken(login))
    return result
  }

  /** While nobody is signed in there's nobody whose steps could be followed. */
  private report(level: 'debug' | 'error', method: string, data: unknown) {
    if (statusManager.isAccountDefined()) diagnosisService.sendLogMessage(level, this, method, data)
  }
}

export const facebookLoginService = new FacebookLoginService()
