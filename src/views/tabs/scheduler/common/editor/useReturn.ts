import { until } from '@vueuse/core'
import { currentRoute } from '@/router/navigation'
import { sessionEnding } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { handleGenericServiceError } from '@/utils/ui/errors'
import type { PostEditor } from './editor-context'
import type { EditorInputs, PostDetailModalForm } from './form'
import { openPostDetailModal, sharedPostSaved } from './open-post-detail-modal'
import { mapScheduledPostRawTextToEditorHTMLText } from './text-format'

/** The address by which a picked file was shown has gone with its editor. */
function showAnew<Picture extends { file?: File; localUrl?: URL }>(picture: Picture): Picture {
  const { file, localUrl } = picture
  return file && localUrl ? { ...picture, localUrl: new URL(URL.createObjectURL(file)) } : picture
}

const showMediaAnew = (form: PostDetailModalForm): PostDetailModalForm => ({
  ...form,
  media: form.media.map(medium => ({
    ...showAnew(medium),
    videoCover: medium.videoCover && showAnew(medium.videoCover),
  })),
})

/** Whether the same user is at work again. Someone else must not see the post. */
async function signsInAgain(userId: number) {
  await until(statusManager.isAccountDefined).toBe(false)
  await until(statusManager.isAccountDefined).toBe(true)
  const isSame = () => statusManager.getCurrentAccount().value.id === userId
  const isInTabs = () => statusManager.isBrandDefined() && !!currentRoute.value?.path.startsWith('/tabs/')
  await until(() => isInTabs() || !isSame()).toBe(true)
  return isSame()
}

async function reopen(brandId: number, inputs: EditorInputs & { form: PostDetailModalForm }): Promise<void> {
  const account = statusManager.getCurrentAccount().value
  const brand = account.brands?.find(({ id }) => id === brandId)
  if (!brand) return
  try {
    const isCurrent = statusManager.getCurrentBrand().value.id === brandId
    if (!isCurrent && !(await accountService.switchBrand(account, brand))) return
  } catch (error) {
    return handleGenericServiceError(error, () => reopen(brandId, inputs))
  }
  await openPostDetailModal({ ...inputs, form: showMediaAnew(inputs.form) }, sharedPostSaved.trigger)
}

/** When the service ends the session under an open editor, it comes back as it was after the next sign-in. */
export function useReturn({ form, post, timezone, brandId, canEditPost, content, save }: PostEditor) {
  const userId = statusManager.getCurrentAccount().value.id
  let isLeaving = false

  sessionEnding.on(async () => {
    // Several requests may be refused at once.
    if (!canEditPost || isLeaving) return
    isLeaving = true
    const text = mapScheduledPostRawTextToEditorHTMLText(content.rawText.value)
    const kept = { ...form, text }
    if (!(await signsInAgain(userId))) return
    // What a save has brought to the service by then would go out twice, and so may what it was to replace.
    if (save.mayHaveSaved()) await save.warnIfUnsettled()
    else await reopen(brandId, { timezone, post, form: kept })
  })
}
