import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import type { Account } from '@/services/settings/account/models'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import type { Brand } from '@/services/settings/brand/models'

/** A brand that `anAccount()` owns. */
export const aBrand = (fields: Partial<Brand> = {}): Brand => ({
  ...structuredClone(BRAND_NULL),
  id: 101,
  name: 'Café Lumbre',
  ownerUserId: 1,
  ...fields,
})

export const anAccount = (fields: Partial<Account> = {}): Account => ({
  ...structuredClone(ACCOUNT_NULL),
  id: 1,
  username: 'marta',
  ...fields,
})
