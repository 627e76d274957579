import { t, te } from '@/plugins/i18n'
import type { BrandRole } from '@/services/settings/brand/models'

/** The service's own roles are translated, those that an owner made up keep their name. */
export function getRoleNameWithPredefinedLocalized(role?: BrandRole | null): string {
  if (!role) return ''
  const key = `users.systemRoles.${role.name.toLowerCase()}`
  return role.type !== 'USER' && te(key) ? t(key) : role.name
}
