import type { MaybeRefOrGetter } from 'vue'

/** The place is the middle of its badge, in fractions of the medium's width and height. */
export interface MediaTag {
  label: string
  x?: number
  y?: number
}

export interface MediaProductTag extends MediaTag {
  catalogId: string | number
  productId: string | number
}

export interface VideoCover {
  url?: string
  /** With `file`, for a cover that was picked on the device and isn't uploaded yet. */
  localUrl?: string
  file?: File
  /** The moment of the video that stands in for a picture, in milliseconds. */
  frame?: number
}

export interface QvMediaModalMedium<Key = string | number> {
  /** Tells the opener which of its media this is: its own list may change while the modal is open. */
  key: Key
  url?: string
  /** The MIME type, where it's known. */
  fileType?: string
  /** False while it's being uploaded. */
  available?: boolean
  altText?: string
  tags?: MediaTag[]
  productTags?: MediaProductTag[]
  videoCover?: VideoCover
  title?: string
  audioName?: string
}

export interface QvMediaModalProps {
  /** Never changed. With a getter the modal follows the uploads that end or fail while it's open. */
  media: MaybeRefOrGetter<QvMediaModalMedium[]>
  /** Whose products are tagged; the current brand's by default. */
  brandId?: number
  selectedIndex?: number
  disabled?: boolean
  showFooter?: boolean
  showTagPeople?: (isVideo: boolean, isImage: boolean) => boolean
  showTagProducts?: (isVideo: boolean, isImage: boolean) => boolean
  showSetVideoThumbnail?: boolean
  showAltText?: boolean
  showDocumentTitle?: boolean
  showAudioName?: boolean
  videoThumbnailSizeTips?: string[]
  /** The post's document title, which shows as the first medium's. */
  documentTitle?: string
}

export interface QvMediaModalResult<Key = string | number> {
  /** Those that are left, with what the user changed. */
  media: QvMediaModalMedium<Key>[]
  removedKeys: Key[]
  /** Only when the user edited the title of the medium that is now the first. */
  documentTitle?: string
}
