import { useResizeObserver, useWindowSize } from '@vueuse/core'
import { nextTick, ref, type Ref, watch } from 'vue'
import { afterPaint } from '@/utils/idle'

type Tightness = 0 | 1 | 2

/**
 * What a header gives up so that none of its one-line texts is cut: with 1 the room beside them, with 2 also the
 * size of their letters. It's measured anew when a text or the window changes.
 */
export function useTightTitle(lines: Readonly<Ref<HTMLElement | null>>[], texts: () => string) {
  const tightness = ref<Tightness>(0)

  // Never back by itself: a text that got its room fits, and would lose it again.
  function measure() {
    const isCut = lines.some(({ value: line }) => line && line.scrollWidth > line.clientWidth)
    if (isCut && tightness.value < 2) tightness.value++
  }

  useResizeObserver(lines, measure)
  watch([texts, useWindowSize().width], async () => {
    tightness.value = 0
    await nextTick()
    measure()
  })
  watch(tightness, async () => {
    await afterPaint()
    measure()
  })
  return tightness
}
