import { shallowRef } from 'vue'
import type {
  HistoryState,
  RouteLocationNormalized,
  RouteLocationNormalizedLoaded,
  RouteLocationRaw,
  Router,
} from 'vue-router'
import { getLogger } from '@/plugins/logger'

const logger = getLogger('navigation')

type Guard = (route: RouteLocationNormalized) => string | undefined

let router: Router | undefined
let guard: Guard | undefined

/** Unset until the first navigation has been resolved. */
export const currentRoute = shallowRef<RouteLocationNormalizedLoaded>()

/** The target of the navigation under way. */
let pending: object | undefined
/** Whether the current route waits for its guard run. */
let unguarded = false

function settle(target: object) {
  // One that a newer navigation has overtaken ends, too.
  if (target !== pending) return
  pending = undefined
  if (unguarded) void guardCurrentRoute()
}

/**
 * Services and screens navigate through this leaf: the router itself knows every screen, and a module that
 * imported it would import them all.
 */
export function installNavigation(theRouter: Router, theGuard: Guard) {
  router = theRouter
  guard = theGuard
  router.beforeEach(to => {
    pending = to
  })
  router.afterEach((to, _from, failure) => {
    if (!failure) currentRoute.value = to
    settle(to)
  })
  router.onError((error, to) => {
    logger.error(`${to.fullPath} could not be opened`, error)
    settle(to)
  })
}

/**
 * Marks the navigation as under way at once. The router's own hook would do so only some microtasks later, and a run of
 * the guard in between would cancel it.
 */
async function navigate(how: 'push' | 'replace', target: RouteLocationRaw) {
  const started = (pending = {})
  try {
    return await router?.[how](target)
  } finally {
    settle(started)
  }
}

export const isNavigating = () => pending !== undefined

export async function replace(target: RouteLocationRaw) {
  await navigate('replace', target)
}

export async function push(target: RouteLocationRaw) {
  await navigate('push', target)
}

/** For a path from outside: whether its page is shown. Unlike `push`, it stays where the guard would lead away. */
export async function pushIfAllowed(path: string): Promise<boolean> {
  if (!router || endOf(path) !== path) return false
  return !(await navigate('push', path)) || currentRoute.value?.fullPath === path
}

/** Where the guard lets a step to that path end. */
function endOf(path: string): string {
  const fallback = guard?.(router!.resolve(path) as RouteLocationNormalized)
  return fallback ? endOf(fallback) : path
}

/** Whether a step back shows another page: from one before the sign-in the guard would only lead here again. */
export function canGoBack(): boolean {
  const { back } = history.state as HistoryState
  return typeof back === 'string' && endOf(back) !== currentRoute.value?.fullPath
}

/** Whether the guard would lead away from this route now. */
export const isRefused = (route?: RouteLocationNormalized) => Boolean(route && guard?.(route))

/** Leads away from the current route when the signed-in user may no longer see it. */
export async function guardCurrentRoute() {
  // The router would cancel a navigation under way in favour of the replacement, so the check waits until that ends.
  unguarded = pending !== undefined
  const route = currentRoute.value
  if (!route || unguarded) return
  const fallback = guard?.(route)
  if (fallback) await replace(fallback)
}
