import { promiseTimeout } from '@vueuse/core'
import { writeToClipboard } from '@/platform/clipboard'
import { d, t } from '@/plugins/i18n'
import { NO_LONGER_EDITABLE } from '@/services/scheduler/PostWriter'
import type { Brand } from '@/services/settings/brand/models'
import { addMutedAlert, isAlertMuted } from '@/store/StorageManager'
import { toSafeJson } from '@/utils/safe-json'
import { acceptButton, cancelButton, openAlert } from '@/utils/overlays/dialogs'
import { handleServiceError, openErrorAlert, toServiceError } from '@/utils/ui/errors'

const text = (name: string, named?: { index: number }) => t(`misc.scheduler.postEdit.${name}`, named)

/** How a post reaches TikTok by hand. True when the user goes on. */
export async function showTiktokPublishNotice(): Promise<boolean> {
  if (await isAlertMuted('tiktokPublishingSteps').catch(() => false)) return true
  const steps = [1, 2, 3].map(step => `(${step}) ${t(`planner.planner.tiktok.postExplain.step${step}`)}`)
  let muted = false
  const { role } = await openAlert(
    t('planner.planner.tiktok.postExplain.title'),
    '',
    steps.join('\n\n'),
    [cancelButton(), { text: t('common.actions.accept'), role: 'action' }],
    true,
    [
      {
        type: 'checkbox',
        name: 'dontShowMore',
        label: t('common.misc.dontShowMore'),
        // Ionic tells what was ticked only when a button closes the alert.
        handler: ({ checked }) => (muted = !!checked),
      },
    ],
  )
  if (muted) await addMutedAlert('tiktokPublishingSteps')
  return role === 'action'
}

export function reportMediaFailure(
  name: string,
  index: number,
  error: unknown,
  onClickRetry?: () => unknown,
) {
  const details = toSafeJson(error)
  const message = `${text(name, { index })}${details ? ` (${details})` : ''}`
  void openErrorAlert({ title: text(`${name}Title`), message, retry: true, onClickRetry })
}

/** Only a post that was there at the opening can be duplicated. */
export const reportServiceFailure = (canDuplicate: boolean) => (error: unknown, retry?: () => unknown) => {
  if (toServiceError(error).kind !== NO_LONGER_EDITABLE) return handleServiceError(error, retry)
  void openAlert(text('noLongerEditableTitle'), '', canDuplicate ? text('noLongerEditable') : '')
}

/** A link closes all overlays more than once on its way, and may sign the user out. An alert has to come after that. */
export const untilAllIsClosed = () => promiseTimeout(1000)

/** The planner shows one day at a time, and the versions of a post may stand weeks apart. */
export async function warnOfLeftovers(dates: Date[], untilBack: () => Promise<void>): Promise<void> {
  await untilBack()
  const times = [...new Set(dates.map(date => d(date, 'shortFull')))]
  const { role } = await openAlert(text('unfinishedTitle'), '', [text('unfinished'), '', ...times], [], false)
  if (role) return
  // A link or a share closes every alert, too, before anybody has read it.
  await untilAllIsClosed()
  await warnOfLeftovers(dates, untilBack)
}

/** The post can't come back, but what was written can be taken along. Answers whether the user has read it. */
export async function tellOfLostBrand({ name = '' }: Brand, texts: (string | undefined)[]): Promise<boolean> {
  const written = texts.filter(Boolean).join('\n\n')
  function copy() {
    void writeToClipboard(written)
    return false
  }
  const buttons = written ? [{ text: t('common.clipboard.copy'), handler: copy }, acceptButton()] : []
  const { role } = await openAlert(
    t('errors.url.open.noBrandsAvailable.title'),
    name,
    written,
    buttons,
    false,
  )
  return !!role
}
