/*
 * Requests a thumbnail for the media at a URL.
 */
import { Repository } from '@/api/Repository'

export class ThumbnailsRepository extends Repository {
  /**
   * The frame is given in milliseconds but sent in seconds: 1500 becomes 1.5, while 0 and
   * undefined pass through unchanged.
   */
  create(url: string, videoFrameMillis?: number, authenticate = true) {
    return this.post(`api/v2/media/${authenticate ? 'thumbnail' : 'public-thumbnail'}`, {
      url,
      second: videoFrameMillis && videoFrameMillis / 1000,
    })
  }
}

export const thumbnailsRepository = new ThumbnailsRepository()
