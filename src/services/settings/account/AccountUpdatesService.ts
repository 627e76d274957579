import type { HttpResponse } from '@/api/http'
import { admin } from '@/api/v1/AdminRepository'
import { BaseService } from '@/services/BaseService'
import { accountService } from '@/services/settings/account/AccountService'
import { mapUserSettingsRawToAccount } from '@/services/settings/account/mappers/account.mappers'
import type { Account } from '@/services/settings/account/models'
import type { PublicBlogLiteRaw } from '@/services/settings/brand/models'
import { currentBrandId, statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { stgAuthData, stgLastUserName } from '@/store/StorageManager'

export interface TimezoneOption {
  text: string
  value: string
}

/** What users change about their account, and what they ask for before they have one. */
class AccountUpdatesService extends BaseService {
  readonly logName = 'AccountUpdatesService'

  /** The same for all users, so it outlives a sign-out. */
  private timezoneOptions?: Promise<TimezoneOption[]>

  /** Whether an attempt has left open which password the account has now. */
  private isPasswordUnsure = false

  /** Each account's brands from before an attempt that may have made one which the user hasn't been led to. */
  private readonly known = new Map<string, PublicBlogLiteRaw[]>()

  /** Without a name or a surname the account keeps its own. */
  updateAccountBasicIdentification(name: string | undefined, surname: string | undefined) {
    return this.change({ name, lastName: surname, username: undefined }, account =>
      admin.updateAccountIdentification(account.name, account.lastName, account.username),
    )
  }

  /** For a new user name or password, which the service only takes right after a sign-in. */
  async updateAccountFullIdentification(
    name: string | undefined,
    surname: string | undefined,
    username: string,
    oldUsername: string,
    oldPassword: string,
    newPassword = '',
  ) {
    const visit = new Visit()
    const account = statusManager.getCurrentAccount().value
    const takesNewPassword = async (byName: string) =>
      newPassword !== '' &&
      newPassword !== oldPassword &&
      accountService.loginWithUsernameAndPassword(byName, newPassword).then(
        () => true,
        () => false,
      )

    // Another window may have changed what this form leaves alone, the user name included.
    const present = await this.fetchAccount()
    visit.check()
    const presentName = present.username
    name ??= present.name
    surname ??= present.lastName
    if (username === oldUsername) username = presentName

    const isPasswordNew = this.isPasswordUnsure && (await takesNewPassword(presentName))
    const password = isPasswordNew ? newPassword : oldPassword
    if (!isPasswordNew) await accountService.loginWithUsernameAndPassword(presentName, password)

    const request = () => admin.updateAccountIdentification(name, surname, username, newPassword, password)
    await this.callOnce<unknown>(request, async () => {
      this.isPasswordUnsure = true
      // The service takes the form whole or not at all, so one new thing proves the rest.
      return username === presentName
        ? takesNewPassword(username)
        : (await this.fetchAccount()).username === username
    })
    this.isPasswordUnsure = false
    Object.assign(account, { name, lastName: surname, username })
    // The next start and the next change sign in by the stored name.
    await stgLastUserName.set(username)
    await stgAuthData.update(data => (data?.userId === account.id ? { ...data, userName: username } : data))
  }

  /** What isn't given stays as the account has it. */
  updateAccountSettings(
    language: string | undefined,
    timezone: string | undefined,
    marketingNotifications: boolean | undefined,
  ) {
    return this.change({ defaultLanguage: language, timezone, marketingNotifications }, account =>
      admin.updateAccountSettings(
        account.defaultLanguage || undefined,
        account.timezone || undefined,
        account.marketingNotifications,
      ),
    )
  }

  private async change<K extends keyof Account>(
    changes: { [P in K]: Account[P] | undefined },
    request: (fields: Pick<Account, K>) => Promise<HttpResponse>,
  ) {
    // Whoever signs out meanwhile leaves this record behind.
    const account = statusManager.getCurrentAccount().value
    const fields = await this.callChange(request, changes, this.fetchAccount).catch(this.throwServiceError)
    Object.assign(account, fields)
  }

  /** As the service has it now. The token that comes with it is stored at once, for all windows of the user. */
  private fetchAccount = async () => {
    const visit = new Visit()
    const { username } = statusManager.getCurrentAccount().value
    const [status, settings] = await accountService.fetchUser()
    const { token } = status
    if (token && visit.isSignedIn()) await stgAuthData.update(data => data && { ...data, userToken: token })
    return mapUserSettingsRawToAccount(status.username || username, status, settings)
  }

  /** The caller signs out afterwards. */
  async deleteAccount(reason = '') {
    // Any request for an account that is gone all the same signs its user out, so that no failure is told.
    const signOutIfGone = async () => void (await this.fetchAccount())
    await this.callOnce<unknown>(() => admin.deleteAccount(reason), signOutIfGone)
  }

  /**
   * The new brand becomes current unless the user has gone to another meanwhile: answers which. After a failure, at
   * once and before the next try, the list tells whether it was made: otherwise the user adds a second.
   */
  async addBrand(): Promise<boolean> {
    const visit = new Visit()
    const account = statusManager.getCurrentAccount().value
    const key = String(account.id)
    const listBrands = async () => (await this.call(() => admin.simpleBrands())) ?? []
    if (!this.unsettled.has(key)) this.known.set(key, await listBrands())
    visit.check()
    const isNew = ({ id, isShared }: PublicBlogLiteRaw) =>
      !isShared && !this.known.get(key)?.some(brand => brand.id === id)
    const findAdded = async () => (await listBrands()).find(isNew)

    const added = await this.callOnce<{ id: number }>(() => admin.addBrand(), findAdded, key)
    const id = Number(added.id)
    // Should the list fail to load, the next attempt leads to this brand in place of adding another.
    this.unsettled.add(key)
    await accountService.loadAccountBrands(account, visit.isInBrand() ? id : undefined)
    this.unsettled.delete(key)
    return currentBrandId() === id
  }

  async registerAccount(email: string, password: string) {
    await this.call(() => admin.registerAccount(email.trim(), password)).catch(this.throwServiceError)
  }

  async forgotPassword(email: string) {
    await this.call(() => admin.forgotPassword(email.trim())).catch(this.throwServiceError)
  }

  /** The values are the zones' names. */
  async getTimeZones() {
    return this.call(() => admin.timezones())
  }

  /** Asked for once; a failure or an empty answer is forgotten. */
  getTimezoneOptions(): Promise<TimezoneOption[]> {
    this.timezoneOptions ??= this.fetchTimezoneOptions().catch((error: unknown) => {
      this.timezoneOptions = undefined
      throw error
    })
    return this.timezoneOptions
  }

  private async fetchTimezoneOptions() {
    const zones = Object.values(await this.getTimeZones())
    if (!zones.length) this.timezoneOptions = undefined
    return zones.map(zone => ({ text: zone, value: zone }))
  }
}

export const accountUpdatesService = new AccountUpdatesService()
