import { createGesture } from '@ionic/vue'
import { type ComponentPublicInstance, type Ref, watch } from 'vue'

/** The edge from which Ionic's swipe back starts, in pixels. */
const EDGE = 50

/** Takes the touches at the page's edge before Ionic's swipe back does. `onSwipe` runs in place of the way back. */
export function useBackSwipeBlock(page: Readonly<Ref<ComponentPublicInstance | null>>, onSwipe?: () => void) {
  watch(page, (mounted, _before, onCleanup) => {
    if (!mounted) return
    const gesture = createGesture({
      el: mounted.$el as HTMLElement,
      gestureName: 'goback-swipe',
      gesturePriority: 40.5,
      threshold: 0,
      // If it took every touch, a pull to refresh could never start.
      canStart: ({ startX }) => startX <= EDGE,
      onEnd: ({ deltaX, deltaY }) => deltaX > Math.max(EDGE, Math.abs(deltaY)) && onSwipe?.(),
    })
    gesture.enable()
    onCleanup(() => gesture.destroy())
  })
}
