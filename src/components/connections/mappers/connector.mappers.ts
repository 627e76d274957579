/*
 * Translates network keys and route paths into the names that the customer-data events carry, each
 * by a lookup in a table.
 */
import type { NetworkKey } from '@/services/settings/brand/models'

/**
 * A full `Record`, so a new `NetworkKey` doesn't compile until it has a name here.
 */
const EVENT_NAMES: Record<NetworkKey, string> = {
  web: 'Web',
  facebook: 'Facebook',
  instagram: 'Instagram',
  twitter: 'Twitter',
  linkedin: 'Linkedin',
  pinterest: 'Pinterest',
  tiktok: 'TikTok',
  gmb: 'Google Business Profile',
  youtube: 'Youtube',
  twitch: 'Twitch',
  facebookAds: 'Facebook Ads',
  googleAds: 'Google Ads',
  tiktokAds: 'TikTok Ads',
}

/** The network's name in the customer-data events. Facebook's pages and groups go by one. */
export const mapNetworkKeyToNetworkEvent = (key: NetworkKey) => EVENT_NAMES[key]

const FEATURE_GROUPS: Partial<Record<string, string>> = {
  '/tabs/analytics': 'Analytics',
  '/tabs/inbox': 'Inbox',
  '/tabs/scheduler': 'Planner',
  '/tabs/settings/brand': 'Settings',
}

/**
 * The path must match in full: '/tabs/inbox' gives 'Inbox', '/tabs/inbox/1' gives undefined.
 */
export const mapRouteHistoryToFeatureGroup = (path: string) => FEATURE_GROUPS[path]
