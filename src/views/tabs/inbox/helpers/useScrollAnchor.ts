import { nextTick, type Ref, watch } from 'vue'

/** Keeps the rows in view where they are when others come or go above them: WebKit has no scroll anchoring. */
export function useScrollAnchor(
  list: Readonly<Ref<HTMLElement | null>>,
  rowSelector: string,
  content: () => unknown,
) {
  const topOf = (element: Element) => element.getBoundingClientRect().top
  let scroller: HTMLElement | undefined
  watch(list, async () => (scroller = await list.value?.closest('ion-content')?.getScrollElement()))

  watch(content, async () => {
    // At the very top, what is new shall come into view.
    if (!list.value || !scroller?.scrollTop) return
    const inView = [...list.value.querySelectorAll(rowSelector)]
      .map(row => ({ row, top: topOf(row) }))
      .filter(({ top }) => top > 0 && top < innerHeight)
    await nextTick()
    // The middle one of their shifts: a single row may itself have moved to the top.
    const shifts = inView.filter(({ row }) => row.isConnected).map(({ row, top }) => topOf(row) - top)
    const shift = shifts.sort((a, b) => a - b)[shifts.length >> 1]
    if (shift) scroller.scrollTop += shift
  })
}
