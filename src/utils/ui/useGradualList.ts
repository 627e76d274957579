import { computed, onUnmounted, ref, type Ref, watch } from 'vue'

/** How many rows are drawn at once: at first about what a phone shows. Heavy rows want less. */
const PACE = { first: 15, step: 5 }
const PAUSE = 30

/** Draws a long list piece by piece, from the top whenever `restart` changes: a tap or a key never waits for all. */
export function useGradualList<T>(items: Ref<readonly T[]>, restart: Ref, { first, step } = PACE) {
  const count = ref(first)
  let timer: ReturnType<typeof setTimeout> | undefined
  // One step ahead: rows that are added later begin at once, and whatever leaves for them below the list leaves no gap.
  const isComplete = () => count.value > items.value.length

  // Before the list is drawn again, so that a new one begins short.
  watch(restart, () => {
    count.value = first
  })
  watch(
    [() => items.value.length, count],
    () => {
      clearTimeout(timer)
      if (!isComplete())
        timer = setTimeout(() => {
          count.value += step
        }, PAUSE)
    },
    { immediate: true, flush: 'post' },
  )
  onUnmounted(() => clearTimeout(timer))

  return computed(() => items.value.slice(0, count.value))
}
