import { t } from '@/plugins/i18n'
import {
  type AppUrlOpenError,
  type AppUrlOpenEvent,
  appUrlOpenService,
} from '@/services/app-url-open/AppUrlOpenService'
import { handleServiceError, openErrorAlert, toServiceError } from '@/utils/ui/errors'
import { ProgressiveOperation } from '@/utils/ui/operations/ProgressiveOperation'
import { type UpdateLoading, useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'

/** Where each kind's title and text lie. */
const TEXTS: Record<AppUrlOpenError['kind'], string> = {
  'no-pathname-available': 'errors.url.open.noPathnameAvailable.',
  'no-brands-available': 'errors.url.open.noBrandsAvailable.',
  'no-token-available': 'errors.url.open.noTokenAvailable.',
  'no-token-valid': 'errors.url.open.noTokenValid.',
  'could-not-activate-account': 'errors.url.open.couldNotActivateAccount.',
}

/** Tells why a link led nowhere. A page that the app doesn't have opens in the browser after the alert. */
function handleAppUrlOpenError(failure: unknown): void {
  const error = toServiceError(failure)
  if (error.kind === 'timeout') return handleServiceError(error)
  const known = error as AppUrlOpenError
  const texts = TEXTS[known.kind] ?? 'errors.generic.'
  void openErrorAlert({
    error,
    title: t(`${texts}title`),
    message: t(`${texts}text`),
    detail: !TEXTS[known.kind] || known.kind === 'could-not-activate-account',
    onClick: known.kind === 'no-pathname-available' ? known.error.handler : undefined,
  })
}

/** Starts following the links that open the app, each under a loading overlay. */
export function useAppLinks(follow: (event: AppUrlOpenEvent, updateLoading: UpdateLoading) => Promise<void>) {
  const updateLoading = useLoadingOverlay()
  const operation = new ProgressiveOperation((event: AppUrlOpenEvent) => follow(event, updateLoading), {
    onStarted: () => updateLoading(true),
    onSuccess: () => updateLoading(false),
    async onError(error) {
      await updateLoading(false)
      handleAppUrlOpenError(error)
    },
  })
  return async () => {
    await appUrlOpenService.followKeptLink().catch(handleAppUrlOpenError)
    await appUrlOpenService.init(event => operation.run(event))
  }
}
