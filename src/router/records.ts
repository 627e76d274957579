import type { RouteMeta, RouteParamsGeneric, RouteRecordRaw } from 'vue-router'
import type { Permission, PlanPermission } from '@/services/permissions/models'
import type { ConnectionKind, NetworkTag } from '@/services/settings/brand/models'
import { hasPermissions, hasPlanPermissions } from '@/services/permissions/current-permissions'

declare module 'vue-router' {
  /** What a page says about itself: menus, the guard and shortcut buttons all read it here. */
  interface RouteMeta {
    titleKey?: string
    /** Opens a new group in a menu, headed by the key's text; the empty text opens one without a heading. */
    sectionKey?: string
    icon?: string
    /** The page serves only this kind of connection to the network that its path names. */
    connectionKind?: ConnectionKind
    /** The connection's network must carry one of them for the page to be listed. */
    networkTags?: NetworkTag[]
    /** At most one of these three decides about access. */
    guard?: (params?: RouteParamsGeneric) => boolean
    planPermission?: PlanPermission
    permission?: Permission | Permission[]
    /** A menu entry without a page does something, or opens an outside address; its `components` is empty. */
    click?: () => unknown
    href?: (language: string) => string
    /** What else the entry needs, to be fetched along with the screens. */
    preload?: () => Promise<unknown>
    /** Never listed, but reachable. */
    ignore?: true
  }
}

export type { RouteMeta }

/** A page of the app, or an entry that exists only in a menu. */
export type RouteRecord = RouteRecordRaw & { name?: string }

/** A record's own rule about who may see it. */
export function isRecordAllowed(
  { guard, planPermission, permission }: RouteMeta,
  params?: RouteParamsGeneric,
): boolean {
  if (guard) return guard(params)
  if (planPermission) return hasPlanPermissions(planPermission)
  return !permission || hasPermissions(permission)
}
