import { describe, expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { urlService } from '@/services/url/URLService'
import QvImage from './QvImage.vue'

vi.mock('@/settings/build', async original => {
  const { buildSettings } = await original<{ buildSettings: object }>()
  const media = { legacyStorageMarkers: ['old.test'], imageDeliveryHost: 'pics.test/hash' }
  return { buildSettings: { ...buildSettings, media } }
})

describe('a thumbnail', () => {
  it.each([
    ['https://old.test/a.jpeg?v=2', ['https://old.test/a-thumbnail.jpg', 'https://old.test/a.jpeg?v=2'], 1],
    ['https://old.test/b.PNG', ['https://old.test/b-thumbnail.png', 'https://old.test/b.PNG'], 1],
    ['https://pics.test/hash/7/public', ['https://pics.test/hash/7/thumbnail400x400'], 0],
    ['https://network.test/c.jpg', ['https://network.test/c.jpg'], 0],
    ['javascript:alert(1)', [], 0],
  ])('of %s tries %j before it gives up', async (src, expected, requests) => {
    const request = vi.spyOn(urlService, 'requestThumbnail').mockClear().mockResolvedValue()
    const host = document.createElement('div')
    createApp(QvImage, { src, size: 64, thumbnail: true }).mount(host)
    await vi.waitUntil(() => host.querySelector('img, span'))
    const tried = []
    for (let image; (image = host.querySelector('img')); await nextTick()) {
      tried.push(image.getAttribute('src'))
      image.dispatchEvent(new Event('error'))
    }
    expect(tried).toEqual(expected)
    expect(host.textContent).toBe('No image')
    expect(request).toHaveBeenCalledTimes(requests)
  })
})
