import { getLogger } from '@/plugins/logger'
import type { Size } from '@/utils/file'
import { getCloudFlareVideoResourceId } from '@/utils/url/hosts'
import type { Measures, PostMedia } from './models'

const logger = getLogger('measuring')

/** The streaming service knows a video's measures before it serves the video. */
async function retrievePostVideoDetails(medium: PostMedia, measures: Measures) {
  const id = getCloudFlareVideoResourceId(medium.src)
  try {
    const details = id && (await measures.getVideoDetails(id))
    if (!details) return
    medium.duration = details.durationSeconds
    medium.size = { width: details.width, height: details.height }
  } catch (error) {
    logger.error(`Could not get video details for URL: ${medium.src}`, error)
  }
}

/** Length and size stand in the same part of the file: where the one can't be read, neither can the other. */
async function measureVideo(medium: PostMedia, measures: Measures) {
  if (medium.duration !== undefined) return
  medium.duration = 0
  try {
    const length = await measures.getVideoLength(medium.src)
    // A WebM that a browser recorded doesn't state its length, and reads as endless.
    if (Number.isFinite(length)) medium.duration = length
    medium.size = await measures.getVideoSizeInPixels(medium.src)
  } catch {
    logger.debug(`Could not calculate post media duration: ${medium.src}`)
    await retrievePostVideoDetails(medium, measures)
  }
}

/** A video's length in seconds, or nothing if it can't be read. Each run tries once. */
export async function calculatePostMediaDuration(medium: PostMedia, measures: Measures) {
  await measureVideo(medium, measures)
  return medium.duration && medium.duration > 0 ? medium.duration : undefined
}

/** In pixels, or nothing if it can't be read. Each run tries once. */
export async function calculatePostMediaSize(
  medium: PostMedia,
  measures: Measures,
): Promise<Size | undefined> {
  if (medium.type === 'video') await measureVideo(medium, measures)
  else medium.size ??= await measures.getImageSizeInPixels(medium.src)
  const { size } = medium
  return size && size.width > 0 && size.height > 0 ? size : undefined
}
