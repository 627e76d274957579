/*
 * Decides what a person may do with a brand and shapes the brand's record for that person. Rights
 * come from ownership, a white-label account or a share, and a read-only brand narrows them for
 * everybody. The full record is built from the same share, and the list record is cut out of the
 * full one, so a change to the full record shows in both.
 */
import type { PublicBlogLiteRaw, PublicBlogRaw } from '../src/services/settings/brand/models.ts'
import { role, roleActions } from './brands.ts'
import type { DemoBrand, RoleAction } from './brands.ts'
import type { Person } from './people.ts'

/**
 * Goes by the start of the name: viewPlanner passes, editBrand doesn't, and fullAccessReports is
 * the one exception. A new action whose name starts with “view” is thereby allowed on read-only
 * brands too.
 */
const allowedWhenReadOnly = (action: RoleAction) =>
  action.startsWith('view') || action === 'fullAccessReports'

/** Whether the person works with the brand at all, as owner or because it's shared. */
export const worksWith = (person: Pick<Person, 'id'>, brand: DemoBrand) =>
  brand.ownerId === person.id || brand.shares.some(share => share.personId === person.id)

export function may(person: Person, brand: DemoBrand, action: RoleAction): boolean {
  // Comes before the check for the owner, so that even the owner of a read-only brand can't
  // schedule or edit.
  if (brand.readOnly && !allowedWhenReadOnly(action)) return false
  // A white-label person passes for any brand, without owning it or having a share.
  if (brand.ownerId === person.id || person.whiteLabel) return true
  // Some share of the person must grant the action. Without any share the answer is false.
  return brand.shares.some(share => share.personId === person.id && share.role.actions[action])
}

/** The brand's record as this person gets it. */
export function fullRecord(brand: DemoBrand, person: Person, owner?: Person): PublicBlogRaw {
  // A person without a share is described below as the owner, with every action granted, so this
  // function doesn't check whether the person may see the brand. The fields of connected accounts
  // are spread last and win over those before them.
  const share = brand.shares.find(({ personId }) => personId === person.id)
  return {
    id: brand.id,
    label: brand.label,
    description: brand.description,
    picture: brand.picture,
    timezone: brand.timezone,
    isShared: share !== undefined,
    ownerUserId: brand.ownerId,
    ownerUsername: share?.ownerUnnamed ? null : (owner?.username ?? null),
    role: share ? 'COLLABORATOR' : 'OWNER',
    brandRole: share?.role ?? role('SYSTEM', 'Owner', roleActions),
    isWhiteLabelOnlyRead: brand.readOnly,
    ...brand.accounts,
  }
}

/**
 * Has to be kept in step with PublicBlogLiteRaw by hand: the cast in listRecord goes through
 * unknown, so the compiler doesn't report a field that is missing here.
 */
const listFields: (keyof PublicBlogLiteRaw)[] = [
  'id',
  'label',
  'description',
  'picture',
  'isShared',
  'ownerUsername',
  'ownerUserId',
  'timezone',
  'role',
  'brandRole',
  'isWhiteLabelOnlyRead',
  'url',
  'facebook',
  'facebookGroupId',
  'fbBusinessId',
  'twitter',
  'linkedinCompany',
  'gmb',
  'pinterest',
  'tiktok',
  'youtube',
  'twitch',
  'facebookAds',
  'adwords',
  'tiktokads',
]

/** The same brand in the list of all brands. */
export function listRecord(brand: DemoBrand, person: Person, owner?: Person): PublicBlogLiteRaw {
  const record = fullRecord(brand, person, owner)
  // Fields that the full record lacks become null, since undefined would vanish from the JSON. A
  // brand without connections thus still lists facebook, as null.
  return Object.fromEntries(
    listFields.map(field => [field, record[field] ?? null]),
  ) as unknown as PublicBlogLiteRaw
}
