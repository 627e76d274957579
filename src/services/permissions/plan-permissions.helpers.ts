/*
 * Decides whether a plan permits an action. `hasPlanPermissions` looks up the permission's rule in
 * one table and runs it on the plan and the usage. It fills in a missing network or usage
 * beforehand, so the rules can count on both.
 */
import { differenceInCalendarDays, subDays } from 'date-fns'
import type { Plan } from '@/services/settings/common/models'
import { PlanPermission, type PlanUsage } from './models'

type Rule = (plan: Plan, usage: Required<PlanUsage>) => boolean

const isPaid: Rule = plan => !plan.isFree

/** The usage is the instant at which the wanted range starts. */
const reachesBackTo: Rule = ({ historyMaxDays }, { currentUsage: start }) => {
  // A caller that names no start ends up here with 0 and is refused, even on a plan without a
  // limit.
  if (!start) return false
  // Counted from yesterday: with a limit of 30, a start 31 days ago passes and one 32 days ago
  // doesn't. A limit of 0 means none.
  return !historyMaxDays || differenceInCalendarDays(subDays(new Date(), 1), start) <= historyMaxDays
}

const RULES: Record<PlanPermission, Rule> = {
  // The usage is the count before the addition: of 5 brands, 4 in use pass and 5 don't.
  [PlanPermission.AddBrand]: (plan, { currentUsage }) => plan.maxBrands > currentUsage,
  [PlanPermission.AddCompetitor]: (plan, { network, currentUsage }) => {
    // A network without an entry gets none, while -1 stands for no limit.
    const limit = plan.competitorsRestrictions[network] ?? 0
    return limit === -1 || limit > currentUsage
  },
  [PlanPermission.AddBioboard]: (plan, { currentUsage }) => plan.multipleBioboards || currentUsage === 0,
  [PlanPermission.AddPost]: (plan, { currentUsage }) => plan.maxPosts > currentUsage,
  [PlanPermission.DeleteCompetitors]: isPaid,
  [PlanPermission.DownloadAnalitycs]: isPaid,
  [PlanPermission.ViewAdvancedAnalytics]: isPaid,
  [PlanPermission.UseAI]: (plan, { currentUsage }) => plan.maxAICopiesByBrandPerMonth > currentUsage,
  [PlanPermission.UseApi]: plan => plan.api,
  [PlanPermission.UseBioboardsAdvanced]: isPaid,
  [PlanPermission.UseCollaborators]: plan => plan.shareBrands,
  [PlanPermission.UseHistoryDataDays]: reachesBackTo,
  [PlanPermission.UseLinkedin]: isPaid,
  [PlanPermission.UseLookerStudio]: plan => plan.lookerStudio,
  [PlanPermission.UseReports]: plan => plan.downloadReport,
  [PlanPermission.UseReportTemplates]: plan => plan.useReportTemplates,
  [PlanPermission.UseWhiteLabel]: plan => plan.whiteLabel,
  [PlanPermission.UsePostApprovals]: plan => plan.shareBrands,
}

/** Whether the plan allows it. No plan allows nothing. */
export function hasPlanPermissions(
  currentPlanFeatures: Plan | undefined,
  permissionToCheck: PlanPermission,
  { network = '', currentUsage = 0 }: PlanUsage = {},
) {
  return !!currentPlanFeatures && !!RULES[permissionToCheck]?.(currentPlanFeatures, { network, currentUsage })
}
