import type { BackButtonEvent } from '@ionic/vue'

/** An overlay that takes longer isn't coming any more. */
const LONGEST_WAIT = 1000

let ignoredUntil = 0

window.addEventListener(
  'click',
  event => {
    // The framework sends a form by a click of its own.
    if (!event.isTrusted || performance.now() > ignoredUntil) return
    event.preventDefault()
    event.stopImmediatePropagation()
  },
  { capture: true },
)
window.addEventListener('willPresent', () => void (ignoredUntil = 0))

/** For whoever opens an overlay: until it covers the screen, a second tap would open another one. */
export const ignoreEarlyTaps = () => void (ignoredUntil = performance.now() + LONGEST_WAIT)

/** Below the overlays that the back key closes, above the pages. */
const BACK_KEY_PRIORITY = 50

// The framework hands Android's back key to the page when the overlay above it can't be dismissed.
document.addEventListener('ionBackButton', event => {
  const covered = document.querySelector(':is(ion-alert, ion-loading, ion-popover):not(.overlay-hidden)')
  if (covered) (event as BackButtonEvent).detail.register(BACK_KEY_PRIORITY, () => {})
})
