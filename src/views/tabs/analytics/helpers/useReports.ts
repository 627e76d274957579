import { computed } from 'vue'
import { reportService } from '@/services/analytics/reports/ReportService'
import { useLoader } from '@/utils/ui/useLoader'
import { useDepartures, usePolling } from '@/utils/ui/usePageShown'

const POLLING_INTERVAL = 5000

/** The brand's reports: asked at each visit, and again and again while one is being made. */
export function useReports() {
  // Mostly nobody has asked for the load, so its failure is not worth an alert.
  const { data, loading, failed, reload } = useLoader(() => reportService.getListReports(), {
    sources: [useDepartures()],
    onError: () => undefined,
  })
  const reports = computed(() => data.value ?? [])
  const totalReports = computed(() => reports.value.filter(({ status }) => status !== 'IN_PROGRESS').length)
  const inProgress = computed(() => totalReports.value < reports.value.length)
  // A failed load keeps the rows, so the asking goes on for as long as a spinner turns.
  usePolling(reload, POLLING_INTERVAL, () => inProgress.value)

  return { reports, totalReports, inProgress, loading, failed, reload }
}
