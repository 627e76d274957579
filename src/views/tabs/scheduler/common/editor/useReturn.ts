import { promiseTimeout, until } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { getLogger } from '@/plugins/logger'
import { sessionEnding } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import { currentBrandId, statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { askBeforeReload } from '@/utils/ui/reload-question'
import type { PostEditor } from './editor-context'
import type { EditorInputs, PostDetailModalForm } from './form'
import { openPostDetailModal, sharedPostSaved } from './open-post-detail-modal'
import { tellOfLostBrand } from './save-alerts'
import { mapScheduledPostRawTextToEditorHTMLText } from './text-format'

const logger = getLogger('useReturn')

const PAUSE_AFTER_FAILURE = 3000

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

/** Completes when the editor stands or isn't needed, or with false when that has to be tried again. */
async function reopen(
  { userId, brandId }: Visit,
  inputs: EditorInputs & { form: PostDetailModalForm },
  resume: PostEditor['save']['resume'],
  giveUp: () => Promise<boolean>,
): Promise<boolean> {
  // Each answer may come after the next sign-out, too, and so may the turn of this editor.
  const visit = new Visit()
  const account = statusManager.getCurrentAccount().value
  if (account.id !== userId) return false
  const brand = account.brands?.find(({ id }) => id === brandId)
  if (!brand) return giveUp()
  let writer
  try {
    writer = await resume()
    if (!writer) return true
    // False when the user has picked another brand meanwhile.
    const isThere = currentBrandId() === brandId || (await accountService.switchBrand(account, brand))
    if (!isThere || !visit.isSignedIn()) return false
  } catch (error) {
    logger.error(error)
    await promiseTimeout(PAUSE_AFTER_FAILURE)
    return false
  }
  const isShown = new Promise(resolve => addEventListener('didPresent', resolve, { once: true }))
  const isClosed = openPostDetailModal(
    { ...inputs, form: showMediaAnew(inputs.form), writer },
    sharedPostSaved.trigger,
  )
  await Promise.race([isShown, isClosed])
  return true
}

/** Several editors may have been open, each in a brand of its own: they come back one after the other. */
let lastReturn = Promise.resolve(true)

/** What a sign-out interrupts comes back as it was after the next sign-in. */
export function useReturn({ form, post, timezone, brand, canEditPost, content, save }: PostEditor) {
  const visit = new Visit()
  let isLeaving = false

  async function comeBack() {
    // Several requests may be refused at once.
    if (!canEditPost || isLeaving) return
    isLeaving = true
    const letReload = askBeforeReload(isAwaited => isAwaited(visit.userId))
    const text = mapScheduledPostRawTextToEditorHTMLText(content.rawText.value)
    const plainText = content.plainText.value
    const giveUp = () => tellOfLostBrand(brand.value, [plainText, form.firstComment])
    do {
      await visit.untilBack()
      // By now the windows above the editor have handed over what was being typed in them.
      const inputs = { timezone, post, form: { ...form, text } }
      lastReturn = lastReturn.then(() => reopen(visit, inputs, save.resume, giveUp))
    } while (!(await lastReturn))
    letReload()
  }

  sessionEnding.on(comeBack)
  // A link closes the editor during a save, which the sign-out can still cut short.
  onScopeDispose(async () => {
    await until(save.phase).not.toBe('saving')
    if (!visit.isSignedIn()) await comeBack()
  })
}
