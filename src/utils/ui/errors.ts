import type { AlertButton } from '@ionic/vue'
import { writeToClipboard } from '@/platform/clipboard'
import { t } from '@/plugins/i18n'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import { crispService } from '@/services/crisp/CrispService'
import { isTimeout, type ServiceError } from '@/services/errors/ServiceError'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { openAlert } from '@/utils/overlays/dialogs'
import { getStringifiedError } from '@/utils/ui/error-details'
import { isPlatformUI } from '@/utils/ui/platform-ui'

export interface ErrorAlertOptions {
  /** The failure whose details are shown. */
  error?: ServiceError
  title?: string
  message?: string
  /** Shows the failure's details, with a button that copies them. */
  detail?: boolean
  /** In place of the one button that accepts. */
  options?: AlertButton[]
  onClick?: () => unknown
  retry?: boolean
  onClickRetry?: () => unknown
}

/** Completes when the alert has closed. With details it only opens once the connection is diagnosed. */
export async function openErrorAlert({
  error,
  title,
  message,
  detail,
  options,
  onClick,
  retry,
  onClickRetry,
}: ErrorAlertOptions): Promise<void> {
  const visit = new Visit()
  const lines = [message || t('errors.generic.text')]
  const buttons: AlertButton[] = options?.length
    ? [...options]
    : [{ text: t('common.actions.accept'), role: 'cancel', handler: () => void onClick?.() }]
  if (detail) {
    // A failure that can't be described is shown all the same.
    lines.push(...(await getStringifiedError(error).catch(() => [])))
    const copy = () => {
      void writeToClipboard(lines.join('\n'))
      return false
    }
    buttons.unshift({ text: t('common.clipboard.copy'), handler: copy })
  }
  if (retry && onClickRetry) {
    buttons.push({
      text: t('common.actions.retry'),
      handler: () => void (visit.isSignedIn() && onClickRetry()),
    })
  }
  // What failed for a user who is signed out by now is no news for the next one.
  if (!(await visit.outlastsFailure())) return
  await openAlert(title || t('errors.generic.title'), '', lines, buttons)
}

/** Services throw their own record; whatever else arrives is the failure behind an unknown one. */
export function toServiceError(failure: unknown): ServiceError {
  const isServiceError = typeof failure === 'object' && failure !== null && 'kind' in failure
  const error = isServiceError ? (failure as ServiceError) : { kind: 'unknown', error: failure }
  return error.kind === 'unknown' && isTimeout(error.error) ? { kind: 'timeout' } : error
}

const KINDS: Partial<Record<string, { title: string; message: string; detail: boolean }>> = {
  'bad-parameters': {
    title: 'errors.connection.requestErrorTitle',
    message: 'errors.connection.requestError',
    detail: true,
  },
  timeout: { title: 'errors.connection.timeoutTitle', message: 'errors.connection.timeout', detail: false },
}

const OTHER_KIND = {
  title: 'errors.connection.unidentified.title',
  message: 'errors.connection.unidentified.text',
  detail: true,
}

/** Reports any failure. Returns before the alert shows; Retry is offered when there is something to run. */
export function handleServiceError(failure: unknown, onClickRetry?: () => unknown): void {
  const error = toServiceError(failure)
  const { title, message, detail } = KINDS[error.kind] ?? OTHER_KIND
  void openErrorAlert({ error, title: t(title), message: t(message), detail, retry: true, onClickRetry })
}

/** For a failure that no service has put into its own terms. */
export const handleGenericServiceError = (error: unknown, onClickRetry?: () => unknown) =>
  handleServiceError({ kind: 'unknown', error }, onClickRetry)

export interface LimitedPlanEvent {
  type: string
  properties?: Record<string, unknown>
}

/** The one alert for everything that the plan doesn't allow. Returns before it's closed. */
export async function openLimitedPlanAlert(message: string, event?: LimitedPlanEvent): Promise<void> {
  const openChat = () => {
    if (event?.type === 'AiCopy - LinkClick') dispatchEventToRudderStack(event.type, event.properties)
    crispService.open()
  }
  const title = t('misc.limitations.title')
  if (await isPlatformUI('ios')) {
    // Apple's rules: nothing here may look like a way to buy a plan.
    void openAlert(title, message, t('misc.limitations.headerShort'))
  } else if (!statusManager.getCrispIsLoaded().value || !hasPermissions(Permission.ViewSupportChat)) {
    void openAlert(title, message, t('misc.limitations.header'))
  } else {
    void openAlert(
      title,
      message,
      [t('misc.limitations.header'), '', t('misc.limitations.footer')],
      [
        { text: t('common.actions.accept'), role: 'cancel' },
        { text: t('settings.crisp.open'), handler: openChat },
      ],
    )
  }
}
