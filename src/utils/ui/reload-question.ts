import { isPhone } from '@/platform/device'
import { statusManager } from '@/services/StatusManager'

/**
 * A reload or a closed tab loses what only the page holds, so a browser asks first. Work that waits for its user is at
 * stake while that user, or nobody, is signed in. Ends with the returned function.
 */
export function askBeforeReload(isAtStake: (isAwaited: (userId: number) => boolean) => boolean): () => void {
  const isAwaited = (userId: number) =>
    !statusManager.isAccountDefined() || statusManager.getCurrentAccount().value.id === userId
  function ask(event: Event) {
    // A phone's web view would ask each time that a link opens another app.
    if (!isPhone() && isAtStake(isAwaited)) event.preventDefault()
  }
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}
