import type { Permission, PlanPermission, PlanUsage } from '@/services/permissions/models'
import { hasPermissions as test } from '@/services/permissions/permissions.helpers'
import { hasPlanPermissions as testPlan } from '@/services/permissions/plan-permissions.helpers'
import type { Brand } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'

/** Whether the current brand grants the permission, or any of the listed ones, to the signed-in user. */
export const hasPermissions = (permissionsToCheck?: Permission | Permission[]) =>
  test(statusManager.mappedPermissions(), permissionsToCheck)

export const hasPermissionsForBrand = (permissionsToCheck: Permission | Permission[], brand: Brand) =>
  test(statusManager.mappedPermissions(brand), permissionsToCheck)

/** Whether the plan that rules the current brand allows it. No plan allows nothing. */
export const hasPlanPermissions = (permissionToCheck: PlanPermission, usage?: PlanUsage) =>
  testPlan(statusManager.planEnabledFeatures(), permissionToCheck, usage)
