/*
 * Translates between the form's media and the media modal, which takes addresses as text and tags
 * with a `label`. Two functions prepare what the modal is opened with, and `applyModalResult`
 * writes its answer into the form as it is by then. The key that goes out with each medium is what
 * joins the two ways.
 */
import type {
  QvMediaModalMedium,
  QvMediaModalProps,
  QvMediaModalResult,
} from '@/components/modals/media/models'
import { t } from '@/plugins/i18n'
import { INSTAGRAM, YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkKey } from '@/services/settings/brand/models'
import { parseUrl } from '@/utils/url/urlutils'
import type { EditorBase } from './editor-base'
import type { PostDetailModalForm, PostDetailModalFormMedium } from './form'

/**
 * Takes the place of a coordinate that the modal leaves out: x 0.2 without y is stored as 0.2 and
 * 0.5. A coordinate of 0 is kept, since only undefined calls for the default.
 */
const MIDDLE = 0.5
const COVER_SIZE = { width: 1080, height: 1800 }

/**
 * The service's address wins as soon as there is one, even while the local one is still set. With
 * neither, the result is undefined.
 */
export const getFormMediaUrlString = ({ url, localUrl }: PostDetailModalFormMedium) => (url ?? localUrl)?.href

/** The address of a stock video need not say that it is one. */
export const getFormMediaFileType = ({ file, type }: PostDetailModalFormMedium) =>
  file?.type ?? (type === 'video' ? 'video/mp4' : undefined)

/**
 * The name of a tag moves to `label` and its other fields pass through as they are;
 * `applyModalResult` undoes this.
 */
export function toModalMedium(
  medium: PostDetailModalFormMedium,
  available: boolean,
): QvMediaModalMedium<number> {
  const { key, altText, title, audioName, videoCover: cover } = medium
  return {
    key,
    url: getFormMediaUrlString(medium),
    fileType: getFormMediaFileType(medium),
    available,
    altText,
    title,
    audioName,
    tags: medium.photoTags?.map(({ username, ...place }) => ({ label: username, ...place })),
    productTags: medium.productTags?.map(({ productName, ...rest }) => ({ label: productName, ...rest })),
    videoCover: cover && { ...cover, url: cover.url?.href, localUrl: cover.localUrl?.href },
  }
}

/** What the chosen networks let the user say about a medium. */
export function getModalOptions({
  form,
  show,
  brandId,
  canEditPost,
}: EditorBase): Omit<QvMediaModalProps, 'media'> {
  const { instagram, linkedin } = form.configuration
  // One of the named networks is enough.
  const chosen = (...keys: NetworkKey[]) => keys.some(key => form.networks.includes(key))
  // A video can be tagged whatever the Instagram type, an image only in a plain post: for a story
  // this gives true for a video and false for an image, provided that the tags show at all.
  const mayTag = (isVideo: boolean, isImage: boolean) =>
    show.value.instagramTags && (isVideo || (isImage && instagram.type === 'POST'))
  return {
    brandId,
    disabled: !canEditPost,
    showTagPeople: mayTag,
    showTagProducts: mayTag,
    showSetVideoThumbnail: show.value.videoCover,
    showAltText: chosen('twitter', 'facebook', 'linkedin', 'pinterest'),
    showDocumentTitle: chosen('linkedin'),
    showAudioName: show.value.instagramAudioName,
    videoThumbnailSizeTips: [INSTAGRAM, YOUTUBE]
      .filter(({ key }) => chosen(key))
      .map(({ name }) => `${name} - ${t('common.upload.recommendedSize', COVER_SIZE)}`),
    documentTitle: linkedin.documentTitle,
  }
}

/** By key: an upload may have taken a medium out of the form while the modal was open. */
export function applyModalResult(form: PostDetailModalForm, result: QvMediaModalResult<number>) {
  // With nothing removed, the form keeps the very same array.
  if (result.removedKeys.length)
    form.media = form.media.filter(({ key }) => !result.removedKeys.includes(key))
  for (const { key, altText, title, audioName, tags, productTags, videoCover: cover } of result.media) {
    const medium = form.media.find(candidate => candidate.key === key)
    // The medium is no longer in the form, so what was said about it is dropped.
    if (!medium) continue
    // Undefined values are assigned too, so a text that was cleared in the modal doesn't linger in
    // the form.
    Object.assign(medium, { altText, title, audioName })
    medium.photoTags = tags?.map(({ label, x = MIDDLE, y = MIDDLE }) => ({ username: label, x, y }))
    medium.productTags = productTags?.map(({ label, productId, catalogId, x = MIDDLE, y = MIDDLE }) => ({
      productName: label,
      productId,
      catalogId,
      x,
      y,
    }))
    // The cover is replaced as a whole, with its addresses turned from text into `URL` objects
    // again; no cover in the answer removes the one that was there.
    medium.videoCover = cover && { ...cover, url: parseUrl(cover.url), localUrl: parseUrl(cover.localUrl) }
  }
  // Undefined leaves the title alone, while an empty text clears it.
  if (result.documentTitle !== undefined) form.configuration.linkedin.documentTitle = result.documentTitle
}
