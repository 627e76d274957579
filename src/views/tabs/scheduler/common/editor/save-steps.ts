import { uploadService } from '@/services/upload/UploadService'
import { appSettings } from '@/settings/app'
import {
  getFileTypeFromFile,
  getFileTypeFromUrl,
  isImageFileFormatSupported,
  isVideoFileFormatSupported,
} from '@/utils/file'
import { convertImageToPng, resizeToFitFromFile, resizeToFitFromUrl } from '@/utils/image'
import { getMaxImageResolution, getMaxThumbnailResolution } from '@/utils/planner/media'
import type { EditorBase } from './editor-base'
import type { PostDetailModalFormMedium, VideoCover } from './form'
import { reportMediaFailure } from './save-alerts'

export interface Step {
  /** Under `planner.planner.status`. */
  label: string
  /** False ends the save without a word. A step that is run again leaves out what it has done. */
  run: () => Promise<boolean | void>
  /** For work that is done on the device, whose failure is none of the service's. */
  report?: (error: unknown, retry?: () => unknown) => void
}

/** A medium, or a video's cover. */
type Picture = Pick<VideoCover, 'file' | 'url' | 'localUrl'>

const PROCESSING = 'planner.planner.status.fileProcessing'

/** Whether the picture got a new file. */
async function shrink(picture: Picture, side: number, maxBytes?: number) {
  const { file, url } = picture
  const smaller = file
    ? await resizeToFitFromFile(file, side, side, maxBytes)
    : url && (await resizeToFitFromUrl(url.href, side, side, maxBytes))
  if (!smaller) return false
  picture.file = smaller
  picture.localUrl = new URL(URL.createObjectURL(smaller))
  return true
}

const isImage = ({ file, url }: PostDetailModalFormMedium) =>
  (file ? getFileTypeFromFile(file) : getFileTypeFromUrl(url?.href)) === 'image'

/** The steps that give every medium of the form an address on the service. */
export function createMediaSteps(
  { form, visibleForm, busy, brandId }: Pick<EditorBase, 'form' | 'visibleForm' | 'busy' | 'brandId'>,
  mayGoOn: () => boolean,
): Step[] {
  /** Drawn anew once more, such a cover would go up a second time. */
  const shrunkCovers = new WeakSet<File>()
  /** Of the medium at hand, as the user counts them in the editor. */
  let position = 1

  function reportAs(name: string): Step['report'] {
    return (error, retry) => reportMediaFailure(name, position, error, retry)
  }

  /** A post has one cover, that of its first medium. A hidden one mustn't hold the post up. */
  const coverOf = (medium?: PostDetailModalFormMedium) =>
    medium === form.media[0] && medium?.type === 'video' ? visibleForm.value.media[0]?.videoCover : undefined

  async function inTurn(
    media: PostDetailModalFormMedium[],
    work: (medium: PostDetailModalFormMedium) => Promise<void>,
  ) {
    busy.total = media.length
    for (const medium of media) {
      if (!mayGoOn()) return
      position = form.media.indexOf(medium) + 1
      await work(medium)
      busy.done++
    }
  }

  function resizeImages() {
    const side = getMaxImageResolution(form.networks, form.configuration.global.autoPublish)
    return inTurn(
      form.media.filter(medium => !medium.resized && isImage(medium)),
      async medium => {
        if (await shrink(medium, side)) medium.resized = true
      },
    )
  }

  async function resizeCover() {
    const cover = coverOf(form.media[0])
    if (!cover || (cover.file && shrunkCovers.has(cover.file))) return
    position = 1
    const side = getMaxThumbnailResolution(form.networks)
    if (await shrink(cover, side, appSettings.planner.maxImageSize)) shrunkCovers.add(cover.file!)
  }

  const convertMedia = () =>
    inTurn(
      form.media.filter(({ file }) => !isImageFileFormatSupported(file)),
      async medium => {
        medium.file = (await convertImageToPng(medium.file!)) ?? medium.file
      },
    )

  async function send(file: File) {
    const { labelKey, total } = busy
    const transforms = !isVideoFileFormatSupported(file)
    function showProgress(progress: { loaded: number; total?: number }) {
      const fraction = progress.total ? progress.loaded / progress.total : 0
      if (transforms && fraction >= 1)
        Object.assign(busy, { labelKey: PROCESSING, total: 0, fraction: undefined })
      else busy.fraction = fraction
    }
    busy.fraction = 0
    const url = await uploadService[transforms ? 'uploadFileAndTransform' : 'uploadFile'](
      file,
      showProgress,
      brandId,
    )
    if (!url) throw new Error('The answer to the upload names no address')
    Object.assign(busy, { labelKey, total })
    return url
  }

  /** For a file that has gone up before, the upload service answers at once. */
  const uploadMedia = () =>
    inTurn(
      form.media.filter(medium => medium.file ?? coverOf(medium)?.file),
      async medium => {
        for (const picture of [medium, coverOf(medium)]) {
          if (picture?.file && mayGoOn()) picture.url = await send(picture.file)
        }
      },
    )

  return [
    { label: 'resizing', run: resizeImages, report: reportAs('cannotResize') },
    { label: 'resizingThumbnails', run: resizeCover, report: reportAs('cannotResizeThumbnails') },
    { label: 'fileProcessing', run: convertMedia, report: reportAs('cannotConvertMedia') },
    { label: 'uploadingFiles', run: uploadMedia },
  ]
}
