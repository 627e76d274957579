import type { Account } from '@/services/settings/account/models'

/** Stands for the signed-out state. Frozen, so that no user's data can stay behind in it. */
export const ACCOUNT_NULL: Account = Object.freeze({
  id: -1,
  username: '',
  email: '',
  name: '',
  lastName: '',
  address: '',
  company: '',
  country: '',
  apiPrivateToken: '',
  marketingNotifications: false,
  timezone: 'Europe/Madrid',
  vendasta: false,
  whiteLabel: false,
  betaAccess: false,
})

const VERIFIER_ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
const VERIFIER_LENGTH = { min: 8, max: 20 }

/** A secure random whole number from 0 up to the limit, which is at most 256. */
function randomBelow(limit: number): number {
  const byte = crypto.getRandomValues(new Uint8Array(1))[0]!
  // The last, incomplete run of the byte's range would favour small numbers.
  return byte < 256 - (256 % limit) ? byte % limit : randomBelow(limit)
}

/** The secret of one sign-in attempt: its digest goes with the password, itself with the second factor. */
export function generateVerifier() {
  const length = VERIFIER_LENGTH.min + randomBelow(VERIFIER_LENGTH.max - VERIFIER_LENGTH.min + 1)
  return Array.from({ length }, () => VERIFIER_ALPHABET[randomBelow(VERIFIER_ALPHABET.length)]).join('')
}

/** The text's digest as 64 hexadecimal digits. */
export async function encryptToSHA256(text: string) {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))
  return Array.from(new Uint8Array(digest), byte => byte.toString(16).padStart(2, '0')).join('')
}
