import { onScopeDispose } from 'vue'
import { t } from '@/plugins/i18n'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'
import { useModal } from '@/utils/overlays/modals'

let question: Promise<boolean> | undefined

/** The answer of a user who is being asked whether to give changes up: nothing may save them until then. */
export const pendingQuestion = () => question

/** Whether the user gives their changes up. Only Accept says so, not a tap beside the question. */
export async function confirmLeaving(): Promise<boolean> {
  const own = openAlert(t('common.questions.areYouSure'), '', t('planner.planner.prompts.cancelPostShort'), [
    cancelButton(),
    { text: t('common.actions.accept'), role: 'destructive' },
  ]).then(({ role }) => role === 'destructive')
  question = own
  const leaves = await own
  if (question === own) question = undefined
  return leaves
}

const unsavedWork = new Set<() => boolean>()

/** For a modal whose work is too dear to go unasked when a link leads the user elsewhere. */
export function useUnsavedWork(isUnsaved: () => boolean) {
  unsavedWork.add(isUnsaved)
  onScopeDispose(() => unsavedWork.delete(isUnsaved))
}

export const hasUnsavedWork = () => [...unsavedWork].some(isUnsaved => isUnsaved())

/**
 * For a modal that holds the user's work: Escape, the back key, a swipe or a tap beside it ask first. Gives the
 * same way out for a close button.
 */
export function useLeaveGuard(hasChanges: () => boolean, confirm = confirmLeaving) {
  const { close, guard } = useModal()
  let asking = false

  async function ask() {
    asking = true
    const leaves = await confirm()
    asking = false
    if (leaves) await close()
  }

  function mayClose() {
    if (!hasChanges()) return true
    if (!asking) void ask()
    return false
  }

  // Ionic would hold every other closing of the modal, also that of a sign-out, while it waited for the answer.
  guard(mayClose)
  return () => mayClose() && close()
}
