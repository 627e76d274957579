import { useEventListener } from '@vueuse/core'
import { type Ref, watch } from 'vue'
import { afterPaint } from '@/utils/idle'

/** What in a day can have the focus. In the calendar that's the day itself. */
const partsOf = (day: HTMLElement) => [day, ...day.querySelectorAll<HTMLElement>('button')]

/**
 * After a change the list is drawn anew, and a row that is gone can't take the focus back. Whoever was there by keys
 * goes on at the same place.
 */
export function useKeptFocus(
  scroller: Readonly<Ref<HTMLElement | undefined>>,
  list: Readonly<Ref<HTMLElement | null>>,
  loading: Readonly<Ref<boolean>>,
) {
  let place: { day: string; at: number } | undefined

  useEventListener(list, 'focusin', ({ target }) => {
    const element = target as HTMLElement
    const day = element.matches(':focus-visible') && element.closest<HTMLElement>('[data-day]')
    place = day ? { day: day.dataset.day!, at: partsOf(day).indexOf(element) } : undefined
  })

  // Whoever scrolls on by hand has left it, and the browser would scroll back to what gets the focus.
  useEventListener(scroller, ['pointerdown', 'wheel'], () => (place = undefined), { passive: true })

  async function goBack() {
    // Ionic gives the focus back first, if it can.
    await afterPaint()
    if (!place || loading.value || document.activeElement !== document.body) return
    const days = [...(list.value?.querySelectorAll<HTMLElement>('[data-day]') ?? [])]
    const day = days.find(({ dataset }) => dataset.day === place?.day) ?? days[0]
    const parts = day ? partsOf(day) : []
    const part = parts[place.at] ?? parts.at(-1)
    part?.focus()
  }
  watch(loading, goBack)
  // The day's popover may still be fading when the list stands again.
  useEventListener(window, 'didDismiss', goBack)
}
