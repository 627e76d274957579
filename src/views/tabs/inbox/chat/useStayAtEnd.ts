import { useEventListener, useResizeObserver, useTimeoutFn } from '@vueuse/core'
import { nextTick, ref, type Ref, shallowRef, watch } from 'vue'

/** Within so many pixels of the end the user counts as being there. */
const BOTTOM_MARGIN = 80
const HEADER_SWITCH = 10
/** More than the header gives up. A thread that fitted once it has shrunk would make it grow again, for ever. */
const HEADER_ROOM = 120
/** How many screens of older entries are kept ready above the view. */
const SCREENS_ABOVE = 5

type Content = Readonly<Ref<{ $el: HTMLIonContentElement } | null>>

/**
 * Keeps the newest entry in sight, whatever moves it: a new one, a picture that has loaded, the keyboard or a
 * growing reply box. Whoever has scrolled up to read keeps their place instead, while older entries come above.
 */
export function useStayAtEnd(
  content: Content,
  thread: Readonly<Ref<HTMLElement | null>>,
  showOlder: () => void,
) {
  const scroller = shallowRef<HTMLElement>()
  const isScrolled = ref(false)
  let follows = true
  let lastTop = 0
  let lastRoom = 0
  let isMoving = false
  let topmost: { entry: Element; top: number } | undefined

  function scrollToEnd() {
    follows = true
    const view = scroller.value
    if (!view) return
    view.scrollTo({ top: view.scrollHeight })
    lastRoom = view.scrollHeight - view.clientHeight
  }

  const topInView = (entry: Element) =>
    entry.getBoundingClientRect().top - scroller.value!.getBoundingClientRect().top

  function rememberPlace() {
    const entries = [...thread.value!.querySelectorAll('.message')]
    const entry = entries.find(each => topInView(each) + each.clientHeight > 0)
    topmost = entry && { entry, top: topInView(entry) }
  }

  /** Where the browser doesn't: WebKit never does, and others not at the very top. */
  function keepPlace() {
    if (follows || !topmost?.entry.isConnected) return
    const shift = topInView(topmost.entry) - topmost.top
    if (Math.abs(shift) < 1) return
    scroller.value!.scrollTop += shift
    lastTop = scroller.value!.scrollTop
  }

  // A page that moves would stutter if its place was corrected, so older entries wait until it rests.
  const { start: awaitRest } = useTimeoutFn(
    async () => {
      const view = scroller.value
      // The event of a step that has just been taken is still to come, and leads here again.
      if (!view || view.scrollTop !== lastTop) return
      isMoving = false
      keepPlace()
      if (view.scrollTop >= SCREENS_ABOVE * view.clientHeight) return
      showOlder()
      await nextTick()
      keepPlace()
    },
    100,
    { immediate: false },
  )

  watch(content, async element => (scroller.value = await element?.$el.getScrollElement()))
  useResizeObserver([scroller, thread], () => {
    if (follows) scrollToEnd()
    else if (!isMoving) keepPlace()
    awaitRest()
  })
  useEventListener(
    scroller,
    'scroll',
    () => {
      const { scrollTop, scrollHeight, clientHeight } = scroller.value!
      const room = scrollHeight - clientHeight
      // The event comes a frame late. If sizes have changed since the last, it may not be the user who left the end.
      follows = scrollTop + BOTTOM_MARGIN >= room || (follows && room !== lastRoom)
      lastRoom = room
      isMoving ||= scrollTop !== lastTop
      lastTop = scrollTop
      if (isMoving) rememberPlace()
      awaitRest()
      isScrolled.value = scrollTop >= HEADER_SWITCH && (isScrolled.value || room > HEADER_ROOM)
    },
    { passive: true },
  )

  return { isScrolled, scrollToEnd }
}
