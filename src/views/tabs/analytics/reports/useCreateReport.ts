import { onScopeDispose, readonly, ref } from 'vue'
import { push } from '@/router/navigation'
import type { ReportRequest } from '@/services/analytics/reports/models'
import { ReportOrder } from '@/services/analytics/reports/ReportOrder'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import { currentBrandId } from '@/services/StatusManager'
import { useModal } from '@/utils/overlays/modals'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'
import { eventPropertiesOf } from './report-request'

/** Asks for the report of the modal around the caller, which then gives way to the list of reports. */
export function useCreateReport() {
  const { close } = useModal()
  const order = new ReportOrder(currentBrandId())
  const creating = ref(false)
  let isOpen = true
  onScopeDispose(() => (isOpen = false))

  async function place(request: ReportRequest) {
    creating.value = true
    await order.place(request).finally(() => (creating.value = false))
    return request
  }

  const createReport = useCoveredOperation(place, {
    async onSuccess(request) {
      dispatchEventToRudderStack('Report - Downloaded', eventPropertiesOf(request))
      // A user who has gone elsewhere meanwhile stays there.
      if (isOpen) await Promise.all([push({ name: 'ListReports' }), close()])
    },
  })

  return { createReport, creating: readonly(creating) }
}
