/*
 * Exercises the base service's error translation, its once-only requests across a sign-out, and
 * its range formats. A small subclass makes the protected method reachable, and one instance
 * serves all tests, so keys left unsettled by one call are still there for the next. The sign-outs
 * go through the shared status manager.
 */
import { TZDate } from '@date-fns/tz'
import { expect, it, vi } from 'vitest'
import { API_TIMEOUT_MESSAGE, API_UPLOAD_TIMEOUT_MESSAGE } from '@/api/http'
import { BaseService } from '@/services/BaseService'
import { mayHaveHappened } from '@/services/errors/ServiceError'
import { statusManager } from '@/services/StatusManager'

class TestService extends BaseService {
  readonly logName = 'TestService'
  /**
   * Protected in the base class; redeclared here so that the tests can call it.
   */
  override callOnce = super.callOnce
}
const service = new TestService()

const answered = (status: number) => ({ message: 'refused', response: { status } })
const network = new Error('Network Error')

// The last column is true where the request may have been carried out: after a timeout, a 503 or
// no answer. A 400 or 404 is a refusal, so nothing happened.
it.each([
  [{ message: API_TIMEOUT_MESSAGE }, { kind: 'timeout' }, true],
  [{ message: API_UPLOAD_TIMEOUT_MESSAGE }, { kind: 'timeout' }, true],
  [answered(400), { kind: 'bad-parameters', error: answered(400) }, false],
  [answered(404), { kind: 'unknown', error: answered(404) }, false],
  [answered(503), { kind: 'unknown', error: answered(503) }, true],
  [network, { kind: 'unknown', error: network }, true],
  [undefined, { kind: 'unknown', error: undefined }, true],
])('turns %o into %o, and tells from both whether it may have happened: %s', (error, expected, lost) => {
  let thrown: unknown
  try {
    service.throwServiceError(error)
  } catch (failure) {
    thrown = failure
  }
  expect(thrown).toStrictEqual(expected)
  // Callers may hold the raw error or the translated one, and both must lead to the same verdict.
  expect([mayHaveHappened(error), mayHaveHappened(thrown)]).toEqual([lost, lost])
})

it('asks nothing in the name of the next user, neither whether a request arrived nor for another try', async () => {
  const signOut = async () => statusManager.cleanStatusData()
  const look = vi.fn(async () => 'found')
  // The user leaves while the request is under way, and only then does it fail. The key is noted
  // as unsettled, but the lookup is skipped and the original error comes out.
  const lost = () => signOut().then(() => Promise.reject(network))
  await expect(service.callOnce(lost, look, 'key')).rejects.toBe(network)
  expect(look).not.toHaveBeenCalled()

  const request = vi.fn()
  // Relies on the call above having left the key unsettled: the lookup therefore runs first, signs
  // out and finds nothing, and the check after it throws before the request can start.
  await expect(service.callOnce<unknown>(request, signOut, 'key')).rejects.toThrow('signed out')
  expect(request).not.toHaveBeenCalled()
})

it("writes a range by the device's clock", () => {
  // Months count from 0, so these are March and July. The offsets expected below, +01:00 and
  // +02:00, need a test clock in a zone with that summer time.
  const range = { start: new Date(2024, 2, 5), end: new Date(2024, 6, 11, 23, 59, 59) }
  expect(service.getApiRangeDateFormat(range)).toEqual({ start: '20240305', end: '20240711' })
  expect(service.getApiRangeISO8601Format(range)).toEqual({
    from: '2024-03-05T00:00:00+01:00',
    to: '2024-07-11T23:59:59+02:00',
  })
  expect(service.getApiRangeISO8601LocalFormat(range).to).toBe('2024-07-11T23:59:59')
  // A date with a zone of its own is written in that zone, not the device's.
  const start = new TZDate(2024, 2, 5, 'UTC')
  expect(service.getApiRangeISO8601Format({ start, end: start }).from).toBe('2024-03-05T00:00:00+00:00')
})

it('lets a wrapped range change, and the original alone', () => {
  const range = { start: new Date(2024, 2, 5), end: new Date(2024, 2, 11) }
  const wrapped = service.wrapRange(range)
  // Assigns a new date rather than altering the old one, which both ranges share.
  wrapped.start = new Date(2024, 2, 1)
  expect(wrapped.toYmd()).toEqual({ start: '20240301', end: '20240311' })
  expect(wrapped.toIso8601().from).toBe('2024-03-01T00:00:00+01:00')
  expect(range.start.getDate()).toBe(5)
})
