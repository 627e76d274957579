import { shallowRef } from 'vue'
import type { RouteLocationNormalizedLoaded, RouteLocationRaw, Router } from 'vue-router'

type Guard = (route: RouteLocationNormalizedLoaded) => string | undefined

let router: Router | undefined
let guard: Guard | undefined

/** Unset until the first navigation has been resolved. */
export const currentRoute = shallowRef<RouteLocationNormalizedLoaded>()

let pending = 0

/**
 * Services and screens navigate through this leaf: the router itself knows every screen, and a module that
 * imported it would import them all.
 */
export function installNavigation(theRouter: Router, theGuard: Guard) {
  router = theRouter
  guard = theGuard
  router.beforeEach(() => {
    pending++
  })
  router.afterEach((to, _from, failure) => {
    pending = 0
    if (!failure) currentRoute.value = to
  })
}

export async function replace(target: RouteLocationRaw) {
  await router?.replace(target)
}

export async function push(target: RouteLocationRaw) {
  await router?.push(target)
}

export function back() {
  router?.back()
}

/** Leads away from the current route when the signed-in user may no longer see it. */
export async function guardCurrentRoute() {
  const route = currentRoute.value
  // A navigation under way has its own guard run, and a replacement now would cancel it.
  if (!route || pending) return
  const fallback = guard?.(route)
  if (fallback) await replace(fallback)
}
