import { inject, type InjectionKey, nextTick, onScopeDispose, provide, ref, type Ref, watch } from 'vue'
import { afterPaint } from '@/utils/idle'
import { usePageShown } from '@/utils/ui/usePageShown'

/** About as many as fit on a screen, all drawn at once. */
const FIRST_ROWS = 8
const ROWS_PER_STEP = 2

interface Rows {
  element: Readonly<Ref<HTMLElement | null>>
  total: () => number
  drawn: Ref<number>
}

const TURNS: InjectionKey<{ ask: (rows: Rows) => void; leave: (rows: Rows) => void }> = Symbol('row turns')

/**
 * Lets a long list grow without a long task and without a jump. Its rows are drawn a few at a time, those nearest to
 * the eye first, and what grows above the view is made up for by hand: WebKit has no scroll anchoring.
 */
export function useSteadyScroll(
  scroller: Ref<HTMLElement | undefined>,
  list: Readonly<Ref<HTMLElement | null>>,
  restart: Ref,
) {
  const shown = usePageShown()
  const waiting = new Set<Rows>()
  /** How many rows may still be drawn before the next painting. */
  let credit = FIRST_ROWS
  let drawing = false

  async function holdPlace(change: () => void) {
    const height = () => list.value?.getBoundingClientRect().height ?? 0
    const before = height()
    change()
    await nextTick()
    const grown = height() - before
    // On iOS a list that still glides after a swipe stops when its position is set, even to the same value.
    if (scroller.value && grown) scroller.value.scrollTop += grown
  }

  function draw(rows: Rows) {
    const count = Math.max(0, Math.min(credit, rows.total() - rows.drawn.value))
    credit -= count
    rows.drawn.value += count
    if (rows.drawn.value < rows.total()) waiting.add(rows)
    else waiting.delete(rows)
  }

  async function drawStep(view: DOMRect) {
    const places = [...waiting].map(rows => {
      const { top, bottom } = rows.element.value!.getBoundingClientRect()
      return {
        rows,
        above: bottom < view.top + view.height / 2,
        distance: Math.max(top - view.top, view.top - bottom),
      }
    })
    places.sort((a, b) => a.distance - b.distance)
    const above = places[0]?.above
    const change = () => places.filter(place => place.above === above).forEach(({ rows }) => draw(rows))
    credit = ROWS_PER_STEP
    if (above) await holdPlace(change)
    else change()
  }

  async function drawWaiting() {
    if (drawing) return
    drawing = true
    await afterPaint()
    while (waiting.size && shown.value && scroller.value) {
      await drawStep(scroller.value.getBoundingClientRect())
      await afterPaint()
    }
    credit = ROWS_PER_STEP
    drawing = false
  }

  watch(restart, () => {
    credit = FIRST_ROWS
  })
  watch(scroller, drawWaiting)
  provide(TURNS, {
    ask(rows) {
      draw(rows)
      void drawWaiting()
    },
    leave: rows => waiting.delete(rows),
  })

  return holdPlace
}

/** How many of a list's rows have had their turn. Outside of a planner view, all. */
export function useRowTurns(element: Rows['element'], total: Rows['total']) {
  const turns = inject(TURNS, undefined)
  if (!turns) return ref(Infinity)
  const rows = { element, total, drawn: ref(0) }
  watch(total, () => turns.ask(rows), { immediate: true })
  onScopeDispose(() => turns.leave(rows))
  return rows.drawn
}
