/*
 * Plays whole sessions of the post editor against a simulated service, and judges each by what the
 * service holds afterwards and which alerts came up. A test seeds a post or opens an empty editor,
 * plans failures or holds for coming requests, acts, then compares the stored posts. Plans must be
 * made before the action whose requests they are to meet. Most of the cases turn on timing:
 * something happens to the post, the text or the editor between two steps of a save.
 */
import { addDays } from 'date-fns'
import { describe, expect, it, vi } from 'vitest'
import { postsRepository } from '@/api/v2/scheduler/PostsRepository'
import type { ScheduledPost } from '@/services/scheduler/models'
import { statusManager } from '@/services/StatusManager'
import { stgBlogId } from '@/store/StorageManager'
import {
  alertTitles,
  confirm,
  COPY_NOTES,
  CREATE,
  DELETE,
  type Editor,
  retry,
  useSavingEditor,
} from '@/test/saving-editor'
import { DATE, LATER, POSTS, seed, stored, summary } from '@/test/stored-posts'
import { openAlert, openToast } from '@/utils/overlays/dialogs'
import { confirmLeaving } from '@/utils/overlays/useLeaveGuard'
import { createMedium } from './form'

vi.mock('@/utils/overlays/dialogs')
// Spreading the original keeps the module's other exports real; just the handler for service
// errors is replaced.
vi.mock('@/utils/ui/errors', async original => ({ ...(await original()), handleServiceError: vi.fn() }))

const { service, open, leave, received, runInto } = useSavingEditor()

