import { App, type AppInfo } from '@capacitor/app'
import { isPhone } from './device'

/** Nothing in a plain browser. */
export async function getAppInfo(): Promise<AppInfo | undefined> {
  return isPhone() ? App.getInfo() : undefined
}

/** Puts the app into the background, as Android's back key does at the end of the way back. */
export const leaveApp = () => App.minimizeApp()

/** Follows the links that open the app. Answers with the function that stops it. */
export async function onAppUrlOpen(opened: (url: string) => void): Promise<() => void> {
  if (!isPhone()) return () => {}
  const listener = await App.addListener('appUrlOpen', ({ url }) => opened(url))
  return () => void listener.remove()
}
