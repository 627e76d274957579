import { t } from '@/plugins/i18n'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'

/**
 * Whether an answer to a review may take the place of one that has come meanwhile. By now the user may look at something
 * else, so the question tells whose review it is.
 */
export async function confirmReplacing(answer: string, reviewer = '') {
  const text = (key: string) => t(`inbox.chat.prompts.replaceReviewComment.${key}`)
  const { role } = await openAlert(
    text('title'),
    reviewer,
    [text('message'), '', answer],
    [cancelButton(), { text: t('common.actions.accept'), role: 'destructive' }],
  )
  return role === 'destructive'
}
