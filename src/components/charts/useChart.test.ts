/*
 * Follows one chart through its life by recording what is drawn and destroyed. The chart class and
 * the page's visibility are replaced, while the reactivity and the language are real. The steps
 * build on each other: each starts from the label, language and visibility that the previous one
 * left.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import { useChart } from '@/components/charts/useChart'
import { setI18nLanguage } from '@/plugins/i18n'

/**
 * Mock factories run before the imports, so what they share with the test has to be hoisted with
 * them.
 */
const { story, page } = vi.hoisted(() => ({ story: [] as string[], page: { shown: undefined as unknown } }))

// The simulated browser has no canvas to draw on.
vi.mock('@/plugins/charts', () => ({
  Chart: class {
    constructor(
      _canvas: unknown,
      { data, options }: { data: { labels: string[] }; options: { locale: string } },
    ) {
      story.push(`draw ${data.labels[0]} ${options.locale}`)
    }
    destroy = () => story.push('destroy')
  },
}))
// Read when the composable is called, so the test must set `page.shown` before it mounts.
vi.mock('@/utils/ui/usePageShown', () => ({ usePageShown: () => page.shown }))

afterEach(() => setI18nLanguage('en'))

it('keeps one chart, which waits while its page is hidden and goes with it', async () => {
  const shown = ref(true)
  const label = ref('first')
  page.shown = shown
  const app = createApp({
    setup() {
      const canvas = ref<HTMLCanvasElement>()
      useChart(canvas, () => ({ type: 'bar', data: { labels: [label.value], datasets: [] } }))
      return () => h('canvas', { ref: canvas })
    },
  })
  // Gives what happened since the last call and empties the record. The tick is needed because the
  // chart is redrawn after Vue's update.
  async function after(change: () => unknown) {
    change()
    await nextTick()
    return story.splice(0)
  }
  const set = <T>(cell: { value: T }, value: T) => after(() => Object.assign(cell, { value }))

  expect(await after(() => app.mount(document.createElement('div')))).toEqual(['draw first en'])
  expect(await set(label, 'second')).toEqual(['destroy', 'draw second en'])
  // Hiding keeps the drawn configuration and showing finds the same one, so nothing is redrawn.
  expect([...(await set(shown, false)), ...(await set(shown, true))]).toEqual([])

  // A change of language while hidden is held back and leads to a single redraw once the page is
  // shown.
  await set(shown, false)
  expect(await after(() => setI18nLanguage('de'))).toEqual([])
  expect(await set(shown, true)).toEqual(['destroy', 'draw second de'])
  expect(await after(() => app.unmount())).toEqual(['destroy'])
})
