import { onUnmounted } from 'vue'
import { writeToClipboard } from '@/platform/clipboard'
import { t, tc } from '@/plugins/i18n'
import { photoGalleryService } from '@/services/settings/photoGallery/PhotoGalleryService'
import { toSafeJson } from '@/utils/safe-json'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { useModal } from '@/utils/overlays/modals'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'
import { isVideo } from '@/utils/url/urlutils'
import type { MediaSaveResult } from './models'

/** Opens the network's app, and answers whether to tell the user so. */
type OpenApp = (saved: MediaSaveResult[]) => Promise<boolean>

interface Publication {
  media: MediaSaveResult[]
  openApp: OpenApp
}

function describeFailure(error: unknown) {
  if (error == null) return t('errors.file.unknown.text')
  const { message } = error as { message?: string }
  return message ? `"${message}".` : toSafeJson(error)
}

async function save({ url, mediaType }: MediaSaveResult): Promise<MediaSaveResult> {
  try {
    const { filePath } = await photoGalleryService[mediaType === 'video' ? 'saveVideo' : 'savePicture'](url)
    return { url, mediaType, success: true, localFilePath: filePath }
  } catch (error) {
    return { url, mediaType, success: false, error: describeFailure(error) }
  }
}

/** For a notice: copies the caption, saves the media into the album, closes and opens the network's app. */
export function usePublication(network: 'instagram' | 'tiktok', caption: () => string) {
  const { close } = useModal()
  const updateLoading = useLoadingOverlay('common.status.downloadingMedia')
  let closed = false
  // A sign-out or a link closes the notice while the phone is still downloading.
  onUnmounted(() => (closed = true))

  /** What is saved already stays in its place: a reel whose cover needed a Retry must still get its video. */
  async function saveMissing({ media, openApp }: Publication): Promise<Publication> {
    void updateLoading(true)
    const results: MediaSaveResult[] = []
    for (const medium of media) results.push(medium.success || closed ? medium : await save(medium))
    await updateLoading(false)
    return { media: results, openApp }
  }

  function openFailedAlert({ media, openApp }: Publication, failed: MediaSaveResult[]) {
    const saved = media.filter(({ success }) => success)
    void openAlert(
      t('errors.file.downloadMedia.title'),
      '',
      // vue-i18n trims the blank that ends each plural form.
      `${tc('errors.file.downloadMedia.text', failed.length)} ${failed[0]?.error}`,
      [
        { text: t('common.actions.continue'), handler: () => void run({ media: saved, openApp }) },
        cancelButton(),
        { text: t('common.actions.retry'), handler: () => void run({ media, openApp }) },
      ],
    )
  }

  async function handOver({ media, openApp }: Publication) {
    // Not awaited yet: a browser allows a new tab only shortly after the tap.
    const closing = close()
    const opened = await openApp(media)
    await closing
    const texts = `misc.notifications.${network}.publish.${network}Opened.`
    if (opened) void openAlert(t(`${texts}title`), '', t(`${texts}text`))
  }

  const { run } = useOperation(saveMissing, {
    onSuccess(publication) {
      if (closed) return
      const failed = publication.media.filter(({ success }) => !success)
      return failed.length ? openFailedAlert(publication, failed) : handOver(publication)
    },
  })

  return (urls: string[], fileTypes: Record<string, string>, openApp: OpenApp) => {
    // Safari refuses the clipboard a second after the tap, and the media may take minutes.
    void writeToClipboard(caption()).catch(handleGenericServiceError)
    return run({
      media: urls.map(url => ({
        url,
        success: false,
        mediaType: isVideo(url, fileTypes[url]) ? 'video' : 'image',
      })),
      openApp,
    })
  }
}
