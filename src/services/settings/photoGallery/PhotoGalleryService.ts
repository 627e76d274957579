import { API_LONG_OPERATION_TIMEOUT } from '@/api/http'
import { isPhone } from '@/platform/device'
import { downloadInBrowser, toWebViewAddress } from '@/platform/files'
import {
  type GalleryItem,
  type GalleryKind,
  getAlbum,
  pickFromGallery,
  saveToAlbum,
} from '@/platform/gallery'
import { getLogger } from '@/plugins/logger'
import { BaseService } from '@/services/BaseService'
import { diagnosisService } from '@/services/diagnosis/DiagnosisService'
import { throwFileAccessError } from '@/services/errors/FileAccessError'
import { appSettings } from '@/settings/app'
import {
  convertBlobToBase64,
  getBlobFromSrc,
  getDownloadName,
  getFileFormat,
  getFileTypeFromFile,
  getFileTypeFromUrl,
  type MediaItem,
  releaseObjectUrl,
} from '@/utils/file'
import { convertImageToJpeg } from '@/utils/image'
import { getMediaDataFromSrc } from '@/utils/media-source'
import { guessFileFormatFromUrl } from '@/utils/url/urlutils'

const logger = getLogger('PhotoGalleryService')

const QUORVELLA_ALBUM_NAME = 'quorvella'

function checkSize(size = 0) {
  if (size <= appSettings.common.maxSizes.gallery) return
  logger.error('Cannot process file from gallery, the file has exceeded the maximum size')
  throwFileAccessError('cannot-process-size-file')
}

function formatOf(kind: GalleryKind, blob: Blob, { format, src }: GalleryItem) {
  if (isPhone()) return format?.toLowerCase() || guessFileFormatFromUrl(src, kind)
  // A browser lets the user pick any file, and the plug-in calls every picture JPEG that is neither PNG nor GIF.
  const subtype = blob.type.startsWith(`${kind}/`) && getFileFormat(blob)
  if (!subtype) throwFileAccessError('not-supported')
  return subtype === 'quicktime' ? 'mov' : subtype
}

/** Phones keep photos as HEIC or AVIF, which the networks don't take and their rules can't judge. */
async function toJpeg(picked: MediaItem): Promise<MediaItem> {
  const file = await convertImageToJpeg(picked.file).catch(error =>
    throwFileAccessError('cannot-process-file', error),
  )
  if (!file) throwFileAccessError('cannot-process-file')
  releaseObjectUrl(picked.url)
  return { file, url: new URL(URL.createObjectURL(file)) }
}

async function read(kind: GalleryKind, item: GalleryItem): Promise<MediaItem> {
  const { src, webPath } = item
  if (!src) {
    logger.error('Cannot read file from gallery')
    throwFileAccessError('cannot-read-file')
  }
  const blob = await getBlobFromSrc(src).catch(error => throwFileAccessError('cannot-process-file', error))
  checkSize(blob.size)
  if (!blob.size) throwFileAccessError('cannot-read-file')
  const media = await getMediaDataFromSrc(kind, blob, formatOf(kind, blob, item), src, webPath)
  // A browser's own address always works: there it's the file that is broken.
  if (!media) throwFileAccessError(isPhone() ? 'no-url-available' : 'cannot-read-file')
  return kind === 'image' && !getFileTypeFromFile(media.file) ? toJpeg(media) : media
}

/** The app's way into the device's photos and videos. */
class PhotoGalleryService extends BaseService {
  readonly logName = 'PhotoGalleryService'

  /** The paths of the files that the user has picked on a phone, by the addresses under which they show. */
  private readonly pickedPaths = new Map<string, string>()

  /**
   * All that the user picked, or a `FileAccessError`; nothing after a cancel. The caller releases the addresses.
   */
  async getMediaFromGallery(kind: GalleryKind, multiple = false): Promise<MediaItem[] | undefined> {
    const picked = await pickFromGallery(kind, multiple).catch(error =>
      throwFileAccessError('unknown', error),
    )
    if (picked === 'canceled') return undefined
    if (picked === 'denied') {
      logger.warn('Access to gallery denied, cannot get media from gallery')
      throwFileAccessError('access-denied')
    }
    if (!picked.length) {
      logger.error('No files returned from gallery')
      throwFileAccessError('cannot-read-file')
    }
    const items: MediaItem[] = []
    try {
      for (const { size } of picked) checkSize(size)
      for (const item of picked) items.push(await this.take(kind, item))
      return items
    } catch (error) {
      for (const { webPath } of picked) releaseObjectUrl(webPath)
      for (const { url } of items) releaseObjectUrl(url)
      throw error
    }
  }

  /** A picture or video that lies on the phone. Its extension says which when its MIME type doesn't. */
  getMediaFromPath(path: string, mimeType = ''): Promise<MediaItem> {
    const src = toWebViewAddress(path)
    const isVideo = mimeType.startsWith('video/') || getFileTypeFromUrl(src) === 'video'
    return this.take(isVideo ? 'video' : 'image', { src, path })
  }

  private async take(kind: GalleryKind, item: GalleryItem) {
    const media = await read(kind, item)
    if (item.path) this.pickedPaths.set(media.url.href, item.path)
    return media
  }

  /** The first item, as the attachment of a message. */
  convertMediaItemToPostMedia(items: MediaItem[], type: GalleryKind) {
    return items.slice(0, 1).map(({ file, url }) => ({ value: file, src: url.href, type }))
  }

  savePicture(url: string) {
    return this.save('image', url, 'savePicture')
  }

  saveVideo(url: string) {
    return this.save('video', url, 'saveVideo')
  }

  /** Into the app's album; in a browser, among its downloads. */
  private async save(kind: GalleryKind, url: string, method: string): Promise<{ filePath?: string }> {
    try {
      if (!isPhone()) {
        const blob = await getBlobFromSrc(url, AbortSignal.timeout(API_LONG_OPERATION_TIMEOUT))
        // The sign-in page of a public network comes with the status of a success.
        if (blob.type.includes('html')) throw new Error('A web page came instead of the file')
        downloadInBrowser(blob, getDownloadName(url))
        return {}
      }
      return await saveToAlbum(kind, await this.toNativeAddress(url), await getAlbum(QUORVELLA_ALBUM_NAME))
    } catch (error) {
      diagnosisService.sendLogMessage('error', this, method, error)
      throw error
    }
  }

  /** The address of a medium that isn't uploaded yet means nothing outside the web view. */
  private async toNativeAddress(url: string) {
    const picked = this.pickedPaths.get(url)
    if (picked) return picked
    if (url.startsWith('blob:')) return convertBlobToBase64(await getBlobFromSrc(url))
    // The plug-in would take any other text for a path, and copy one of the app's own files into the album.
    if (!/^https?:\/\//.test(url)) throw new Error(`Not a web address: ${url}`)
    return url
  }
}

export const photoGalleryService = new PhotoGalleryService()
