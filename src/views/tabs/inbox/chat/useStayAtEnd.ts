import { useEventListener, useResizeObserver } from '@vueuse/core'
import { ref, type Ref, shallowRef, watch } from 'vue'

/** Within so many pixels of the end the user counts as being there. */
const BOTTOM_MARGIN = 80
const HEADER_SWITCH = 10
/** More than the header gives up. A thread that fitted once it has shrunk would make it grow again, for ever. */
const HEADER_ROOM = 120

type Content = Readonly<Ref<{ $el: HTMLIonContentElement } | null>>

/**
 * Keeps the newest entry in sight, whatever moves it: a new one, a picture that has loaded, the keyboard or a
 * growing reply box. Whoever has scrolled up to read is left alone.
 */
export function useStayAtEnd(content: Content, thread: Readonly<Ref<HTMLElement | null>>) {
  const scroller = shallowRef<HTMLElement>()
  const isScrolled = ref(false)
  let follows = true
  let lastTop = 0

  function scrollToEnd() {
    follows = true
    scroller.value?.scrollTo({ top: scroller.value.scrollHeight })
  }

  watch(content, async element => (scroller.value = await element?.$el.getScrollElement()))
  useResizeObserver([scroller, thread], () => follows && scrollToEnd())
  useEventListener(
    scroller,
    'scroll',
    () => {
      const { scrollTop, scrollHeight, clientHeight } = scroller.value!
      const room = scrollHeight - clientHeight
      // The event comes a frame late, when the thread may have grown: only a move upwards leaves the end.
      follows = scrollTop + BOTTOM_MARGIN >= room || (follows && scrollTop >= lastTop)
      lastTop = scrollTop
      isScrolled.value = scrollTop >= HEADER_SWITCH && (isScrolled.value || room > HEADER_ROOM)
    },
    { passive: true },
  )

  return { isScrolled, scrollToEnd }
}
