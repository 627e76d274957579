import { afterEach, beforeEach, vi } from 'vitest'
import { createDemoService } from '../../demo/service.ts'
import type { PlannedAnswer } from '../../demo/plans.ts'
import type { ReceivedRequest, WorldStart } from '../../demo/world.ts'
import { http } from '@/api/http'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'

type Service = ReturnType<typeof createDemoService>

const CREDENTIALS_PATH = 'api/v2/settings/users/tokens'
/** Only a second step asks for the text behind it. */
const ANY_CHALLENGE = '0'.repeat(64)

/** Answers in this process, and gives up when the caller does. */
async function answer(service: Service, input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
  const request = new Request(input, init)
  const { signal } = request
  const givenUp = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason as Error))
  })
  return Promise.race([service.fetch(request), givenUp])
}

/**
 * Puts a demo service of its own behind each test of a file: `http` and `fetch` talk to it, whatever origin they
 * name. Call it at the top of the file or of a `describe`.
 */
export function useDemoService() {
  let service: Service
  const transport: typeof fetch = (input, init) => answer(service, input, init)

  beforeEach(() => {
    service = createDemoService()
    Object.assign(http.defaults, { adapter: 'fetch', env: { ...http.defaults.env, fetch: transport } })
    vi.stubGlobal('fetch', transport)
  })
  afterEach(() => {
    vi.unstubAllGlobals()
  })

  async function control<T>(path: string, body?: object): Promise<T> {
    const response = await service.request(
      `/demo/${path}`,
      body && { method: 'POST', body: JSON.stringify(body) },
    )
    const text = await response.text()
    if (!response.ok) throw new Error(`${path}: ${text}`)
    return (text ? JSON.parse(text) : undefined) as T
  }

  return {
    /** Stores the credentials of one of the service's people, and the first of their brands as the current one. */
    async signIn(username: string, password = 'demo') {
      const Authorization = `Basic ${btoa(`${username}:${password}`)}`
      const query = `type=PRIVATE&code_challenge=${ANY_CHALLENGE}`
      const signedIn = await service.request(`/${CREDENTIALS_PATH}?${query}`, { headers: { Authorization } })
      if (!signedIn.ok) throw new Error(`${username} can't sign in: ${await signedIn.text()}`)
      const { data } = (await signedIn.json()) as { data: { userId: number; token: string } }
      const brands = await service.request('/api/admin/simpleProfiles', {
        headers: { 'X-QV-Auth': data.token },
      })
      const [first] = (await brands.json()) as { id: number }[]

      const authData = { userId: data.userId, userName: username, userToken: data.token }
      await stgAuthData.set(authData)
      await (first ? stgBlogId.set(first.id) : stgBlogId.clear())
      return { ...authData, blogId: first?.id }
    },
    /** Begins anew, with a standing clock or more brands. */
    reset: (start: WorldStart) => control<void>('reset', start),
    moveClock: (step: { by: number } | { to: string }) => control<{ now: string }>('clock', step),
    /** What the next request to a path gets: a failure, a late answer, none at all. */
    planAnswer: (planned: PlannedAnswer) => control<void>('answers', planned),
    release: (hold: string) => control<void>('release', { hold }),
    /** What the service received, oldest first, the requests of `signIn` included. */
    async requests(path?: string): Promise<ReceivedRequest[]> {
      const received = await control<ReceivedRequest[]>(path ? `requests?path=${path}` : 'requests')
      // A real server sees header names in lower case, the simulated browser leaves them as they are.
      const lowerCased = (headers: Record<string, string>) =>
        Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]))
      return received.map(request => ({ ...request, headers: lowerCased(request.headers) }))
    },
  }
}
