import { appSettings } from '@/settings/app'
import { getUrlFileName, isDocumentUrl, isImageUrl, isVideoUrl } from '@/utils/url/urlutils'
import type { QvMediaModalMedium } from './models'

export type MediumKind = 'video' | 'image' | 'document' | 'other'

const KINDS = [
  { kind: 'video', family: 'video/', isAt: isVideoUrl },
  { kind: 'image', family: 'image/', isAt: isImageUrl },
  { kind: 'document', family: 'application/', isAt: isDocumentUrl },
] as const

/** The address decides, and a MIME type that contradicts it leaves the medium without a kind. */
export function getMediumKind({
  url,
  fileType = '',
}: Pick<QvMediaModalMedium, 'url' | 'fileType'>): MediumKind {
  if (appSettings.common.mimes.document.includes(fileType)) return 'document'
  if (!url) return 'other'
  const byType = KINDS.find(({ family }) => fileType.startsWith(family))?.kind
  // The address of a file that was just picked names no format.
  if (byType && byType !== 'document' && !getUrlFileName(url).includes('.')) return byType
  const byAddress = KINDS.find(({ isAt }) => isAt(url))?.kind
  return byAddress && (byType ?? byAddress) === byAddress ? byAddress : 'other'
}
