import { onIonViewDidLeave, onIonViewWillEnter } from '@ionic/vue'
import { computed, inject, type InjectionKey, provide, type Ref, ref, watch } from 'vue'

const SHOWN: InjectionKey<Readonly<Ref<boolean>>> = Symbol('page shown')

/**
 * Whether the page around the caller is on the screen: Ionic keeps left pages mounted. It tells only a route's own
 * component of its coming and going, so that component must call this, too, for the parts inside it to know.
 */
export function usePageShown(): Readonly<Ref<boolean>> {
  const around = inject(SHOWN, undefined)
  const entered = ref(true)
  onIonViewWillEnter(() => {
    entered.value = true
  })
  onIonViewDidLeave(() => {
    entered.value = false
  })
  const shown = computed(() => entered.value && (around?.value ?? true))
  provide(SHOWN, shown)
  return shown
}

/** How often the page has been left. As a loader's source, it has the data asked for again at each return. */
export function useDepartures(): () => number {
  const departures = ref(0)
  watch(usePageShown(), shown => {
    if (!shown) departures.value++
  })
  return () => departures.value
}

/** Repeats the work while the page is shown and it's `wanted`, each time `interval` ms after the last has ended. */
export function usePolling(work: () => Promise<unknown>, interval: number, wanted = () => true) {
  const shown = usePageShown()
  watch(
    () => shown.value && wanted(),
    (active, _before, onStop) => {
      if (!active) return
      let timer: ReturnType<typeof setTimeout>
      let stopped = false
      const wait = () => {
        if (!stopped) timer = setTimeout(() => void work().finally(wait), interval)
      }
      wait()
      onStop(() => {
        stopped = true
        clearTimeout(timer)
      })
    },
    { immediate: true },
  )
}
