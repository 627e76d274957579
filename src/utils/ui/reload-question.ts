import { isPhone } from '@/platform/device'

/**
 * A reload or a closed tab loses what only the page holds, so a browser asks first. Whoever is signed in is asked: the
 * work may be that of a colleague who will be back. Ends with the returned function.
 */
export function askBeforeReload(isAtStake: () => boolean): () => void {
  function ask(event: Event) {
    // A phone's web view would ask each time that a link opens another app.
    if (!isPhone() && isAtStake()) event.preventDefault()
  }
  addEventListener('beforeunload', ask)
  return () => removeEventListener('beforeunload', ask)
}
