/*
 * Turns a failed access to a file into an alert. The exported handlers pass the failure to
 * `report`, which brings it into the form of a service error, picks the texts by its kind and
 * opens the alert. They differ in the size limit that the message can name and in whether a Retry
 * can be offered.
 */
import { t } from '@/plugins/i18n'
import type { FileAccessErrorKind } from '@/services/errors/FileAccessError'
import { appSettings } from '@/settings/app'
import { openErrorAlert, toServiceError } from '@/utils/ui/errors'

const MEGABYTE = 1024 * 1024

const under = (key: string) => ({ title: `${key}title`, text: `${key}text` })

const UNKNOWN = under('errors.file.unknown.')
/**
 * The type lets any string be looked up and may give nothing, while `satisfies` makes the compiler
 * demand an entry for each known kind but `unknown`.
 */
const TEXTS: Partial<Record<string, typeof UNKNOWN>> = {
  'access-denied': under('errors.permissions.gallery.'),
  'cannot-read-file': under('errors.file.cannotRead.'),
  'no-url-available': under('errors.file.noUrl.'),
  'not-supported': under('errors.file.notSupported.'),
  'cannot-process-file': under('errors.file.cannotProcess.'),
  'cannot-process-size-file': under('errors.file.cannotProcessFileSize.'),
  timeout: { title: 'errors.connection.timeoutTitle', text: 'errors.connection.timeout' },
  'cannot-download': under('errors.file.downloadFile.'),
  'cannot-read': under('errors.file.cannotRead.'),
  'cannot-write': under('errors.file.cannotProcess.'),
} satisfies Record<Exclude<FileAccessErrorKind, 'unknown'>, typeof UNKNOWN>

/** Completes when the alert has closed. */
function report(failure: unknown, maxSize = 0, onClickRetry?: () => unknown) {
  const error = toServiceError(failure)
  // The fallback must stay this very object, because details are shown only when `texts ===
  // UNKNOWN`. An equal copy would hide them.
  const texts = TEXTS[error.kind] ?? UNKNOWN
  return openErrorAlert({
    error,
    title: t(texts.title),
    message: t(texts.text, { size: maxSize / MEGABYTE }),
    detail: texts === UNKNOWN,
    retry: true,
    onClickRetry,
  })
}

/**
 * Without a callback no Retry button appears, although `report` asks for one.
 */
export const handleGetMediaError = (failure: unknown) => report(failure, appSettings.common.maxSizes.gallery)

export const handleGetFileError = (failure: unknown) => report(failure, appSettings.common.maxSizes.document)

export const handleSaveUrlToFileError = (failure: unknown, onClickRetry?: () => unknown) =>
  report(failure, undefined, onClickRetry)
