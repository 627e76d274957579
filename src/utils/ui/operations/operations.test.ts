/*
 * Tests how work started by a user ends: what is reported, when a Retry is handed out, and what is
 * dropped. `ProgressiveOperation` runs the work and its callbacks, and `useOperation` adds a
 * `running` state that blocks a second start. Most tests change the brand or the sign-in, or hold
 * the work open, between start and end.
 */
import { expect, it, vi } from 'vitest'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { ProgressiveOperation } from './ProgressiveOperation'
import { useOperation } from './useOperation'

it('a failure, also one of what follows success, reaches `onError`', async () => {
  const failure = new Error('no')
  const onError = vi.fn()
  const operation = new ProgressiveOperation((input: number) => input * 2, {
    onSuccess: result => {
      // The input is doubled first: 2 gives 4 and passes, 3 gives 6 and throws.
      if (result > 5) throw failure
    },
    onError,
  })
  expect(await operation.run(2)).toBe(4)
  // The work itself succeeded, but a failure in `onSuccess` takes the result away too.
  expect(await operation.run(3)).toBeUndefined()
  expect(onError).toHaveBeenCalledExactlyOnceWith(failure, operation)
})

it('a second start does nothing while the first runs, and Retry runs it again', async () => {
  // Each start of the work leaves a function here that ends it, with success or failure.
  const ends: ((works: boolean) => void)[] = []
  const work = vi.fn<(name: string) => Promise<void>>(
    () => new Promise((resolve, reject) => ends.push(works => (works ? resolve() : reject(new Error())))),
  )
  const onSuccess = vi.fn()
  let retry = () => {}
  // Like an alert, the report only ends when the user closes it.
  const onError = (_error: unknown, again?: () => void) => new Promise(() => (retry = again!))
  const { run, running } = useOperation(work, { onSuccess, onError })

  void run('post')
  void run('post')
  expect(running.value).toBe(true)
  await vi.waitFor(() => expect(ends).toHaveLength(1))
  ends[0]?.(false)
  // `running` falls although the report never completes. Otherwise an open alert would block the
  // Retry it offers.
  await vi.waitFor(() => expect(running.value).toBe(false))

  retry()
  expect(running.value).toBe(true)
  await vi.waitFor(() => expect(ends).toHaveLength(2))
  ends[1]?.(true)
  await vi.waitFor(() => expect(running.value).toBe(false))
  // Retry takes no argument and repeats the input of the failed run.
  expect(work.mock.calls).toEqual([['post'], ['post']])
  expect(onSuccess).toHaveBeenCalledOnce()
})

it('offers no Retry once the work is done', async () => {
  const onError = vi.fn()
  const failure = new Error()
  await useOperation(() => 'published', { onSuccess: () => Promise.reject(failure), onError }).run()
  // Only the follow-up failed, and a Retry would publish a second time, so none is passed.
  expect(onError).toHaveBeenCalledExactlyOnceWith(failure, undefined)
})

it('offers no Retry over the page of another brand', async () => {
  const onError = vi.fn()
  const failure = new Error()
  async function work() {
    // The brand changes while the work is running, so its failure arrives under another one.
    statusManager.setCurrentBrand(aBrand({ id: 102 }))
    throw failure
  }
  statusManager.setCurrentBrand(aBrand({ id: 101 }))
  await useOperation(work, { onError }).run()
  expect(onError).toHaveBeenCalledExactlyOnceWith(failure, undefined)
})

it('has no consequences after the sign-in that started it', async () => {
  const callbacks = { onSuccess: vi.fn(), onError: vi.fn() }
  const work = vi.fn((works: boolean) => (works ? Promise.resolve() : Promise.reject(new Error())))
  const { run, running } = useOperation(work, callbacks)
  await run(false)
  // This Retry is taken while the sign-in still holds, and pressed only after it has ended.
  const retry = callbacks.onError.mock.calls[0]![1] as () => void

  for (const works of [true, false]) {
    const ended = run(works)
    statusManager.cleanStatusData()
    await ended
  }
  retry()
  // The work ran once before the loop and twice in it, and the late Retry adds nothing. The one
  // report is from the first run.
  expect([work, callbacks.onSuccess, callbacks.onError].map(({ mock }) => mock.calls.length)).toEqual([
    3, 0, 1,
  ])
  expect(running.value).toBe(false)
})
