import { usePreferredDark } from '@vueuse/core'
import type { ChartConfiguration } from 'chart.js'
import { computed, onBeforeUnmount, type Ref, shallowRef, watch } from 'vue'
import { Chart } from '@/plugins/charts'
import { currentLanguage } from '@/plugins/i18n'
import { usePageShown } from '@/utils/ui/usePageShown'

/**
 * The one chart on a canvas, which fills its parent: give that a height and `position: relative`. The chart is drawn
 * anew when something that `configure` read changes, and with the colour scheme and the language; a hidden page
 * waits until it's shown. Changes in place go through the returned chart, which Vue doesn't observe.
 */
export function useChart(
  canvas: Readonly<Ref<HTMLCanvasElement | null | undefined>>,
  configure: (dark: boolean) => ChartConfiguration | undefined,
) {
  const chart = shallowRef<Chart>()
  const shown = usePageShown()
  const dark = usePreferredDark()

  const wanted = computed(() => {
    const locale = currentLanguage()
    const configuration = canvas.value && configure(dark.value)
    return configuration && { ...configuration, options: { locale, ...configuration.options } }
  })
  const due = computed<ChartConfiguration | null | undefined>(drawn => (shown.value ? wanted.value : drawn))

  function release() {
    chart.value?.destroy()
    chart.value = undefined
  }

  watch(
    due,
    configuration => {
      release()
      if (canvas.value && configuration) chart.value = new Chart(canvas.value, configuration)
    },
    { flush: 'post' },
  )
  onBeforeUnmount(release)

  return chart
}
