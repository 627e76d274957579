import { getLogger } from '@/plugins/logger'

const logger = getLogger('urlutils')

// Their order decides the guesses.
const imageExtensions = ['jpg', 'jpeg', 'jpe', 'png', 'webp', 'tiff', 'bmp', 'jfif', 'gif']
const videoExtensions = ['mp4', 'mov', 'm4v', 'quicktime', '3gp', '3g2', 'mpeg']
const documentExtensions = ['pdf', 'ppt', 'pptx', 'doc', 'docx']

const MIME_TYPES = new Map([
  ['pdf', 'application/pdf'],
  ['pptx', 'application/vnd.openxmlformats-officedocument.presentationml.presentation'],
  ['ppt', 'application/vnd.ms-powerpoint'],
  ['doc', 'application/msword'],
  ['docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
])

export type FileKind = 'image' | 'video' | 'document'

const KINDS: Record<FileKind, { extensions: string[]; fallback: string }> = {
  image: { extensions: imageExtensions, fallback: 'jpg' },
  video: { extensions: videoExtensions, fallback: 'mp4' },
  document: { extensions: documentExtensions, fallback: 'pdf' },
}
const ANY_KIND = {
  extensions: [...imageExtensions, ...videoExtensions, ...documentExtensions],
  fallback: 'jpg',
}

/** Nothing for a text that isn't an address. */
export function readUrl(text: string, base?: string): URL | undefined {
  try {
    return new URL(text, base)
  } catch {
    return undefined
  }
}

export function parseUrl(text?: string | null): URL | undefined {
  if (!text) return undefined
  const url = readUrl(text)
  if (!url) logger.warn(`Cannot parse URL: ${text}`)
  return url
}

/** The segments of a path or address, percent-encoded, without query and fragment. */
export function splitFullPath(fullPath?: string | null): string[] {
  const url = fullPath && readUrl(fullPath, 'https://path.invalid')
  return url ? url.pathname.replace(/^\//, '').split('/') : []
}

export const getUrlFileName = (url?: string | null): string => splitFullPath(url).at(-1) ?? ''

/**
 * The file format, mostly an extension, of an address that may have none: those of phone galleries often
 * carry the media type as path segments.
 */
export function guessFileFormatFromUrl(url?: string | null, kind?: FileKind): string {
  const { extensions, fallback } = kind ? KINDS[kind] : ANY_KIND
  const segments = splitFullPath(url).map(segment => segment.toLowerCase())
  const name = segments.at(-1)?.trim()
  if (!name) return fallback
  if (name.includes('.')) return name.slice(name.lastIndexOf('.') + 1)

  const hint =
    extensions.find(extension => segments.includes(extension)) ??
    extensions.find(extension => segments.some(segment => segment.includes(extension)))
  if (hint) return hint
  const telling = segments.find(segment => /image|video/.test(segment))
  return telling ? KINDS[telling.includes('image') ? 'image' : 'video'].fallback : fallback
}

const isImageExtension = (extension: string) => imageExtensions.includes(extension)
export const isVideoExtension = (extension: string): boolean => videoExtensions.includes(extension)
const isDocumentExtension = (extension: string) => documentExtensions.includes(extension)

/** Also true when nothing tells the format. */
export const isImageUrl = (url: string): boolean => isImageExtension(guessFileFormatFromUrl(url))
export const isVideoUrl = (url: string): boolean => isVideoExtension(guessFileFormatFromUrl(url))
export const isDocumentUrl = (url: string): boolean => isDocumentExtension(guessFileFormatFromUrl(url))

export const isVideo = (url?: string | null, mimeType?: string | null): boolean =>
  Boolean((url && isVideoUrl(url)) || mimeType?.startsWith('video/'))

export const isDocument = (url?: string | null, mimeType?: string | null): boolean =>
  Boolean((url && isDocumentUrl(url)) || mimeType?.startsWith('application/'))

const getFileNameExtension = (name: string) =>
  name
    .slice(name.lastIndexOf('.') + 1)
    .trim()
    .toLowerCase()

/** Known for documents only: they are opened with another app, which needs it. */
export const getMimeTypeFromUrlString = (url?: string | null): string | undefined =>
  MIME_TYPES.get(getFileNameExtension(getUrlFileName(url)))

export const getDocumentExtension = (mimeType: string): string | undefined =>
  documentExtensions.find(extension => MIME_TYPES.get(extension) === mimeType)

/** Appends to the address's query; a key that it has already stays. */
export function addURLParams(url: string, params: Record<string, string | number | boolean>): string {
  const extended = new URL(url)
  for (const [key, value] of Object.entries(params)) extended.searchParams.append(key, String(value))
  return extended.toString()
}

/** An outside text as an address that is safe to open: only http and https. Without a scheme it names a host. */
export function toWebAddress(text?: string | null): string | undefined {
  const typed = text?.trim()
  if (!typed) return undefined
  // The colon of "example.com:8080" doesn't end a scheme.
  const url = readUrl(/^[a-z][a-z\d+.-]*:(?!\d+(\/|$))/i.test(typed) ? typed : `https://${typed}`)
  return url && ['http:', 'https:'].includes(url.protocol) ? url.href : undefined
}
