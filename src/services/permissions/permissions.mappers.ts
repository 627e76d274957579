/*
 * Works out all permissions on one brand from the role, the ownership and the brand's
 * restrictions. The order of the steps matters, since later ones overwrite earlier results.
 */
import {
  type BrandPermissions,
  Permission,
  PERMISSION_BRAND_ACTIONS_MAPPER,
  READ_ONLY_PERMISSIONS,
} from './models'

export interface PermissionsInput {
  /** What the user's role on the brand allows, as the service names it. */
  rolePermissions?: Record<string, boolean>
  isAdmin?: boolean
  isBrandOwner?: boolean
  isReadOnly?: boolean
  isWhiteLabel?: boolean
  whiteLabelConfig?: { enabledReportTemplates: boolean; showSupportChat: boolean }
}

/** What the user may do with a brand. Each rule narrows the ones before it. */
export function getMappedPermissions({
  rolePermissions,
  isAdmin = false,
  isBrandOwner = false,
  isReadOnly,
  isWhiteLabel,
  whiteLabelConfig,
}: PermissionsInput): BrandPermissions {
  // An owner is granted everything at this point, even what the action table doesn't list.
  const granted = (permission: Permission) =>
    isBrandOwner || !!PERMISSION_BRAND_ACTIONS_MAPPER[permission]?.some(action => rolePermissions?.[action])

  const permissions = Object.fromEntries(
    Object.values(Permission).map(permission => [permission, granted(permission)]),
  ) as BrandPermissions
  // Must follow the general grant, which would otherwise make each owner an administrator.
  permissions[Permission.Admin] = isAdmin
  permissions[Permission.ViewSupportChat] = !isAdmin

  if (isWhiteLabel) {
    permissions[Permission.BrandOwner] = false
    permissions[Permission.DeleteBrand] = false
    permissions[Permission.ViewHashtagTracker] = false
    permissions[Permission.UpdateCollaborators] = false
    // A missing configuration counts as a refusal, here and for the chat.
    permissions[Permission.UpdateReportTemplates] = !!whiteLabelConfig?.enabledReportTemplates
    permissions[Permission.ViewSupportChat] = !!whiteLabelConfig?.showSupportChat
  }
  if (isReadOnly) {
    for (const permission of Object.values(Permission)) {
      // `&&=` can only take away: what was refused before stays refused, even if it is in the
      // read-only set.
      permissions[permission] &&= READ_ONLY_PERMISSIONS.has(permission)
    }
  }
  return permissions
}
