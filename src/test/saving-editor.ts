/*
 * Runs the editor's saving logic without a component, against the demo service. `useSavingEditor`
 * registers hooks that sign in and make a fresh effect scope for each test, so it's called while
 * tests are collected, and `open` only within a test. Each editor has a scope of its own, which
 * `close` stops, while `leave` stops all of them.
 */
import { afterEach, beforeEach, expect, vi } from 'vitest'
import { effectScope, type EffectScope, ref } from 'vue'
import type { PlannedAnswer } from '../../demo/plans.ts'
import type { ScheduledPost } from '@/services/scheduler/models'
import { accountService } from '@/services/settings/account/AccountService'
import { useDemoService } from '@/test/service'
import { DATE, POSTS, ZONE } from '@/test/stored-posts'
import { openAlert, openConfirmation } from '@/utils/overlays/dialogs'
import { handleServiceError } from '@/utils/ui/errors'
import { createEditorBase } from '@/views/tabs/scheduler/common/editor/editor-base'
import { useSave } from '@/views/tabs/scheduler/common/editor/useSave'

export const CREATE = { method: 'POST', path: POSTS }
export const DELETE = { method: 'DELETE', path: `${POSTS}/*` }
export const COPY_NOTES = { method: 'POST', path: `${POSTS}/*/notes` }

/**
 * The second argument of the latest handled error is the function that tries again.
 */
export const retry = () => vi.mocked(handleServiceError).mock.lastCall![1]!()
export const alertTitles = () => vi.mocked(openAlert).mock.calls.map(([title]) => title)

export async function confirm(ask: () => void) {
  ask()
  // The mocked dialog shows nothing, so its third argument, the handler, is run here as if the
  // user had agreed.
  await vi.mocked(openConfirmation).mock.lastCall![2]()
}

/** An editor without its screen, on the demo service. The test file itself mocks the dialogs and `handleServiceError`. */
export function useSavingEditor() {
  const service = useDemoService()
  let scope: EffectScope

  beforeEach(async () => {
    vi.clearAllMocks()
    vi.mocked(openAlert).mockResolvedValue({ role: 'cancel' })
    // The date stays real, and the faked timeouts still run on as real time passes.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
    await service.signIn('marta')
    await accountService.loadAccount()
    scope = effectScope()
  })
  afterEach(() => {
    scope.stop()
    vi.useRealTimers()
  })

  function open(post?: ScheduledPost, text = '#new') {
    // Made while the test's scope runs, it becomes its child and stops with it.
    const own = scope.run(() => effectScope())!
    const close = vi.fn(async () => own.stop())
    return own.run(() => {
      const base = createEditorBase({ timezone: ZONE, post, date: DATE }, close)
      const waitForUploads = vi.fn(async () => true)
      const validate = vi.fn(async () => ({ valid: true }))
      const content = { rawText: ref(text) }
      return {
        ...base,
        ...content,
        ...useSave(base, { content, media: { waitForUploads }, validation: { validate } }),
        waitForUploads,
        validate,
      }
    })!
  }

  const received = async ({ method, path }: PlannedAnswer) =>
    (await service.requests(path)).filter(request => request.method === method)

  /** Starts the work, and gives it back once the request that the plan holds has arrived. */
  async function runInto(plan: PlannedAnswer, work: () => Promise<unknown>) {
    // Earlier requests match as well. With two received and a `skip` of 1, the wait ends at the
    // fourth.
    const before = (await received(plan)).length + (plan.skip ?? 0)
    await service.planAnswer(plan)
    const running = work()
    await vi.waitFor(async () => expect((await received(plan)).length).toBeGreaterThan(before), {
      interval: 5,
    })
    // Wrapped in an object, since an async function that returned the bare promise would wait for
    // the held answer.
    return { running }
  }

  const leave = () => scope.stop()
  return { service, open, leave, received, runInto }
}
export type Editor = ReturnType<ReturnType<typeof useSavingEditor>['open']>
