import type { HttpResponse } from '@/api/http'
import { admin } from '@/api/v1/AdminRepository'
import { user } from '@/api/v1/UserRepository'
import { BaseService } from '@/services/BaseService'
import { accountService } from '@/services/settings/account/AccountService'
import type { Account } from '@/services/settings/account/models'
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

  /** Whether an attempt has left open by which user name and password the account goes now. */
  private isIdentityUnsure = false

  /** The account's brands from before an attempt that may have made one which the user hasn't been led to. */
  private unsure?: { accountId: number; known: number[] }

  updateAccountBasicIdentification(name: string, surname: string, username: string) {
    const request = () => admin.updateAccountIdentification(name, surname, username)
    return this.change({ name, lastName: surname }, request)
  }

  /** For a new user name or password, which the service only takes right after a sign-in. */
  async updateAccountFullIdentification(
    name: string,
    surname: string,
    username: string,
    oldUsername: string,
    oldPassword: string,
    newPassword = '',
  ) {
    const account = statusManager.getCurrentAccount().value
    const takesNewPassword = async (byName: string) =>
      newPassword !== '' &&
      newPassword !== oldPassword &&
      accountService.loginWithUsernameAndPassword(byName, newPassword).then(
        () => true,
        () => false,
      )

    const presentName = this.isIdentityUnsure ? await this.askForUserName() : oldUsername
    const isPasswordNew = this.isIdentityUnsure && (await takesNewPassword(presentName))
    const password = isPasswordNew ? newPassword : oldPassword
    if (!isPasswordNew) await accountService.loginWithUsernameAndPassword(presentName, password)

    const request = () => admin.updateAccountIdentification(name, surname, username, newPassword, password)
    await this.callOnce<unknown>(request, async () => {
      this.isIdentityUnsure = true
      // The service takes the form whole or not at all, so one new thing proves the rest.
      return username === presentName
        ? takesNewPassword(username)
        : (await this.askForUserName()) === username
    })
    this.isIdentityUnsure = false
    Object.assign(account, { name, lastName: surname, username })
    // The next start and the next change sign in by the stored name.
    await stgLastUserName.set(username)
    await stgAuthData.update(data => (data?.userId === account.id ? { ...data, userName: username } : data))
  }

  private async askForUserName() {
    return (await this.call(() => admin.userStatus())).username ?? ''
  }

  /** Without a language or a time zone the account keeps its own. */
  updateAccountSettings(
    language: string | undefined,
    timezone: string | undefined,
    marketingNotifications: boolean,
  ) {
    const request = () =>
      admin.updateAccountSettings(language || undefined, timezone || undefined, marketingNotifications)
    return this.change(
      {
        ...(language && { defaultLanguage: language }),
        ...(timezone && { timezone }),
        marketingNotifications,
      },
      request,
    )
  }

  private async change(fields: Partial<Account>, request: () => Promise<HttpResponse>) {
    // Whoever signs out meanwhile leaves this record behind.
    const account = statusManager.getCurrentAccount().value
    await this.callChange(request, fields, async () => {
      const { language: defaultLanguage, ...others } = await this.call(() => user.user())
      return { defaultLanguage, ...others } as Partial<Account>
    }).catch(this.throwServiceError)
    Object.assign(account, fields)
  }

  /** The caller signs out afterwards. */
  async deleteAccount(reason = '') {
    // Any request for an account that is gone all the same signs its user out, so that no failure is told.
    const signOutIfGone = async () => void (await this.call(() => admin.userStatus()))
    await this.callOnce<unknown>(() => admin.deleteAccount(reason), signOutIfGone)
  }

  /**
   * The new brand becomes current unless the user has gone to another meanwhile: answers which. After a failure, at
   * once and before the next try, the list tells whether it was made: otherwise the user adds a second.
   */
  async addBrand(): Promise<boolean> {
    const visit = new Visit()
    const account = statusManager.getCurrentAccount().value
    const unsure = this.unsure?.accountId === account.id ? this.unsure : undefined
    const known = unsure?.known ?? account.brands?.map(({ id }) => id) ?? []
    const findAdded = async () => {
      await accountService.loadAccountBrands(account)
      return account.brands?.find(brand => !brand.shared && !known.includes(brand.id))
    }

    let added: { id: number } | undefined = unsure && (await findAdded())
    visit.check()
    this.unsure = { accountId: account.id, known }
    added ??= await this.callOnce<{ id: number }>(() => admin.addBrand(), findAdded)
    await accountService.loadAccountBrands(account, visit.isInBrand() ? added.id : undefined)
    this.unsure = undefined
    return currentBrandId() === added.id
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
