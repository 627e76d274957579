import { promiseTimeout, until, useEventListener } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { getLogger } from '@/plugins/logger'
import { sessionEnding } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import type { Brand } from '@/services/settings/brand/models'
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
  former: Visit,
  inputs: EditorInputs & { form: PostDetailModalForm; brand: Brand },
  resume: PostEditor['save']['resume'],
  giveUp: () => Promise<boolean>,
): Promise<boolean> {
  // Each answer may come after the next sign-out, too, and so may the turn of this editor.
  const visit = new Visit()
  const account = statusManager.getCurrentAccount().value
  if (account.id !== former.userId) return false
  const brand = account.brands?.find(({ id }) => id === inputs.brand.id)
  if (!brand) return giveUp()
  let resumed
  try {
    resumed = await resume()
    if (!resumed) return true
    // A sign-in begins in any brand. Who is still at work stays where they are: the editor brings its own.
    const isThere =
      former.isSignedIn() ||
      currentBrandId() === brand.id ||
      (await accountService.switchBrand(account, brand))
    // Not there when the user has picked another brand meanwhile.
    if (!isThere || !(await visit.outlastsFailure())) return false
  } catch (error) {
    logger.error(error)
    await promiseTimeout(PAUSE_AFTER_FAILURE)
    return false
  }
  const staysOpen = new Promise<boolean>(resolve => {
    const stop = useEventListener(document, 'ionModalDidPresent', ({ target }) => {
      // Another window may come in before it.
      if (!(target as HTMLElement).querySelector('.post-editor')) return
      stop()
      resolve(true)
    })
  })
  const isGone = openPostDetailModal(
    { ...inputs, ...resumed, form: showMediaAnew(inputs.form) },
    sharedPostSaved.trigger,
  ).then(() => false)
  return Promise.race([staysOpen, isGone])
}

/** Several editors may have been open, each in a brand of its own: they come back one after the other. */
let lastReturn = Promise.resolve(true)

/** For what opens above them: a post on its way back would cover it, or close it by leading to its own brand. */
export async function untilPostsAreBack(visit: Visit) {
  let here
  do {
    await visit.untilBack()
    here = new Visit()
    await lastReturn
  } while (!(await here.outlastsFailure()))
}

/**
 * What a sign-out interrupts comes back as it was after the next sign-in, and what a link has closed during its save
 * comes back when that fails.
 */
export function useReturn(editor: PostEditor, { inputs: { tellOfFailure } }: { inputs: EditorInputs }) {
  const { form, post, timezone, brand, canEditPost, content, save } = editor
  const visit = new Visit()
  let isLeaving = false

  async function comeBack() {
    // Several requests may be refused at once.
    if (isLeaving) return
    isLeaving = true
    const letReload = askBeforeReload(() => true)
    const text = mapScheduledPostRawTextToEditorHTMLText(content.rawText.value)
    const plainText = content.plainText.value
    const giveUp = () => tellOfLostBrand(brand.value, [plainText, form.firstComment])
    do {
      await visit.untilBack()
      // By now the windows above the editor have handed over what was being typed in them.
      const inputs = { timezone, post, canEditPost, brand: brand.value, form: { ...form, text } }
      lastReturn = lastReturn.then(() => reopen(visit, inputs, save.resume, giveUp))
    } while (!(await lastReturn))
    letReload()
  }

  if (canEditPost) sessionEnding.on(comeBack)
  // A link closes the editor during a save, which can still fail or be cut short by a sign-out.
  onScopeDispose(async () => {
    await until(save.phase).not.toBe('saving')
    if (save.comesBack()) await comeBack()
  })

  if (tellOfFailure) {
    useEventListener(document, 'ionModalDidPresent', () => tellOfFailure(save.accept), { once: true })
  }
}
