import { expect, it, vi } from 'vitest'
import { uploadService } from '@/services/upload/UploadService'
import { resizeToFitFromFile } from '@/utils/image'
import { openErrorAlert } from '@/utils/ui/errors'
import { createBusy } from './busy'
import { createMedium, type NewMedium, type PostDetailModalForm } from './form'
import { createMediaSteps } from './save-steps'

vi.mock('@/utils/image')
vi.mock('@/utils/ui/errors')

const aFile = (type: string) => new File(['bytes'], 'picked', { type })

function stepOf(label: string, media: NewMedium[], mayGoOn = () => true) {
  const form = {
    networks: ['twitter'],
    media: media.map(createMedium),
    configuration: { global: { autoPublish: true } },
  } as PostDetailModalForm
  const steps = createMediaSteps({ form, busy: createBusy(), brandId: 101 }, mayGoOn)
  return steps.find(step => step.label === label)!
}

it("names a picture that can't be shrunk by its place in the editor", async () => {
  const step = stepOf('resizing', [{ file: aFile('image/gif') }, { file: aFile('image/png') }])
  vi.mocked(resizeToFitFromFile).mockRejectedValueOnce(new Error('Out of memory'))
  await step.run().catch(error => step.report!(error, vi.fn()))
  expect(vi.mocked(openErrorAlert).mock.lastCall![0].message).toContain('resizing image number 2.')
})

it('sends no cover when the user was signed out while its video went up', async () => {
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
  await stepOf('uploadingFiles', [video], () => signedIn).run()
  expect(upload).toHaveBeenCalledOnce()
})
