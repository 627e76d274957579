/*
 * Checks which permissions come out for an owner, a stranger, a collaborator, a white-label user
 * and a read-only brand. Each row gives the input and the complete list of what is granted, so a
 * permission granted by mistake fails as surely as a missing one.
 */
import { expect, it } from 'vitest'
import { Permission } from './models'
import { hasPermissions } from './permissions.helpers'
import { getMappedPermissions, type PermissionsInput } from './permissions.mappers'

const all = Object.values(Permission)
/**
 * Keeps the order of the enum, which the comparison below depends on.
 */
const allBut = (...refused: Permission[]) => all.filter(permission => !refused.includes(permission))

// In the collaborator's row `viewAnalytics` grants two permissions, `editBrand` grants none
// because it is false, and the unknown action is ignored.
it.each<[string, PermissionsInput, Permission[]]>([
  ['an owner everything but administration', { isBrandOwner: true }, allBut(Permission.Admin)],
  ['a stranger the support chat', {}, [Permission.ViewSupportChat]],
  [
    'a collaborator what the role allows',
    { rolePermissions: { viewAnalytics: true, editBrand: false, somethingNew: true } },
    [Permission.ViewAnalytics, Permission.ViewHashtagTracker, Permission.ViewSupportChat],
  ],
  [
    'a white-label end user no ownership, and reports and chat only as set',
    {
      isBrandOwner: true,
      isWhiteLabel: true,
      whiteLabelConfig: { enabledReportTemplates: false, showSupportChat: true },
    },
    allBut(
      Permission.Admin,
      Permission.BrandOwner,
      Permission.DeleteBrand,
      Permission.ViewHashtagTracker,
      Permission.UpdateCollaborators,
      Permission.UpdateReportTemplates,
    ),
  ],
  [
    'the owner of a read-only brand what changes nothing there',
    { isBrandOwner: true, isReadOnly: true },
    [
      Permission.ViewAnalytics,
      Permission.ViewPosts,
      Permission.ViewAds,
      Permission.ViewBioboards,
      Permission.ViewInbox,
      Permission.ViewHashtagTracker,
      Permission.ViewSupportChat,
      Permission.DownloadAnalitycs,
      Permission.UpdateReportTemplates,
      Permission.UpdateReports,
    ],
  ],
])('grants %s', (_case, input, granted) => {
  const permissions = getMappedPermissions(input)
  // Refused permissions must be present as false, not left out.
  expect(Object.keys(permissions)).toEqual(all)
  expect(all.filter(permission => permissions[permission])).toEqual(granted)
})

// The role may view the inbox but not update it, so one of the two listed is enough. An empty list
// and no argument both grant nothing.
it('is content with any one of the listed permissions', () => {
  const permissions = getMappedPermissions({ rolePermissions: { viewInbox: true } })
  expect(hasPermissions(permissions, [Permission.UpdateInbox, Permission.ViewInbox])).toBe(true)
  expect(hasPermissions(permissions, Permission.UpdateInbox)).toBe(false)
  expect(hasPermissions(permissions, [])).toBe(false)
  expect(hasPermissions(permissions)).toBe(false)
})
