import {
  type AppUrlOpenEvent,
  appUrlOpenService,
  handleAppUrlOpenError,
} from '@/services/app-url-open/AppUrlOpenService'
import { ProgressiveOperation } from '@/utils/ui/operations/ProgressiveOperation'
import { type UpdateLoading, useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'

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
  return () => appUrlOpenService.init(event => operation.run(event))
}
