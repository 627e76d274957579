/*
 * Sends a failed change of competitors to the general error handling, except for `not-found`,
 * which gets an alert that names the network and offers the same retry.
 */
import { t } from '@/plugins/i18n'
import type { Network } from '@/services/settings/brand/models'
import { handleServiceError, openErrorAlert, toServiceError } from '@/utils/ui/errors'

export function handleCompetitorOperationError(
  error: unknown,
  network: Network,
  onClickRetry?: () => unknown,
) {
  if (toServiceError(error).kind !== 'not-found') return handleServiceError(error, onClickRetry)
  void openErrorAlert({
    title: t('evolution.misc.competitors.add'),
    message: t('evolution.misc.competitors.addGenericError', { network: network.name }),
    retry: true,
    onClickRetry,
  })
}
