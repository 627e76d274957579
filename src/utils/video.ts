import { getLogger } from '@/plugins/logger'
import type { Size } from '@/utils/file'

const logger = getLogger('video')

/** A save waits for the measurement, so a silent host must not hold it for ever. */
const LOAD_TIMEOUT = 20_000

type VideoMetadata = Size & { duration: number }

const metadataCache = new Map<string, VideoMetadata>()

/** Fails for a video that is missing, broken, or in a coding that this device can't play. */
export function loadVideoMetadata(src: string): Promise<VideoMetadata> {
  const video = document.createElement('video')
  video.preload = 'metadata'
  let timer: ReturnType<typeof setTimeout>
  return new Promise<VideoMetadata>((resolve, reject) => {
    const fail = () => reject(new Error(`Error trying to load video ${src}`))
    timer = setTimeout(fail, LOAD_TIMEOUT)
    video.onerror = fail
    video.onloadedmetadata = () => {
      const metadata = { duration: video.duration, width: video.videoWidth, height: video.videoHeight }
      metadataCache.set(src, metadata)
      resolve(metadata)
    }
    video.src = src
  }).finally(() => {
    clearTimeout(timer)
    // A phone has few decoders, and an element keeps its own for as long as it has a source.
    video.removeAttribute('src')
    video.load()
  })
}

/** In seconds. Fails for a video that can't be read. */
export async function getVideoLength(src: string): Promise<number> {
  return metadataCache.get(src)?.duration || (await loadVideoMetadata(src)).duration
}

/** 0 by 0 for a video that can't be read, which the next call tries again. */
export async function getVideoSizeInPixels(src: string): Promise<Size> {
  const known = metadataCache.get(src)
  try {
    const { width, height } = known?.width && known.height ? known : await loadVideoMetadata(src)
    return { width, height }
  } catch {
    logger.error(`Could not get video size in pixels: ${src}`)
    return { width: 0, height: 0 }
  }
}
