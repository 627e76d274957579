import { App, type AppInfo } from '@capacitor/app'
import { isPhone } from './device'

/** Nothing in a plain browser. */
export async function getAppInfo(): Promise<AppInfo | undefined> {
  return isPhone() ? App.getInfo() : undefined
}

/** Follows the links that open the app. Answers with the function that stops it. */
export async function onAppUrlOpen(opened: (url: string) => void): Promise<() => void> {
  if (!isPhone()) return () => {}
  const listener = await App.addListener('appUrlOpen', ({ url }) => opened(url))
  return () => void listener.remove()
}
