import { useEventListener } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { useModal } from '@/utils/overlays/modals'
import { confirmLeaving, useUnsavedWork } from '@/utils/overlays/useLeaveGuard'
import { askBeforeReload } from '@/utils/ui/reload-question'
import type { PostEditor } from './editor-context'

/**
 * The close button, Escape, the back key, a link that opens the app and a browser's reload ask before work is lost.
 * A swipe or a tap beside the editor does nothing.
 */
export function useLeaving({ canEditPost, busy, save, close }: PostEditor) {
  let asking = false

  async function leave() {
    if (asking || busy.labelKey || save.phase.value !== 'idle') return
    asking = true
    const leaves = !canEditPost || (await confirmLeaving())
    asking = false
    if (leaves) await close(save.changedDate())
  }

  // A save that has begun goes on after the editor has closed, so a link need not ask.
  useUnsavedWork(() => canEditPost && ['idle', 'checking'].includes(save.phase.value))

  const isAtStake = () => save.phase.value === 'saving' || (canEditPost && save.phase.value !== 'closing')
  onScopeDispose(askBeforeReload(isAtStake))

  useModal().guard(role => {
    if (role === 'backdrop') void leave()
    return false
  })

  // Ionic gives such a tap the same role as Escape and the back key.
  function ignoreTapBeside(event: Event) {
    if ((event.target as Element).querySelector('.post-editor')) event.stopPropagation()
  }
  useEventListener(document, 'ionBackdropTap', ignoreTapBeside, { capture: true })

  return leave
}
