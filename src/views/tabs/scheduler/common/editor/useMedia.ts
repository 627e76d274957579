/*
 * Brings files and web addresses into the form as media and opens the windows where the user picks
 * and describes them. Files from the gallery or the file system pass through one guarded path, get
 * a local address, and are uploaded in the background if their format isn't supported. Search
 * results are plain addresses and skip all that. Local addresses are watched from the start, and
 * the upload progress is shared with the media window. It has to run inside an effect scope, whose
 * end releases what is left.
 */
import { computed, onScopeDispose, type Ref, shallowRef, watch } from 'vue'
import type { QvMediaModalProps, QvMediaModalResult } from '@/components/modals/media/models'
import QvMediaModal from '@/components/modals/media/QvMediaModal.vue'
import { t } from '@/plugins/i18n'
import { fileSystemService } from '@/services/filesystem/FileSystemService'
import { photoGalleryService } from '@/services/settings/photoGallery/PhotoGalleryService'
import { appSettings } from '@/settings/app'
import {
  getFileNameWithoutExtension,
  getFileTypeFromFile,
  isVideoFileFormatSupported,
  type MediaItem,
  releaseObjectUrl,
} from '@/utils/file'
import { cancelButton, openActionSheet } from '@/utils/overlays/dialogs'
import { handleGetFileError, handleGetMediaError } from '@/utils/ui/file-errors'
import { openModal } from '@/utils/overlays/modals'
import GifPickerModal from '../search/GifPickerModal.vue'
import MediaSearcherModal from '../search/MediaSearcherModal.vue'
import { createBackgroundUploads } from './background-uploads'
import type { EditorBase } from './editor-base'
import { createMedium, type PostDetailModalForm, type PostDetailModalFormMedium } from './form'
import { applyModalResult, getModalOptions, toModalMedium } from './media-modal'

/**
 * An object address holds its file in memory: each is released when it has left the form and no notice shows it any
 * more, or when the form goes.
 */
function releaseLocalAddresses(form: PostDetailModalForm, noticeUrls: Ref<string[]>) {
  // With a and b in the form and a in the notice, taking a out of the form leaves it in this list.
  // It is released only when the notice lets go of it too.
  const inUse = computed(() => [
    ...form.media.flatMap(({ localUrl, videoCover }) => [localUrl?.href, videoCover?.localUrl?.href]),
    ...noticeUrls.value,
  ])
  // Compares whole lists, so an address that has only moved, say from the form to the notice, is
  // kept.
  watch(inUse, (now, before) => before.filter(url => !now.includes(url)).forEach(releaseObjectUrl))
  onScopeDispose(() => inUse.value.forEach(releaseObjectUrl))
}

/** How media come into the form, and how the user describes them. */
export function useMedia(base: EditorBase) {
  const { form, busy, isOpen } = base
  const { uploadProgress, startUpload, waitForUploads } = createBackgroundUploads(base)
  /** What the notice over the editor shows and saves. An upload that ends meanwhile takes it out of the form. */
  const noticeUrls = shallowRef<string[]>([])
  releaseLocalAddresses(form, noticeUrls)

  function transformIfNeeded({ key, file }: PostDetailModalFormMedium) {
    // Not awaited: the medium stands in the form while its upload runs, and its key links the two.
    if (file && !isVideoFileFormatSupported(file)) void startUpload(key, file)
  }
  // A post that began in another app brings its files along.
  form.media.forEach(transformIfNeeded)

  function addFile({ file, url }: MediaItem) {
    // A picker may answer after the editor has closed. The scope has then done its last release,
    // so this address would stay in memory for good.
    if (!isOpen()) return releaseObjectUrl(url)
    const type = getFileTypeFromFile(file) ?? 'unknown'
    const medium = createMedium({ file, localUrl: url, type, title: getFileNameWithoutExtension(file.name) })
    form.media.push(medium)
    transformIfNeeded(medium)
  }

  async function pick(
    label: string,
    ask: () => Promise<MediaItem[] | undefined>,
    report: (e: unknown) => unknown,
  ) {
    // One pick at a time: a second one is dropped without a word while anything keeps the editor
    // busy.
    if (busy.labelKey) return
    busy.start(`misc.scheduler.postEdit.${label}`)
    try {
      ;(await ask())?.forEach(addFile)
    } catch (error) {
      // After closing there is no editor left to which the failure would matter.
      if (isOpen()) report(error)
    } finally {
      // Runs after a failure or an empty pick as well. A label left behind would block later picks
      // and keep the editor from being closed.
      busy.end()
    }
  }

  const addMedia = (kind: 'image' | 'video') =>
    pick(
      kind === 'image' ? 'gettingImages' : 'gettingVideos',
      () => photoGalleryService.getMediaFromGallery(kind, true),
      handleGetMediaError,
    )

  const openAddDocuments = () =>
    pick(
      'gettingFiles',
      () => fileSystemService.getMediaFromFileSystem(appSettings.common.mimes.document),
      handleGetFileError,
    )

  async function search(type: 'image' | 'video' | 'gif') {
    const url = await (type === 'gif'
      ? openModal<URL>(GifPickerModal)
      : openModal<URL>(MediaSearcherModal, { mediaType: type }))
    // Closing the search without a choice gives no address and adds nothing. A chosen one has no
    // file, so there is nothing to upload or release.
    if (url) form.media.push(createMedium({ url, type }))
  }

  const openAddMultimedia = () =>
    openActionSheet(t('planner.planner.editor.addMultiMedia'), [
      { text: t('planner.planner.editor.addImages'), handler: () => addMedia('image') },
      { text: t('planner.planner.editor.addVideos'), handler: () => addMedia('video') },
      { text: t('planner.planner.editor.imagesGallery'), handler: () => search('image') },
      { text: t('planner.planner.editor.videosGallery'), handler: () => search('video') },
      { text: t('planner.planner.editor.addGif'), handler: () => search('gif') },
      cancelButton(),
    ])

  async function openMediaModal(selectedIndex: number) {
    const result = await openModal<QvMediaModalResult<number>>(QvMediaModal, {
      ...getModalOptions(base),
      // A function, so each call reads the form and the progress as they are then. A medium whose
      // key is still in uploadProgress is passed with false.
      media: () => form.media.map(medium => toModalMedium(medium, !uploadProgress.has(medium.key))),
      selectedIndex,
    } satisfies QvMediaModalProps)
    // Without a result the form stays as it was.
    if (result) applyModalResult(form, result)
  }

  return { uploadProgress, noticeUrls, waitForUploads, openAddMultimedia, openAddDocuments, openMediaModal }
}
