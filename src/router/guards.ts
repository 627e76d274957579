/*
 * Decides whether a navigation may proceed and, if not, which path it must take instead.
 * `globalGuard` runs a target through an ordered list of checks, which read the path, the page's
 * meta and the current brand and permissions. The first refusal supplies the fallback, and the
 * router then guards that path in turn. So a fallback must pass the check that named it, or the
 * navigation would go round in circles.
 */
import type { RouteLocationNormalized } from 'vue-router'
import { getLogger } from '@/plugins/logger'
import { Permission } from '@/services/permissions/models'
import { isRecordAllowed } from '@/router/records'
import { getSchedulerConnectedNetworks } from '@/services/scheduler/scheduler.helpers'
import { getBrandSupportedConnectionsInAnalytics } from '@/services/settings/brand/helpers/brand.helpers'
import { ALL_NETWORKS_MAP } from '@/services/settings/brand/helpers/network.helpers'
import type { Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { splitFullPath } from '@/utils/url/urlutils'

const logger = getLogger('guards')

/**
 * Only the page's own rule reads `params`, so a caller may leave them out.
 */
type Target = Pick<RouteLocationNormalized, 'fullPath' | 'name' | 'meta'> &
  Partial<Pick<RouteLocationNormalized, 'params'>>

/**
 * The keys are path segments. A tab whose segment has no key here needs no permission, as with
 * settings.
 */
const TAB_PERMISSIONS = {
  analytics: Permission.ViewAnalytics,
  inbox: Permission.ViewInbox,
  scheduler: Permission.ViewPosts,
}

/** Whether the path leads below the tab's own screen. */
const isBelowTab = (tab: string, segments: string[]) => segments.includes(tab) && segments.at(-1) !== tab

/**
 * The first segment that is a key of the map wins: "/tabs/analytics/twitch/growth" gives Twitch,
 * "/tabs/analytics/summary/followers" gives nothing.
 */
export function getNetworkFromPath(fullPath: string): Network | undefined {
  return splitFullPath(fullPath)
    .map(segment => ALL_NETWORKS_MAP[segment])
    .find(network => network !== undefined)
}

/** A signed-in user stays inside the tabs, whatever the back button says. */
export const checkForcedTabsLeave = ({ fullPath, name }: Target) =>
  fullPath.includes('tabs') || name === 'WelcomeSlider'

export function checkNetworkAllowed({ fullPath }: Target) {
  // The tab's own screen passes even without connections, since it is also the fallback of this
  // check.
  if (!isBelowTab('analytics', splitFullPath(fullPath))) return true
  // This holds for pages that name no network, too: "/tabs/analytics/list-reports" is refused when
  // the brand has nothing to analyse.
  if (!getBrandSupportedConnectionsInAnalytics(statusManager.getCurrentBrand().value).length) {
    logger.info('The brand has no connection that analytics supports')
    return false
  }
  const network = getNetworkFromPath(fullPath)
  if (!network || statusManager.getCurrentBrandNetworkConnection(network)) return true
  logger.info(`The brand has no connection to ${network.name}`)
  return false
}

export function checkNetworkKindAllowed({ fullPath, meta }: Target) {
  const network = getNetworkFromPath(fullPath)
  const { connections } = statusManager.getCurrentBrand().value
  // A page that asks for "page" is refused when the kinds are ["group"] and allowed when they are
  // ["page", "group"]. A path without a network matches no connection, so the list stays empty and
  // the check passes.
  const kinds = connections.filter(one => one.network.key === network?.key).map(({ kind }) => kind)
  // A brand just picked or restored has no kinds yet: its full record, a moment later, decides.
  return !meta.connectionKind || !kinds.length || kinds.some(kind => !kind || kind === meta.connectionKind)
}

/**
 * "/tabs/scheduler" stays open to a brand without networks; "/tabs/scheduler/day" needs at least
 * one.
 */
export const checkSchedulerNetworksAllowed = ({ fullPath }: Target) =>
  !isBelowTab('scheduler', splitFullPath(fullPath)) ||
  getSchedulerConnectedNetworks(statusManager.getCurrentBrand().value).length > 0

/**
 * Unlike the network checks, this one covers the tab's own screen as well as the pages below it.
 */
export function checkHasPermissionsViewTabs({ fullPath }: Target) {
  const segments = splitFullPath(fullPath)
  const tab = Object.entries(TAB_PERMISSIONS).find(([name]) => segments.includes(name))
  return !tab || hasPermissions(tab[1])
}

export const checkRouteRule = ({ meta, params }: Target) => isRecordAllowed(meta, params)

/** What only a menu knows has an address too, but nothing to show there. */
export const checkHasPage = ({ meta }: Target) => !meta.click && !meta.href

const parentPath = (fullPath: string) => `/${splitFullPath(fullPath).slice(0, -1).join('/')}`

/** In order: the first check that refuses names the way out. Each way out is checked again. */
const CHECKS = [
  { name: 'checkForcedTabsLeave', allows: checkForcedTabsLeave, fallback: () => '/tabs/analytics' },
  { name: 'checkNetworkAllowed', allows: checkNetworkAllowed, fallback: () => '/tabs/analytics' },
  { name: 'checkNetworkKindAllowed', allows: checkNetworkKindAllowed, fallback: () => '/tabs/analytics' },
  {
    name: 'checkSchedulerNetworksAllowed',
    allows: checkSchedulerNetworksAllowed,
    fallback: () => '/tabs/scheduler',
  },
  {
    name: 'checkHasPermissionsViewTabs',
    allows: checkHasPermissionsViewTabs,
    // Settings needs no tab permission. The analytics tab would not do here: a role without that
    // permission would be sent back to it again and again.
    fallback: () => '/tabs/settings',
  },
  { name: 'checkRouteRule', allows: checkRouteRule, fallback: parentPath },
  { name: 'checkHasPage', allows: checkHasPage, fallback: parentPath },
]

/** Where a navigation must go instead, or nothing when it may proceed. */
export function globalGuard(target: Target): string | undefined {
  // Before the sign-in nothing is refused; otherwise "/login" would lead to "/tabs/analytics".
  if (!statusManager.isAccountDefined()) return undefined
  const refused = CHECKS.find(check => !check.allows(target))
  if (!refused) return undefined
  const fallback = refused.fallback(target.fullPath)
  logger.info(`${refused.name} refused ${target.fullPath}, going to ${fallback}`)
  return fallback
}
