/*
 * Runs the loading, polling and paging helpers inside a small mounted app, under fake timers.
 * `inPage` mounts the helper, `slowService` holds back each answer until the test gives it, and
 * `show` and `pickBrand` play the user who leaves, returns or changes brand. Answers can thus
 * arrive in any order, which is what most of these tests turn on.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type App, createApp, h, nextTick, ref } from 'vue'
import QvInfiniteScroll from '@/components/layout/QvInfiniteScroll.vue'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { handleServiceError } from '@/utils/ui/errors'
import { useLoader } from '@/utils/ui/useLoader'
import { usePolling } from '@/utils/ui/usePageShown'
import { type Page, usePaging } from '@/utils/ui/usePaging'

vi.mock('@/utils/ui/errors')

let app: App
let hooks: Record<string, (() => void)[]>
const onError = vi.fn()
/**
 * Advancing by nothing still fires the timers that are due now and lets waiting promises go on.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

function inPage<T>(use: () => T, draw?: (result: T) => unknown): T {
  let result!: T
  app = createApp({
    setup() {
      // Mounting runs `setup` at once, so the result is set before `inPage` returns it.
      result = use()
      return () => draw?.(result)
    },
  })
  // The callbacks for entering and leaving a page are read by name from the mounted root, so
  // `show` can call them without a real Ionic page.
  hooks = app.mount(document.createElement('div')) as unknown as typeof hooks
  return result
}

function show(shown: boolean) {
  for (const hook of hooks[shown ? 'onIonViewWillEnter' : 'onIonViewDidLeave']!) hook()
  return nextTick()
}

function pickBrand(id: number) {
  statusManager.setCurrentBrand(aBrand({ id }))
  return nextTick()
}

/** A service whose answers the test gives by hand, by the request's number. */
function slowService<T>() {
  // Requests are numbered from 0 in the order they were asked, whatever the order of the answers.
  const waiting: ((answer: T | Error) => void)[] = []
  const ask = vi.fn(
    () =>
      new Promise<T>((resolve, reject) =>
        waiting.push(answer => (answer instanceof Error ? reject(answer) : resolve(answer))),
      ),
  )
  function answer(request: number, value: T | Error) {
    waiting[request]!(value)
    return settle()
  }
  return { ask, answer }
}

