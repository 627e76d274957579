/*
 * Turns a failed sign-in or a failed restore of the session into an alert. Both exported handlers
 * choose a table of texts and the buttons, then hand over to `openLoginErrorAlert`, which looks up
 * the failure's kind, translates the texts and opens the alert without waiting for its answer. A
 * kind that the table lacks gets the general texts together with the error's detail.
 */
import type { AlertButton } from '@ionic/vue'
import { t } from '@/plugins/i18n'
import type { LoginErrorKind } from '@/services/settings/account/login-errors'
import { openErrorAlert, toServiceError } from '@/utils/ui/errors'

/**
 * Both hold keys for `t`, translated only when an alert opens.
 */
interface Texts {
  title: string
  message: string
}

const TIMEOUT: Texts = { title: 'errors.connection.timeoutTitle', message: 'errors.connection.timeout' }
const UNIDENTIFIED: Texts = {
  title: 'errors.connection.unidentified.title',
  message: 'errors.connection.unidentified.text',
}

const LOGIN_ERRORS: Partial<Record<LoginErrorKind, Texts>> = {
  'bad-credentials': { title: 'errors.login.authTitle', message: 'errors.login.auth' },
  'code-error': { title: 'errors.login.2fa.tokenErrorTitle', message: 'errors.login.2fa.tokenErrorMessage' },
  'user-not-active': { title: 'errors.login.disabledTitle', message: 'errors.login.disabled' },
  'account-blocked': { title: 'errors.login.blockedTitle', message: 'errors.login.blocked' },
  'login-denied': { title: 'errors.login.accountDeniedTitle', message: 'errors.login.accountDenied' },
  'login-duplicate-facebook': {
    title: 'errors.login.facebookDuplicateTitle',
    message: 'errors.login.facebookDuplicate',
  },
  timeout: TIMEOUT,
  'login-canceled-by-user': { title: 'errors.login.userCanceledTitle', message: 'errors.login.userCanceled' },
}

/**
 * Shorter than the table above, so the same kind can read differently: 'bad-credentials' during a
 * restore finds no entry here and shows the `UNIDENTIFIED` texts with detail.
 */
const AUTO_LOGIN_ERRORS: Partial<Record<LoginErrorKind, Texts>> = {
  timeout: TIMEOUT,
  'invalid-token': { title: 'errors.login.notValidTokenTitle', message: 'errors.login.notValidToken' },
}

/** Trying the same again can't help. */
const WITHOUT_RETRY = ['bad-credentials', 'code-error']

function openLoginErrorAlert(
  failure: unknown,
  errors: Partial<Record<LoginErrorKind, Texts>>,
  options: AlertButton[],
  onClickRetry?: () => unknown,
) {
  const error = toServiceError(failure)
  const known = errors[error.kind as LoginErrorKind]
  const { title, message } = known ?? UNIDENTIFIED
  void openErrorAlert({
    error,
    title: t(title),
    message: t(message),
    detail: !known,
    options,
    retry: !!onClickRetry,
    onClickRetry,
  })
}

/** Tells why a sign-in was refused, with the ways on that the caller can serve. */
export function handleLoginError(
  failure: unknown,
  onRetry?: () => unknown,
  onForgotPassword?: () => unknown,
) {
  const { kind } = toServiceError(failure)
  const options: AlertButton[] = [{ text: t('common.actions.accept'), role: 'cancel' }]
  if (kind === 'bad-credentials' && onForgotPassword) {
    options.push({ text: t('login.welcome.forgot'), handler: () => void onForgotPassword() })
  }
  // For 'code-error' the callback becomes undefined, so `retry` is false and Accept is the only
  // option passed. A 'timeout' keeps the caller's `onRetry`, if there is one.
  openLoginErrorAlert(failure, LOGIN_ERRORS, options, WITHOUT_RETRY.includes(kind) ? undefined : onRetry)
}

/** Tells why the signed-in state could not be restored. */
export function handleAutoLoginError(failure: unknown, onRetry: () => unknown, onLogout: () => unknown) {
  const logout = { text: t('common.actions.logout'), role: 'destructive', handler: () => void onLogout() }
  // Retry is offered whatever the kind, since `onRetry` is required here and `WITHOUT_RETRY` isn't
  // consulted.
  openLoginErrorAlert(failure, AUTO_LOGIN_ERRORS, [logout], onRetry)
}
