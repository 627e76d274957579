import { useThrottleFn } from '@vueuse/core'
import { onUnmounted, watch } from 'vue'
import { openStoredFile } from '@/platform/files'
import { t } from '@/plugins/i18n'
import { fileSystemService } from '@/services/filesystem/FileSystemService'
import { releaseObjectUrl } from '@/utils/file'
import { openAlert } from '@/utils/ui/dialogs'
import { handleSaveUrlToFileError } from '@/utils/ui/file-errors'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'
import { getMimeTypeFromUrlString } from '@/utils/url/urlutils'

/** A small file is on its way to the other app before the second tap of a double one. In milliseconds. */
const DOUBLE_TAP = 500

/**
 * Downloads a document, under a loading overlay, and opens it outside the app. `fileType` counts where the address
 * tells no type.
 */
export function useOpenDocument() {
  const { run, running } = useOperation(
    async ({ url, fileType }: { url: string; fileType?: string }) => ({
      stored: await fileSystemService.saveUrlToFile(url),
      contentType: getMimeTypeFromUrlString(url) ?? fileType,
    }),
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
  const updateLoading = useLoadingOverlay()
  watch(running, show => updateLoading(show))
  onUnmounted(() => updateLoading(false))

  return { downloadFile: useThrottleFn(run, DOUBLE_TAP, false), downloading: running }
}
