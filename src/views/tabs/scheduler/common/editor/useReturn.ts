import { until } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { currentSignIn, sessionEnding } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { handleGenericServiceError } from '@/utils/ui/errors'
import type { PostEditor } from './editor-context'
import type { EditorInputs, PostDetailModalForm } from './form'
import { openPostDetailModal, sharedPostSaved } from './open-post-detail-modal'
import { expectUser } from './returning-user'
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

/** What a sign-out interrupts comes back as it was after the next sign-in. */
export function useReturn({ form, post, timezone, brandId, canEditPost, content, save }: PostEditor) {
  const signIn = currentSignIn()
  const untilBack = expectUser()
  let isLeaving = false

  async function comeBack() {
    // Several requests may be refused at once.
    if (!canEditPost || isLeaving) return
    isLeaving = true
    const text = mapScheduledPostRawTextToEditorHTMLText(content.rawText.value)
    const kept = { ...form, text }
    await untilBack()
    // What a save has brought to the service by then would go out twice. The user is warned of it instead.
    if (!save.mayHaveSaved()) await reopen(brandId, { timezone, post, form: kept })
  }

  sessionEnding.on(comeBack)
  // A link closes the editor during a save, which the sign-out can still cut short.
  onScopeDispose(async () => {
    await until(save.phase).not.toBe('saving')
    if (!signIn.lasts()) await comeBack()
  })
}
