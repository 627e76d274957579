/*
 * Checks how records are filtered and grouped into the sections of the navigation. Each row gives
 * records and the sections expected from them, for a user whose rights `beforeEach` sets up. The
 * titles are compared as translated texts, so the key in `reports` has to come out as "Reports".
 */
import { beforeEach, expect, it } from 'vitest'
import { getNavigationSections } from '@/components/layout/navigation-sections'
import type { RouteMeta, RouteRecord } from '@/router/records'
import { Permission, PlanPermission } from '@/services/permissions/models'
import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import { statusManager } from '@/services/StatusManager'

const record = (name: string, meta?: RouteMeta): RouteRecord => ({ name, path: name, components: {}, meta })
const reports = 'evolution.sidebar.reports'

// Owns the brand, so every permission on it is granted; has no plan, so no plan permission is.
beforeEach(() => {
  void statusManager.setCurrentAccount({ ...ACCOUNT_NULL, id: 1 })
  statusManager.setCurrentBrand({ ...BRAND_NULL, id: 1, ownerUserId: 1 })
})

// An expected section is written as its title followed by the names of its records. The last case
// shows the order of the rules: a guard decides before the plan, and the plan before the
// permission. So `guard` is listed without the plan, while `refused guard` and `plan` are left out
// although the owner has their permission.
it.each<[string, RouteRecord[], [title: string, ...names: string[]][]]>([
  ['nothing', [], []],
  [
    'no section when all are left out',
    [record('a', { ignore: true }), record('b', { guard: () => false })],
    [],
  ],
  [
    'untitled sections, the first one by itself',
    [record('a'), record('b', {}), record('c', { sectionKey: '' })],
    [
      ['', 'a', 'b'],
      ['', 'c'],
    ],
  ],
  [
    'a titled section, but none for a record that is left out',
    [
      record('a'),
      record('b', { sectionKey: reports }),
      record('c', { sectionKey: '', guard: () => false }),
      record('d'),
    ],
    [
      ['', 'a'],
      ['Reports', 'b', 'd'],
    ],
  ],
  [
    'what the first of the three rules allows',
    [
      record('guard', { guard: () => true, planPermission: PlanPermission.UseReports }),
      record('refused guard', { guard: () => false, permission: Permission.ViewInbox }),
      record('plan', { planPermission: PlanPermission.UseReports, permission: Permission.ViewInbox }),
      record('permission', { permission: [Permission.ViewInbox, Permission.Admin] }),
    ],
    [['', 'guard', 'permission']],
  ],
])('lists %s', (_case, records, sections) => {
  // Flattened to the table's form, so that a failure shows names instead of whole records.
  expect(
    getNavigationSections(records).map(({ title, records }) => [title, ...records.map(r => r.name)]),
  ).toEqual(sections)
})
