import { thumbnailsRepository } from '@/api/v2/media/ThumbnailsRepository'
import { AbstractService } from '@/services/AbstractService'
import { getThumbnailErrorUrl } from '@/utils/thumbnail'

export class URLService extends AbstractService {
  readonly logName = 'URLService'

  /** Has the service make a missing thumbnail in the background, unless it has failed at that before. */
  async requestThumbnail(url: string, videoFrameMillis = 0): Promise<void> {
    // The marker lies in the storage, which must not see the user's credentials.
    const marker = await fetch(getThumbnailErrorUrl(url)).catch(() => undefined)
    if (!marker?.ok) await this.call(() => thumbnailsRepository.create(url, videoFrameMillis))
  }
}

export const urlService = new URLService()
