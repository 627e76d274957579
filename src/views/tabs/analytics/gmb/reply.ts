import { readonly, ref } from 'vue'
import { t } from '@/plugins/i18n'
import type { TableData } from '@/services/analytics/common/table/models'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { cancelButton, openAlert, openToast } from '@/utils/overlays/dialogs'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { askBeforeReload } from '@/utils/ui/reload-question'
import { confirmReplacing } from '@/views/helpers/replace-question'

/** Everything as it was at the tap: the current brand may be another one by the time the user saves. */
interface ReplyRequest {
  /** The list's own row, so that a change shows there, too. */
  row: TableData
  brandId: number
  /** Whether the user still looks at the review. */
  isShown: () => boolean
}

export const isAnswered = (row: TableData) => row.metrics.replied === 1

/**
 * What was typed and is neither saved nor given up, by user and review. The dialog opens with it the next time, even
 * after the end of a session.
 */
const drafts = new Map<string, string>()
askBeforeReload(() => [...drafts.values()].some(text => text.trim()))

const loading = ref(false)
export const replyIsLoading = readonly(loading)

function whileLoading<Result>(request: Promise<Result>) {
  loading.value = true
  return request.finally(() => (loading.value = false))
}

function fail(cause?: unknown): never {
  throw new Error(t('evolution.gmb.reviews.error'), { cause })
}

/** Asked for anew, since someone else may have changed it. */
async function currentAnswer(id: string, brandId: number) {
  const review = await whileLoading(gmbService.getReview(id, brandId))
  return review.id ? review.replyText : fail()
}

/** Sends an answer, or removes the one that is there. */
async function changeAnswer({ row, brandId }: ReplyRequest, id: string, message?: string) {
  const created = row.date?.getTime()
  await (
    message === undefined
      ? gmbService.removeReply(id, created, brandId)
      : gmbService.updateReply(id, created, message, brandId)
  ).catch(fail)
}

/** The list observes a row's own fields, not what lies within them. */
function markReplied(row: TableData, replied: boolean) {
  row.metrics = { ...row.metrics, replied: replied ? 1 : 0 }
}

function openReplyAlert(row: TableData, value: string | undefined, onTyped: (text: string) => void) {
  return openAlert(
    t('evolution.gmb.reviews.list.replyTo', { name: row.title ?? '' }),
    '',
    '',
    [
      ...(isAnswered(row) ? [{ text: t('common.actions.remove'), role: 'destructive' }] : []),
      cancelButton(),
      { text: t('common.actions.save'), role: 'confirm' },
    ],
    true,
    [
      {
        type: 'textarea',
        name: 'message',
        placeholder: t('common.actions.reply'),
        value,
        attributes: {
          rows: 6,
          onInput: (event: Event) => onTyped((event.target as HTMLTextAreaElement).value),
        },
      },
    ],
  )
}

/** Whether the answer was saved or removed. */
async function askAndReply(request: ReplyRequest): Promise<boolean> {
  const { row, brandId, isShown } = request
  const visit = new Visit()
  const id = row.id ? String(row.id) : fail()
  const draft = `${statusManager.getCurrentAccount().value.id} ${id}`
  const answer = isAnswered(row) ? await currentAnswer(id, brandId) : undefined
  if (!isShown()) return false

  const offered = drafts.get(draft) ?? answer
  const { role, data } = await openReplyAlert(row, offered, text => drafts.set(draft, text))
  // A tap beside the dialog, or the back key, is too easily an accident to throw a text away.
  if (!role || role === 'backdrop' || !visit.isSignedIn()) return false

  const message = data?.values?.message ?? ''
  const saves = role === 'confirm' && message.trim() !== ''
  const changes = saves || role === 'destructive'
  if (changes) {
    // The user may not have seen the answer that is there by now. If the look-up fails, the change goes out all the same.
    const present = await currentAnswer(id, brandId).catch(() => undefined)
    visit.check()
    if (present && ![offered, answer, message].includes(present)) {
      markReplied(row, true)
      if (!saves) {
        drafts.delete(draft)
        return askAndReply(request)
      }
      if (!(await confirmReplacing(present, row.title))) return false
    }
    await whileLoading(changeAnswer(request, id, saves ? message : undefined))
    markReplied(row, saves)
  }
  drafts.delete(draft)
  return changes
}

/** One for the whole app: a review that is closed and opened again can't be answered while its answer is on its way. */
export const { run: editOrCreateReply } = useOperation(askAndReply, {
  onError: failure => openToast((failure as Error).message, 'danger'),
})
