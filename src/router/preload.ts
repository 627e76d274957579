import type { RouteRecordRaw } from 'vue-router'
import { loadOverlays } from '@/utils/ui/dialogs'

const idle = (work: () => void) =>
  'requestIdleCallback' in window ? requestIdleCallback(work, { timeout: 1000 }) : setTimeout(work, 50)

const screens = (routes: readonly RouteRecordRaw[]): (() => Promise<unknown>)[] =>
  routes.flatMap(({ component, meta, children = [] }) => [
    ...(typeof component === 'function' ? [component as () => Promise<unknown>] : []),
    ...(meta?.preload ? [meta.preload] : []),
    ...screens(children),
  ])

/**
 * Fetches every screen in idle steps once the first one stands: no tap waits for a download, and a lost
 * connection doesn't matter any more. What the user may see next comes first.
 */
export function preloadScreens(routes: readonly RouteRecordRaw[]) {
  const waiting = [loadOverlays, ...screens(routes)]
  const next = () => {
    // A failed fetch is tried again when the screen is opened.
    waiting
      .shift()?.()
      .catch(() => undefined)
      .finally(() => waiting.length && idle(next))
  }
  idle(next)
}