beforeEach(() => {
  vi.useFakeTimers()
  onError.mockClear()
  // Returning the promise makes each test wait until brand 1 is set.
  return pickBrand(1)
})
afterEach(() => {
  app.unmount()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it('takes only the newest answer, keeps its data through a failure and drops them for another brand', async () => {
  const { ask, answer } = slowService<string>()
  const range = ref('week')
  const { data, loading, failed, reload } = inPage(() =>
    useLoader(ask, { sources: [() => range.value], onError }),
  )
  const state = () => [data.value, loading.value, failed.value]

  range.value = 'month'
  // The new range and the renewed brand 1 together lead to one request, number 1.
  await pickBrand(1)
  await answer(1, 'month')
  // Request 0 is outdated by now, so its failure changes nothing and isn't reported.
  await answer(0, new Error('late'))
  expect(state()).toEqual(['month', false, false])

  await pickBrand(1)
  void reload()
  await answer(2, new Error())
  // The failed reload, request 2, sets `failed` but leaves `month` in place.
  expect(state()).toEqual(['month', false, true])
  expect(onError).toHaveBeenCalledOnce()

  await pickBrand(2)
  expect(state()).toEqual([undefined, true, false])
  // For brand -1 nothing is asked, loading ends, and the answer still under way is ignored.
  await pickBrand(-1)
  await answer(3, 'too late')
  expect(state()).toEqual([undefined, false, false])

  // Else the list that is on its way out after a sign-out would ask for its next part.
  await pickBrand(3)
  await answer(4, new Error())
  await pickBrand(-1)
  expect(state()).toEqual([undefined, false, true])
  // The five are the first load, the change of range, the reload, and brands 2 and 3.
  expect(ask).toHaveBeenCalledTimes(5)
})

it('holds still while hidden, and makes up for what it missed', async () => {
  const { ask, answer } = slowService<string>()
  const { data } = inPage(() => useLoader(ask, { onError }))
  await show(false)
  await answer(0, new Error())
  expect(onError).not.toHaveBeenCalled()
  // The failure while hidden was kept quiet, so the return asks again, as request 1.
  await show(true)
  await answer(1, 'first')

  // Leaving and returning with good data asks for nothing, so the count below is still 2.
  await show(false)
  await show(true)
  await show(false)
  await pickBrand(2)
  expect(ask).toHaveBeenCalledTimes(2)
  // The change of brand was missed while hidden. The return drops the old data and sends the third
  // request.
  await show(true)
  expect([data.value, ask.mock.calls.length]).toEqual([undefined, 3])
})

it('polls only after an answer, and only while shown', async () => {
  const { ask, answer } = slowService<void>()
  inPage(() => usePolling(ask, 5000))
  // Four intervals pass, but the first request has no answer yet, so no second one follows.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(ask).toHaveBeenCalledOnce()
  await show(false)
  await answer(0)
  // The answer has come, yet the page is hidden, so this time brings no request either.
  await vi.advanceTimersByTimeAsync(20_000)
  await show(true)
  await vi.advanceTimersByTimeAsync(5000)
  expect(ask).toHaveBeenCalledTimes(2)
})

it('asks for one page at a time, and drops one that belongs to a former list', async () => {
  const { ask, answer } = slowService<Page<string, number>>()
  const { items, hasMore, loadMore, reload } = inPage(() => usePaging(ask, { onError }))
  // The first page is still under way, so this call asks for nothing.
  void loadMore()
  await answer(0, { items: ['a'], next: 1 })
  void loadMore()
  void loadMore()
  await answer(1, { items: ['b'], next: 2 })
  expect(items.value).toEqual(['a', 'b'])

  void loadMore()
  void reload()
  await answer(3, { items: ['new'] })
  // Request 2 was meant to continue the list that `reload` has replaced, so `c` must not be added
  // to `new`.
  await answer(2, { items: ['c'], next: 3 })
  expect([items.value, hasMore.value]).toEqual([['new'], false])
  // The first page is asked for without an argument, a later one with the `next` of the page
  // before it. The two calls in a row gave a single `[1]`.
  expect(ask.mock.calls).toEqual([[], [1], [2], []])
})

it('fills the view also after a Retry, and keeps quiet about the failure of a hidden page', async () => {
  vi.stubGlobal(
    'IntersectionObserver',
    class AlwaysInView {
      constructor(private readonly report: (entries: object[]) => void) {}
      /**
       * Each `observe` reports the end of the list as visible a moment later, so the list keeps
       * asking as if the view were never full.
       */
      observe = () => setTimeout(this.report, 0, [{ isIntersecting: true }])
      disconnect() {}
    },
  )
  const { ask, answer } = slowService<Page<string, number>>()
  inPage(
    () => usePaging(ask),
    ({ hasMore, loadMore }) => hasMore.value && h(QvInfiniteScroll, { load: loadMore }),
  )
  await answer(0, { items: ['a'], next: 1 })
  await answer(1, new Error())
  const { calls: alerts } = vi.mocked(handleServiceError).mock
  // The second argument of the error handler is what Retry runs.
  alerts[0]![1]!()
  await settle()
  await answer(2, { items: ['b'], next: 2 })
  // Page 1 is asked for twice, once by Retry. The request for page 2 shows that filling goes on by
  // itself afterwards.
  expect(ask.mock.calls).toEqual([[], [1], [1], [2]])

  await show(false)
  await answer(3, new Error())
  expect(alerts).toHaveLength(1)
})
