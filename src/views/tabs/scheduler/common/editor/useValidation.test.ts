/*
 * Checks when the editor's validation runs, whose result reaches the screen and how often a video
 * is measured. Time is simulated and the measuring functions are mocked, so pauses and silent
 * hosts cost nothing and calls can be counted. Each test opens the validation in an effect scope
 * of its own, and stopping that scope stands for closing the editor.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { computed, effectScope, type EffectScope, reactive, toRef } from 'vue'
import { t } from '@/plugins/i18n'
import { mediaSearcherService } from '@/services/media-searcher/MediaSearcherService'
import { aPost } from '@/test/builders'
import { aForm } from '@/test/post-form'
import { Rule } from '@/utils/planner/validator/Rule'
import { getVideoLength, getVideoSizeInPixels } from '@/utils/video'
import type { EditorBase } from './editor-base'
import type { PostDetailModalForm } from './form'
import { useValidation } from './useValidation'

vi.mock('@/utils/video')
vi.mock('@/utils/url/hosts', () => ({
  getCloudFlareVideoResourceId: (url: string) => /stream\.test\/(\w+)/.exec(url)?.[1],
}))

const videoAt = (address: string) => ({ type: 'video' as const, url: new URL(address) })
const withVideo = () => aForm(['twitter'], { media: [videoAt('https://media.test/a.mp4')] })
let scope: EffectScope

function open(initial: PostDetailModalForm, base: Partial<Pick<EditorBase, 'post' | 'canEditPost'>> = {}) {
  const form = reactive(initial) as PostDetailModalForm
  const visibleForm = computed(() => form)
  const rawText = toRef(() => form.text ?? '')
  // Run inside the scope, the watchers and the pause timer belong to it and end with scope.stop().
  return {
    form,
    ...scope.run(() => useValidation({ visibleForm, canEditPost: true, ...base }, { rawText }))!,
  }
}

beforeEach(() => {
  Rule.messageResolver = t
  vi.useFakeTimers()
  // The reset comes first because tests replace these implementations, and calls are counted per
  // test.
  vi.mocked(getVideoLength).mockReset().mockResolvedValue(30)
  vi.mocked(getVideoSizeInPixels).mockReset().mockResolvedValue({ width: 1080, height: 1920 })
  scope = effectScope()
})
afterEach(() => scope.stop())

it('runs once a second after the last change, and never after the closing', async () => {
  const { form, validForm, maxContentData } = open(withVideo())
  const limit = maxContentData.value
  for (const text of ['a', 'ab']) {
    form.text = text
    await vi.advanceTimersByTimeAsync(999)
  }
  // The second change came at 999 ms and started the pause anew, so at 1998 ms nothing has run
  // yet; the check is due at 1999.
  expect(validForm.value).toBe(false)
  await vi.advanceTimersByTimeAsync(1)
  expect(validForm.value).toBe(true)
  expect(maxContentData.value).toBe(limit)

  await vi.advanceTimersByTimeAsync(5000)
  form.configuration.instagram.collaborators.push({ username: 'ana', deleted: false })
  await vi.advanceTimersByTimeAsync(500)
  scope.stop()
  await vi.runAllTimersAsync()
  // A short measuring isn't kept, so a second run would have measured again and made this two
  // calls.
  expect(getVideoLength).toHaveBeenCalledOnce()
})

it.each([true, false])('checks a stored post at once only if it can be edited: %s', async canEditPost => {
  const { validForm } = open(withVideo(), { post: aPost(), canEditPost })
  await vi.advanceTimersByTimeAsync(0)
  expect(validForm.value).toBe(canEditPost)
})

it('shows the newest run, and gives each caller the result of its own', async () => {
  let measured!: (seconds: number) => void
  vi.mocked(getVideoLength).mockReturnValueOnce(new Promise(resolve => (measured = resolve)))
  const { form, validate, validForm, validating, errors } = open(withVideo())
  const slow = validate()
  expect(validating.value).toBe(true)
  form.media = []
  form.text = 'Hello'
  await vi.advanceTimersByTimeAsync(1000)
  // The slow run ends after the newer one, which found no video. Its caller still gets the error
  // about 500 seconds, while the screen keeps the newer, valid result.
  measured(500)

  expect((await slow).errors).toEqual([expect.stringContaining('#1 (500s)')])
  expect([validForm.value, validating.value, errors.value]).toEqual([true, false, []])
})

it.each([
  ['waits only once for a video whose host is silent', 20_000, 1],
  ['tries a video again that has failed at once', 100, 2],
])('%s', async (_case, wait, tries) => {
  // Outcomes that took 10 seconds or more are kept, even failures. After 20,000 ms the second
  // round reuses the rejection, while after 100 ms it measures again.
  vi.mocked(getVideoLength).mockImplementation(() => new Promise((_, fail) => setTimeout(fail, wait)))
  const { validate, validForm } = open(withVideo(), { post: aPost() })
  for (let run = 0; run < 2; run++) {
    // Opening a stored post has already begun a check, and the first of these calls joins its
    // measuring, so three runs lead to at most two tries.
    void validate()
    await vi.advanceTimersByTimeAsync(wait)
    expect(validForm.value).toBe(true)
  }
  expect(getVideoLength).toHaveBeenCalledTimes(tries)
  expect(getVideoSizeInPixels).not.toHaveBeenCalled()
})

it.each([
  ['answers', async () => ({ durationSeconds: 61, width: 1080, height: 1920 }), ['#1 (61s)']],
  ['fails', () => Promise.reject(new Error('Down')), []],
])(
  'asks once about a streamed video that is not served yet, when the service %s',
  async (_case, answer, found) => {
    vi.mocked(getVideoLength).mockRejectedValue(new Error('Not yet'))
    // Both cases spy on the same method, so calls left from the first must be cleared before
    // counting.
    const details = vi.spyOn(mediaSearcherService, 'getVideoDetails').mockReset().mockImplementation(answer)
    const media = [videoAt('https://stream.test/abc')]
    const { validate } = open(aForm(['twitter', 'facebook'], { facebook: { type: 'REEL' }, media }))

    expect((await validate()).errors).toEqual(found.map(part => expect.stringContaining(part)))
    // Two networks want the length, yet the file is measured once and the service asked once.
    expect(details.mock.calls).toEqual([['abc']])
    expect(getVideoLength).toHaveBeenCalledOnce()
  },
)
