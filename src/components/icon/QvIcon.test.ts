/*
 * Checks that `QvIcon` tells a picture of the app from a glyph by the name alone, and that a
 * missing picture doesn't take its surroundings down. `draw` mounts the icon beside a paragraph
 * and gives back what was rendered, along with the handler that receives Vue's errors.
 */
import { createApp, h } from 'vue'
import { expect, it, vi } from 'vitest'
import QvIcon from '@/components/icon/QvIcon.vue'

function draw(name?: string) {
  const onError = vi.fn()
  const root = document.createElement('div')
  const app = createApp(() => [h(QvIcon, { name, color: 'twitter', class: 'own' }), h('p', 'the rest')])
  // Must be set before mounting, since the first render may already throw.
  app.config.errorHandler = onError
  app.mount(root)
  return { icon: root.querySelector<HTMLIonIconElement>('ion-icon'), text: root.textContent, onError }
}

it.each([
  ["the app's own picture", '/summary.svg', { src: /icons\/summary\.svg$/, name: undefined }],
  ['a glyph', 'calendar-outline', { src: undefined, name: 'calendar-outline' }],
  ['a glyph, for want of a "/"', 'summary.svg', { src: undefined, name: 'summary.svg' }],
  ['nothing without a name', undefined, { src: undefined, name: undefined }],
])('draws %s', (_case, name, { src, name: glyph }) => {
  const { icon } = draw(name)
  // `toMatch` needs a string, so the cases without a picture ask for undefined instead.
  if (src) expect(icon?.src).toMatch(src)
  else expect(icon?.src).toBeUndefined()
  expect(icon?.name).toBe(glyph)
  expect(icon?.classList.contains('own')).toBe(true)
})

it('leaves out a picture that the app lacks, reports it, and draws the rest', () => {
  const { icon, text, onError } = draw('/missing.svg')
  expect(icon).toBeNull()
  expect(text).toBe('the rest')
  expect(onError.mock.lastCall?.[0]).toEqual(new Error('The app has no picture "icons/missing.svg"'))
})
