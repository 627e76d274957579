export interface Plan {
  planId: string
  whiteLabel: boolean
  maxBrands: number
  /** How many days back a range may start; absent or 0 means no limit. */
  historyMaxDays?: number
  downloadReport: boolean
  useReportTemplates: boolean
  competitors: boolean
  /** By network key: -1 means no limit, 0 or a missing network means none. */
  competitorsRestrictions: Record<string, number>
  shareBrands: boolean
  maxPosts: number
  isFree: boolean
  maxAICopiesByBrandPerMonth: number
  api: boolean
  multipleBioboards: boolean
  lookerStudio: boolean
}

export interface Subscription {
  creationTimestamp: unknown
  nextPaymentTimestamp?: unknown
  status: unknown
  plan?: Plan
}

export interface SubscriptionPlanRaw {
  id?: string | number | null
  whiteLabel?: boolean | null
  profiles?: number | null
  reportDownload?: boolean | null
  reportTemplate?: boolean | null
  historyMaxDays?: number | null
  influencers?: boolean | null
  influencersRestrictions?: Record<string, number> | null
  shareProfiles?: boolean | null
  tweets?: number | null
  maxAICopiesByBrandPerMonth?: number | null
  apiEnabled?: boolean | null
  instagramBioLink?: unknown
  datastudioConnectorGranted?: unknown
}

export interface SubscriptionRaw {
  created?: unknown
  nextPaymentDate?: unknown
  status?: unknown
  plan?: SubscriptionPlanRaw | null
}
