import { getLogger } from '@/plugins/logger'

const logger = getLogger('ProgressiveOperation')

export interface ProgressiveOperationListener<Input, Result> {
  onStarted?: (input: Input) => unknown
  onSuccess: (result: Result) => unknown
  /** Also hears of a failure in `onSuccess`. Retry is another `run` of the operation. */
  onError: (error: unknown, operation: ProgressiveOperation<Input, Result>) => unknown
}

/** Work that a user starts, with what follows from it. Nothing here keeps two runs apart. */
export class ProgressiveOperation<Input = void, Result = unknown> {
  constructor(
    private readonly executor: (input: Input) => Result | Promise<Result>,
    private readonly listener: ProgressiveOperationListener<Input, Result>,
  ) {}

  /** The result, or nothing after a failure. */
  async run(input: Input): Promise<Result | undefined> {
    await this.listener.onStarted?.(input)
    try {
      const result = await this.executor(input)
      await this.listener.onSuccess(result)
      return result
    } catch (error) {
      logger.error(error)
      await this.listener.onError(error, this)
    }
  }
}
