import { useOperation } from '@/utils/ui/operations/useOperation'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'

type Callbacks<Input, Result> = NonNullable<Parameters<typeof useOperation<Input, Result>>[1]>

/** An operation under a loading overlay, which is gone before an alert tells how it went. */
export function useCoveredOperation<Input = void, Result = unknown>(
  executor: (input: Input) => Promise<Result>,
  {
    opensTabs,
    longest,
    ...callbacks
  }: Callbacks<Input, Result> & {
    /** The tabs bring an overlay of their own: after a success this one fades while they come. */
    opensTabs?: boolean
    /** In milliseconds, for work that can take minutes and needs nobody to wait. Else the overlay stays until the end. */
    longest?: number
  },
) {
  const updateLoading = useLoadingOverlay(undefined, longest)

  async function covered(input: Input) {
    void updateLoading(true)
    try {
      const result = await executor(input)
      const gone = updateLoading(false)
      if (!opensTabs) await gone
      return result
    } catch (error) {
      await updateLoading(false)
      throw error
    }
  }
  return useOperation(covered, callbacks).run
}
