import type { BackButtonEvent } from '@ionic/vue'
import { isComposing } from '@/utils/input-method'

/** Taps count again after this many milliseconds, should what they wait for never come. */
const LONGEST_WAIT = 1000

let ignoredUntil = 0
/** Where the last tap that counted fell. */
let tappedOverlay: HTMLIonModalElement | null = null

window.addEventListener(
  'click',
  event => {
    // Ionic submits a form by a scripted click on a hidden button, which must get through.
    if (!event.isTrusted) return
    // A double tap can outlast the overlay that it closes, and must not choose what lies below at the same place.
    const isLeftOver = event.detail > 1 && tappedOverlay && !openOverlays().includes(tappedOverlay)
    if (!isLeftOver && performance.now() > ignoredUntil) {
      tappedOverlay = (event.target as Element).closest(OPEN_OVERLAYS)
      return
    }
    event.preventDefault()
    event.stopImmediatePropagation()
  },
  { capture: true },
)
export const heedTaps = () => {
  ignoredUntil = 0
}
window.addEventListener('willPresent', heedTaps)
window.addEventListener('popstate', heedTaps)

/**
 * For whoever opens an overlay or steps through the history: until the overlay covers the screen, or the browser has
 * taken the step, a second tap would open another one or lead a step too far, even out of the app.
 */
export const ignoreEarlyTaps = () => {
  ignoredUntil = performance.now() + LONGEST_WAIT
}

// Escape takes back what an input method is composing. Ionic would close the overlay around the field as well, and at a
// key that is held down one after the other.
window.addEventListener(
  'keydown',
  event => {
    if (event.key === 'Escape' && (isComposing(event) || event.repeat)) event.stopPropagation()
  },
  { capture: true },
)

/** Ionic marks an overlay that is closing only by this style. */
export const isClosing = (overlay: HTMLElement) => overlay.style.pointerEvents === 'none'

const OVERLAYS = ':is(ion-action-sheet, ion-alert, ion-loading, ion-modal, ion-picker-legacy, ion-popover)'
const CLOSING = "[style*='pointer-events: none']"
const OPEN_OVERLAYS = `${OVERLAYS}:not(.overlay-hidden, ${CLOSING})`

/** The topmost last. */
export const openOverlays = () => [...document.querySelectorAll<HTMLIonModalElement>(OPEN_OVERLAYS)]
export const topOverlay = () => openOverlays().at(-1)

/** The support chat's element stands beside the app, above all overlays: none of them covers it. */
const isInChat = (element: Element | null) =>
  !!element && !element.closest('ion-app') && !element.querySelector('ion-app')

// Ionic's own trap would take the focus out of the chat, too.
window.addEventListener(
  'focus',
  ({ target }) => {
    if (!(target instanceof Element)) return
    for (const overlay of document.querySelectorAll(OVERLAYS)) {
      overlay.classList.toggle('ion-disable-focus-trap', isInChat(target))
    }
  },
  { capture: true },
)

// The keys stay in the topmost overlay. Ionic leads a focus that leaves it to the first control there, or to what it
// takes for one: a row that only holds a switch, or a button on a hidden page. Then they would go on in what is covered.
window.addEventListener('focusin', ({ target, relatedTarget }) => {
  const top = topOverlay()
  if (!top || top.contains(document.activeElement) || isInChat(target as Element)) return
  // Into one that is still fading, Ionic would lead it back again and again.
  if (document.querySelector(OVERLAYS + CLOSING)) return
  // Ionic focuses an overlay once it has come in, though the user may have opened another one above it by then.
  const former = relatedTarget as HTMLElement | null
  if ((target as Element).matches(OPEN_OVERLAYS) && top.contains(former)) return former?.focus()
  const takesFocus = (element: HTMLElement) => {
    // Most of Ionic's components can't, only the button inside them.
    const control = element.shadowRoot?.querySelector<HTMLElement>('a, button') ?? element
    if (control.tabIndex >= 0) control.focus()
    return document.activeElement === element
  }
  const elements = [...top.querySelectorAll<HTMLElement>('*')]
  // Whoever went back from the first one comes to the last.
  if (elements.find(takesFocus) === former) elements.findLast(takesFocus)
})

window.addEventListener('willDismiss', ({ target }) => {
  // Ionic would put away the keyboard, though the alert may have led to the chat, where the user writes by now.
  if (isInChat(document.activeElement)) (target as HTMLIonAlertElement).keyboardClose = false
  // When an overlay closes while another is still fading, Ionic leaves the pages hidden from screen readers for good.
  if (document.querySelector(OPEN_OVERLAYS)) return
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden')
  document.body.classList.remove('backdrop-no-scroll')
})

/** In a modal with pages of its own, unless it shows the first. */
const innerBackButton = () =>
  topOverlay()?.querySelector<HTMLElement>('ion-nav > :not(:first-child):last-child ion-back-button')

/**
 * For every way back: the topmost overlay goes first, if it may, and a modal with pages of its own gives up one page
 * at a time. Answers whether any overlay covers the page.
 */
export function backInTopOverlay(): boolean {
  const top = topOverlay()
  const backButton = innerBackButton()
  if (backButton) backButton.click()
  else if (top?.backdropDismiss) void top.dismiss(undefined, 'backdrop')
  return !!top
}

// Ionic would close the whole modal, also from the chat above it.
document.body.addEventListener('keydown', event => {
  if (event.key !== 'Escape') return
  const isFromChat = isInChat(event.target as Element)
  const backButton = innerBackButton()
  if (isFromChat || backButton) event.stopPropagation()
  if (!isFromChat) backButton?.click()
})

/** Above Ionic's 100 for overlays, whose handler lets the key reach the page below one that can't be closed. */
const BACK_KEY_PRIORITY = 101

document.addEventListener('ionBackButton', event => {
  const { register } = (event as BackButtonEvent).detail
  register(BACK_KEY_PRIORITY, next => void (backInTopOverlay() || next()))
})
