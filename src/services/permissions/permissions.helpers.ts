import type { BrandPermissions, Permission } from './models'

/** Whether the permission, or any of the listed ones, is granted. */
export const hasPermissions = (
  permissions: BrandPermissions,
  permissionsToCheck?: Permission | readonly Permission[],
) => [permissionsToCheck ?? []].flat().some(permission => permissions[permission])
