/*
 * Turns failures of sign-in and session restore into one error shape, so that callers can branch
 * on a kind. Failed requests go through a table from HTTP status to kind, one table for each way
 * in. Refusals inside a successful answer are recognised by their message and thrown.
 */
import type { HttpError } from '@/api/http'
import { isTimeout } from '@/services/errors/ServiceError'
import type { UserStatusRaw } from '@/services/settings/account/models'

export type LoginErrorKind =
  | 'code-error'
  | 'bad-credentials'
  | 'account-blocked'
  | 'no-auth-data'
  | '2fa-token'
  | 'timeout'
  | 'login-canceled-by-user'
  | 'user-not-active'
  | 'login-duplicate-facebook'
  | 'login-denied'
  | 'invalid-token'
  | 'unknown'

/** What sign-in and restore throw. */
export interface LoginError {
  kind: LoginErrorKind
  error?: unknown
}

const LOGIN_KINDS: Record<number, LoginErrorKind> = {
  400: 'code-error',
  401: 'bad-credentials',
  403: 'account-blocked',
  404: 'no-auth-data',
  409: '2fa-token',
}

function toLoginError(error: unknown, kinds: Record<number, LoginErrorKind>): LoginError {
  const { response } = error as Partial<HttpError>
  // Without a response the status counts as 0, which is in neither table, so the time-out test
  // decides. The table comes first: 404 is 'no-auth-data' at sign-in but 'invalid-token' at
  // restore.
  return { kind: kinds[response?.status ?? 0] ?? (isTimeout(error) ? 'timeout' : 'unknown'), error }
}

export const mapLoginError = (error: unknown) => toLoginError(error, LOGIN_KINDS)
export const mapAutoLoginError = (error: unknown) => toLoginError(error, { 404: 'invalid-token' })

const STATUS_MESSAGES: Record<string, LoginErrorKind> = {
  'User is disabled': 'user-not-active',
  'Several Quorvella accounts associated with the Facebook account were found': 'login-duplicate-facebook',
  'For security reasons, it is not possible to identify yourself in a Premium account using the Twitter login':
    'login-denied',
}

/** The service refuses a social sign-in in the body of a successful answer. */
export function checkAccountError({ errorCode, errorMessage }: UserStatusRaw) {
  if (errorCode == null && errorMessage == null) return
  // The text must match exactly and come with code 1; otherwise the kind is 'unknown' and code and
  // message are kept.
  const kind = errorCode === 1 ? STATUS_MESSAGES[errorMessage ?? ''] : undefined
  throw (
    kind ? { kind } : { kind: 'unknown', error: { code: errorCode, message: errorMessage } }
  ) satisfies LoginError
}
