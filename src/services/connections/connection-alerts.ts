import { t } from '@/plugins/i18n'
import { toSafeJson } from '@/utils/safe-json'
import { acceptButton, openAlert } from '@/utils/overlays/dialogs'

/** A failed request tells its path and the service's answer; any other error has only its message. */
function detailOf(error: unknown): string {
  if (!error) return ''
  return error instanceof Error && !('config' in error) ? error.message || String(error) : toSafeJson(error)
}

/** Completes when the alert has closed. With `retry` it offers that, too. */
export async function showConnectionFailed(error?: unknown, retry?: () => Promise<void>) {
  const detail = detailOf(error)
  await openAlert(
    t('common.status.failed'),
    '',
    [t('brands.networks.networkAccountFailed'), ...(detail ? ['', detail] : [])],
    retry && [acceptButton(), { text: t('common.actions.retry'), handler: retry }],
  )
}

/** Completes when the alert has closed. */
export async function showAuthorizationFailed(detail = '') {
  await openAlert(t('common.status.failed'), '', t('brands.networks.authorizationFailed') + detail)
}
