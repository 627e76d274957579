import { onMounted, ref } from 'vue'
import { afterPaint } from '@/utils/idle'

/** Counts, up to `most`, how often the component has come to the screen: what can wait follows what the user needs. */
export function usePaints(most = 1) {
  const paints = ref(0)
  onMounted(async () => {
    while (paints.value < most) {
      await afterPaint()
      paints.value++
    }
  })
  return paints
}
