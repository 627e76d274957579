import { useResizeObserver, useWindowSize } from '@vueuse/core'
import { nextTick, ref, type Ref, watch } from 'vue'
import { afterPaint } from '@/utils/idle'

type Tightness = 0 | 1 | 2

/** A letter may reach a little below its line. */
const DESCENT = 4

const isCut = (text: HTMLElement) =>
  text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + DESCENT

/**
 * What a header gives up so that none of its texts is cut: with 1 the room beside them, with 2 also the size of
 * their letters. It's measured anew when a text or the window changes.
 */
export function useTightTitle(elements: Readonly<Ref<HTMLElement | null>>[], texts: () => string) {
  const tightness = ref<Tightness>(0)

  // It only ever grows. A text that fits thanks to the room would otherwise lose it, be cut, get it back and so on.
  function measure() {
    if (tightness.value < 2 && elements.some(({ value }) => value && isCut(value))) tightness.value++
  }

  useResizeObserver(elements, measure)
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
