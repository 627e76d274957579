import { Repository } from '@/api/Repository'

export class ThumbnailsRepository extends Repository {
  create(url: string, videoFrameMillis: number) {
    return this.post('api/v2/media/thumbnail', { url, second: videoFrameMillis / 1000 })
  }
}

export const thumbnailsRepository = new ThumbnailsRepository()
