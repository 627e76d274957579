import { Browser } from '@capacitor/browser'
import { isPhone } from './device'

/** Shows a web page outside the app. The system itself would hand the service's own pages back to the app. */
export async function openInBrowser(url: string) {
  if (isPhone()) await Browser.open({ url })
  else window.open(url, '_blank', 'noopener')
}
