import { until } from '@vueuse/core'
import { onScopeDispose, readonly, ref, type Ref } from 'vue'
import { t } from '@/plugins/i18n'
import { getLogger } from '@/plugins/logger'
import { addPublishingTimeMargin, isDateAfterNow } from '@/services/scheduler/post.helpers'
import { Visit } from '@/services/Visit'
import { now } from '@/utils/date/date'
import { openConfirmation, openToast } from '@/utils/overlays/dialogs'
import { pendingQuestion } from '@/utils/overlays/useLeaveGuard'
import type { EditorBase } from './editor-base'
import type { EditorInputs } from './form'
import { mapFormToScheduledPost } from './mappings'
import {
  reportServiceFailure,
  showTiktokPublishNotice,
  untilAllIsClosed,
  warnOfLeftovers,
} from './save-alerts'
import { createMediaSteps, type Step } from './save-steps'

const logger = getLogger('useSave')

interface Parts {
  content: { rawText: Readonly<Ref<string>> }
  /** False when a background upload has failed: it has taken its medium away, and said so. */
  media: { waitForUploads: () => Promise<boolean> }
  validation: { validate: () => Promise<{ valid: boolean }> }
}

interface Action {
  steps: Step[]
  successKey?: string
  /** In place of a Retry, when the form is no longer what the finished steps have seen. */
  restart?: () => unknown
}

/**
 * Saving, copying and deleting: one at a time, and none after the first that succeeds. What has begun goes on to
 * its end in the editor's own brand, also when a link closes the editor meanwhile.
 */
export function useSave(base: EditorBase, { content, media, validation }: Parts) {
  const { form, post, timezone, busy, writer, canEditPost } = base
  const phase = ref<'idle' | 'checking' | 'saving' | 'closing'>('idle')
  const visit = new Visit()

  const toPost = (forceDraft = false) =>
    mapFormToScheduledPost(content.rawText.value, base.getSentForm(), timezone, forceDraft)

  const snapshot = () => JSON.stringify([form, content.rawText.value])
  /** What the last request to the service was about. */
  let handedOver: string | undefined
  /** Of a failure that came when the editor had closed. */
  let tellOfFailure: EditorInputs['tellOfFailure']

  /** Whether the closed editor comes back by itself, since its user hasn't given up what it holds. */
  const comesBack = () => !!tellOfFailure || (canEditPost && !visit.isSignedIn())

  /**
   * With what the editor comes back, or nothing where the service has exactly what it held, or was to delete the post.
   * While the service can't tell, it comes back: the writer looks again before it repeats anything.
   */
  async function resume() {
    if (writer.hasChanges) await until(phase).not.toBe('saving')
    const resumed = writer.resume()
    const isDone = handedOver === snapshot() && (await resumed.hasReachedGoal().catch(() => false))
    if (!isDone) return { writer: resumed, tellOfFailure }
    void warnOfUnsettled()
  }

  function handOver(request: Promise<void>) {
    handedOver = snapshot()
    return request
  }

  async function warnOfUnsettled() {
    const dates = writer.getUnsettledDates()
    if (dates.length) await warnOfLeftovers(post ? [post.date, ...dates] : dates, visit.untilBack)
  }

  async function warnUnlessBack() {
    await visit.outlastsFailure()
    if (!comesBack()) await warnOfUnsettled()
  }

  onScopeDispose(() => {
    if (phase.value !== 'saving') void warnUnlessBack()
  })

  function release() {
    busy.end()
    phase.value = 'idle'
  }

  async function run(action: Action, from = 0) {
    if (phase.value !== 'idle') return
    phase.value = 'saving'
    for (const step of action.steps.slice(from)) {
      busy.start(`planner.planner.status.${step.label}`)
      try {
        if ((await step.run()) === false || !visit.isSignedIn()) return release()
      } catch (error) {
        return report(error, action, step)
      }
    }
    phase.value = 'closing'
    if (action.successKey) void openToast(t(action.successKey), 'success')
    await (base.isOpen() ? base.close(form.date) : warnUnlessBack())
  }

  async function report(error: unknown, action: Action, step: Step) {
    logger.error(error)
    const tell = step.report ?? reportServiceFailure(!!post)
    if (!base.isOpen()) await untilAllIsClosed()
    const lasts = await visit.outlastsFailure()
    if (lasts && !base.isOpen()) tellOfFailure = retry => tell(error, action.restart && retry)
    release()
    if (!lasts || tellOfFailure) return warnUnlessBack()
    // An alert with details comes only after a diagnosis, and until then the form can be changed.
    const seen = snapshot()
    const retry = () =>
      action.restart && snapshot() !== seen ? action.restart() : run(action, action.steps.indexOf(step))
    tell(error, retry)
  }

  const saving: Action = {
    steps: [
      { label: 'waitingPendingUploads', run: media.waitForUploads },
      ...createMediaSteps(base, visit.isSignedIn),
      { label: 'savingPost', run: () => handOver(writer.save(toPost())) },
    ],
    successKey: 'common.status.success',
    restart: accept,
  }

  async function maySave() {
    const { draft, autoPublish } = form.configuration.global
    // Measuring a video takes its time, and what is typed or picked meanwhile would go out unchecked.
    busy.start('planner.planner.status.savingPost')
    if (!draft && !(await validation.validate()).valid) return false
    if (autoPublish || !form.networks.includes('tiktok')) return true
    busy.end()
    return showTiktokPublishNotice()
  }

  async function accept() {
    if (phase.value !== 'idle' || busy.labelKey) return
    phase.value = 'checking'
    const wasOpen = base.isOpen()
    // A share can open this editor above a question about another post, which nobody can answer until it has closed.
    const covered = pendingQuestion()
    try {
      if (!(await maySave())) return
      // Whoever leaves meanwhile, for a link say, is asked, and may still be thinking about it.
      const question = pendingQuestion()
      if ((question !== covered && (await question)) || wasOpen !== base.isOpen()) return
    } finally {
      release()
    }
    await run(saving)
  }

  function confirmDuplicatePost() {
    const past = !isDateAfterNow(form.date, timezone)
    function duplicate() {
      const date = past ? addPublishingTimeMargin(now(timezone)) : undefined
      const copy = () => handOver(writer.duplicate({ ...toPost(past), date: date ?? form.date }))
      return run({ steps: [{ label: 'copyingPost', run: copy }] })
    }
    const question = t(`planner.planner.prompts.${past ? 'duplicatePostInThePast' : 'duplicatePost'}`)
    openConfirmation(t('common.actions.duplicate'), question, duplicate, false, undefined, '')
  }

  function confirmDeletePost() {
    openConfirmation(t('common.actions.delete'), t('planner.planner.prompts.deletePost'), () =>
      run({ steps: [{ label: 'deletingPost', run: () => handOver(writer.delete()) }] }),
    )
  }

  /** For a user who leaves after a failure: the day from which the planner must load anew, if any. */
  const changedDate = () =>
    writer.hasChanges ? (writer.getUnsettledDates().at(-1) ?? post?.date) : undefined

  return {
    phase: readonly(phase),
    accept,
    confirmDuplicatePost,
    confirmDeletePost,
    changedDate,
    comesBack,
    resume,
  }
}
