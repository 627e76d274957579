import { formatISO } from 'date-fns'
import { type Ref, ref, watch } from 'vue'
import { getLogger } from '@/plugins/logger'
import { guardCurrentRoute } from '@/router/navigation'
import { AppStatus } from '@/services/AppStatus'
import type { InboxConversationsResult } from '@/services/inbox/models/Inbox'
import { getMappedPermissions } from '@/services/permissions/permissions.mappers'
import { hasPlanPermissions } from '@/services/permissions/plan-permissions.helpers'
import { type BrandPermissions, PlanPermission } from '@/services/permissions/models'
import { getDateRangeFromRangeConfig, RANGE_SHORTCUT_LAST_30_DAYS } from '@/services/range/RangeResolver'
import type { DateRange, RangeConfig, RangeShortcut } from '@/services/range/models'
import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import type { Account } from '@/services/settings/account/models'
import {
  BRAND_NULL,
  getBrandAuthorization,
  getBrandConnection,
} from '@/services/settings/brand/helpers/brand.helpers'
import type { Brand, ConnectionKind, Network } from '@/services/settings/brand/models'
import type { Plan, Subscription } from '@/services/settings/common/models'
import { stgAuthData, stgBlogId, stgRangeConfig } from '@/store/StorageManager'

const logger = getLogger('StatusManager')

export const DEFAULT_RANGE_SHORTCUT = RANGE_SHORTCUT_LAST_30_DAYS.key

interface Connections {
  loadLanguage: () => Promise<void>
  getBrandSubscription: (brandId: number) => Promise<Subscription | undefined>
}

const isDefined = (record: { id?: number }) => record.id != null && record.id !== -1

/**
 * The signed-in state. Every getter returns the observable cell itself: screens bind to it, and whoever must
 * act on a change watches it. Change a held record only through its cell, or nothing redraws.
 */
export class StatusManager extends AppStatus {
  private readonly accountRef = ref<Account>(ACCOUNT_NULL)
  private readonly brandRef = ref<Brand>(BRAND_NULL)
  private readonly rangeConfigRef = ref<RangeConfig>({ rangeShortcutKey: DEFAULT_RANGE_SHORTCUT })
  private readonly inboxConversationsRef = ref<InboxConversationsResult>({ result: [], errors: new Map() })
  private readonly catalogProductsRef = ref<Record<string, unknown[]>>({})

  private connections?: Connections
  private signOuts = 0

  constructor() {
    super()
    this.onReplaced(this.accountRef, (account, previous) => this.accountChanged(account, previous))
    this.onReplaced(this.brandRef, (brand, previous) => this.brandChanged(brand, previous))
    this.onReplaced(this.rangeConfigRef, (config, previous) => this.rangeChanged(config, previous))
    this.onReplaced(this.getCrispIsLoaded(), async loaded => {
      if (loaded) document.dispatchEvent(new Event('crispLoaded'))
    })
  }

  /** What the state's changes set off lies above this class, so start-up hands it over. */
  connect(connections: Connections) {
    this.connections = connections
  }

  getCurrentAccount = () => this.accountRef

  async setCurrentAccount(account: Account) {
    this.accountRef.value = account
    await this.connections?.loadLanguage()
  }

  getCurrentBrand = () => this.brandRef
  setCurrentBrand = (brand: Brand) => {
    // They hold private messages, which must not be seen in another brand or by the next user.
    if (brand.id !== this.brandRef.value.id) this.setInboxConversations({ result: [], errors: new Map() })
    this.brandRef.value = brand
  }

  getCurrentRangeConfig = () => this.rangeConfigRef
  setCurrentRangeConfig = (config: RangeConfig) => {
    this.rangeConfigRef.value = config
  }

  getInboxConversations = () => this.inboxConversationsRef
  setInboxConversations = (load: InboxConversationsResult) => {
    this.inboxConversationsRef.value = load
  }

  getCatalogProducts = () => this.catalogProductsRef

  setCatalogProducts(catalogId: string, products: unknown[]) {
    this.catalogProductsRef.value[catalogId] = products
  }

  /** Signs out in memory; the watchers then forget the stored brand and credentials. */
  cleanStatusData() {
    this.signOuts++
    this.setCurrentBrand(BRAND_NULL)
    void this.setCurrentAccount(ACCOUNT_NULL)
  }

  /** Tells one sign-in from the next, even of the same user. */
  getSignOutCount = () => this.signOuts

  isAccountDefined = () => isDefined(this.accountRef.value)
  isBrandDefined = () => isDefined(this.brandRef.value)

  getCurrentAccountBrands = () => this.accountRef.value.brands
  getCurrentAccountBrandsOwner = () => this.accountRef.value.brands?.filter(brand => !brand.shared)

  setCurrentAccountBrands(brands: Brand[]) {
    if (this.isAccountDefined()) this.accountRef.value.brands = brands
  }

