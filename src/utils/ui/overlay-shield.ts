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

/** One on its way out no longer counts. */
const OPEN_OVERLAYS =
  ':is(ion-action-sheet, ion-alert, ion-loading, ion-modal, ion-picker-legacy, ion-popover)' +
  ":not(.overlay-hidden, [style*='pointer-events: none'])"

/** For every way back: the topmost overlay goes first, if it may. Answers whether any covers the page. */
export function closeTopOverlay(): boolean {
  const top = [...document.querySelectorAll<HTMLIonModalElement>(OPEN_OVERLAYS)].at(-1)
  if (top?.backdropDismiss) void top.dismiss(undefined, 'backdrop')
  return !!top
}

/** Before the framework, which hands Android's back key to the page below an overlay that stays. */
const BACK_KEY_PRIORITY = 101

document.addEventListener('ionBackButton', event => {
  const { register } = (event as BackButtonEvent).detail
  register(BACK_KEY_PRIORITY, next => void (closeTopOverlay() || next()))
})
