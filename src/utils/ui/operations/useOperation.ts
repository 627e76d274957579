import { readonly, ref } from 'vue'
import { Visit } from '@/services/Visit'
import { isLastingOpen } from '@/utils/overlays/closing'
import { handleServiceError } from '@/utils/ui/errors'
import { ProgressiveOperation } from './ProgressiveOperation'

interface Callbacks<Result> {
  onSuccess?: (result: Result) => unknown
  /**
   * Without it the shared alert reports the failure. There is no `retry` once the work itself is done, nor when the
   * user has left the brand meanwhile: over another brand's page it would be taken for that brand's.
   */
  onError?: (error: unknown, retry?: () => void) => unknown
}

/**
 * One run at a time: a second start does nothing, and `running` is the loading flag. A run belongs to the sign-in
 * that started it: once that has ended nothing follows from it, since a Retry would act for the next user.
 */
export function useOperation<Input = void, Result = unknown>(
  executor: (input: Input) => Result | Promise<Result>,
  { onSuccess, onError = handleServiceError }: Callbacks<Result> = {},
) {
  const running = ref(false)

  async function run(input: Input): Promise<Result | undefined> {
    if (running.value) return
    running.value = true
    const visit = new Visit()
    let done = false
    const retry = () => {
      if (visit.isSignedIn()) void run(input)
    }
    const operation = new ProgressiveOperation(executor, {
      async onSuccess(result) {
        done = true
        if (visit.isSignedIn()) await onSuccess?.(result)
        running.value = false
      },
      async onError(error) {
        const lasts = await visit.outlastsFailure()
        // Before the report, which may wait for the user to close it and then runs again.
        running.value = false
        const mayRetry = !done && (visit.isInBrand() || isLastingOpen())
        if (lasts) await onError(error, mayRetry ? retry : undefined)
      },
    })
    return operation.run(input)
  }

  return { run, running: readonly(running) }
}
