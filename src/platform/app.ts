import { App, type AppInfo } from '@capacitor/app'
import { isPhone } from './device'

/** Nothing in a plain browser. */
export async function getAppInfo(): Promise<AppInfo | undefined> {
  return isPhone() ? App.getInfo() : undefined
}

/** Puts the app into the background, as Android's back key does at the end of the way back. */
export const leaveApp = () => App.minimizeApp()

/** Follows the links that open the app, for its whole life. */
export async function onAppUrlOpen(opened: (url: string) => void) {
  if (isPhone()) await App.addListener('appUrlOpen', ({ url }) => opened(url))
}
