import { addDays } from 'date-fns'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { effectScope, type EffectScope, ref } from 'vue'
import type { PlannedAnswer } from '../../../../../../demo/plans.ts'
import { API_TIMEOUT } from '@/api/http'
import { postsRepository } from '@/api/v2/scheduler/PostsRepository'
import type { ScheduledPost } from '@/services/scheduler/models'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { DATE, LATER, POSTS, seed, stored, summary, ZONE } from '@/test/stored-posts'
import { openAlert, openConfirmation, openToast } from '@/utils/overlays/dialogs'
import { confirmLeaving } from '@/utils/overlays/useLeaveGuard'
import { handleServiceError } from '@/utils/ui/errors'
import { createEditorBase } from './editor-base'
import { createMedium } from './form'
import { useSave } from './useSave'

vi.mock('@/utils/overlays/dialogs')
vi.mock('@/utils/ui/errors', async original => ({ ...(await original()), handleServiceError: vi.fn() }))

const service = useDemoService()
let scope: EffectScope

beforeEach(async () => {
  vi.clearAllMocks()
  vi.mocked(openAlert).mockResolvedValue({ role: 'cancel' })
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
  const close = vi.fn(async () => scope.stop())
  return scope.run(() => {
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
type Editor = ReturnType<typeof open>

const retry = () => vi.mocked(handleServiceError).mock.lastCall![1]!()
const alertTitles = () => vi.mocked(openAlert).mock.calls.map(([title]) => title)

async function confirm(ask: () => void) {
  ask()
  await vi.mocked(openConfirmation).mock.lastCall![2]()
}

const received = async ({ method, path }: PlannedAnswer) =>
  (await service.requests(path)).filter(request => request.method === method)

/** Starts the work, and gives it back once the request that the plan holds has arrived. */
async function runInto(plan: PlannedAnswer, work: () => Promise<unknown>) {
  const before = (await received(plan)).length + (plan.skip ?? 0)
  await service.planAnswer(plan)
  const running = work()
  await vi.waitFor(async () => expect((await received(plan)).length).toBeGreaterThan(before), { interval: 5 })
  return { running }
}

const CREATE = { method: 'POST', path: POSTS }
const DELETE = { method: 'DELETE', path: `${POSTS}/*` }
const COPY_NOTES = { method: 'POST', path: `${POSTS}/*/notes` }

const REQUESTS: Record<string, PlannedAnswer> = {
  'the check of the old post': { method: 'GET', path: `${POSTS}/*` },
  'the creation': CREATE,
  'the second check': { method: 'GET', path: `${POSTS}/*`, skip: 1 },
  'the copy of the notes': COPY_NOTES,
  'the marking of the notes': { method: 'PUT', path: `${POSTS}/*/notes/status` },
  'the deletion': DELETE,
}

const FAULTS: Record<string, Partial<PlannedAnswer>> = {
  'is refused': { status: 400 },
  fails: { status: 500 },
  'loses its answer': { carriedOut: true, cut: true },
  hangs: { hold: 'late' },
}

/** With what the service must hold afterwards. */
const PRESSES: Record<string, [press: (editor: Editor) => unknown, posts: string[]]> = {
  Retry: [retry, ['#new 2']],
  'Accept again': [editor => editor.accept(), ['#new 2']],
  'a change and Accept': [
    editor => {
      editor.rawText.value = '#newer'
      editor.form.date = LATER
      return editor.accept()
    },
    ['#newer 2'],
  ],
  Delete: [editor => confirm(editor.confirmDeletePost), []],
}

describe.each(Object.entries(REQUESTS))('an edit in which %s', (_name, request) => {
  describe.each(Object.entries(FAULTS))('%s', (_fault, fault) => {
    let editor: Editor

    beforeEach(async () => {
      editor = open(await seed())
      // The look that follows fails as well, or the user would never hear of it.
      if (request === CREATE && fault.carriedOut) {
        await service.planAnswer({ method: 'GET', path: POSTS, skip: 1, cut: true })
      }
      if (request === DELETE && fault.carriedOut) {
        await service.planAnswer({ method: 'GET', path: `${POSTS}/*`, skip: 2, cut: true })
      }
      const { running } = await runInto({ ...request, ...fault }, editor.accept)
      if (fault.hold) vi.advanceTimersByTime(API_TIMEOUT)
      await running
      // What hung is carried out after all, when the app has given up on it.
      await service.release('late')
      expect(handleServiceError).toHaveBeenCalledOnce()
      expect(openToast).not.toHaveBeenCalled()
      expect(editor.close).not.toHaveBeenCalled()
    })

    it.each(Object.entries(PRESSES))('ends well after %s', async (_press, [press, posts]) => {
      await press(editor)
      expect(await summary()).toEqual(posts)
      expect(editor.close).toHaveBeenCalledOnce()
      expect(alertTitles()).toEqual([])
    })

    it('leaves the old post as it was, or warns, when the user closes', async () => {
      const date = editor.changedDate()
      scope.stop()
      const posts = await summary()
      expect(posts.filter(post => post.endsWith(' 2'))).not.toEqual([])
      if (posts.join() === '#old 2') return
      expect(date).toEqual(DATE)
      expect(alertTitles()).toEqual(['Please check the planner'])
    })
  })
})

describe('a creation without an answer', () => {
  it('is found, and counts as the success that it was', async () => {
    await service.planAnswer({ ...CREATE, carriedOut: true, status: 504 })
    await open().accept()
    expect(await summary()).toEqual(['#new 0'])
    expect(openToast).toHaveBeenCalledOnce()
  })

  it('is not mistaken for an exact copy that stood there before', async () => {
    const [post] = [await seed(), await seed()]
    await service.planAnswer({ ...CREATE, status: 500 })
    await open(post, '#old').accept()
    await retry()
    expect(await summary()).toEqual(['#old 2', '#old 2'])
  })

  it('is removed when it arrives during the Retry', async () => {
    const { running } = await runInto({ ...CREATE, hold: 'first' }, open().accept)
    vi.advanceTimersByTime(API_TIMEOUT)
    await running
    const second = await runInto({ ...CREATE, hold: 'second' }, async () => retry())
    await service.release('first')
    await vi.waitFor(async () => expect(await summary()).toEqual(['#new 0']))
    await service.release('second')
    await second.running
    expect(await summary()).toEqual(['#new 0'])
  })
})

describe('a post that goes out while it is edited', () => {
  const goOut = () => service.moveClock({ to: new Date(addDays(DATE, 1).getTime()).toISOString() })

  it.each<[string, (editor: Editor) => Promise<unknown>]>([
    ['before Accept', editor => goOut().then(editor.accept)],
    ['before Delete', editor => goOut().then(() => confirm(editor.confirmDeletePost))],
    [
      'while the new one is created',
      async editor => {
        const { running } = await runInto({ ...CREATE, hold: 'slow' }, editor.accept)
        await goOut()
        await service.release('slow')
        await running
      },
    ],
    [
      'before the Retry of its deletion',
      async editor => {
        await service.planAnswer({ ...DELETE, status: 500 })
        await editor.accept()
        await goOut()
        await retry()
      },
    ],
  ])('stays the only one: %s', async (_when, act) => {
    const editor = open(await seed())
    editor.form.date = LATER
    await act(editor)
    expect(await summary()).toEqual(['#old 2'])
    expect(alertTitles()).toEqual(['This post can no longer be changed'])
    expect(editor.changedDate()).toEqual(DATE)
    expect(openToast).not.toHaveBeenCalled()
  })
})

it("doesn't bring back a post that a colleague has replaced, but lets its text be kept as a copy", async () => {
  const post = await seed()
  const editor = open(post)
  await postsRepository.destroy(post.id!, 101)
  await editor.accept()
  expect([await summary(), alertTitles()]).toEqual([[], ['This post can no longer be changed']])
  await confirm(editor.confirmDuplicatePost)
  expect(await summary()).toEqual(['#new 0'])
})

it.each([CREATE, COPY_NOTES])('makes one copy with all notes when $path loses its answer', async request => {
  const editor = open(await seed(), '#old')
  await service.planAnswer({ ...request, carriedOut: true, cut: true })
  await confirm(editor.confirmDuplicatePost)
  if (request === COPY_NOTES) await retry()
  expect(await summary()).toEqual(['#old 2', '#old 2'])
  expect(editor.close).toHaveBeenCalledExactlyOnceWith(DATE)
})

it('saves once however often Accept is tapped, and only what is valid or a draft', async () => {
  const editor = open()
  editor.validate.mockResolvedValue({ valid: false })
  await editor.accept()
  expect(await summary()).toEqual([])
  editor.form.configuration.global.draft = true
  await Promise.all([editor.accept(), editor.accept()])
  await editor.accept()
  expect(await summary()).toEqual(['#new 0'])
})

it('saves nothing that the user has given up while it was checked', async () => {
  const editor = open(await seed())
  editor.validate.mockImplementation(async () => {
    scope.stop()
    return { valid: true }
  })
  await editor.accept()
  expect(await summary()).toEqual(['#old 2'])
})

it.each([
  ['destructive', '#old 2'],
  ['cancel', '#new 2'],
])('waits with the save while a link asks whether to give the post up: %s', async (role, posts) => {
  const editor = open(await seed())
  vi.mocked(openAlert).mockImplementationOnce(async () => {
    await vi.waitFor(() => expect(editor.validate).toHaveBeenCalled())
    return { role }
  })
  await Promise.all([confirmLeaving(), editor.accept()])
  expect(await summary()).toEqual([posts])
})

it('checks a text anew that was changed before Retry', async () => {
  const editor = open()
  await service.planAnswer({ ...CREATE, status: 400 })
  await editor.accept()
  editor.rawText.value = '#too long'
  editor.validate.mockResolvedValue({ valid: false })
  await retry()
  expect(await summary()).toEqual([])
})

describe('media', () => {
  const UPLOAD = { method: 'POST', path: 'api/utils/upload' }
  const aGif = () => createMedium({ type: 'gif', file: new File(['GIF89a'], 'a.gif', { type: 'image/gif' }) })

  it('go up once through failures of a later one and of the post, with what was added before Retry', async () => {
    const editor = open()
    editor.form.media.push(aGif(), aGif())
    await service.planAnswer({ ...UPLOAD, skip: 1, status: 200, body: '' })
    await service.planAnswer({ ...CREATE, status: 400 })
    await editor.accept()
    await retry()
    editor.form.media.push(aGif())
    await retry()
    expect((await stored()).map(({ media }) => media.length)).toEqual([3])
    expect(await received(UPLOAD)).toHaveLength(4)
  })

  it("end in the editor's own brand when a link leads to another during their upload", async () => {
    const editor = open()
    editor.form.media.push(aGif(), aGif())
    const { running } = await runInto({ ...UPLOAD, hold: 'upload' }, editor.accept)
    scope.stop()
    statusManager.setCurrentBrand(statusManager.getCurrentAccountBrands()!.find(({ id }) => id === 102)!)
    await stgBlogId.set(102)
    await service.release('upload')
    await running
    expect([await summary(), await stored(102)]).toEqual([['#new 0'], []])
    expect((await received(UPLOAD)).map(({ query }) => new URLSearchParams(query).get('blogId'))).toEqual([
      '101',
      '101',
    ])
  })

  it('stop the save when one is lost in the background', async () => {
    const editor = open()
    editor.waitForUploads.mockResolvedValue(false)
    await editor.accept()
    expect([await summary(), editor.phase.value, editor.busy.labelKey]).toEqual([[], 'idle', undefined])
  })
})
