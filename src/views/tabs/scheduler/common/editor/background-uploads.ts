import { until } from '@vueuse/core'
import { computed, reactive } from 'vue'
import { t } from '@/plugins/i18n'
import { uploadService } from '@/services/upload/UploadService'
import { openToast } from '@/utils/overlays/dialogs'
import { handleServiceError, toServiceError } from '@/utils/ui/errors'
import type { EditorBase } from './editor-base'

/** Sends a video that the service must transform while the user goes on writing. */
export function createBackgroundUploads({
  form,
  brandId,
  isOpen,
}: Pick<EditorBase, 'form' | 'brandId' | 'isOpen'>) {
  /** In whole percent, by the medium's key, while its upload runs. */
  const uploadProgress = reactive(new Map<number, number>())
  const pending = computed(() => uploadProgress.size > 0)
  let reportedFailures = 0

  async function startUpload(key: number, file: File) {
    const own = () => form.media.find(medium => medium.key === key)
    uploadProgress.set(key, 0)
    const started = openToast(t('planner.planner.status.uploadingFile'), 'info')
    try {
      const url = await uploadService.uploadFileAndTransform(
        file,
        ({ loaded, total }) => {
          if (uploadProgress.has(key))
            uploadProgress.set(key, Math.min(100, Math.floor((loaded * 100) / total)))
        },
        brandId,
      )
      // Also after the closing: a save that was waiting for it goes on.
      const medium = own()
      if (!medium || !url) return
      Object.assign(medium, { url, file: undefined, localUrl: undefined })
      if (isOpen()) void openToast(t('planner.planner.status.uploadingFilesDone'), 'success')
    } catch (error) {
      if (!isOpen() || !own()) return
      // Only a file that the service refuses goes. After any other failure the save sends it.
      if (toServiceError(error).kind === 'bad-parameters') form.media = form.media.filter(m => m.key !== key)
      reportedFailures++
      handleServiceError(error)
    } finally {
      uploadProgress.delete(key)
      // A short upload ends while this still shows.
      void started.then(toast => toast.dismiss())
    }
  }

  /** False when one failed meanwhile, which has been reported. */
  async function waitForUploads() {
    const before = reportedFailures
    await until(pending).toBe(false)
    return reportedFailures === before
  }

  return { uploadProgress, startUpload, waitForUploads }
}