  /** Puts a reloaded brand in place of its list entry and makes it current. */
  setCurrentAccountBrand(brand: Brand) {
    const brands = this.accountRef.value.brands
    if (!brands) return
    const index = brands.findIndex(({ id }) => id === brand.id)
    if (index >= 0) brands[index] = brand
    this.setCurrentBrand(brand)
  }

  hasBetaAccess = () => this.accountRef.value.betaAccess ?? false
  getCurrentAccountLanguage = () => this.accountRef.value.defaultLanguage

  getCurrentBrandNetworkConnection = (network?: Network, kind?: ConnectionKind) =>
    network && getBrandConnection(this.brandRef.value, network, kind)

  getCurrentBrandNetworkAuthorization = (network?: Network) =>
    network && getBrandAuthorization(this.brandRef.value, network)

  setCurrentRangeConfigFromDateRangeOrRangeShortcut(range?: DateRange, shortcut?: RangeShortcut) {
    if (shortcut) this.setCurrentRangeConfig({ rangeShortcutKey: shortcut.key })
    else if (range) {
      this.setCurrentRangeConfig({ fixedRange: { start: formatISO(range.start), end: formatISO(range.end) } })
    }
  }

  mappedPermissions(selectedBrand?: Brand): BrandPermissions {
    const account = this.accountRef.value
    const brand = selectedBrand ?? this.brandRef.value
    const config = account.whiteLabelConfig
    const isWhiteLabel = account.whiteLabel && !!config
    return getMappedPermissions({
      isAdmin: false,
      isBrandOwner: brand.ownerUserId === account.id || isWhiteLabel,
      rolePermissions: brand.brandRole?.actions,
      isReadOnly: brand.isWhiteLabelOnlyRead,
      isWhiteLabel,
      whiteLabelConfig: config && {
        enabledReportTemplates: config.useReportTemplates,
        showSupportChat: config.chatEnabled,
      },
    })
  }

  /** The plan that rules the current brand: a shared brand's owner's, else the user's own. */
  planEnabledFeatures(): Plan | undefined {
    const brand = this.brandRef.value
    const subscription =
      brand.shared && brand.ownerSubscription ? brand.ownerSubscription : this.accountRef.value.subscription
    return subscription?.plan
  }

  /** Back to the default range when the ruling plan's history doesn't reach as far as the chosen one. */
  resetForbiddenRange() {
    const config = this.rangeConfigRef.value
    // Replaced by its equal, it would make every screen load again.
    if (config.rangeShortcutKey === DEFAULT_RANGE_SHORTCUT) return
    const currentUsage = getDateRangeFromRangeConfig(config).start.getTime()
    const plan = this.planEnabledFeatures()
    if (!hasPlanPermissions(plan, PlanPermission.UseHistoryDataDays, { currentUsage })) {
      this.setCurrentRangeConfig({ rangeShortcutKey: DEFAULT_RANGE_SHORTCUT })
    }
  }

  /** A failed run ends there and is logged; nothing is tried again until the next change. */
  private onReplaced<T>(cell: Ref<T>, changed: (value: T, previous: T) => Promise<void>) {
    watch(cell, (value, previous) => {
      changed(value, previous).catch((error: unknown) => logger.error('A change was not followed up', error))
    })
  }

  private async accountChanged(account: Account, previous: Account) {
    logger.info(`Switching account from "${previous.username}" to "${account.username}"`)
    if (isDefined(account)) {
      await stgAuthData.set({
        userId: account.id,
        userName: account.username,
        userToken: account.apiPrivateToken,
      })
    } else {
      logger.info('Cleaning storage authentication data...')
      await stgAuthData.clear()
    }
  }

  private async brandChanged(brand: Brand, previous: Brand) {
    logger.info(`Switching brand from "${previous.name}" to "${brand.name}"`)
    if (isDefined(brand)) {
      // Requests take the brand from the store: nothing may come between the change and this write.
      await stgBlogId.set(brand.id)
      if (brand.shared && !brand.ownerSubscription) {
        // Without it the user's own plan rules. Range and page must be judged all the same.
        brand.ownerSubscription = await this.connections
          ?.getBrandSubscription(brand.id)
          .catch((error: unknown) => {
            logger.error("The plan of the brand's owner is unknown", error)
            return undefined
          })
      }
      // Its successor, often the same brand in full, may still wait for the plan that rules it.
      if (brand !== this.brandRef.value) return
      this.resetForbiddenRange()
    } else {
      await stgBlogId.clear()
    }
    await guardCurrentRoute()
  }

  private async rangeChanged(config: RangeConfig, previous: RangeConfig) {
    logger.info(`Switching range config from "${JSON.stringify(previous)}" to "${JSON.stringify(config)}"`)
    if (config.rangeShortcutKey === DEFAULT_RANGE_SHORTCUT) await stgRangeConfig.clear()
    else await stgRangeConfig.set(config)
  }
}

export const statusManager = new StatusManager()

export const currentBrandId = () => statusManager.getCurrentBrand().value.id
