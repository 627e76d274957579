import { format } from 'date-fns'
import type { HttpError, HttpResponse } from '@/api/http'
import { AbstractService } from '@/services/AbstractService'
import { isTimeout, mayHaveHappened, type ServiceError } from '@/services/errors/ServiceError'
import type { DateRange } from '@/services/range/models'
import { Visit } from '@/services/Visit'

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
  /** The keys of requests that may have been carried out although they failed. */
  protected readonly unsettled = new Set<string | undefined>()

  throwServiceError(error: unknown): never {
    if (isTimeout(error)) throw { kind: 'timeout' } satisfies ServiceError
    const { response } = (error ?? {}) as Partial<HttpError>
    throw { kind: response?.status === 400 ? 'bad-parameters' : 'unknown', error } satisfies ServiceError
  }

  /**
   * For what must not happen twice. Where the answer is lost, `find` tells the result, or nothing if there is none. With
   * a key the next attempts look as well, before they ask again and before they believe a refusal: the first look may
   * have failed, or come before a slow service was done.
   */
  protected async callOnce<Result>(
    request: () => Promise<HttpResponse<Result>>,
    find: () => Promise<Result | undefined>,
    key?: string,
  ): Promise<Result> {
    const visit = new Visit()
    const isUnsettled = this.unsettled.has(key)
    let result = isUnsettled ? await find() : undefined
    visit.check()
    result ||= await this.call(request).catch(async (error: unknown) => {
      if (!isUnsettled && !mayHaveHappened(error)) throw error
      if (key) this.unsettled.add(key)
      const found = (await visit.outlastsFailure()) && (await find().catch(() => undefined))
      if (!found) throw error
      return found
    })
    this.unsettled.delete(key)
    return result
  }

  /**
   * Changes fields of a record, which itself tells whether it has them where the answer is lost. Those without a value
   * go out as the service has them by then, since another window may have changed them. Answers what was sent.
   */
  protected async callChange<T, K extends keyof T>(
    request: (fields: Pick<T, K>) => Promise<HttpResponse>,
    changes: { [P in K]: T[P] | undefined },
    load: () => Promise<T>,
  ) {
    const visit = new Visit()
    const names = Object.keys(changes) as K[]
    const fields = { ...changes } as Pick<T, K>
    if (Object.values(changes).includes(undefined)) {
      const present = await load()
      for (const name of names) fields[name] ??= present[name]
      visit.check()
    }
    await this.callOnce(
      () => request(fields),
      async () => {
        const stored = await load()
        return names.every(name => stored[name] === fields[name])
      },
    )
    return fields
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
