/*
 * Merges the service's status and settings answers into one account record. Id and token come from
 * the status, the user name from the caller, the rest from the settings. Defaults are filled in
 * before the nulls are stripped, so those fields are present even when the service sends null.
 */
import type {
  Account,
  UserSettingsRaw,
  UserStatusRaw,
  WhiteLabelConfig,
  WhiteLabelSettingsRaw,
} from '@/services/settings/account/models'
import { withoutNulls } from '@/utils/model/nulls'

/**
 * Flags that are null or absent count as off, so a config is complete once it exists; without raw
 * settings the account has none.
 */
const mapWhiteLabelSettingsRawToWhiteLabelConfig = (raw: WhiteLabelSettingsRaw): WhiteLabelConfig => ({
  chatEnabled: !!raw.enabledChat,
  useReportTemplates: !!raw.enabledReportTemplates,
  integratorKey: raw.integratorKey ?? '',
  showAds: !!raw.showAdsMenu,
  showScheduler: !!raw.showPlannerMenu,
})

/** The signed-in user, still without subscription and brands. */
export const mapUserSettingsRawToAccount = (
  username: string,
  userStatusRaw: UserStatusRaw,
  userSettingsRaw: UserSettingsRaw,
): Account =>
  withoutNulls({
    id: userStatusRaw.userId,
    username,
    email: userSettingsRaw.mail,
    name: userSettingsRaw.name,
    lastName: userSettingsRaw.lastName,
    address: userSettingsRaw.address,
    company: userSettingsRaw.company,
    country: userSettingsRaw.country,
    apiPrivateToken: userStatusRaw.token,
    defaultLanguage: userSettingsRaw.language,
    marketingNotifications: userSettingsRaw.marketingNotifications ?? true,
    timezone: userSettingsRaw.timezone,
    vendasta: userSettingsRaw.vendastaUser,
    whiteLabel: userSettingsRaw.sharedWithUser ?? false,
    whiteLabelConfig:
      userSettingsRaw.whiteLabelSettings &&
      mapWhiteLabelSettingsRawToWhiteLabelConfig(userSettingsRaw.whiteLabelSettings),
    betaAccess: userSettingsRaw.beta ?? false,
  })
