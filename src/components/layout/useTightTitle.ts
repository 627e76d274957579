import { useResizeObserver, useWindowSize } from '@vueuse/core'
import { nextTick, ref, type Ref, watch } from 'vue'

/** Whether a one-line title would be cut. It's measured anew when its text or the window changes. */
export function useTightTitle(line: Readonly<Ref<HTMLElement | null>>, title: () => string | undefined) {
  const isTight = ref(false)

  // Once it has its room it fits, and would lose it again.
  function measure() {
    if (line.value && !isTight.value) isTight.value = line.value.scrollWidth > line.value.clientWidth
  }

  useResizeObserver(line, measure)
  watch([title, useWindowSize().width], async () => {
    isTight.value = false
    await nextTick()
    measure()
  })
  return isTight
}
