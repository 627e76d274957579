import { watch } from 'vue'
import { statusManager } from '@/services/StatusManager'
import { heedTaps, ignoreEarlyTaps, openOverlays } from '@/utils/overlays/overlay-shield'

type Overlay =
  | HTMLIonActionSheetElement
  | HTMLIonAlertElement
  | HTMLIonModalElement
  | HTMLIonPickerLegacyElement
  | HTMLIonPopoverElement

/** The modals that outlast a change of brand, with all that is asked in them. */
const lasting = new WeakSet<Element>()
export const letLast = (modal: Element) => lasting.add(modal)
export const isLastingOpen = () => openOverlays().some(overlay => lasting.has(overlay))

/** Also one that the user can't close. No button's handler runs. */
function dismiss(overlay: Overlay) {
  if ('canDismiss' in overlay) overlay.canDismiss = true
  return overlay.dismiss()
}

let closings = 0

async function close(overlays: Overlay[]) {
  closings++
  // What was on its way doesn't come in any more, so no tap has to wait for it.
  heedTaps()
  // They go from the topmost down, and none may be answered while it waits for its turn.
  for (const overlay of overlays) overlay.style.pointerEvents = 'none'
  for (const overlay of overlays.reverse()) await dismiss(overlay)
}

const closeAll = (kinds: string) => close(openOverlays().filter(overlay => overlay.matches(kinds)))

export const closeAllOpenModals = () => closeAll('ion-modal, ion-popover')
export const closeAllOpenAlerts = () => closeAll('ion-alert')
export const closeAllOpenActionSheets = () => closeAll('ion-action-sheet')
const closeAllOpenPickers = () => closeAll('ion-picker-legacy')

/** A loading overlay stays: it belongs to the work that goes on under it. */
export async function closeAllOverlays() {
  await Promise.all([
    closeAllOpenModals(),
    closeAllOpenAlerts(),
    closeAllOpenActionSheets(),
    closeAllOpenPickers(),
  ])
}

/**
 * Tells whether everything has been closed since: what was asked for before must then not come in any more. Only the
 * end of the session also keeps out what outlasts a change of brand: such a modal, and what was asked in one.
 */
export function watchClosing() {
  const before = closings
  const signOuts = statusManager.getSignOutCount()
  const wasLastingOpen = isLastingOpen()
  return (overlay?: Element) => {
    if (signOuts !== statusManager.getSignOutCount()) return true
    const lasts = (wasLastingOpen && isLastingOpen()) || (!!overlay && lasting.has(overlay))
    return closings !== before && !lasts
  }
}

/** For whoever opens an overlay, before anything is waited for. Gives what shows it, and tells whether it did. */
export function startOpening() {
  ignoreEarlyTaps()
  const isTooLate = watchClosing()
  return async function present(overlay: Overlay) {
    if (isTooLate()) {
      overlay.remove()
      return false
    }
    await overlay.present()
    if (isTooLate(overlay)) void dismiss(overlay)
    return true
  }
}

// However the user gets to another brand or to the sign-in, nothing that was asked before may act there.
const brand = statusManager.getCurrentBrand()
watch(
  () => statusManager.isBrandDefined() && brand.value.id,
  (_id, former) => {
    if (!former) return
    const open = openOverlays()
    // What lies above a loading overlay stays. The user couldn't tap meanwhile, so it wasn't asked for in the former
    // brand: it tells how earlier work ended.
    const lowest = open.findIndex(overlay => lasting.has(overlay) || overlay.matches('ion-loading'))
    void close(lowest < 0 ? open : open.slice(0, lowest))
  },
  { flush: 'sync' },
)
watch(statusManager.isAccountDefined, isSignedIn => isSignedIn || closeAllOverlays(), { flush: 'sync' })
