import { API_UPLOAD_TIMEOUT } from '@/api/http'
import { Repository } from '@/api/Repository'
import type { UploadTarget } from '@/api/v1/FileRepository'

export class MediaRepository extends Repository {
  /** Has the service join the pieces, in the order given. `hash` is the SHA-256 of the whole file. */
  createFromChunks(chunkUrls: string[], hash: string, { blogId, folder, transform }: UploadTarget) {
    return this.put<{ data?: { url?: string | null } }>(
      'api/v2/media',
      { chunkOptions: { chunkUrls, hash }, transformOptions: transform, folder: folder || undefined },
      { params: { blogId }, timeout: API_UPLOAD_TIMEOUT },
    )
  }
}

export const mediaRepository = new MediaRepository()
