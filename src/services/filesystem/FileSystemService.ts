import { API_LONG_OPERATION_TIMEOUT } from '@/api/http'
import { isPhone } from '@/platform/device'
import {
  DOWNLOAD_DIRECTORIES,
  pickFile,
  type StoredFile,
  toWebViewAddress,
  writeFile,
} from '@/platform/files'
import { getLogger } from '@/plugins/logger'
import { BaseService } from '@/services/BaseService'
import { type FileAccessErrorKind, throwFileAccessError } from '@/services/errors/FileAccessError'
import { appSettings } from '@/settings/app'
import {
  convertBlobToBase64,
  getBlobFromSrc,
  getDownloadName,
  type MediaItem,
  toPlainFileName,
} from '@/utils/file'
import { readStart } from '@/utils/media-source'
import { getDocumentExtension, getMimeTypeFromUrlString } from '@/utils/url/urlutils'

const logger = getLogger('FilesystemService')

const DOWNLOAD_TIMEOUT = API_LONG_OPERATION_TIMEOUT

function fail(kind: FileAccessErrorKind, error?: unknown): never {
  logger.error(kind, error)
  throwFileAccessError(kind, error)
}

/** A PDF says what it is within its first kilobyte. */
const isPdf = async (blob: Blob) => (await readStart(blob, 1024)).includes('%PDF-')

const isBroken = async (file: File) => !file.size || (file.type === 'application/pdf' && !(await isPdf(file)))

/** The sign-in page of a public network, or a host's own error page, may come with the status of a success. */
async function isOtherThanNamed(blob: Blob, fileName: string) {
  if (/\.pdf$/i.test(fileName)) return !(await isPdf(blob))
  // These are ZIP archives.
  return /\.(pptx|docx)$/i.test(fileName) && (await readStart(blob, 2)) !== 'PK'
}

/** Other apps tell a document by its extension, which the address of one that was just picked lacks. */
function nameOf(url: string, { type }: Blob) {
  const name = getDownloadName(url)
  const extension = !name.includes('.') && getDocumentExtension(type)
  return extension ? `${name}.${extension}` : name
}

/** Picks documents and downloads files. Both throw a `FileAccessError`. */
class FileSystemService extends BaseService {
  readonly logName = 'FileSystemService'

  /** By the addresses under which the picked documents show. */
  private readonly pickedNames = new Map<string, string>()

  /** One document of these MIME types; nothing after a cancel. The caller releases its address. */
  async getMediaFromFileSystem(types: readonly string[]): Promise<MediaItem[] | undefined> {
    const picked = await pickFile(types).catch(error => fail('unknown', error))
    if (picked === 'canceled') return undefined
    if (!picked) fail('cannot-read-file')
    const checkSize = (size: number) => {
      if (size > appSettings.common.maxSizes.document) fail('cannot-process-size-file')
    }
    checkSize(picked.size)
    // A computer without an office program knows no type for its documents.
    const type = picked.mimeType || getMimeTypeFromUrlString(toPlainFileName(picked.name)) || ''
    // The types are only an offer: most pickers let the user take any file.
    if (!types.includes(type)) fail('not-supported')

    const { blob, path } = picked
    const content =
      blob ?? (path && (await getBlobFromSrc(toWebViewAddress(path)).catch(error => fail('unknown', error))))
    if (!content) fail('cannot-process-file')
    // Android reports no size for some files in the cloud.
    checkSize(content.size)
    const file = new File([content], picked.name, { type })
    if (await isBroken(file)) fail('cannot-read-file')
    const url = new URL(URL.createObjectURL(file))
    this.pickedNames.set(url.href, picked.name)
    return [{ file, url }]
  }

  /** Keeps the file where another app can open it. In a browser its address is an object address. */
  async saveUrlToFile(url: string): Promise<StoredFile> {
    const limit = AbortSignal.timeout(DOWNLOAD_TIMEOUT)
    const blob = await getBlobFromSrc(url, limit).catch(error =>
      fail(limit.aborted ? 'timeout' : 'cannot-download', error),
    )
    const fileName = nameOf(url, blob)
    if (await isOtherThanNamed(blob, fileName)) fail('cannot-download')
    // On a phone, a picked document's own name might replace another of the user's files.
    if (!isPhone()) return { uri: URL.createObjectURL(blob), fileName: this.pickedNames.get(url) ?? fileName }

    const data = await convertBlobToBase64(blob).catch(error => fail('cannot-read', error))
    const failures: unknown[] = []
    for (const directory of DOWNLOAD_DIRECTORIES) {
      try {
        return { uri: await writeFile(fileName, data, directory), fileName }
      } catch (error) {
        logger.info(`Could not write file on ${directory}`)
        failures.push(error)
      }
    }
    const message = `Could not write file to any of these directories: ${DOWNLOAD_DIRECTORIES.join(', ')}`
    fail('cannot-write', new AggregateError(failures, message))
  }
}

export const fileSystemService = new FileSystemService()
