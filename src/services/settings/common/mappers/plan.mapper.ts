/*
 * Translates the service's plan into the app's Plan, with the most restrictive value where a field
 * is missing, and finds that plan within the user's settings.
 */
import type { UserSettingsRaw } from '@/services/settings/account/models'
import type { Plan, SubscriptionPlanRaw } from '@/services/settings/common/models'

const NO_COMPETITORS = { facebook: 0, instagram: 0, twitch: 0, twitter: 0, youtube: 0 }

/**
 * The ?? defaults replace only null and undefined, so an explicit 0 or false stays. NO_COMPETITORS
 * is copied for each plan, since a change to one plan's limits would otherwise reach the others.
 */
export const mapSubscriptionPlanRawToPlan = (raw: SubscriptionPlanRaw): Plan => ({
  planId: String(raw.id ?? ''),
  whiteLabel: raw.whiteLabel ?? false,
  maxBrands: raw.profiles ?? 1,
  historyMaxDays: raw.historyMaxDays ?? undefined,
  downloadReport: raw.reportDownload ?? false,
  useReportTemplates: raw.reportTemplate ?? false,
  competitors: raw.influencers ?? false,
  competitorsRestrictions: raw.influencersRestrictions ?? { ...NO_COMPETITORS },
  shareBrands: raw.shareProfiles ?? false,
  maxPosts: raw.tweets ?? 0,
  isFree: String(raw.id).includes('FREE'),
  maxAICopiesByBrandPerMonth: raw.maxAICopiesByBrandPerMonth ?? 0,
  api: raw.apiEnabled ?? false,
  multipleBioboards: !!raw.instagramBioLink,
  lookerStudio: !!raw.datastudioConnectorGranted,
})

/** The plan of the user's own subscription, if there is one. */
export function mapUserSettingsRawToPlan(raw?: UserSettingsRaw | null): Plan | undefined {
  // Missing settings, subscription or plan all end in undefined, not in a plan made of defaults.
  const plan = raw?.subscription?.plan
  return plan ? mapSubscriptionPlanRawToPlan(plan) : undefined
}
