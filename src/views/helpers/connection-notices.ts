import { t } from '@/plugins/i18n'
import { onNetworkStatusChange } from '@/platform/network'
import { statusManager } from '@/services/StatusManager'
import { openToast } from '@/utils/overlays/dialogs'

/** Announces a lost connection and its return. Answers with the function that stops it. */
export function watchConnection(): () => void {
  const stop = onNetworkStatusChange(({ connected }) => {
    if (connected && !statusManager.getNetworkFailureReported().value) return
    statusManager.setNetworkFailureReported(!connected)
    void (connected
      ? openToast(t('errors.connection.internet.available'), 'success')
      : openToast(t('errors.connection.internet.unavailable'), 'danger'))
  })
  return () => void stop.then(stopListening => stopListening())
}
