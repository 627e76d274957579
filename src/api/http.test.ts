/*
 * Drives the HTTP client against the demo service and compares either what arrived there or what
 * the caller got back. Credentials come from the storage, which the tests fill themselves, so the
 * request interceptor is covered along with the two for responses. Before each test every path is
 * planned to answer 200 with an empty record; tests that need another answer begin with a reset
 * and plan their own.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { ref, watch } from 'vue'
import { API_TIMEOUT, API_TIMEOUT_MESSAGE, API_UPLOAD_TIMEOUT, http, type RequestOptions } from '@/api/http'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'

const demo = useDemoService()
const PATH = 'api/any'
const authData = { userId: 7, userName: 'ana', userToken: 's3cret' }

const errorLog = vi.spyOn(console, 'error').mockReturnValue()

const lastRequest = async () => (await demo.requests()).at(-1)!

beforeEach(async () => {
  errorLog.mockClear()
  await demo.planAnswer({ path: '*', status: 200, times: 9, body: {} })
})
// Runs after a failed test as well, so that the faked clock doesn't reach the next one.
afterEach(() => vi.useRealTimers())

describe('query', () => {
  const pairs = (...names: string[]) => new URLSearchParams(names.map(name => ['fields', name]))

  // Records and lists differ in order and encoding. A record begins with user and brand and writes
  // a space as `%20`; a list keeps the caller's names in front, gets `blogId` and then `userId`
  // behind them, and writes a space as `+`.
  it.each<[string, RequestOptions['params'], string]>([
    ['user and brand first', { refreshBrandCache: false }, 'userId=7&blogId=42&refreshBrandCache=false'],
    ["a caller's brand in its place", { a: 1, blogId: 9 }, 'userId=7&blogId=9&a=1'],
    ['no brand where the caller wants none', { blogId: undefined }, 'userId=7'],
    ['missing, empty and blank', { a: undefined, b: null, c: 'x y' }, 'userId=7&blogId=42&b=&c=x%20y'],
    [
      'lists, records and brackets',
      { ids: [1, 2], at: { zone: 'é' }, 'q[]': 1 },
      'userId=7&blogId=42&ids%5B%5D=1&ids%5B%5D=2&at%5Bzone%5D=%C3%A9&q%5B%5D=1',
    ],
    ['a date', { at: new Date(0) }, 'userId=7&blogId=42&at=1970-01-01T00%3A00%3A00.000Z'],
    ['repeated names', pairs('a b', 'c'), 'fields=a+b&fields=c&blogId=42&userId=7'],
    ["a list with the caller's brand", new URLSearchParams({ blogId: '9' }), 'blogId=9&userId=7'],
  ])('%s', async (_case, params, query) => {
    await stgAuthData.set(authData)
    await stgBlogId.set(42)
    // Twice, as Retry does it: nothing may pile up.
    await http.get(PATH, { params })
    await http.get(PATH, { params })
    expect(await lastRequest()).toMatchObject({ query, headers: { 'x-qv-auth': 's3cret' } })
  })

  it('leaves out what is not stored, and what cannot be read', async () => {
    // A lone brace isn't JSON. The request still goes out, without user and header, instead of
    // failing on the damaged entry.
    localStorage.setItem('CapacitorStorage.authData', '{')
    await stgBlogId.clear()
    await http.get(PATH)
    const { query, headers } = await lastRequest()
    expect(query).toBe('')
    expect(headers).not.toHaveProperty('x-qv-auth')

    await stgAuthData.set(authData)
    await http.get(PATH, { params: pairs('a') })
    expect((await lastRequest()).query).toBe('fields=a&userId=7')
  })
})

it("carries what a watcher stores in the same turn, so that a new user's first request is theirs", async () => {
  const token = ref('old')
  watch(token, userToken => stgAuthData.set({ ...authData, userToken }))
  token.value = 'new'
  // The assignment above has queued the watcher as a microtask, and axios starts `addCredentials`
  // in a later one. So the new token is on its way to the storage before the interceptor reads it.
  await http.get(PATH)
  expect((await lastRequest()).headers['x-qv-auth']).toBe('new')
})

it.each(['api/admin/userstatus-auth', 'registerAction', 'feedback'])(
  'keeps credentials out of %s',
  async path => {
    await stgAuthData.set(authData)
    await http.get(path, { params: { fbaccesstoken: 'x' } })
    const { query, headers } = await lastRequest()
    // An exempt path returns before `withStored`, so the caller's parameters go out as they came.
    expect(query).toBe('fbaccesstoken=x')
    expect(headers).not.toHaveProperty('x-qv-auth')
  },
)

it('sends a record as JSON, a list as a URL-encoded form, a form as a multipart one', async () => {
  const form = new FormData()
  form.append('name', 'Zoë')
  const sent = []
  for (const body of [{ name: 'Zoë' }, new URLSearchParams({ name: 'Zoë' }), form]) {
    await http.post(PATH, body)
    const { headers, body: received } = await lastRequest()
    expect(received).toEqual({ name: 'Zoë' })
    // The part behind the semicolon is cut off: for a multipart form it holds a boundary that
    // differs from request to request.
    sent.push(headers['content-type']?.split(';')[0])
  }
  expect(sent).toEqual(['application/json', 'application/x-www-form-urlencoded', 'multipart/form-data'])
})

it.each([
  [undefined, API_TIMEOUT],
  [API_UPLOAD_TIMEOUT, API_UPLOAD_TIMEOUT],
])('words every time-out alike (limit %s)', async (timeout, limit) => {
  await demo.reset({})
  await demo.planAnswer({ path: PATH, never: true })
  vi.useFakeTimers()
  const failure = vi.fn()
  // Not awaited, since the answer never comes and the clock moves only by the steps below. With
  // the default limit they are 19,999 ms without a failure, then the one that brings it.
  http.get(PATH, { timeout }).catch(failure)
  await vi.advanceTimersByTimeAsync(limit - 1)
  expect(failure).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  // After 600,000 ms axios would name that number. `reportFailure` puts the text for 20,000 ms in
  // its place, so that callers need to know just one.
  expect(failure).toHaveBeenCalledWith(expect.objectContaining({ message: API_TIMEOUT_MESSAGE }))
  expect(failure.mock.calls[0]?.[0].response).toBeUndefined()
})

it('reports a refusal to log, handler and caller, and the secrets to none of the logs', async () => {
  const heard = vi.fn()
  // A handler can't be taken off again: `heard` stays registered for the tests that follow, which
  // don't look at it.
  http.onFailure(heard)
  await demo.reset({})
  await demo.planAnswer({ path: PATH, status: 403, body: { detail: 'Unauthenticated blog' } })
  await stgAuthData.set(authData)

  const headers = { Authorization: 'Basic abc' }
  const error = await http.get(PATH, { params: { otp: 's3cret' }, headers }).catch(error => error)
  expect(error).toMatchObject({
    response: { status: 403, data: { detail: 'Unauthenticated blog' } },
    config: { method: 'get', url: PATH, params: { userId: 7, otp: 's3cret' }, headers },
  })
  expect(heard).toHaveBeenCalledExactlyOnceWith(error)
  const logged = JSON.stringify(errorLog.mock.calls)
  expect(logged).toContain(`GET ${PATH}`)
  expect(logged).toContain('403')
  // The token in the header and `otp` in the query share this text, so one search covers both. The
  // caller's error does keep the parameters.
  expect(logged).not.toContain('s3cret')
})

it('leaves nulls out of lists of records, and nowhere else', async () => {
  // A list loses its nulls only if all its items are objects, lists or null. `texts` holds a
  // string and keeps its null. `pairs` loses its second item, while the inner `[1, null]` holds a
  // number and stays. `tags` ends up empty, and `none` isn't in a list at all.
  const record = { texts: [null, 'a'], pairs: [[1, null], null], tags: [null], none: null }
  await demo.reset({})
  await demo.planAnswer({ path: PATH, status: 200, body: { data: [null, record] } })
  expect((await http.get(PATH)).data).toEqual({
    data: [{ texts: [null, 'a'], pairs: [[1, null]], tags: [], none: null }],
  })
})

describe('a web page with the status of a success', () => {
  const PAGE = '<!DOCTYPE html><title>Hotel</title>'
  // Gives back the answer or the failure, whichever comes, so that both kinds of case can match on
  // the result.
  const answerTo = async (path: string, answer: object) => {
    await demo.reset({})
    await demo.planAnswer({ path, ...answer })
    return http.post(path, {}).catch(error => error)
  }

  it.each([
    ['HTML', { page: PAGE }],
    ['XHTML', { page: '\n<?xml version="1.0"?><html xmlns="http://www.w3.org/1999/xhtml" />' }],
    ['markup behind a text', { page: 'Please <a href="/login">sign in</a>' }],
    ['a page of another type', { status: 200, body: PAGE }],
  ])('is no answer of the service: %s', async (_case, answer) => {
    const error = await answerTo(PATH, answer)
    expect(error).toMatchObject({ message: 'A web page came instead of an answer', config: { url: PATH } })
    expect(error.response).toBeUndefined()
  })

  // A page needs a letter, `!` or `?` right behind a `<`, which `<3` lacks. An empty answer passes
  // because the request doesn't set `neverEmpty`.
  it.each([
    ['an address sent as HTML', { page: 'https://a.test/1.png' }, 'https://a.test/1.png'],
    ['a text with a heart', { status: 200, body: '<3 it' }, '<3 it'],
    ['nothing', { status: 200 }, ''],
  ])('is told from %s', async (_case, answer, data) => {
    expect(await answerTo(PATH, answer)).toMatchObject({ status: 200, data })
  })

  it("may be the website's own answer to a registration, unless it stands before everything else, too", async () => {
    expect(await answerTo('registerAction', { page: PAGE })).toMatchObject({ status: 200 })
    // Two pages: one for the form, one for the health check that `refuseNoAnswer` sends after it.
    // As the check fails too, the form's page is refused, and the error names the form's path, not
    // that of the check.
    await demo.planAnswer({ path: '*', page: PAGE, times: 2 })
    await expect(http.post('registerAction')).rejects.toMatchObject({ config: { url: 'registerAction' } })
  })

  it('is kept out of logs and alerts when a gateway sends it with an error', async () => {
    const error = await answerTo(PATH, { page: PAGE, status: 502 })
    // An error status goes straight to `reportFailure`, which empties the page but leaves the
    // status to the caller.
    expect(error.response).toMatchObject({ status: 502, data: '' })
  })
})
