import { getLogger } from '@/plugins/logger'
import { buildSettings } from '@/settings/build'
import { readUrl, splitFullPath } from '@/utils/url/urlutils'

const logger = getLogger('url')

export type ResourceUrlHostType = 'legacy-storage' | 'cloudflare' | 'local' | 'unknown'

const { legacyStorageMarkers, videoStreamingBase, imageDeliveryHost } = buildSettings.media

export function getResourceUrlHostType(url?: string | null): ResourceUrlHostType {
  if (!url) return 'unknown'
  const contains = (marker?: string) => Boolean(marker && url.includes(marker))
  if (legacyStorageMarkers.some(contains)) return 'legacy-storage'
  if (contains(videoStreamingBase) || contains(imageDeliveryHost)) return 'cloudflare'
  return url.startsWith('blob:') ? 'local' : 'unknown'
}

/** The video's identifier in a download address of the account's streaming service. */
export function getCloudFlareVideoResourceId(url: string): string | undefined {
  const path = videoStreamingBase && url.split(videoStreamingBase)[1]
  return /^\/(\w*)\/downloads\/default\.mp4/.exec(path ?? '')?.[1]
}

/** Whether the address is the older storage's copy of a video that the streaming service holds too. */
export function isLegacyStorageCloudFlareBackup(url: string): boolean {
  if (readUrl(url)) return splitFullPath(url).includes('cloudflare-video-backup')
  logger.warn(`Could not build an URL object for ${url}`)
  return false
}
