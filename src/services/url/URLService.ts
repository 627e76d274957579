import { urlExtractor } from '@/api/v1/URLExtractorRepository'
import { thumbnailsRepository } from '@/api/v2/media/ThumbnailsRepository'
import { AbstractService } from '@/services/AbstractService'
import { getThumbnailErrorUrl } from '@/utils/thumbnail'

export interface URLData {
  title?: string
  description?: string
  imageSrc?: string
}

export class URLService extends AbstractService {
  readonly logName = 'URLService'

  /** What a web page says about itself. */
  async scrapeUrl(url: string): Promise<URLData> {
    const { title, description, picture } = (await this.call(() => urlExtractor.fromFacebook(url))) || {}
    return {
      title: title ?? undefined,
      description: description ?? undefined,
      imageSrc: picture ?? undefined,
    }
  }

  /** Has the service make a missing thumbnail in the background, unless it has failed at that before. */
  async requestThumbnail(url: string, videoFrameMillis?: number, authenticate = true): Promise<void> {
    // The marker lies in the storage, which must not see the user's credentials.
    const marker = await fetch(getThumbnailErrorUrl(url)).catch(() => undefined)
    if (!marker?.ok) await this.call(() => thumbnailsRepository.create(url, videoFrameMillis, authenticate))
  }

  requestPublicThumbnail(url: string, videoFrameMillis?: number) {
    return this.requestThumbnail(url, videoFrameMillis, false)
  }
}

export const urlService = new URLService()
