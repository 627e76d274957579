import { format } from 'date-fns'
import type { HttpError, HttpResponse } from '@/api/http'
import { AbstractService } from '@/services/AbstractService'
import { isTimeout, mayHaveHappened, type ServiceError } from '@/services/errors/ServiceError'
import type { DateRange } from '@/services/range/models'

/** The older API's form of a range. */
export type DayRange = { start: string; end: string }
/** The newer API's. */
export type TimeRange = { from: string; to: string }

export interface WrappedRange extends DateRange {
  toYmd: () => DayRange
  toIso8601: () => TimeRange
}

const toDays = ({ start, end }: DateRange): DayRange => ({
  start: format(start, 'yyyyMMdd'),
  end: format(end, 'yyyyMMdd'),
})

const toTimes = ({ start, end }: DateRange, pattern: string): TimeRange => ({
  from: format(start, pattern),
  to: format(end, pattern),
})

export abstract class BaseService extends AbstractService {
  throwServiceError(error: unknown): never {
    if (isTimeout(error)) throw { kind: 'timeout' } satisfies ServiceError
    const { response } = (error ?? {}) as Partial<HttpError>
    throw { kind: response?.status === 400 ? 'bad-parameters' : 'unknown', error } satisfies ServiceError
  }

  /** Changes fields of a record. Where the answer is missing, the record itself tells whether it has them. */
  protected async callChange<T extends object>(
    request: () => Promise<HttpResponse>,
    fields: Partial<T>,
    load: () => Promise<Partial<T>>,
  ) {
    await this.call(request).catch(async (error: unknown) => {
      const stored = mayHaveHappened(error) ? await load().catch(() => undefined) : undefined
      const isMade =
        stored && Object.entries(fields).every(([name, value]) => stored[name as keyof T] === value)
      if (!isMade) this.throwServiceError(error)
    })
  }

  /** The forms follow later changes of the wrapped range. */
  wrapRange = (range: DateRange): WrappedRange => {
    const wrapped: WrappedRange = {
      start: range.start,
      end: range.end,
      toYmd: () => this.getApiRangeDateFormat(wrapped),
      toIso8601: () => this.getApiRangeISO8601Format(wrapped),
    }
    return wrapped
  }

  // Functions of their own, so that they can be handed over as converters.
  getApiRangeDateFormat = toDays
  getApiRangeISO8601Format = (range: DateRange) => toTimes(range, "yyyy-MM-dd'T'HH:mm:ssxxx")
  /** For endpoints that take the zone apart. */
  getApiRangeISO8601LocalFormat = (range: DateRange) => toTimes(range, "yyyy-MM-dd'T'HH:mm:ss")
}
