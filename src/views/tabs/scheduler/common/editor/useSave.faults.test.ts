/*
 * Breaks the saving of an edit at each of its requests in turn and checks that the user can still
 * bring it to a good end. Six requests times four faults give 24 broken saves, and each is
 * followed by four ways to go on and by closing the editor. What counts is the posts the service
 * holds afterwards, along with the alerts and whether the editor has closed. The last group treats
 * a creation whose outcome the app can't know from the answer.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { PlannedAnswer } from '../../../../../../demo/plans.ts'
import { API_TIMEOUT } from '@/api/http'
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
import { DATE, LATER, POSTS, seed, summary } from '@/test/stored-posts'
import { openToast } from '@/utils/overlays/dialogs'
import { handleServiceError } from '@/utils/ui/errors'

vi.mock('@/utils/overlays/dialogs')
vi.mock('@/utils/ui/errors', async original => ({ ...(await original()), handleServiceError: vi.fn() }))

const { service, open, leave, runInto } = useSavingEditor()

const REQUESTS: Record<string, PlannedAnswer> = {
  'the check of the old post': { method: 'GET', path: `${POSTS}/*` },
  'the creation': CREATE,
  'the second check': { method: 'GET', path: `${POSTS}/*`, skip: 1 },
  'the copy of the notes': COPY_NOTES,
  'the marking of the notes': { method: 'PUT', path: `${POSTS}/*/notes/status` },
  'the deletion': DELETE,
}

/**
 * Laid over a request from the list above. A lost answer means that the service has done the work,
 * while a held one waits until the test releases it.
 */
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
      // Text and date change after the failed save. A post already created as '#new' must not
      // remain beside '#newer'.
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
        // Two reads of a single post come before the deletion, so skipping two cuts the one that
        // follows it.
        await service.planAnswer({ method: 'GET', path: `${POSTS}/*`, skip: 2, cut: true })
      }
      // The save comes wrapped in an object, as awaiting its bare promise here would wait for the
      // save to end and leave no moment to move the clock.
      const { running } = await runInto({ ...request, ...fault }, editor.accept)
      if (fault.hold) vi.advanceTimersByTime(API_TIMEOUT)
      await running
      // What hung is carried out after all, when the app has given up on it.
      await service.release('late')
      // The common starting point of the cases below: one reported error, no word of success, and
      // an editor that is still open.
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
      leave()
      const posts = await summary()
      expect(posts.filter(post => post.endsWith(' 2'))).not.toEqual([])
      // An untouched old post needs no warning. In any other state the close must hand on the date
      // and the alert must appear.
      if (posts.join() === '#old 2') return
      expect(date).toEqual(DATE)
      expect(alertTitles()).toEqual(['Please check the planner'])
    })
  })
})

describe('a creation without an answer', () => {
  it('is found, and counts as the success that it was', async () => {
    // The post is created although the answer is an error, so only a look at the service can tell.
    await service.planAnswer({ ...CREATE, carriedOut: true, status: 504 })
    await open().accept()
    expect(await summary()).toEqual(['#new 0'])
    expect(openToast).toHaveBeenCalledOnce()
  })

  it('is not mistaken for an exact copy that stood there before', async () => {
    // Both posts are stored but only the first is edited, with its text unchanged. The second
    // looks just like the result of the failed creation, yet must not be taken for it.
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
    // The late first post stands alone while the second creation is still held. When that is
    // released too, one of the two has to go.
    await vi.waitFor(async () => expect(await summary()).toEqual(['#new 0']))
    await service.release('second')
    await second.running
    expect(await summary()).toEqual(['#new 0'])
  })
})
