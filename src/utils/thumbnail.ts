import { getResourceUrlHostType } from '@/utils/url/hosts'
import { readUrl } from '@/utils/url/urlutils'

/** The older storage keeps one thumbnail beside each picture; the delivery service scales on request. */
export function getThumbnailUrl(url: string): string {
  const hostType = getResourceUrlHostType(url)
  if (hostType === 'legacy-storage') {
    const dot = url.lastIndexOf('.')
    return `${url.slice(0, dot)}-thumbnail.${url.slice(dot + 1).toLowerCase() === 'png' ? 'png' : 'jpg'}`
  }
  const address = hostType === 'cloudflare' && readUrl(url)
  if (!address) return url
  const segments = address.pathname
    .split('/')
    .filter(segment => !['', 'original', 'public'].includes(segment))
  return [address.origin, ...segments, 'thumbnail400x400'].join('/')
}

/** Where the service notes that it couldn't make a medium's thumbnail. */
export const getThumbnailErrorUrl = (url: string) => `${url}.err`
