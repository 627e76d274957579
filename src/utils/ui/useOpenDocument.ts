import { useThrottleFn } from '@vueuse/core'
import { readonly, ref } from 'vue'
import { openStoredFile } from '@/platform/files'
import { t } from '@/plugins/i18n'
import { fileSystemService } from '@/services/filesystem/FileSystemService'
import { releaseObjectUrl } from '@/utils/file'
import { openAlert } from '@/utils/overlays/dialogs'
import { handleSaveUrlToFileError } from '@/utils/ui/file-errors'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'
import { getMimeTypeFromUrlString } from '@/utils/url/urlutils'

/** A small file is on its way to the other app before the second tap of a double one. In milliseconds. */
const DOUBLE_TAP = 500

/**
 * Downloads a document, under a loading overlay, and opens it outside the app. `fileType` counts where the address
 * tells no type.
 */
export function useOpenDocument() {
  const downloading = ref(false)
  const downloadFile = useCoveredOperation(
    async ({ url, fileType }: { url: string; fileType?: string }) => {
      downloading.value = true
      const stored = await fileSystemService.saveUrlToFile(url).finally(() => (downloading.value = false))
      return { stored, contentType: getMimeTypeFromUrlString(url) ?? fileType }
    },
    {
      onSuccess({ stored, contentType }) {
        if (!contentType) {
          releaseObjectUrl(stored.uri)
          void openAlert(t('errors.file.unknown.title'), '', t('errors.file.unknown.text'))
          return
        }
        // Not awaited: iOS answers only when the user has left the preview.
        openStoredFile(stored, contentType).catch(() =>
          openAlert(t('errors.report.open.title'), '', t('errors.report.open.text')),
        )
      },
      onError: handleSaveUrlToFileError,
    },
  )

  return { downloadFile: useThrottleFn(downloadFile, DOUBLE_TAP, false), downloading: readonly(downloading) }
}
