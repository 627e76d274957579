import { buildSettings } from '@/settings/build'
import { getResourceUrlHostType, isLegacyStorageCloudFlareBackup } from '@/utils/url/hosts'
import { readUrl } from '@/utils/url/urlutils'

const THUMBNAIL_EXTENSIONS_TO_KEEP = ['png', '']
const THUMBNAIL_DEFAULT_EXTENSION = 'jpg'

/** The side in pixels. Without one a video's frame keeps its proportions. */
const SIDES = { default: undefined, lg: 400, md: 200, sm: 100, xs: 40, xxs: 20 }

export type ThumbnailSize = keyof typeof SIDES

/** Whether the medium lies in one of the service's storages, which alone have small pictures of it. */
export const hasThumbnail = (url?: string) =>
  ['legacy-storage', 'cloudflare'].includes(getResourceUrlHostType(url))

/** The copy of a streamed video is named after the stream. */
function getBaseUrlFromS3BackupUrl({ pathname }: URL): string | undefined {
  const name = pathname.split('/').at(-1)
  const { videoStreamingBase } = buildSettings.media
  return name && videoStreamingBase && `${videoStreamingBase}/${name.split('.')[0] || name}`
}

function getBaseUrlFromCloudFlareUrl({ origin, pathname }: URL, isVideo: boolean): string {
  const variant = isVideo ? ['downloads', 'default.mp4'] : ['original', 'public']
  return [origin, ...pathname.split('/').filter(part => part && !variant.includes(part))].join('/')
}

/** The older storage keeps one thumbnail beside each medium; the delivery services scale on request. */
export function getThumbnailUrl(
  url: string,
  size: ThumbnailSize,
  isVideo: boolean,
  videoFrameMillis = 0,
): string {
  const address = hasThumbnail(url) && readUrl(url)
  if (!address) return url
  const isBackup = isLegacyStorageCloudFlareBackup(url)
  if (!isBackup && getResourceUrlHostType(url) === 'legacy-storage') {
    const dot = url.lastIndexOf('.')
    const own = url.slice(dot + 1).toLowerCase()
    const extension = THUMBNAIL_EXTENSIONS_TO_KEEP.includes(own) ? own : THUMBNAIL_DEFAULT_EXTENSION
    return `${url.slice(0, dot)}-thumbnail.${extension}`
  }
  const base = isBackup ? getBaseUrlFromS3BackupUrl(address) : getBaseUrlFromCloudFlareUrl(address, isVideo)
  if (!base) return url
  const side = SIDES[size]
  if (!isVideo) return `${base}/thumbnail${side ?? SIDES.lg}x${side ?? SIDES.lg}`
  const time = (videoFrameMillis / 1000).toFixed(2)
  return `${base}/thumbnails/thumbnail.jpg?time=${time}s${side ? `&height=${side}&width=${side}` : ''}`
}

/** Where the service notes that it couldn't make a medium's thumbnail. */
export const getThumbnailErrorUrl = (url: string) => `${url}.err`
