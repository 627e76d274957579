import { watch } from 'vue'
import { statusManager } from '@/services/StatusManager'
import { usePageShown } from '@/utils/ui/usePageShown'

/** Hides the tab bar while the page is shown and it's `wanted`. However the page goes, the bar comes back. */
export function useHiddenTabBar(wanted = () => true) {
  const shown = usePageShown()
  watch(
    () => shown.value && wanted(),
    (hides, _before, onStop) => {
      if (hides) onStop(statusManager.hideTabs())
    },
    { immediate: true },
  )
}
