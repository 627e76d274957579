import { createWebHistory } from '@ionic/vue-router'
import type { RouterHistory } from 'vue-router'
import { closeTopOverlay } from '@/utils/ui/overlay-shield'

type Listener = Parameters<RouterHistory['listen']>[0]

/** Each outlet runs its page transitions one after the other: this one does nothing but wait for its turn. */
export const pageTransitions = () =>
  Promise.all(
    Array.from(document.querySelectorAll('ion-router-outlet'), outlet => outlet.commit(outlet, outlet)),
  )

/**
 * The browser's history, made to suit overlays and moving pages, of which a browser knows nothing. The framework
 * takes a page that has yet to leave for the one shown: a step back to it would change only the address.
 */
export function createHistory(): RouterHistory {
  const history = createWebHistory('/')
  const { go } = history
  const listeners = new Set<Listener>()
  /** The steps that the pages have yet to follow. */
  let ahead = 0

  history.listen(async (to, from, info) => {
    if (info.delta && closeTopOverlay()) return go(-info.delta, false)
    ahead += info.delta
    await pageTransitions()
    ahead -= info.delta
    // Unless another step has followed.
    if (history.location === to) for (const listener of listeners) listener(to, from, info)
  })

  return Object.assign(history, {
    // Whoever swipes back in a browser may get it from both, the browser and the framework.
    go: (delta: number, tells?: boolean) => void (delta !== ahead && go(delta - ahead, tells)),
    listen(listener: Listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  })
}
