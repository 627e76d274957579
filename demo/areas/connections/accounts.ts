import type { PublicBlogRaw } from '../../../src/services/settings/brand/models.ts'
import type { DemoBrand } from '../../brands.ts'
import { type ConnectedAccount, type Connector, connectors } from '../../connections.ts'

type Field = keyof PublicBlogRaw

/** Whoever holds an authorisation under this identifier manages nothing that could be chosen. */
export const USER_WITHOUT_ACCOUNTS = '1000000000'

/** The accounts out there are named after the brand, so that each brand finds some that suit it. */
export function accountOf(brand: DemoBrand, suffix = ''): ConnectedAccount {
  const name = `${brand.label ?? 'New Venture'} ${suffix}`.trim()
  const letters = name.normalize('NFD').replace(/[^a-z0-9]/gi, '')
  return { name, handle: letters.toLowerCase() || `brand${brand.id}` }
}

/** The first is linked to an Instagram account that comes along with it. */
export const pagesOf = (brand: DemoBrand) =>
  ['', 'Events', 'Workshops and Neighbourhood Days'].map(suffix => accountOf(brand, suffix))

export const pageIdOf = (account: ConnectedAccount) => connectors.facebookPage(account).facebookPageId

const fieldsOf = (...kinds: Connector[]) =>
  kinds.flatMap(kind => Object.keys(connectors[kind]({ name: '', handle: '' })) as Field[])

/** What a removal clears, by the key under which the service knows the network. */
const FIELDS = {
  facebook: fieldsOf('facebookPage', 'facebookGroup', 'instagram'),
  instagram: fieldsOf('instagram'),
  twitter: fieldsOf('twitter'),
  linkedin: fieldsOf('linkedinPerson'),
  pinterest: fieldsOf('pinterest'),
  tiktok: fieldsOf('tiktok'),
  tiktokbusiness: fieldsOf('tiktok'),
  gmb: fieldsOf('gmb'),
  youtube: fieldsOf('youtube'),
  twitch: fieldsOf('twitch'),
  facebookAds: fieldsOf('facebookAds'),
  adwords: fieldsOf('googleAds'),
  tiktokads: fieldsOf('tiktokAds'),
}

export type ConnectionKey = keyof typeof FIELDS

export const isConnectionKey = (key: string): key is ConnectionKey => Object.hasOwn(FIELDS, key)

function clear({ accounts }: DemoBrand, fields: Field[]) {
  for (const field of fields) delete accounts[field]
}

export function disconnect(brand: DemoBrand, key: ConnectionKey) {
  const { accounts } = brand
  const { fbUserId } = accounts
  clear(brand, FIELDS[key])
  // One authorisation serves all of Facebook's connections.
  if (accounts.facebook || accounts.facebookGroupId || accounts.fbBusinessId || accounts.facebookAds) {
    accounts.fbUserId = fbUserId
  }
}

/** A brand has a page or a group, and a page or a person on LinkedIn: the new one takes the other's place. */
export function connect(brand: DemoBrand, kind: Connector, account: ConnectedAccount) {
  if (kind === 'facebookPage') clear(brand, fieldsOf('facebookGroup'))
  if (kind === 'facebookGroup' && brand.accounts.facebook) disconnect(brand, 'facebook')
  if (kind === 'linkedinCompany') disconnect(brand, 'linkedin')
  if (kind === 'instagram') brand.instagramClosed = false
  Object.assign(brand.accounts, connectors[kind](account))
}
