/*
 * Checks how `call` unwraps an answer and how it treats a failure, using planned answers for real
 * requests and plain rejections for the rest. The console's error output is replaced by a spy,
 * whose calls are read back as lines of text and cleared before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/http'
import { AbstractService } from '@/services/AbstractService'
import { useDemoService } from '@/test/service'

class TestService extends AbstractService {
  readonly logName = 'TestService'
}
const demo = useDemoService()
const service = new TestService()
const errorLog = vi.spyOn(console, 'error').mockReturnValue()
const logged = () => errorLog.mock.calls.map(line => line.join(' '))

beforeEach(() => errorLog.mockClear())

it('gives the body, an empty one too', async () => {
  await demo.planAnswer({ path: 'api/any', status: 204 })
  expect(await service.call(() => http.get('api/any'))).toBe('')
})

it('logs what the service answered and which request it was, and passes the failure on', async () => {
  await demo.planAnswer({ path: 'api/any', status: 409, body: { detail: 'taken' } })
  const failure = await service.call(() => http.get('api/any', { params: { token: 's3cret' } })).catch(e => e)
  expect(failure).toMatchObject({ response: { status: 409 } })
  // Body and request are logged by separate calls, so `[^]*` has to match across the line break
  // between them.
  expect(logged().join('\n')).toMatch(/\{"detail":"taken"\}[^]*GET api\/any/)
  expect(logged().join('\n')).not.toContain('s3cret')
})

it.each([
  ['thrown text', 'thrown text'],
  [new Error('broken'), 'broken'],
  [{ message: 'Network Error', request: {}, config: { method: 'get', url: 'a' } }, 'No answer'],
])('passes %s on as it is', async (failure, line) => {
  // `toBe` asks for the very same value: wrapping or copying the failure would break callers that
  // inspect it.
  await expect(service.call(() => Promise.reject(failure))).rejects.toBe(failure)
  expect(logged()[0]).toContain(line)
})
