import { readonly, ref } from 'vue'
import { handleServiceError } from '@/utils/errors'
import { ProgressiveOperation } from './ProgressiveOperation'

interface Callbacks<Result> {
  onSuccess?: (result: Result) => unknown
  /** Without it the shared alert reports the failure. */
  onError?: (error: unknown, retry: () => void) => unknown
}

/** One run at a time: a second start does nothing, and `running` is the loading flag. */
export function useOperation<Input = void, Result = unknown>(
  executor: (input: Input) => Result | Promise<Result>,
  { onSuccess, onError = handleServiceError }: Callbacks<Result> = {},
) {
  const running = ref(false)

  async function run(input: Input): Promise<Result | undefined> {
    if (running.value) return
    running.value = true
    const operation = new ProgressiveOperation(executor, {
      onSuccess: async result => {
        await onSuccess?.(result)
        running.value = false
      },
      onError: error => {
        // Before the report, which may wait for the user to close it and then runs again.
        running.value = false
        return onError(error, () => void run(input))
      },
    })
    return operation.run(input)
  }

  return { run, running: readonly(running) }
}
