import { type ConnectionStatus, Network } from '@capacitor/network'
import { isPhone } from './device'

/** The plug-in's own form for browsers is only fetched when it's asked for, which fails when offline. */
const browserStatus = (): ConnectionStatus => ({
  connected: navigator.onLine,
  connectionType: navigator.onLine ? 'unknown' : 'none',
})

export async function getNetworkStatus(): Promise<ConnectionStatus> {
  return isPhone() ? Network.getStatus() : browserStatus()
}

/** Answers with the function that stops it. */
export async function onNetworkStatusChange(
  changed: (status: ConnectionStatus) => void,
): Promise<() => void> {
  if (isPhone()) {
    const listener = await Network.addListener('networkStatusChange', changed)
    return () => void listener.remove()
  }
  const stop = new AbortController()
  for (const event of ['online', 'offline']) {
    window.addEventListener(event, () => changed(browserStatus()), { signal: stop.signal })
  }
  return () => stop.abort()
}
