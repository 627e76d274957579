/*
 * Describes the signed-in user twice: as the app holds it and as the service sends it. The raw
 * types allow null nearly everywhere, while the account leaves such fields out, so a mapper has to
 * stand between them.
 */
import type { Brand } from '@/services/settings/brand/models'
import type { Subscription, SubscriptionRaw } from '@/services/settings/common/models'

export interface WhiteLabelConfig {
  chatEnabled: boolean
  useReportTemplates: boolean
  integratorKey: string
  showAds: boolean
  showScheduler: boolean
}

export interface Account {
  id: number
  username: string
  email?: string
  name?: string
  lastName?: string
  address?: string
  company?: string
  country?: string
  apiPrivateToken: string
  defaultLanguage?: string
  marketingNotifications: boolean
  timezone?: string
  vendasta?: boolean
  /** A white-label end user. */
  whiteLabel: boolean
  betaAccess: boolean
  whiteLabelConfig?: WhiteLabelConfig
  subscription?: Subscription
  /** Absent until the brand list is loaded. */
  brands?: Brand[]
}

export interface UserStatusRaw {
  userId: number
  token: string
  /**
   * May be missing; an account refresh then keeps the name it already has.
   */
  username?: string | null
  /**
   * A code or a message means refusal, even though the request itself succeeded.
   */
  errorCode?: number | null
  errorMessage?: string | null
}

export interface WhiteLabelSettingsRaw {
  enabledChat?: boolean | null
  enabledReportTemplates?: boolean | null
  showAdsMenu?: boolean | null
  showPlannerMenu?: boolean | null
  integratorKey?: string | null
}

export interface UserSettingsRaw {
  mail?: string | null
  name?: string | null
  lastName?: string | null
  address?: string | null
  company?: string | null
  country?: string | null
  language?: string | null
  timezone?: string | null
  /**
   * Null or absent counts as consent.
   */
  marketingNotifications?: boolean | null
  beta?: boolean | null
  vendastaUser?: boolean | null
  /**
   * Becomes the account's whiteLabel flag.
   */
  sharedWithUser?: boolean | null
  whiteLabelSettings?: WhiteLabelSettingsRaw | null
  subscription?: SubscriptionRaw | null
}
