import { t, tc } from '@/plugins/i18n'
import { push } from '@/router/navigation'
import { PlanPermission } from '@/services/permissions/models'
import { accountUpdatesService } from '@/services/settings/account/AccountUpdatesService'
import { statusManager } from '@/services/StatusManager'
import { cancelButton, openAlert, openToast } from '@/utils/overlays/dialogs'
import { handleServiceError, openLimitedPlanAlert } from '@/utils/ui/errors'
import { hasPlanPermissions } from '@/services/permissions/current-permissions'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'

/** Adds a brand if the plan allows it and the user agrees, and leads to it. */
export function useAddBrand(onAdded?: () => unknown) {
  const account = statusManager.getCurrentAccount()

  const create = useCoveredOperation(() => accountUpdatesService.addBrand(), {
    async onSuccess(isCurrent) {
      if (!isCurrent) return
      await onAdded?.()
      await push('/tabs/settings/brand')
      void openToast(t('common.status.success'), 'success')
    },
    // Without Retry, which would promise that nothing was added. The next tap finds a brand that was.
    onError: error => handleServiceError(error),
  })

  return function addBrand() {
    const currentUsage = account.value.brands?.length ?? 0
    if (!hasPlanPermissions(PlanPermission.AddBrand, { currentUsage })) {
      // The number of the plan that refuses: on a shared brand that's the owner's.
      const brands = statusManager.planEnabledFeatures()?.maxBrands ?? 1
      void openLimitedPlanAlert(tc('misc.limitations.maxBrands', brands, { brands }))
      return
    }
    void openAlert(t('settings.account.addBrand'), '', t('settings.account.continue'), [
      cancelButton(),
      { text: t('common.actions.accept'), handler: () => void create() },
    ])
  }
}
