import { ref } from 'vue'
import { t } from '@/plugins/i18n'
import { hasPlanPermissions } from '@/services/permissions/current-permissions'
import { PlanPermission } from '@/services/permissions/models'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { statusManager } from '@/services/StatusManager'
import { type LimitedPlanEvent, openLimitedPlanAlert } from '@/utils/ui/errors'

/** The brand's generations of this month. Only the service counts them. */
export function useAiAllowance(brandId: number) {
  const maxUses = statusManager.planEnabledFeatures()?.maxAICopiesByBrandPerMonth ?? 0
  const used = ref(0)

  async function readCounters() {
    used.value = (await schedulerService.getRetrieveCounters(brandId)).aiCopiesAttemptsUsedThisMonth
  }

  /** Where nobody waits for it. False when the counter can't be read. */
  const fetchCounters = () =>
    readCounters().then(
      () => true,
      () => false,
    )

  /** Tells the user when none is left. */
  function allowsOneMore(event?: LimitedPlanEvent) {
    const allowed = hasPlanPermissions(PlanPermission.UseAI, { currentUsage: used.value })
    if (!allowed) void openLimitedPlanAlert(t('misc.limitations.maxAttemptsAiCopies', { maxUses }), event)
    return allowed
  }

  return {
    maxUses,
    remaining: () => Math.max(0, maxUses - used.value),
    readCounters,
    fetchCounters,
    allowsOneMore,
  }
}
