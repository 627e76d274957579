/*
 * Checks which refused requests end the session, and what is left of the stored credentials and
 * brand. Each test plans one answer, lets a request fail on it and then looks at the mocked
 * navigation and the storage. The handler under test puts its work off by a turn, so the tests
 * wait before they judge, and a change made right after the failure still counts.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { http, type RequestOptions } from '@/api/http'
import { currentRoute, replace } from '@/router/navigation'
import { installForcedSignOut } from '@/services/forced-sign-out'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { closeAllOverlays } from '@/utils/overlays/closing'

vi.mock('@/utils/overlays/closing', () => ({ closeAllOverlays: vi.fn() }))
// The route has to be a real ref, because the tests set its value and the handler reads it. Mock
// factories run before the file's own imports, hence the import inside.
vi.mock('@/router/navigation', async () => ({
  currentRoute: (await import('vue')).ref(),
  replace: vi.fn(),
}))

const demo = useDemoService()
const PATH = 'api/any'
const LOST_BRAND = { detail: 'Unauthenticated blog' }

// Once for the whole file: each further call would add another storage listener.
installForcedSignOut()

beforeEach(() => void vi.clearAllMocks())

async function ask(route: string, options?: RequestOptions) {
  currentRoute.value = { name: route } as typeof currentRoute.value
  await expect(http.get(PATH, options)).rejects.toHaveProperty('response')
}
/**
 * This timer is set after the handler's own, so signOut has begun when it fires.
 */
const nextTurn = () => new Promise(resolve => setTimeout(resolve))

// Nothing is in memory, as during a restore: what is stored must go all the same.
it.each([
  ['refused credentials', 401, {}],
  ['a lost brand', 403, LOST_BRAND],
])('%s end the session', async (_case, status, body) => {
  await demo.signIn('marta')
  await demo.planAnswer({ path: PATH, status, body })
  await ask('Tabs')
  await vi.waitFor(() => expect(replace).toHaveBeenCalledExactlyOnceWith({ name: 'Login' }))
  expect(closeAllOverlays).toHaveBeenCalled()
  expect([await stgAuthData.getReadable(), await stgBlogId.get()]).toEqual([undefined, undefined])
})

// The first two fail the test of status and detail. The wrong code is exempt by its route, and the
// wrong password by its Basic header, although its route is not among the exempt ones.
it.each([
  ['another refusal', 403, { detail: 'Not allowed' }, 'Tabs'],
  ['a failure of the service', 500, {}, 'Tabs'],
  ['a wrong code', 401, {}, 'TwoFactorCode'],
  ['a wrong current password', 401, {}, 'Identification', { Authorization: 'Basic abc' }],
])('%s ends none', async (_case, status, body, route, headers?: Record<string, string>) => {
  const { userToken } = await demo.signIn('marta')
  await demo.planAnswer({ path: PATH, status, body })
  await ask(route, { headers })
  await nextTurn()
  expect((await stgAuthData.get())?.userToken).toBe(userToken)
  expect(replace).not.toHaveBeenCalled()
})

// With nobody signed in, the stored token and that of the request are both undefined, so the
// answer is not outdated. Only the link's own token then keeps signOut from returning early.
it.each([
  ["a link's refused token leads to the sign-in", { Authorization: 'Bearer abc' }, 1],
  ['what a signed-out user began leads nowhere', undefined, 0],
])('%s', async (_case, headers, times) => {
  await stgAuthData.clear()
  await demo.planAnswer({ path: PATH, status: 401 })
  await ask('RecoveryPassword', { headers })
  await nextTurn()
  // The first turn starts signOut; this one leaves time for its storage reads and what follows
  // them.
  await nextTurn()
  expect(replace).toHaveBeenCalledTimes(times)
})

// The 401 is outdated once the stored token differs from the one sent, the 403 once the stored
// brand differs from the one asked about.
it.each([
  [
    'the former session was refused',
    401,
    () => stgAuthData.update(former => ({ ...former!, userToken: 'new' })),
  ],
  ['a brand was left that is refused now', 403, () => stgBlogId.set(2)],
])('lets the user go on after %s', async (_case, status, change) => {
  await demo.signIn('marta')
  await demo.planAnswer({ path: PATH, status, body: LOST_BRAND })
  await ask('Tabs')
  // Not awaited, so that the change starts before the handler's timer can fire.
  void change()
  await nextTurn()
  expect(await stgAuthData.get()).toBeDefined()
  expect(replace).not.toHaveBeenCalled()
})

it('removes nothing that another window stores while the overlays of this one still close', async () => {
  await demo.signIn('marta')
  const stored = { ...localStorage }
  // Where nobody looks, they stay until somebody does.
  let look = () => {}
  // Until look is called, leave waits for the overlays, with its clearing of the storage already
  // begun.
  vi.mocked(closeAllOverlays).mockReturnValueOnce(new Promise(resolve => (look = resolve)))
  await demo.planAnswer({ path: PATH, status: 401 })
  await ask('Tabs')
  await vi.waitFor(() => expect(closeAllOverlays).toHaveBeenCalled())
  await nextTurn()
  // Plays the other window's sign-in. If the session were cleared only after the overlays had
  // closed, these entries would be lost.
  Object.assign(localStorage, stored)
  look()
  await vi.waitFor(() => expect(replace).toHaveBeenCalled())
  expect({ ...localStorage }).toEqual(stored)
})
