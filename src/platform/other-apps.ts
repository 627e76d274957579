import { AppLauncher } from '@capacitor/app-launcher'
import { registerPlugin } from '@capacitor/core'
import { buildSettings, networkSites } from '@/settings/build'
import { openInBrowser } from './browser'
import { isAndroid, isPhone } from './device'

export interface InstagramShareRequest {
  filePaths: string[]
  /** Of the last file. The plug-in finds each file's type itself. */
  mediaType: 'image' | 'video'
  target: 'REEL' | 'STORY'
}

/** Our own, in `android/`: InstagramShare.java. */
const InstagramShare = registerPlugin<{
  share: (request: InstagramShareRequest & { appId?: string }) => Promise<void>
}>('InstagramShare')

/** In parts of Asia TikTok is the second package. The manifest's `<queries>` must name both. */
const TIKTOK_PACKAGES = ['com.zhiliaoapp.musically', 'com.ss.android.ugc.trill']

/** Android only: starts a reel or story with files of the album. */
export const shareToInstagram = (request: InstagramShareRequest) =>
  InstagramShare.share({ ...request, appId: buildSettings.facebook.appId })

/** Nothing tells whether the app is installed. A browser shows the web site. */
export async function openInstagram(appLink: string) {
  // iOS blocks `window.open` when the tap lies some seconds back. The shell hands the link on, and the page stays.
  if (isPhone()) location.href = appLink
  else await openInBrowser(networkSites.instagram)
}

/** Whether it opened. A browser shows the web site. */
export async function openTikTok(): Promise<boolean> {
  if (!isPhone()) {
    await openInBrowser(networkSites.tiktok)
    return true
  }
  for (const url of isAndroid() ? TIKTOK_PACKAGES : ['TikTok://']) {
    if ((await AppLauncher.openUrl({ url })).completed) return true
  }
  return false
}
