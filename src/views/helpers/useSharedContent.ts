import { watch } from 'vue'
import { type IntentsHolder, offShare, onShare } from '@/platform/share-target'
import { getLogger } from '@/plugins/logger'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'

const logFailure = (error: unknown) =>
  getLogger('ShareWithService').error('Shares may not reach the app', error)

/** Starts taking what other apps share, until the user is signed out. From then on the phone keeps it. */
export function useSharedContent() {
  const updateLoading = useLoadingOverlay()
  watch(statusManager.isAccountDefined, isSignedIn => isSignedIn || offShare().catch(logFailure))

  // Fetched with the first share: it brings the gallery along, which the first screen has no use for.
  const load = () => import('@/views/helpers/shared-content')
  async function process(share: IntentsHolder) {
    // The session may end while the file is still coming.
    const visit = new Visit()
    await (await load()).processIntents(share, updateLoading, visit)
  }
  return () => onShare(process).catch(logFailure)
}
