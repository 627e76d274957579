import { createWebHistory } from '@ionic/vue-router'
import type { RouterHistory } from 'vue-router'
import { backInTopOverlay, ignoreEarlyTaps } from '@/utils/overlays/overlay-shield'

type Listener = Parameters<RouterHistory['listen']>[0]

/**
 * Completes when the page transitions under way have ended. During one, Ionic takes the page that is leaving for
 * the one shown, so a navigation would change only the address. Each outlet runs its transitions one after the
 * other: this one, from a page to itself, does nothing but wait for its turn.
 */
export const pageTransitions = () =>
  Promise.all(
    Array.from(document.querySelectorAll('ion-router-outlet'), outlet => outlet.commit(outlet, outlet)),
  )

/**
 * The browser's history with two changes to its Back and Forward: while an overlay is open a step goes to that and
 * stays on the page, and the router hears of a step only once Ionic's running page transition has ended.
 */
export function createHistory(): RouterHistory {
  const history = createWebHistory('/')
  const { go } = history
  const listeners = new Set<Listener>()
  /** How many steps the browser has taken that the router hasn't been told of yet; negative ones lead back. */
  let ahead = 0

  history.listen(async (to, from, info) => {
    if (info.delta && backInTopOverlay()) return go(-info.delta, false)
    ahead += info.delta
    await pageTransitions()
    ahead -= info.delta
    // Of several quick steps the router needs only the last.
    if (history.location === to) for (const listener of listeners) listener(to, from, info)
  })

  return Object.assign(history, {
    // In Safari one swipe makes both the browser and Ionic go back: the step that is taken already doesn't count.
    go(delta: number, tells?: boolean) {
      if (delta === ahead) return
      ignoreEarlyTaps()
      go(delta - ahead, tells)
    },
    listen(listener: Listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  })
}
