import type { RouteRecordRaw } from 'vue-router'
import { loadDocumentView, loadVideoView } from '@/components/layout/media-views'
import { afterStart, idle } from '@/utils/idle'
import { loadOverlays } from '@/utils/overlays/dialogs'

type Load = () => Promise<unknown>

/** A file that takes no longer than this many milliseconds had come already. */
const AT_HAND = 5

/** The post editor is no page, and the planner's files hold only its opener. */
const loadEditor = async () =>
  (await import('@/views/tabs/scheduler/common/editor/open-post-detail-modal')).preloadPostDetailModal()

/** What a record needs. Those that share a file name it in `preload`. */
const filesOf = ({ component, meta }: RouteRecordRaw): Load[] =>
  meta?.preload ? [meta.preload] : typeof component === 'function' ? [component as Load] : []

const withChildren = (record: RouteRecordRaw): RouteRecordRaw[] => [
  record,
  ...(record.children ?? []).flatMap(withChildren),
]

/**
 * Fetches every screen in idle steps once the first one stands: no tap waits for a download, and a lost
 * connection doesn't matter any more. What the user may see next comes first.
 */
export async function preloadScreens(first: RouteRecordRaw[], routes: RouteRecordRaw[]) {
  await afterStart()
  const files = [
    ...first.flatMap(filesOf),
    loadOverlays,
    ...routes.flatMap(withChildren).flatMap(filesOf),
    loadVideoView,
    loadDocumentView,
    loadEditor,
  ]
  for (const load of new Set(files)) {
    // Without a connection all the rest would fail at once, and nothing here asks for it again.
    if (!navigator.onLine) await new Promise(resolve => addEventListener('online', resolve, { once: true }))
    const started = performance.now()
    // Whoever opens the screen hears of the failure.
    await load().catch(() => undefined)
    if (performance.now() - started > AT_HAND) await idle()
  }
}
