import { t } from '@/plugins/i18n'
import { toSafeJson } from '@/utils/safe-json'
import { openAlert } from '@/utils/overlays/dialogs'

/** A failed request tells its path and the service's answer; any other error has only its message. */
function detailOf(error: unknown): string {
  if (!error) return ''
  return error instanceof Error && !('config' in error) ? error.message || String(error) : toSafeJson(error)
}

/** Completes when the alert has closed. */
export async function showConnectionFailed(error?: unknown) {
  const detail = detailOf(error)
  await openAlert(t('common.status.failed'), '', [
    t('brands.networks.networkAccountFailed'),
    ...(detail ? ['', detail] : []),
  ])
}

/** Completes when the alert has closed. */
export async function showAuthorizationFailed(detail = '') {
  await openAlert(t('common.status.failed'), '', t('brands.networks.authorizationFailed') + detail)
}
