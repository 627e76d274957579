/*
 * Runs single steps of the media work with image handling mocked and the upload service spied on.
 * It checks which picture a failure names and when a video's cover stays behind. A step is picked
 * by its label from a list built around a fresh form, so what one run changes there doesn't reach
 * the next.
 */
import { expect, it, vi } from 'vitest'
import { computed } from 'vue'
import type { InstagramPostType } from '@/services/scheduler/models'
import { uploadService } from '@/services/upload/UploadService'
import { aForm } from '@/test/post-form'
import { resizeToFitFromFile } from '@/utils/image'
import { openErrorAlert } from '@/utils/ui/errors'
import { createBusy } from './busy'
import type { NewMedium } from './form'
import { createMediaSteps } from './save-steps'
import { type EditorFacts, getShowRules } from './show-rules'
import { getVisibleForm } from './visible-form'

vi.mock('@/utils/image')
vi.mock('@/utils/ui/errors')

const aFile = (type: string) => new File(['bytes'], 'picked', { type })

function stepOf(label: string, media: NewMedium[], mayGoOn = () => true, type: InstagramPostType = 'REEL') {
  const form = aForm(['instagram'], { media, instagram: { type } })
  const visibleForm = computed(() => getVisibleForm(form, getShowRules({ form } as EditorFacts)))
  const steps = createMediaSteps({ form, visibleForm, busy: createBusy(), brandId: 101 }, mayGoOn)
  return steps.find(step => step.label === label)!
}

it("names a picture that can't be shrunk by its place in the editor", async () => {
  // Only the second file gets as far as shrinking, so the single rejection falls on it. Its number
  // comes from its place in `form.media`, 1 + 1 = 2, not from the filtered list, where it stands
  // first.
  const step = stepOf('resizing', [{ file: aFile('image/gif') }, { file: aFile('image/png') }])
  vi.mocked(resizeToFitFromFile).mockRejectedValueOnce(new Error('Out of memory'))
  await step.run().catch(error => step.report!(error, vi.fn()))
  expect(vi.mocked(openErrorAlert).mock.lastCall![0].message).toContain('resizing image number 2.')
})

it('sends no cover when the user was signed out while its video went up, or has hidden it', async () => {
  let signedIn = true
  const upload = vi.spyOn(uploadService, 'uploadFile').mockImplementation(async () => {
    signedIn = false
    return new URL('https://files.test/a.mp4')
  })
  const video: NewMedium = {
    type: 'video',
    file: aFile('video/mp4'),
    videoCover: { file: aFile('image/png') },
  }
  // The step asks `mayGoOn` before each picture: the video still passes, its upload flips the
  // flag, and the cover is left out.
  await stepOf('uploadingFiles', [video], () => signedIn).run()
  expect(upload).toHaveBeenCalledOnce()

  // Nor when a story, which has none, has hidden it.
  signedIn = true
  // Without a file of its own the medium would go up for its cover alone, so the count stays at
  // one only if the hidden cover is skipped.
  await stepOf('uploadingFiles', [{ ...video, file: undefined }], undefined, 'STORY').run()
  expect(upload).toHaveBeenCalledOnce()
})
