/*
 * Holds the networks as frozen constants, together with ordered lists of them, a lookup by key and
 * builders of post addresses. Each constant passes through `entry`, and the lists and the map
 * refer to those same objects, so entries from different sources can be compared with ===. The map
 * is built from ALL_NETWORKS, hence a network left out of that list cannot be found by its key.
 */
import type { Network, NetworkKey } from '@/services/settings/brand/models'
import { networkSites } from '@/settings/build'

/** Frozen, an entry stays the same object inside observed records too: callers may compare entries. */
function entry(network: Network): Network {
  // Object.freeze is shallow, so the tags need a call of their own. An entry without tags, such as
  // WEB, passes undefined, which Object.freeze simply returns.
  Object.freeze(network.tags)
  // Vue makes proxies only for extensible objects, so a frozen entry read from a ref is the raw
  // object itself.
  return Object.freeze(network)
}

export const WEB = entry({
  key: 'web',
  name: 'Web / Blog',
  icon: 'logo-rss',
  color: 'web',
  // Callers have to allow for undefined, which this entry gives for every kind.
  connectionKey: () => undefined,
})

export const FACEBOOK = entry({
  key: 'facebook',
  name: 'Facebook',
  icon: 'logo-facebook',
  color: 'facebook',
  altColor: 'blue',
  connectionKey: () => 'facebook',
  tags: ['account', 'posts'],
})

export const INSTAGRAM = entry({
  key: 'instagram',
  name: 'Instagram',
  icon: 'logo-instagram',
  color: 'instagram',
  altColor: 'pink',
  connectionKey: () => 'instagram',
  tags: ['account', 'posts'],
})

export const TWITTER = entry({
  key: 'twitter',
  name: 'Twitter',
  icon: '/logo-x-twitter.svg',
  color: 'twitter',
  altColor: 'charcoal',
  connectionKey: () => 'twitter',
  tags: ['account', 'posts'],
})

export const LINKED_IN = entry({
  key: 'linkedin',
  name: 'LinkedIn',
  icon: 'logo-linkedin',
  color: 'linkedin',
  altColor: 'teal',
  connectionKey: () => 'linkedin',
  tags: ['account', 'posts'],
})

export const PINTEREST = entry({
  key: 'pinterest',
  name: 'Pinterest',
  icon: 'logo-pinterest',
  color: 'pinterest',
  altColor: 'yellow',
  connectionKey: () => 'pinterest',
  tags: ['posts'],
})

export const TIKTOK = entry({
  key: 'tiktok',
  name: 'TikTok',
  icon: 'logo-tiktok',
  color: 'tiktok',
  altColor: 'slate',
  // Only 'company' selects the business provider; 'personal' and a missing kind both give
  // 'tiktok'.
  connectionKey: kind => (kind === 'company' ? 'tiktokbusiness' : 'tiktok'),
  tags: ['posts'],
})

export const GOOGLE_MY_BUSINESS = entry({
  key: 'gmb',
  name: 'Google Business Profile',
  icon: '/logo-gmb.svg',
  color: 'gmb',
  altColor: 'green',
  connectionKey: () => 'gmb',
  tags: ['posts'],
})

export const YOUTUBE = entry({
  key: 'youtube',
  name: 'YouTube',
  icon: 'logo-youtube',
  color: 'youtube',
  altColor: 'red',
  connectionKey: () => 'youtube',
  tags: ['account', 'posts'],
})

export const TWITCH = entry({
  key: 'twitch',
  name: 'Twitch',
  icon: 'logo-twitch',
  color: 'twitch',
  altColor: 'purple',
  connectionKey: () => 'twitch',
  tags: ['account', 'posts'],
})

export const FACEBOOK_ADS = entry({
  key: 'facebookAds',
  name: 'Facebook Ads',
  icon: 'megaphone',
  color: 'facebook',
  altColor: 'blue',
  connectionKey: () => 'facebookAds',
  tags: ['ads'],
})

export const GOOGLE_ADS = entry({
  key: 'googleAds',
  name: 'Google Ads',
  icon: '/logo-google-ads.svg',
  color: 'google-ads',
  altColor: 'green',
  // Differs from the entry's own key: ALL_NETWORKS_MAP knows this network as 'googleAds', not as
  // 'adwords'.
  connectionKey: () => 'adwords',
  tags: ['ads'],
})

export const TIKTOK_ADS = entry({
  key: 'tiktokAds',
  name: 'TikTok Ads',
  icon: 'logo-tiktok',
  color: 'tiktok',
  altColor: 'slate',
  // All in lower case, unlike the entry's key 'tiktokAds', so the two cannot stand in for each
  // other.
  connectionKey: () => 'tiktokads',
  tags: ['ads'],
})

/** In the order in which a brand's connections are shown. */
export const ALL_NETWORKS: readonly Network[] = Object.freeze([
  WEB,
  FACEBOOK,
  INSTAGRAM,
  TWITTER,
  LINKED_IN,
  PINTEREST,
  TIKTOK,
  GOOGLE_MY_BUSINESS,
  YOUTUBE,
  TWITCH,
  FACEBOOK_ADS,
  GOOGLE_ADS,
  TIKTOK_ADS,
])

/**
 * The same array and not a copy: reordering ALL_NETWORKS also reorders the connections that are
 * sorted for analytics.
 */
export const ALL_NETWORKS_ANALYTICS = ALL_NETWORKS

/**
 * Has an order of its own, with LinkedIn last, so it cannot be replaced by a filter over
 * ALL_NETWORKS.
 */
export const ALL_NETWORKS_INBOX: readonly Network[] = Object.freeze([
  FACEBOOK,
  INSTAGRAM,
  TWITTER,
  TIKTOK,
  GOOGLE_MY_BUSINESS,
  YOUTUBE,
  LINKED_IN,
])

export const ALL_NETWORKS_SCHEDULER: readonly Network[] = Object.freeze([
  TWITTER,
  FACEBOOK,
  INSTAGRAM,
  LINKED_IN,
  GOOGLE_MY_BUSINESS,
  PINTEREST,
  TIKTOK,
  YOUTUBE,
])

/** Known keys always find their network; any other text finds nothing. */
interface NetworkMap extends Readonly<Record<NetworkKey, Network>> {
  /**
   * The signature promises a Network for any text. Unless noUncheckedIndexedAccess is on, the
   * compiler will not ask for a check, so test the result when the key is free text.
   */
  readonly [key: string]: Network
}

// Without a prototype, since callers look up parts of paths and a path may well say "constructor".
export const ALL_NETWORKS_MAP: NetworkMap = Object.freeze(
  Object.assign(Object.create(null), Object.fromEntries(ALL_NETWORKS.map(network => [network.key, network]))),
)

/** The address of a Facebook post, whose identifier mostly begins with its page's. */
export function resolveFacebookLink(identifier?: string | null, pageIdentifier?: string | null) {
  if (!identifier) return undefined
  const parts = identifier.split('_')
  // '123_456' gives page 123 and post 456, whatever page was passed in. A plain '456' takes the
  // passed page, and '1_2_3' gives page 1 and post 2.
  const [page, post] = parts.length > 1 ? parts : [pageIdentifier, identifier]
  // Without a page its segment goes together with the slash, so '456' alone ends in '/posts/456'
  // and not in '//posts/456'.
  return `${networkSites.facebook}${page ? `/${page}` : ''}/posts/${post}`
}

/** The address of a post on X, which finds the author by itself whatever name stands there. */
export function resolveTwitterLink(identifier?: string | null) {
  return identifier ? `${networkSites.twitter}/a/status/${identifier}` : undefined
}
