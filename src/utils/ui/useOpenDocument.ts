import { openStoredFile } from '@/platform/files'
import { t } from '@/plugins/i18n'
import { fileSystemService } from '@/services/filesystem/FileSystemService'
import { releaseObjectUrl } from '@/utils/file'
import { openAlert } from '@/utils/ui/dialogs'
import { handleSaveUrlToFileError } from '@/utils/ui/file-errors'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { getMimeTypeFromUrlString } from '@/utils/url/urlutils'

/** Downloads a document and opens it outside the app. `fileType` counts where the address tells no type. */
export const useOpenDocument = () =>
  useOperation(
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
