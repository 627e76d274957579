/*
 * Checks how `guardCurrentRoute` works with navigations that succeed, fail or are still loading. A
 * real router with an in-memory history runs them, and "/late" gets its component from a mock that
 * each test can reject or hold back.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { currentRoute, guardCurrentRoute, installNavigation, push, replace } from '@/router/navigation'

const page = { template: '' }
const load = vi.fn<() => Promise<object>>()

const router = createRouter({
  history: createMemoryHistory(),
  routes: [
    { path: '/', component: page },
    { path: '/forbidden', component: page },
    { path: '/late', component: load },
  ],
})
// `installNavigation` only stores this guard and doesn't run it before a navigation, so a push can
// still reach "/forbidden".
installNavigation(router, ({ path }) => (path === '/' ? undefined : '/'))
const path = () => currentRoute.value?.path

beforeEach(async () => {
  load.mockReset()
  await replace('/')
})

it('leads away from a page that is no longer allowed', async () => {
  await push('/forbidden')
  expect(path()).toBe('/forbidden')
  await guardCurrentRoute()
  expect(path()).toBe('/')
})

it('guards again after a page that failed to load', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  await push('/forbidden')
  load.mockRejectedValue(new Error('offline'))
  await expect(push('/late')).rejects.toThrow('offline')
  expect(log).toHaveBeenCalled()
  // Had the failed navigation stayed pending, this call would only put the check off and
  // "/forbidden" would remain.
  await guardCurrentRoute()
  expect(path()).toBe('/')
})

it('cancels no navigation under way, but guards the page where the last one ends', async () => {
  const visited: string[] = []
  const stop = router.afterEach((to, _from, failure) => void (failure ?? visited.push(to.path)))
  let open: (component: object) => void = () => {}
  load.mockReturnValue(new Promise(resolve => (open = resolve)))
  void push('/forbidden')
  void push('/late')
  await vi.waitFor(() => expect(load).toHaveBeenCalled())
  // "/late" is still loading, so this only notes that a check is due. It runs once `open` lets the
  // page finish, and leads on to "/". "/forbidden" was overtaken and ends with a failure, so it is
  // missing from `visited`.
  await guardCurrentRoute()
  open(page)
  await vi.waitFor(() => expect(visited).toEqual(['/late', '/']))
  stop()
})
