import { fileRepository, type UploadListener, type UploadTarget } from '@/api/v1/FileRepository'
import { mediaRepository } from '@/api/v2/media/MediaRepository'
import { AbstractService } from '@/services/AbstractService'
import { mayHaveHappened } from '@/services/errors/ServiceError'
import { currentBrandId } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { appSettings } from '@/settings/app'
import { allSettledWithRetry } from '@/utils/async'
import { getFileFormat, toPlainFileName } from '@/utils/file'
import { getHash } from '@/utils/hash'

const CHUNK_RUNS = 3
const { upload: limits } = appSettings.common

export interface UploadOptions {
  /** Without it, the brand that is current when the upload starts. */
  brandId?: number
  folder?: string
  /** The service turns the file into MP4 when this answers false. */
  ignoreTransform?: (file: File) => boolean
  /** Of a file that goes up in pieces it hears a fraction of the `total` 1. */
  progressCallback?: UploadListener
}

/** A part of the file, which stays where it lies until it's sent. */
const cut = (file: File, index: number) =>
  new File(
    [file.slice(index * limits.piece, (index + 1) * limits.piece)],
    `chunkedfile-${index}-${toPlainFileName(file.name)}`,
  )

class MediaService extends AbstractService {
  readonly logName = 'MediaService'

  /** The addresses of the pieces that have arrived: another try sends only the others. */
  private readonly arrived = new WeakMap<File, { blogId: number; chunkUrls: string[] }>()

  /** Nothing when the service's answer holds no address. A failure is passed on as it is. */
  async uploadFile(file: File, options: UploadOptions = {}): Promise<{ url: string } | undefined> {
    const { brandId = currentBrandId(), folder, progressCallback } = options
    const target: UploadTarget = { blogId: brandId, folder }
    if (options.ignoreTransform?.(file) === false) {
      target.transform = { sourceFormat: getFileFormat(file) ?? 'mov', targetFormat: 'mp4', engine: 'lambda' }
    }
    const url =
      file.size > limits.request
        ? await this.uploadInChunks(file, target, progressCallback)
        : (await fileRepository.uploadFile(file, target, progressCallback)).data
    return url ? { url } : undefined
  }

  /** Stores the file, or makes the address one that can be used. Gives the address that results. */
  async uploadFileOrUrl(fileOrUrl: File | string, folder?: string) {
    if (typeof fileOrUrl === 'string') return this.normalizeFileUrl(fileOrUrl, folder)
    return (await this.uploadFile(fileOrUrl, { folder }))?.url
  }

  normalizeFileUrl(url: string, folder?: string) {
    return this.call(() => fileRepository.normalizeMediaFile(url, folder))
  }

  private async uploadInChunks(file: File, target: UploadTarget, listener?: UploadListener) {
    const { blogId } = target
    const visit = new Visit()
    const earlier = this.arrived.get(file)
    const chunkUrls = earlier?.blogId === blogId ? earlier.chunkUrls : []
    this.arrived.set(file, { blogId, chunkUrls })

    const chunks = Array.from({ length: Math.ceil(file.size / limits.piece) }, (_, n) => cut(file, n))
    const sent = chunks.map((chunk, n) => (chunkUrls[n] ? chunk.size : 0))
    const report = () => listener?.({ loaded: sent.reduce((a, b) => a + b) / file.size, total: 1 })
    report()
    const starters = chunks.map((chunk, n) => async () => {
      if (chunkUrls[n]) return
      visit.check()
      const { data } = await fileRepository.uploadFile(chunk, { blogId, folder: 'temp' }, ({ loaded }) => {
        sent[n] = loaded
        report()
      })
      if (!data) throw new Error(`The service gave no address for piece ${n}`)
      chunkUrls[n] = data
    })
    for (const outcome of await allSettledWithRetry(CHUNK_RUNS, starters)) {
      if (outcome.status === 'rejected') throw outcome.reason
    }

    const hash = await getHash(file)
    visit.check()
    try {
      const { data } = await mediaRepository.createFromChunks(chunkUrls, hash, target)
      this.arrived.delete(file)
      return data.data?.url
    } catch (error) {
      // Pieces that the service refuses to join are damaged or gone.
      if (!mayHaveHappened(error)) this.arrived.delete(file)
      throw error
    }
  }
}

export const mediaService = new MediaService()
