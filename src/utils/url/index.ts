import twitterText from 'twitter-text'
import { getLogger } from '@/plugins/logger'
import { buildSettings } from '@/settings/build'
import { readUrl, splitFullPath } from '@/utils/url/urlutils'

const logger = getLogger('url')

/** The addresses in a text with their positions, by the rules that X applies to a post. */
export const getUrlsWithIndices = (content: string, extractUrlsWithoutProtocol = true) =>
  twitterText.extractUrlsWithIndices(content, { extractUrlsWithoutProtocol })

export const getUrls = (content: string, extractUrlsWithoutProtocol = true): string[] =>
  getUrlsWithIndices(content, extractUrlsWithoutProtocol).map(({ url }) => url)

/** Whether the text holds an address, not whether it is one. */
export const isValidUrl = (content: string, extractUrlsWithoutProtocol = true): boolean =>
  getUrls(content, extractUrlsWithoutProtocol).length > 0

/** Whether the whole text is an absolute address with one of the schemes. */
export function isValidUrlWithProtocols(
  text: string | null | undefined,
  protocols: readonly string[] = ['http:', 'https:'],
): boolean {
  if (!text) return false
  const url = readUrl(text)
  if (!url) logger.warn(`Cannot parse URL: "${text}"`)
  return url !== undefined && protocols.includes(url.protocol)
}

export type ResourceUrlHostType = 'legacy-storage' | 'cloudflare' | 'local' | 'unknown'

const { legacyStorageMarkers, videoStreamingHost, imageDeliveryHost } = buildSettings.media

export function getResourceUrlHostType(url?: string | null): ResourceUrlHostType {
  if (!url) return 'unknown'
  const contains = (marker?: string) => Boolean(marker && url.includes(marker))
  if (legacyStorageMarkers.some(contains)) return 'legacy-storage'
  if (contains(videoStreamingHost) || contains(imageDeliveryHost)) return 'cloudflare'
  return url.startsWith('blob:') ? 'local' : 'unknown'
}

/** The video's identifier in a download address of the account's streaming service. */
export function getCloudFlareVideoResourceId(url: string): string | undefined {
  if (!videoStreamingHost) return undefined
  const host = videoStreamingHost.replaceAll('.', '\\.')
  return new RegExp(`https://${host}/(\\w*)/downloads/default\\.mp4`).exec(url)?.[1]
}

/** Whether the address is the older storage's copy of a video that the streaming service holds too. */
export function isLegacyStorageCloudFlareBackup(url: string): boolean {
  if (readUrl(url)) return splitFullPath(url).includes('cloudflare-video-backup')
  logger.warn(`Could not build an URL object for ${url}`)
  return false
}
