import type { HttpError } from '@/api/http'
import { admin } from '@/api/v1/AdminRepository'
import { user } from '@/api/v1/UserRepository'
import { userPropertiesRepository } from '@/api/v2/settings/users/UserPropertiesRepository'
import { type UserTokenRaw, userTokensRepository } from '@/api/v2/settings/users/UserTokensRepository'
import { getLogger } from '@/plugins/logger'
import { guardCurrentRoute, replace } from '@/router/navigation'
import { BaseService } from '@/services/BaseService'
import { facebookLoginService } from '@/services/connections/FacebookLoginService'
import { crispService } from '@/services/crisp/CrispService'
import type { ServiceError } from '@/services/errors/ServiceError'
import { clearSession, endsSession } from '@/services/forced-sign-out'
import { mapZonedTimeToDateTimeInfo } from '@/services/range/dateTimeInfo.mappers'
import { encryptToSHA256, generateVerifier } from '@/services/settings/account/helpers/account.helpers'
import {
  checkAccountError,
  type LoginError,
  mapAutoLoginError,
  mapLoginError,
} from '@/services/settings/account/login-errors'
import { mapUserSettingsRawToAccount } from '@/services/settings/account/mappers/account.mappers'
import type { Account, UserSettingsRaw, UserStatusRaw } from '@/services/settings/account/models'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import {
  mapPublicBlogLiteRawToBrand,
  mapPublicBlogRawToBrand,
} from '@/services/settings/brand/mappers/brand.mappers'
import type { Brand, PublicBlogLiteRaw } from '@/services/settings/brand/models'
import { mapUserSettingsRawToPlan } from '@/services/settings/common/mappers/plan.mapper'
import { mapSubscriptionRawToSubscription } from '@/services/settings/common/mappers/subscription.mappers'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import {
  stgAuthData,
  stgBlogId,
  stgBrandsHashtagsCache,
  stgBrandsSchedulerPostEditorConfig,
  stgBrandsSchedulerSectionBestHoursConfig,
  stgBrandsSchedulerSectionFilterConfig,
  stgLastUserName,
  stgRangeConfig,
} from '@/store/StorageManager'
import { afterStart } from '@/utils/idle'
import { readable } from '@/utils/readable'
import { getBrowserTimezone } from '@/utils/timezone'

const logger = getLogger('AccountService')

/** Where a user can sign in with an account of another network. */
const SOCIAL_PROVIDERS: Record<string, typeof facebookLoginService.loginFacebook> = {
  facebook: () => facebookLoginService.loginFacebook(),
}

/** False once the user has signed out: answers that arrive later must bring nothing back. */
const isSignedIn = ({ id }: Account) => statusManager.getCurrentAccount().value.id === id

/** Turns credentials into a signed-in user and back. */
class AccountService extends BaseService {
  readonly logName = 'AccountService'

  private newestLogin = 0
  private newestSwitch = 0

  async loginWithUsernameAndPassword(usernameOrEmail: string, password: string) {
    this.newestLogin++
    const visit = new Visit()
    const verifier = generateVerifier()
    const username = usernameOrEmail.trim()
    logger.info(`Login with username "${username}"...`)
    try {
      const challenge = await encryptToSHA256(verifier)
      const { data } = await this.call(() => userTokensRepository.search(username, password, challenge))
      await this.setUserData(data, username, visit)
    } catch (error) {
      const tuuid = (error as { response?: { data?: { detail?: { tuuid?: string } } } }).response?.data
        ?.detail?.tuuid
      if (tuuid) statusManager.setTwoFactorData({ verifier, tuuid, username })
      throw mapLoginError(error)
    }
  }

  async validateTwoFactorToken(code: string) {
    const visit = new Visit()
    const { verifier = '', tuuid = '', username = '' } = statusManager.getTwoFactorData().value ?? {}
    logger.info('Validating code')
    try {
      const { data } = await this.call(() => userTokensRepository.searchTotp(tuuid, code, verifier))
      await this.setUserData(data, username, visit)
    } catch (error) {
      throw mapLoginError(error)
    }
  }

