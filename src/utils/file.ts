import { getLogger } from '@/plugins/logger'
import { getUrlFileName, readUrl } from '@/utils/url/urlutils'

const logger = getLogger('file')

export type FileType = 'video' | 'image' | 'gif' | 'pdf' | 'doc' | 'presentation'

/** A picked file, with an address at which the web view shows it. */
export interface MediaItem {
  file: File
  url: URL
}

/** In pixels. */
export interface Size {
  width: number
  height: number
}

// A format is a MIME subtype; where no extensions are listed, it's the extension too.
const VIDEO_SUPPORTED_FORMATS = ['mov', 'mp4', 'm4v', 'quicktime', 'mpeg', '3gp', '3g2', 'x-m4v', 'webm']
const IMAGE_SUPPORTED_FORMATS = ['jpg', 'jpeg', 'png', 'webp', 'jfif', 'jpe', 'tiff', 'bmp']
const DOC_SUPPORTED_FORMATS = ['msword', 'vnd.openxmlformats-officedocument.wordprocessingml.document']
const PRESENTATION_SUPPORTED_FORMATS = [
  'vnd.ms-powerpoint',
  'vnd.openxmlformats-officedocument.presentationml.presentation',
]
/** The service must turn these into MP4 before they can be published. */
const VIDEO_UNSUPPORTED_FORMATS = ['mov', 'm4v', 'quicktime', 'x-m4v', 'webm']
const IMAGE_UNSUPPORTED_FORMATS = ['webp']

const FILE_TYPES: { type: FileType; kind: string; formats: string[]; extensions?: string[] }[] = [
  { type: 'video', kind: 'video', formats: VIDEO_SUPPORTED_FORMATS },
  { type: 'image', kind: 'image', formats: IMAGE_SUPPORTED_FORMATS },
  { type: 'gif', kind: 'image', formats: ['gif'] },
  { type: 'pdf', kind: 'application', formats: ['pdf'] },
  { type: 'doc', kind: 'application', formats: DOC_SUPPORTED_FORMATS, extensions: ['doc', 'docx'] },
  {
    type: 'presentation',
    kind: 'application',
    formats: PRESENTATION_SUPPORTED_FORMATS,
    extensions: ['ppt', 'pptx'],
  },
]

/** A MIME type may go on after its subtype, as "video/webm;codecs=vp9" does. */
const hasFormat = (mimeType: string | null | undefined, kind: string, formats: string[]) =>
  formats.some(format => mimeType?.includes(`${kind}/${format}`))

export const getFileTypeFromMimeType = (mimeType?: string | null): FileType | undefined =>
  FILE_TYPES.find(({ kind, formats }) => hasFormat(mimeType, kind, formats))?.type

export const getFileTypeFromFile = (file?: File): FileType | undefined => getFileTypeFromMimeType(file?.type)

/** In lower case. */
export function getExtension(url: string): string | undefined {
  const address = readUrl(url)
  if (!address) logger.warn(`Could not parse URL: ${url}`)
  return address?.pathname.match(/\.([^./]+)$/)?.[1]?.toLowerCase()
}

export function getFileTypeFromUrl(url?: string | null): FileType | undefined {
  if (!url) return undefined
  const extension = getExtension(url) ?? ''
  const known = FILE_TYPES.find(({ formats, extensions = formats }) => extensions.includes(extension))
  // No shorter word is looked for: "gif" and "pdf" turn up by chance in the long names of share links.
  return known?.type ?? (['image', 'video'] as const).find(word => url.toLowerCase().includes(word))
}

export function getFileNameWithoutExtension(fileName?: string | null): string | undefined {
  if (!fileName) return undefined
  const dot = fileName.lastIndexOf('.')
  return dot > 0 ? fileName.slice(0, dot) : fileName
}

/** A name from outside as one that names a file in the folder at hand, and nothing beside or above it. */
export const toPlainFileName = (name: string): string =>
  name.replace(/[\p{Cc}/\\:*?"<>|%#]/gu, '_').replace(/^[.\s]+/, '') || 'file'

/** The name under which the file at an address is kept. */
export function getDownloadName(url: string): string {
  const name = getUrlFileName(url)
  try {
    return toPlainFileName(decodeURIComponent(name))
  } catch {
    return toPlainFileName(name)
  }
}

/** The MIME subtype. */
export const getFileFormat = (file: Blob): string | undefined => file.type.match(/\/([^/]+)$/)?.[1]

/** False for a video that the service must transform. */
export const isVideoFileFormatSupported = (file?: File): boolean =>
  !hasFormat(file?.type, 'video', VIDEO_UNSUPPORTED_FORMATS)

/** False for a picture that must be converted to PNG. */
export const isImageFileFormatSupported = (file?: File): boolean =>
  !hasFormat(file?.type, 'image', IMAGE_UNSUPPORTED_FORMATS)

/** The bytes at an address. Nothing of the signed-in user goes with the request. */
export async function getBlobFromSrc(usableSrc: string, signal?: AbortSignal): Promise<Blob> {
  const response = await fetch(usableSrc, { signal })
  // iOS serves a local video without any status, which shows as 0.
  if (!response.ok && response.status !== 0)
    throw new Error(`Request failed with status code ${response.status}`)
  return response.blob()
}

/** As a data address. */
export const convertBlobToBase64 = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })

/** Lets go of the file behind an object address. Other addresses hold nothing. */
export function releaseObjectUrl(url?: URL | string) {
  if (String(url).startsWith('blob:')) URL.revokeObjectURL(String(url))
}
