import { createEventHook } from '@vueuse/core'
import { t } from '@/plugins/i18n'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import { currentBrandId } from '@/services/StatusManager'
import { openAlert } from '@/utils/overlays/dialogs'
import { lazyModal } from '@/utils/overlays/modals'
import type { EditorInputs } from './form'

const editorModal = lazyModal<Date, { inputs: EditorInputs }>(() => import('./PostDetailModal.vue'))

export const preloadPostDetailModal = editorModal.preload

/** A post that began in another app has no opener in the planner that would show it. */
export const sharedPostSaved = createEventHook<Date>()

/**
 * The one way into the post editor, for the current brand. Completes when it has closed. After a save, a copy or a
 * deletion the handler gets the post's date; when the user just left, it isn't called.
 */
export async function openPostDetailModal(inputs: EditorInputs, handler?: (date: Date) => unknown) {
  if (!inputs.post && !inputs.form && !hasPermissions(Permission.PublishPosts)) {
    await openAlert(
      t('planner.planner.labels.notSupportedApprovalFlowPost.title'),
      '',
      t('planner.planner.labels.notSupportedApprovalFlowPost.message'),
    )
    return
  }
  const brandId = inputs.brand?.id ?? currentBrandId()
  const result = await editorModal.open({ inputs }, { canDismiss: false, takesKeys: !inputs.form })
  // A post that came back may belong to another brand than the planner behind it.
  if (result && brandId === currentBrandId()) handler?.(result)
}