  async loginWithSocial(network: string) {
    const own = ++this.newestLogin
    const visit = new Visit()
    logger.info(`Login with social: ${network}`)
    const result = await SOCIAL_PROVIDERS[network]?.().catch((error: unknown) => {
      throw mapLoginError(error)
    })
    // Whoever tired of waiting may have gone another way.
    if (!result?.socialAuthResult?.tokenData || own !== this.newestLogin)
      throw { kind: 'login-canceled-by-user' } satisfies LoginError
    const status = result.userStatusRaw
    if (!status) throw { kind: 'no-auth-data' } satisfies LoginError
    checkAccountError(status)
    await this.setUserData(status, status.username ?? '', visit)
  }

  /** Stores the credentials that sign-in obtained. The tab shell restores the account from them. */
  private async setUserData(data: UserTokenRaw | undefined, username: string, visit: Visit) {
    // A late answer would put them in place of the next user's.
    visit.check()
    if (data?.userId == null || !data.token || !username) {
      throw { kind: 'no-auth-data', error: { ...data, token: undefined, username } } satisfies LoginError
    }
    void stgLastUserName.set(username)
    await stgAuthData.set({ userId: data.userId, userName: username, userToken: data.token })
  }

  /** Whether an account was restored shows in the status manager. */
  async loginWithStorageAuthData() {
    logger.info('Login with storage auth data...')
    const loaded = await this.loadAccount().catch((error: unknown) => {
      throw mapAutoLoginError(error)
    })
    void stgBrandsHashtagsCache.clear()
    if (loaded) void this.recordLogin(statusManager.getCurrentAccount().value)
  }

  /** Not at once: the first look at the device's time zone takes a browser longer than drawing the tabs. */
  private async recordLogin(account: Account) {
    await afterStart()
    // A failure is logged by the call; nothing depends on this record.
    if (isSignedIn(account)) await this.updateLastLoginFromApp(account.id).catch(() => undefined)
  }

  async loadAccount(): Promise<boolean> {
    const visit = new Visit()
    logger.info('Loading account...')
    const authData = await stgAuthData.getReadable()
    if (!authData) {
      logger.info('Auth data not found in storage, cannot load account')
      return false
    }
    logger.info('Getting account data...')
    const [[status, settings], brands] = await Promise.all([
      this.fetchUser(),
      this.call(() => admin.simpleBrands()),
    ])
    // Another window may have stored a token meanwhile, which serves if none has come.
    const latest = await stgAuthData.getReadable()
    if (latest?.userId !== authData.userId || !visit.isSignedIn()) return false
    // The name may have been changed elsewhere, or by a request whose answer was lost.
    const username = status.username || latest.userName
    const token = status.token || latest.userToken
    const account = await this.processAccount(username, { ...status, token }, settings)
    await this.processBrands(account, brands)
    if (!isSignedIn(account)) return false

    const range = await stgRangeConfig.getReadable()
    if (range) {
      statusManager.setCurrentRangeConfig(range)
      // A shared brand's plan is still on its way; the brand's own follow-up checks against it.
      const brand = statusManager.getCurrentBrand().value
      if (!brand.shared || brand.ownerSubscription) statusManager.resetForbiddenRange()
    }
    this.handleCrispSession()
    return true
  }

  /** As the service has them now, with a new token that the caller has to store. */
  fetchUser() {
    return Promise.all([this.call(() => admin.userStatus()), this.call(() => user.user())])
  }

  async processAccount(username: string, status: UserStatusRaw, settings: UserSettingsRaw): Promise<Account> {
    const account = mapUserSettingsRawToAccount(username, status, settings)
    const subscription = mapSubscriptionRawToSubscription(settings.subscription)
    if (subscription) account.subscription = { ...subscription, plan: mapUserSettingsRawToPlan(settings) }
    await statusManager.setCurrentAccount(account)
    return account
  }

