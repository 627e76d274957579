import twitterText from 'twitter-text'
import { getLogger } from '@/plugins/logger'
import { readUrl } from '@/utils/url/urlutils'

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
