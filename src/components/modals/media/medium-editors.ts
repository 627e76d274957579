/*
 * Describes the editors for a medium's extra values as a table: when each is offered, whether its
 * value is set, and how to open it. `open` shows a modal and turns the answer into a
 * `MediumChange`; it doesn't touch the medium itself. Undefined means that there is nothing to
 * change, which differs from a change that empties a value.
 */
import { openModal } from '@/utils/overlays/modals'
import type { MediumKind } from './medium-kind'
import type { MediaProductTag, MediaTag, QvMediaModalMedium, QvMediaModalProps, VideoCover } from './models'
import QvMediaModalTagPeopleModal from './QvMediaModalTagPeopleModal.vue'
import QvMediaModalTagProductsModal from './QvMediaModalTagProductsModal.vue'
import QvMediaModalTextModal from './QvMediaModalTextModal.vue'
import QvMediaModalVideoCoverModal from './QvMediaModalVideoCoverModal.vue'
import type { MediumChange } from './useMediaDraft'

export interface MediumEditor {
  icon: string
  /** The key of its spoken name. */
  label: string
  /**
   * Undefined comes from props that were left out, and counts as no.
   */
  isOffered: (kind: MediumKind, props: QvMediaModalProps) => boolean | undefined
  /** A post has one such value, that of its first medium. */
  firstOnly?: boolean
  /** Whether the medium has the value already. */
  isSet: (medium: QvMediaModalMedium) => unknown
  /**
   * Only a mark for whoever shows the editors: neither `isOffered` nor `open` looks at it.
   */
  needsShop?: boolean
  /** Nothing when the user left the editor without a new value. */
  open: (medium: QvMediaModalMedium, props: QvMediaModalProps) => Promise<MediumChange | undefined>
}

/**
 * The field's name is also the key of the change, so one function serves three editors.
 */
const textEditor = (field: 'altText' | 'title' | 'audioName'): Pick<MediumEditor, 'isSet' | 'open'> => ({
  isSet: medium => medium[field],
  async open(medium, { disabled }) {
    const text = await openModal<string>(QvMediaModalTextModal, { field, medium, disabled })
    // An unchanged text gives no change, but an emptied one does: "Cake" turned into "" gives `{
    // altText: '' }`.
    return text === undefined || text === medium[field] ? undefined : { [field]: text }
  },
})

/**
 * Undefined for a cover that has only a `frame`.
 */
const pictureOf = (cover?: VideoCover) => cover?.url || cover?.localUrl

async function editCover({ videoCover }: QvMediaModalMedium, props: QvMediaModalProps) {
  const chosen = await openModal<{ url?: string; file?: File }>(QvMediaModalVideoCoverModal, {
    url: pictureOf(videoCover),
    file: videoCover?.file,
    sizeTips: props.videoThumbnailSizeTips,
    disabledActions: props.disabled,
  })
  // No answer leaves the cover alone. An answer without `url` goes on, since it can mean a
  // removal.
  if (!chosen) return undefined
  const { url, file } = chosen
  // With a file the address is a local one and goes into `localUrl`. The new object holds no
  // `frame`, so a picked picture replaces the chosen moment.
  if (url) return { videoCover: file ? { localUrl: url, file } : { url } }
  // A cover that is only a moment of the video wasn't on show there, so the user can't have meant to remove it.
  return pictureOf(videoCover) ? { videoCover: undefined } : undefined
}

/** Only its own buttons close it: a tag that is dragged must not pull the modal down. */
const openTagging = <Tag>(modal: object, props: { medium: QvMediaModalMedium; disabled?: boolean }) =>
  openModal<Tag[]>(modal, props, undefined, undefined, false)

export const MEDIUM_EDITORS: MediumEditor[] = [
  {
    icon: '/alt-text.svg',
    label: 'planner.planner.alt.modal.title',
    isOffered: (kind, props) => props.showAltText && kind === 'image',
    ...textEditor('altText'),
  },
  {
    icon: 'image-outline',
    label: 'planner.planner.editor.editThumbnail',
    isOffered: (kind, props) => props.showSetVideoThumbnail && kind === 'video',
    firstOnly: true,
    // A cover that is only a `frame` doesn't count as set.
    isSet: medium => pictureOf(medium.videoCover),
    open: editCover,
  },
  {
    icon: 'person-outline',
    label: 'planner.planner.presets.instagram.tagger.title',
    // The order matters, as both arguments are booleans: video first, then image. A document
    // passes false twice.
    isOffered: (kind, props) => props.showTagPeople?.(kind === 'video', kind === 'image'),
    isSet: medium => medium.tags?.length,
    async open(medium, { disabled }) {
      const tags = await openTagging<MediaTag>(QvMediaModalTagPeopleModal, { medium, disabled })
      // An empty array is truthy, so taking off the last tag gives `{ tags: [] }`; only a modal
      // left without an answer gives undefined.
      return tags && { tags }
    },
  },
  {
    icon: 'bag-outline',
    label: 'planner.planner.presets.instagram.taggerProduct.title',
    isOffered: (kind, props) => props.showTagProducts?.(kind === 'video', kind === 'image'),
    isSet: medium => medium.productTags?.length,
    needsShop: true,
    // Unlike the tagging of people, this modal also gets the brand's id.
    async open(medium, { disabled, brandId }) {
      const props = { medium, disabled, brandId }
      const productTags = await openTagging<MediaProductTag>(QvMediaModalTagProductsModal, props)
      return productTags && { productTags }
    },
  },
  {
    icon: 'create-outline',
    label: 'planner.planner.presets.linkedin.title',
    isOffered: (kind, props) => props.showDocumentTitle && kind === 'document',
    ...textEditor('title'),
  },
  {
    icon: '/waveform-lines-regular.svg',
    label: 'planner.planner.audioNameSelector.header',
    isOffered: (kind, props) => props.showAudioName && kind === 'video',
    firstOnly: true,
    ...textEditor('audioName'),
  },
]
