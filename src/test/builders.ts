/*
 * Builds complete brands, accounts and posts for tests from fixed defaults, over which the
 * caller's fields are spread last. Brand and account start from a deep copy of the null object, so
 * a test that changes nested data leaves the shared constant alone. A `statusDetailByNetwork`
 * given for a post replaces the map made from `networks`.
 */
import { TZDate } from '@date-fns/tz'
import { PENDING, type ScheduledPost } from '@/services/scheduler/models'
import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import type { Account } from '@/services/settings/account/models'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'

/** A brand that `anAccount()` owns. */
export const aBrand = (fields: Partial<Brand> = {}): Brand => ({
  ...structuredClone(BRAND_NULL),
  id: 101,
  name: 'Café Lumbre',
  ownerUserId: 1,
  ...fields,
})

/**
 * Id 1 matches the `ownerUserId` of `aBrand()`: a test that changes one must change the other.
 */
export const anAccount = (fields: Partial<Account> = {}): Account => ({
  ...structuredClone(ACCOUNT_NULL),
  id: 1,
  username: 'marta',
  ...fields,
})

/** A pending post for X, unless `networks` names others. Each network has the post's own status. */
export const aPost = ({
  networks = ['twitter'],
  status = PENDING,
  ...fields
}: Partial<ScheduledPost> & { networks?: NetworkKey[] } = {}): ScheduledPost => ({
  date: new TZDate(2030, 4, 1, 10, 0, 'Europe/Madrid'),
  timezone: 'Europe/Madrid',
  autoPublish: true,
  rawText: 'Fresh beans today',
  media: [],
  status,
  statusDetailByNetwork: new Map(networks.map(network => [network, { status }])),
  ...fields,
})