  /** The given brand, else the stored one, else the first of the list becomes current, in full. */
  async processBrands(account: Account, raws: PublicBlogLiteRaw[] | null, brandId?: number) {
    // Older versions stored it as the service wrote it, which may be as a text.
    const wanted = brandId ?? Number(await stgBlogId.getReadable())
    if (!isSignedIn(account)) return
    const brands = (raws ?? []).flatMap(readable(raw => mapPublicBlogLiteRawToBrand(raw, account.timezone)))
    statusManager.setCurrentAccountBrands(brands)
    const brand = brands.find(({ id }) => id === wanted) ?? brands[0]
    // The service refuses requests for a brand that the user lost, and would sign the user out.
    if (!brand) await stgBlogId.clear()
    // The current brand keeps its full record: the list's entry lacks its accounts, and the reload may fail.
    else if (brand.id !== statusManager.getCurrentBrand().value.id) statusManager.setCurrentBrand(brand)
    await this.reloadCurrentBrand(account)
  }

  async reloadCurrentBrand(account: Account): Promise<void> {
    const asked = statusManager.getCurrentBrand().value
    const raw = await this.call(() => admin.brand())
    const current = statusManager.getCurrentBrand().value
    // Another brand was picked meanwhile: this answer must not bring the old one back.
    if (current.id !== asked.id) return
    // A reload or a change has replaced the record: this answer may be from before.
    if (current !== asked) return this.reloadCurrentBrand(account)
    if (raw) {
      statusManager.setCurrentAccountBrand(mapPublicBlogRawToBrand(raw, account.timezone))
    } else {
      statusManager.setCurrentBrand(BRAND_NULL)
      await guardCurrentRoute()
    }
  }

  /**
   * The brand becomes current only once it has come in full: after a failure everything is as it was. False when
   * the user has signed out or chosen again meanwhile.
   */
  async switchBrand(account: Account, { id }: Brand): Promise<boolean> {
    const own = ++this.newestSwitch
    const brand = await this.fetchBrand(id, account.timezone).catch((error: Partial<HttpError>) => {
      if (error.response?.status !== 403 || !endsSession(error)) throw error
      // It was removed elsewhere, or is no longer shared.
      account.brands = account.brands?.filter(listed => listed.id !== id)
      throw { kind: 'no-brands-available', error } satisfies ServiceError
    })
    if (own !== this.newestSwitch || !isSignedIn(account)) return false
    statusManager.setCurrentAccountBrand(brand)
    return true
  }

  /** A brand in full, as the service has it this moment. It takes the given time zone if it has none. */
  async fetchBrand(id: number, timezone?: string) {
    const raw = await this.call(() => admin.brand(false, id))
    if (!raw) throw new Error(`The service has no brand ${id}`)
    return mapPublicBlogRawToBrand(raw, timezone)
  }

  async loadAccountBrands(account: Account, brandId?: number) {
    logger.info('Getting brands data...')
    const brands = await this.call(() => admin.simpleBrands())
    await this.processBrands(account, brands, brandId)
  }

  logout() {
    logger.info('Logout...')
    void clearSession()
    void stgBrandsHashtagsCache.clear()
    void stgBrandsSchedulerSectionBestHoursConfig.clear()
    void stgBrandsSchedulerSectionFilterConfig.clear()
    void stgBrandsSchedulerPostEditorConfig.clear()
    void replace('/login')
    crispService.reset()
  }

  async updateLastLoginFromApp(userId: number) {
    const { dateTime, timezone } = mapZonedTimeToDateTimeInfo(new Date(), getBrowserTimezone())
    const property = (value: string) => ({ type: 'String', value, description: '' }) as const
    await this.call(() =>
      userPropertiesRepository.updatePartial(
        userId,
        { lastLoginFromMobileApp: { dateTime: property(dateTime), timezone: property(timezone) } },
        ['lastLoginFromMobileApp'],
      ),
    )
  }

  /** Tells the support chat who is signed in, now or as soon as it has loaded. */
  handleCrispSession() {
    const account = statusManager.getCurrentAccount().value
    const brand = statusManager.getCurrentBrand().value
    const handOver = () => void (isSignedIn(account) && crispService.setSessionData(account, brand))
    if (statusManager.getCrispIsLoaded().value) handOver()
    else document.addEventListener('crispLoaded', handOver, { once: true })
  }
}

export const accountService = new AccountService()
