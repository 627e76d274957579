import { computed } from 'vue'
import { type LoaderOptions, useLoader } from '@/utils/ui/useLoader'
import { usePageShown } from '@/utils/ui/usePageShown'

export interface Page<Item, Cursor> {
  items: Item[]
  /** Where the next page begins; absent on the last one. */
  next?: Cursor
}

/** A list that the service gives page by page. The first page is a load like any other; `QvInfiniteScroll` asks for more. */
export function usePaging<Item, Cursor>(
  loadPage: (cursor?: Cursor) => Promise<Page<Item, Cursor>>,
  options?: LoaderOptions,
) {
  const shown = usePageShown()
  const { data, loading, failed, reload } = useLoader(() => loadPage(), options)
  const hasMore = computed(() => !loading.value && !failed.value && data.value?.next !== undefined)
  /** The list whose next page is on its way. */
  let extended: object | undefined

  /**
   * Whether the list has grown. A page that comes after the list has begun anew is dropped. So is the failure of a
   * hidden page, whose end comes into view again when it's back.
   */
  async function loadMore(): Promise<boolean> {
    const list = data.value
    if (!list || !hasMore.value || extended === list) return false
    extended = list
    const isCurrent = () => data.value === list && !loading.value
    try {
      const { items, next } = await loadPage(list.next)
      if (!isCurrent()) return false
      data.value = { items: [...list.items, ...items], next }
      return true
    } catch (error) {
      if (isCurrent() && shown.value) throw error
      return false
    } finally {
      if (extended === list) extended = undefined
    }
  }

  return { items: computed(() => data.value?.items ?? []), loading, failed, hasMore, reload, loadMore }
}
