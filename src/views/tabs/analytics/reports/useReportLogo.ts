import { computed, reactive, ref } from 'vue'
import { t } from '@/plugins/i18n'
import { isDefaultLogo, reportService } from '@/services/analytics/reports/ReportService'
import { throwFileAccessError } from '@/services/errors/FileAccessError'
import { photoGalleryService } from '@/services/settings/photoGallery/PhotoGalleryService'
import { currentBrandId } from '@/services/StatusManager'
import { releaseObjectUrl } from '@/utils/file'
import { getImageDimensions } from '@/utils/image'
import { openAlert, openConfirmation } from '@/utils/overlays/dialogs'
import { handleGetMediaError } from '@/utils/ui/file-errors'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'
import { useLoader } from '@/utils/ui/useLoader'

/** In pixels: twice the recommended size. */
const LARGEST = { width: 1200, height: 172 }

/** Nothing after a cancel. */
async function pickPicture() {
  const [picked] = (await photoGalleryService.getMediaFromGallery('image')) ?? []
  if (!picked) return undefined
  releaseObjectUrl(picked.url)
  const { width, height } = await getImageDimensions(picked.file).catch(error =>
    throwFileAccessError('cannot-process-file', error),
  )
  return { file: picked.file, fits: width <= LARGEST.width && height <= LARGEST.height }
}

/** The logo on the brand's reports. A change holds at once, whether or not a report follows. */
export function useReportLogo() {
  const brandId = currentBrandId()
  // A report can be made without seeing its logo, so a failure is not worth an alert.
  const { data, loading, reload } = useLoader(() => reportService.getReportsGenerationConfig(), {
    onError: () => undefined,
  })
  const url = computed(() => data.value?.logo)
  const isDefault = computed(() => isDefaultLogo(url.value))
  const changing = ref(false)

  async function change(request: Promise<unknown>) {
    changing.value = true
    try {
      await request
      data.value = undefined
    } finally {
      changing.value = false
      // After a failure, too, only the service knows which logo it has.
      void reload()
    }
  }

  const upload = useCoveredOperation(
    (file: File) => change(reportService.uploadLogoReport(file, brandId, url.value)),
    { onError: error => openAlert(t('errors.connection.networkTitle'), '', (error as Error).message) },
  )
  const remove = useCoveredOperation(() => change(reportService.removeLogo(brandId)), {})

  const getImageFromGallery = useCoveredOperation(pickPicture, {
    async onSuccess(picture) {
      if (picture?.fits) await upload(picture.file)
      else if (picture)
        void openAlert(t('errors.file.resolution.title'), '', t('reports.sections.logoSizeError'))
    },
    onError: handleGetMediaError,
  })

  return reactive({
    url,
    isDefault,
    loading,
    changing,
    getImageFromGallery: () => getImageFromGallery(),
    openDiscardLogoConfirmation: () =>
      openConfirmation(t('common.actions.delete'), t('settings.reports.deleteLogo'), remove),
  })
}

export type ReportLogo = ReturnType<typeof useReportLogo>
