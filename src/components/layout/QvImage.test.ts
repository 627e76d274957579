/*
 * Checks which addresses a thumbnail tries one after the other, and how the address of a thumbnail
 * is built. The first table mounts the component and lets every image fail until none is left; the
 * second calls `getThumbnailUrl` directly. Both depend on the hosts that the mocked settings name.
 */
import { describe, expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { urlService } from '@/services/url/URLService'
import { getThumbnailUrl } from '@/utils/thumbnail'
import QvImage from './QvImage.vue'

// Vitest lifts this above the imports, so the modules under test read these hosts. The other
// settings stay real; `media` is replaced as a whole.
vi.mock('@/settings/build', async original => {
  const { buildSettings } = await original<{ buildSettings: object }>()
  const media = {
    legacyStorageMarkers: ['old.test'],
    imageDeliveryHost: 'pics.test/hash',
    videoStreamingBase: 'https://stream.test',
  }
  return { buildSettings: { ...buildSettings, media } }
})

describe('a thumbnail', () => {
  it.each([
    ['https://old.test/a.jpeg?v=2', ['https://old.test/a-thumbnail.jpg', 'https://old.test/a.jpeg?v=2'], 1],
    ['https://old.test/b.PNG', ['https://old.test/b-thumbnail.png', 'https://old.test/b.PNG'], 1],
    ['https://old.test/clip.mp4', ['https://old.test/clip-thumbnail.jpg'], 1],
    ['https://pics.test/hash/7/public', ['https://pics.test/hash/7/thumbnail400x400'], 0],
    ['https://network.test/c.jpg', ['https://network.test/c.jpg'], 0],
    ['javascript:alert(1)', [], 0],
  ])('of %s tries %j before it gives up', async (src, expected, requests) => {
    // Spying again on the same method gives the same spy, so without `mockClear` the calls of
    // earlier rows would count too.
    const request = vi.spyOn(urlService, 'requestThumbnail').mockClear().mockResolvedValue()
    const onError = vi.fn()
    const host = document.createElement('div')
    createApp(QvImage, { src, size: 64, thumbnail: true, thumbnailVideoFrameMillis: 1500, onError }).mount(
      host,
    )
    // The `span` is for the row that never draws an image; waiting for `img` alone would time out
    // there.
    await vi.waitUntil(() => host.querySelector('img, span'))
    const tried = []
    // After an error the component needs a tick to put in the next address or drop the image,
    // which ends the loop.
    for (let image; (image = host.querySelector('img')); await nextTick()) {
      tried.push(image.getAttribute('src'))
      image.dispatchEvent(new Event('error'))
    }
    expect(tried).toEqual(expected)
    expect(host.textContent).toBe(src.endsWith('mp4') ? '' : 'No image')
    expect(request.mock.calls).toEqual(requests ? [[src, 1500]] : [])
    // One error is reported however many addresses failed, and none (0) when there was nothing to
    // try.
    expect(onError).toHaveBeenCalledTimes(tried.length && 1)
  })

  const STREAM = 'https://stream.test/abc/downloads/default.mp4'
  const FRAME = 'https://stream.test/abc/thumbnails/thumbnail.jpg?time='

  // The frame is given in milliseconds and written in seconds: 1500 becomes `1.50s`. A backup
  // address without a file name comes back unchanged.
  it.each([
    ['https://pics.test/hash/7/original?v=1', 'md', false, 0, 'https://pics.test/hash/7/thumbnail200x200'],
    ['https://pics.test/hash/7/public', 'default', false, 0, 'https://pics.test/hash/7/thumbnail400x400'],
    [STREAM, 'sm', true, 1500, `${FRAME}1.50s&height=100&width=100`],
    [STREAM, 'default', true, 0, `${FRAME}0.00s`],
    ['https://old.test/cloudflare-video-backup/abc.mp4', 'default', true, 0, `${FRAME}0.00s`],
    ['https://old.test/cloudflare-video-backup/', 'sm', true, 0, 'https://old.test/cloudflare-video-backup/'],
  ] as const)('of %s in size %s is made on request', (url, size, isVideo, frame, expected) => {
    expect(getThumbnailUrl(url, size, isVideo, frame)).toBe(expected)
  })
})
