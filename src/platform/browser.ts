import { AppLauncher } from '@capacitor/app-launcher'
import { Browser } from '@capacitor/browser'
import { isPhone } from './device'
import { openPopup, type WindowEnd } from './popup'

/** Shows a web page outside the app. */
export async function openInBrowser(url: string) {
  if (isPhone()) await AppLauncher.openUrl({ url })
  else window.open(url, '_blank', 'noopener')
}

/** Shows a web page on a phone without leaving the app. */
export const openOverApp = (url: string) => Browser.open({ url })

let replaceLast: (() => void) | undefined

async function openSheet(url: string) {
  // iOS refuses a second browser over the first, whose listener must then stay.
  await Browser.open({ url })
  replaceLast?.()
  const ended = new Promise<WindowEnd>(resolve => {
    const listener = Browser.addListener('browserFinished', () => end('closed'))
    function end(how: WindowEnd) {
      replaceLast = undefined
      void listener.then(({ remove }) => remove())
      resolve(how)
    }
    replaceLast = () => end('replaced')
  })
  return { ended }
}

/** A page counts as open before it covers the app. In milliseconds, and long enough for the end of a double tap. */
const COMES_UP_WITHIN = 500

/**
 * Shows a page on which the user grants access. Completes when it's shown; nothing is known of what happens there.
 * Android before 14 also reports a minimised tab as closed. `whenBlocked` tells the user of a browser to allow it.
 */
export async function openAuthWindow(
  url: string,
  whenBlocked: string,
): Promise<{ ended: Promise<WindowEnd> }> {
  // The plug-in's own web version never reports the end.
  const { ended } = isPhone() ? await openSheet(url) : openPopup(url, whenBlocked)
  await new Promise(resolve => setTimeout(resolve, COMES_UP_WITHIN))
  return { ended }
}
