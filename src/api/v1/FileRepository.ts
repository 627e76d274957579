import { API_UPLOAD_TIMEOUT } from '@/api/http'
import { formOf, LegacyRepository } from '@/api/LegacyRepository'

export interface TransformOptions {
  sourceFormat: string
  targetFormat: 'mp4'
  engine: 'lambda'
}

export interface UploadTarget {
  blogId: number
  folder?: string
  transform?: TransformOptions
}

export type UploadListener = (progress: { loaded: number; total: number }) => void

export class FileRepository extends LegacyRepository {
  /** Answers with the stored file's address, as plain text. */
  uploadFile(file: File, { blogId, folder, transform }: UploadTarget, listener?: UploadListener) {
    const form = formOf({
      picture: file,
      srcFormat: transform?.sourceFormat,
      tgtFormat: transform?.targetFormat,
      engine: transform?.engine,
      folder: folder || undefined,
    })
    return this.postForm<string>('api/utils/upload', form, {
      params: { blogId },
      timeout: API_UPLOAD_TIMEOUT,
      onUploadProgress: listener && (({ loaded, total = file.size }) => listener({ loaded, total })),
    })
  }

  /**
   * Answers with an address that can be used: the same, or that of a stored copy, which a folder always asks for.
   * It's empty when the file isn't public.
   */
  normalizeMediaFile(url: string, folder?: string) {
    return this.get<string>('api/actions/normalize/image/url', { params: { url, folder } })
  }
}

export const fileRepository = new FileRepository()