describe('a post that goes out while it is edited', () => {
  // Moves the service's clock a day past DATE, so that a post planned for DATE is due while the
  // editor still shows it as pending.
  const goOut = () => service.moveClock({ to: new Date(addDays(DATE, 1).getTime()).toISOString() })

  it.each<[string, (editor: Editor) => Promise<unknown>]>([
    ['before Accept', editor => goOut().then(editor.accept)],
    ['before Delete', editor => goOut().then(() => confirm(editor.confirmDeletePost))],
    [
      'while the new one is created',
      async editor => {
        // The unfinished save comes back wrapped in an object, since awaiting a bare promise would
        // wait for the save itself and the clock could never move in between.
        const { running } = await runInto({ ...CREATE, hold: 'slow' }, editor.accept)
        await goOut()
        await service.release('slow')
        await running
      },
    ],
    [
      'before the Retry of its deletion',
      async editor => {
        // The failed deletion stops the save when the new post has been created and the old one
        // still stands. As the old one then goes out, Retry has to end with the new one gone.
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
    // The day comes from the writer or the stored post, not from the form, so the LATER set above
    // must not show up here.
    expect(editor.changedDate()).toEqual(DATE)
    expect(openToast).not.toHaveBeenCalled()
  })

  it('can still be deleted when only a reminder went out, to publish it by hand', async () => {
    const editor = open(await seed({ networks: ['instagram'], autoPublish: false }))
    await goOut()
    await confirm(editor.confirmDeletePost)
    expect([await summary(), alertTitles()]).toEqual([[], []])
  })

  it('has no copy to offer when it was new', async () => {
    const editor = open()
    await service.planAnswer({ ...CREATE, carriedOut: true, cut: true })
    // With skip, one listing is still answered and the next is cut. Together with the lost answer
    // to the creation this leaves the save unsettled, so that Retry has something to do.
    await service.planAnswer({ method: 'GET', path: POSTS, skip: 1, cut: true })
    await editor.accept()
    await goOut()
    // A changed text makes Retry start over from accept instead of repeating the failed step. The
    // post has gone out by then, so '#newer' must not reach the service.
    editor.rawText.value = '#newer'
    await retry()
    expect(await summary()).toEqual(['#new 0'])
    expect(openAlert).toHaveBeenCalledExactlyOnceWith('This post can no longer be changed', '', '')
  })
})

it.each<[string, (editor: Editor, replace: () => Promise<unknown>) => Promise<unknown>]>([
  ['before', (editor, replace) => replace().then(editor.accept)],
  [
    'during the save',
    async (editor, replace) => {
      const { running } = await runInto({ ...CREATE, hold: 'slow' }, editor.accept)
      await replace()
      await service.release('slow')
      await running
    },
  ],
])(
  'leaves a post to the colleague who has replaced it %s, and lets its text be kept as a copy',
  async (_when, save) => {
    const post = await seed()
    const editor = open(post)
    // Destroying the post behind the editor's back plays the colleague: the editor goes on with an
    // id that the service no longer knows.
    await save(editor, () => postsRepository.destroy(post.id!, 101))
    expect([await summary(), alertTitles()]).toEqual([[], ['This post can no longer be changed']])
    await confirm(editor.confirmDuplicatePost)
    expect(await summary()).toEqual(['#new 0'])
  },
)

it.each<[string, (editor: Editor, post: ScheduledPost) => unknown, boolean]>([
  ['back after a colleague has replaced the post', (_, { id }) => postsRepository.destroy(id!, 101), true],
  [
    'back with a picture that was picked after the save',
    async editor => {
      await editor.accept()
      editor.form.media.push(createMedium({ type: 'image' }))
    },
    true,
  ],
  ['gone when all that it held is saved', editor => editor.accept(), false],
])('after the end of a session the editor is %s', async (_case, act, isBack) => {
  const post = await seed()
  const editor = open(post)
  await act(editor, post)
  // The editor stays away only if its content equals what it last handed over and the writer
  // confirms the goal. Without a save nothing was handed over, and a picture added later makes the
  // two snapshots differ, so both of these cases bring it back.
  expect(!!(await editor.resume())).toBe(isBack)
})

describe('an old post that is gone when its turn comes', () => {
  // The service does delete the post but answers 404, as it would to the second of two equal
  // requests.
  const REPEATED = { ...DELETE, carriedOut: true, status: 404 }

  it.each<[string, (editor: Editor, post: ScheduledPost) => Promise<unknown>, string[]]>([
    [
      'since the browser has repeated the request',
      editor => service.planAnswer(REPEATED).then(editor.accept),
      ['#new 2'],
    ],
    [
      'since a colleague has saved at the same moment',
      async (editor, { id }) => {
        const { running } = await runInto({ ...DELETE, hold: 'ours' }, editor.accept)
        await postsRepository.destroy(id!, 101)
        await service.release('ours')
        await running
      },
      ['#new 2'],
    ],
    [
      'since the user has removed it in the planner before Retry',
      async (editor, { id }) => {
        // Stops the save between the creation and the deletion. The old post then vanishes before
        // its notes are copied, which is why this case ends with '#new 0' and not '#new 2'.
        await service.planAnswer({ ...COPY_NOTES, status: 500 })
        await editor.accept()
        await postsRepository.destroy(id!, 101)
        await retry()
      },
      ['#new 0'],
    ],
  ])('never costs the new one, but the planner wants a look: %s', async (_why, save, posts) => {
    const post = await seed()
    await save(open(post), post)
    // When the editor closes, the warning is started without being awaited, so it may come up
    // after the save has resolved.
    await vi.waitFor(() => expect(alertTitles()).toEqual(['Please check the planner']))
    expect(await summary()).toEqual(posts)
  })

  it('is what Delete wanted', async () => {
    const editor = open(await seed())
    await service.planAnswer(REPEATED)
    await confirm(editor.confirmDeletePost)
    expect([await summary(), alertTitles()]).toEqual([[], []])
    expect(editor.close).toHaveBeenCalledOnce()
  })
})

it.each([CREATE, COPY_NOTES])('makes one copy with all notes when $path loses its answer', async request => {
  const editor = open(await seed(), '#old')
  await service.planAnswer({ ...request, carriedOut: true, cut: true })
  await confirm(editor.confirmDuplicatePost)
  // A lost answer to the creation is settled within the same run, whereas lost notes end it with a
  // failure that needs a Retry.
  if (request === COPY_NOTES) await retry()
  // A creation repeated blindly would show up as a third entry.
  expect(await summary()).toEqual(['#old 2', '#old 2'])
  expect(editor.close).toHaveBeenCalledExactlyOnceWith(DATE)
})

it('saves once however often Accept is tapped, and only what is valid or a draft', async () => {
  const editor = open()
  editor.validate.mockResolvedValue({ valid: false })
  await editor.accept()
  expect(await summary()).toEqual([])
  editor.form.configuration.global.draft = true
  // The first call leaves the idle phase before it awaits anything, so the second returns at once.
  // The third comes after a success, when the phase stays at closing and lets nothing start again.
  await Promise.all([editor.accept(), editor.accept()])
  await editor.accept()
  expect(await summary()).toEqual(['#new 0'])
})

it('saves nothing that the user has given up while it was checked', async () => {
  const editor = open(await seed())
  editor.validate.mockImplementation(async () => {
    // Closes the editor in the middle of the check. Accept compares whether it was open before and
    // after, and drops the save when that has changed.
    leave()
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
  // The order matters: accept has to note that no question is open before confirmLeaving raises
  // one. The other way round it would take the question for one that lies below the editor, and
  // not wait for it.
  await Promise.all([editor.accept(), confirmLeaving()])
  expect(await summary()).toEqual([posts])
})

it('saves a shared post although the question about another one lies open below it', async () => {
  let answer!: (dismissal: { role: string }) => void
  vi.mocked(openAlert).mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  // Asked before accept starts, so accept knows this question already and passes it by. Waiting
  // for it would hang the test, as the answer is given only after the save.
  const asked = confirmLeaving()
  await open().accept()
  expect(await summary()).toEqual(['#new 0'])
  answer({ role: 'cancel' })
  await asked
})

it('checks a text anew that was changed before Retry', async () => {
  const editor = open()
  await service.planAnswer({ ...CREATE, status: 400 })
  await editor.accept()
  editor.rawText.value = '#too long'
  editor.validate.mockResolvedValue({ valid: false })
  // The changed text sends Retry through validation again. Repeating just the failed creation
  // would store '#too long' unchecked.
  await retry()
  expect(await summary()).toEqual([])
})

describe('media', () => {
  const UPLOAD = { method: 'POST', path: 'api/utils/upload' }
  const aGif = () => createMedium({ type: 'gif', file: new File(['GIF89a'], 'a.gif', { type: 'image/gif' }) })

  it('go up once through failures of a later one and of the post, with what was added before Retry', async () => {
    const editor = open()
    editor.form.media.push(aGif(), aGif())
    // The first upload passes, and the second gets a success status with an empty body, which has
    // to count as a failure.
    await service.planAnswer({ ...UPLOAD, skip: 1, status: 200, body: '' })
    await service.planAnswer({ ...CREATE, status: 400 })
    await editor.accept()
    await retry()
    editor.form.media.push(aGif())
    await retry()
    expect((await stored()).map(({ media }) => media.length)).toEqual([3])
    // One request for the first GIF, two for the second, which failed once, and one for the third:
    // 4 in all for 3 media.
    expect(await received(UPLOAD)).toHaveLength(4)
  })

  it("end in the editor's own brand when a link leads to another during their upload", async () => {
    const editor = open()
    editor.form.media.push(aGif(), aGif())
    const { running } = await runInto({ ...UPLOAD, hold: 'upload' }, editor.accept)
    leave()
    // The current brand changes in the status manager and in the storage while an upload is held.
    // Both uploads and the post must still go to 101, where the editor was opened.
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
    // A result of false ends the run without an error: the phase returns to idle, the busy label
    // is cleared, and the creation is never reached.
    editor.waitForUploads.mockResolvedValue(false)
    await editor.accept()
    expect([await summary(), editor.phase.value, editor.busy.labelKey]).toEqual([[], 'idle', undefined])
  })
})
