import type { UploadListener } from '@/api/v1/FileRepository'
import { BaseService } from '@/services/BaseService'
import { mediaService } from '@/services/resource/MediaService'
import { currentBrandId } from '@/services/StatusManager'
import { parseUrl } from '@/utils/url/urlutils'

/**
 * Uploads the media of a post. Each call gives the stored file's address, or nothing when the answer holds none.
 * A file that has gone up for the brand before isn't sent again.
 */
class UploadService extends BaseService {
  readonly logName = 'UploadService'

  private readonly stored = new WeakMap<File, { brandId: number; transform: boolean; url: URL }>()

  uploadFile(file: File, listener?: UploadListener, brandId = currentBrandId()) {
    return this.upload(file, false, brandId, listener)
  }

  /** The service turns the video into MP4, which takes a while after the last byte. */
  uploadFileAndTransform(file: File, listener?: UploadListener, brandId = currentBrandId()) {
    return this.upload(file, true, brandId, listener)
  }

  private async upload(file: File, transform: boolean, brandId: number, progressCallback?: UploadListener) {
    const earlier = this.stored.get(file)
    if (earlier?.brandId === brandId && earlier.transform === transform) return earlier.url
    const result = await mediaService
      .uploadFile(file, { brandId, progressCallback, ignoreTransform: () => !transform })
      .catch(this.throwServiceError)
    const url = parseUrl(result?.url)
    if (url) this.stored.set(file, { brandId, transform, url })
    return url
  }
}

export const uploadService = new UploadService()
