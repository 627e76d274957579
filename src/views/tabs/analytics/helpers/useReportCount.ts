import { computed, ref, watch } from 'vue'
import { reportService } from '@/services/analytics/reports/ReportService'
import { useLoader } from '@/utils/ui/useLoader'
import { usePageShown, usePolling } from '@/utils/ui/usePageShown'

const POLLING_INTERVAL = 5000

/** How many reports the brand has: asked at each visit, and again and again while one is being made. */
export function useReportCount() {
  const visit = ref(0)
  watch(usePageShown(), shown => {
    if (!shown) visit.value++
  })

  // The count is an aside: its failure is not worth an alert.
  const { data, failed, reload } = useLoader(() => reportService.getListReports(), {
    sources: [() => visit.value],
    onError: () => undefined,
  })
  const totalReports = computed(
    () => data.value?.filter(({ status }) => status !== 'IN_PROGRESS').length ?? 0,
  )
  const inProgress = computed(() => totalReports.value < (data.value?.length ?? 0))
  usePolling(reload, POLLING_INTERVAL, () => inProgress.value && !failed.value)

  return { totalReports, inProgress, updateReportCount: reload }
}
