import { onScopeDispose } from 'vue'
import { t } from '@/plugins/i18n'
import { openLoading } from '@/utils/overlays/dialogs'

/** What ends sooner needs no overlay: it would only flash, and its way in and out would make the user wait. */
const GRACE = 150

export type UpdateLoading = (show: boolean) => Promise<void>

/**
 * A screen's overlay as a switch, which the screen hands to what it runs: a longer step takes the overlay away
 * before it shows something of its own. It goes with its screen, which a sign-out or a link can close at any moment.
 */
export function useLoadingOverlay(textKey = 'common.status.loading', longest?: number): UpdateLoading {
  let timer: ReturnType<typeof setTimeout> | undefined
  let overlay: Promise<HTMLIonLoadingElement | undefined> | undefined

  async function updateLoading(show: boolean) {
    clearTimeout(timer)
    if (show) {
      timer = setTimeout(() => {
        // Work that succeeds under an overlay whose file didn't come is no failure.
        overlay ??= openLoading(`${t(textKey)}...`, longest).catch(() => undefined)
      }, GRACE)
    } else {
      const shown = overlay
      overlay = undefined
      await (await shown)?.dismiss()
    }
  }
  onScopeDispose(() => updateLoading(false))
  return updateLoading
}
