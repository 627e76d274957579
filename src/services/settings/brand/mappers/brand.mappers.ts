/*
 * Turns the service's raw brand into the app's Brand, either in full or as an entry of the list.
 * Both ways start from a record that says for each connector key whether it is connected;
 * getNetworkConnections filters it, resolves the keys to catalogue entries and sorts them. Only
 * the full way adds account details and authorizations.
 */
import { BRAND_NULL, byNetworkOrder } from '@/services/settings/brand/helpers/brand.helpers'
import {
  ALL_NETWORKS,
  ALL_NETWORKS_MAP,
  FACEBOOK,
  TIKTOK,
} from '@/services/settings/brand/helpers/network.helpers'
import type {
  Brand,
  ConnectionKind,
  NetworkConnection,
  PublicBlogLiteRaw,
  PublicBlogRaw,
} from '@/services/settings/brand/models'
import {
  getAuthorizations,
  getConnectedNetworks,
  getNetworks,
  isLinkedinPersonal,
  isTiktokBusiness,
} from '@/utils/model/brand'
import { withoutNulls } from '@/utils/model/nulls'
import { getConnectionDetails, type ConnectionDetails } from './connection-details.mappers'

type ByConnector<T> = Partial<Record<string, T>>

/** The accounts that the service reports under keys of their own. */
const SPLIT_NETWORKS: ByConnector<Pick<NetworkConnection, 'network' | 'kind'>> = {
  facebookPage: { network: FACEBOOK, kind: 'page' },
  facebookGroup: { network: FACEBOOK, kind: 'group' },
  tiktokBusiness: { network: TIKTOK, kind: 'company' },
}

/**
 * The catalogue comes first, then the split accounts. 'tiktok' takes its kind from `kinds`,
 * 'tiktokBusiness' brings 'company' along, and 'feedRss' is in neither, so it gives undefined and
 * the callers drop it.
 */
function resolveNetwork(key: string, kinds: ByConnector<ConnectionKind> = {}) {
  const network = ALL_NETWORKS_MAP[key]
  return network ? { network, kind: kinds[key] } : SPLIT_NETWORKS[key]
}

function getNetworkConnections(
  connected: Record<string, boolean>,
  kinds?: ByConnector<ConnectionKind>,
  details: ByConnector<ConnectionDetails> = {},
): NetworkConnection[] {
  // Key order matters where two keys share a network: the page and the group compare as equal, and
  // the stable sort leaves them in the order of the record.
  return Object.keys(connected)
    .filter(key => connected[key])
    .flatMap(key => {
      const resolved = resolveNetwork(key, kinds)
      // Details are found by the connector key and not by the network's, otherwise the Facebook
      // page and group would lose their separate accounts.
      return resolved ? [withoutNulls({ ...resolved, ...details[key] })] : []
    })
    .sort(byNetworkOrder(ALL_NETWORKS))
}

function mapPublicBlogRawToNetworkConnections(raw: PublicBlogRaw) {
  const kinds: ByConnector<ConnectionKind> = {
    linkedin: isLinkedinPersonal(raw) ? 'personal' : 'company',
    pinterest: raw.pinterestBusiness ? 'company' : 'personal',
    tiktok: isTiktokBusiness(raw) ? 'company' : 'personal',
  }
  return getNetworkConnections(getNetworks(raw), kinds, getConnectionDetails(raw))
}

/**
 * With neither kinds nor details, an ordinary key gives a connection that holds nothing but its
 * network.
 */
const mapPublicBlogLiteRawToNetworkConnections = (raw: PublicBlogLiteRaw) =>
  getNetworkConnections(getConnectedNetworks(raw))

function mapAuthorizations(raw: PublicBlogRaw): string[] {
  const authorized = Object.entries(getAuthorizations(raw)).filter(([, done]) => done)
  const networks = authorized.map(([key]) => resolveNetwork(key)?.network.key)
  // Several connector keys may lead to one network, so duplicates are removed after resolving and
  // the first place is kept.
  return [...new Set(networks.filter(key => key !== undefined))]
}

function mapBrand(
  raw: PublicBlogLiteRaw,
  connections: NetworkConnection[],
  fallbackTimezone?: string | null,
): Brand {
  // Number(null) would be 0 and look like an identifier, hence the test of raw.id before its
  // conversion; '42' becomes 42. The time zone uses ||, so an empty text also falls through to the
  // next choice.
  return withoutNulls({
    // The service writes some as texts.
    id: raw.id && Number(raw.id),
    name: raw.label,
    description: raw.description,
    logoUrl: raw.picture,
    shared: raw.isShared,
    ownerUsername: raw.ownerUsername,
    connections,
    timezone: raw.timezone || fallbackTimezone || BRAND_NULL.timezone,
    ownerUserId: raw.ownerUserId,
    role: raw.role,
    brandRole: raw.brandRole,
    isWhiteLabelOnlyRead: raw.isWhiteLabelOnlyRead,
  })
}

/** A brand in full. The fallback is the account's time zone. */
export const mapPublicBlogRawToBrand = (raw: PublicBlogRaw, fallbackTimezone?: string | null): Brand => ({
  ...mapBrand(raw, mapPublicBlogRawToNetworkConnections(raw), fallbackTimezone),
  authorizations: mapAuthorizations(raw),
})

/** An entry of the brand list, which tells the networks of a brand but nothing about its accounts there. */
export const mapPublicBlogLiteRawToBrand = (
  raw: PublicBlogLiteRaw,
  fallbackTimezone?: string | null,
): Brand => mapBrand(raw, mapPublicBlogLiteRawToNetworkConnections(raw), fallbackTimezone)
