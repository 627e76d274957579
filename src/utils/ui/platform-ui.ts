import { isPlatform } from '@ionic/vue'
import { stgDeveloperData } from '@/store/StorageManager'

/** Whether the app has that platform's look. The developer screen can force one. */
export async function isPlatformUI(platform: 'ios' | 'android'): Promise<boolean> {
  const mode = (await stgDeveloperData.getReadable())?.options?.mode
  return mode ? mode === platform : isPlatform(platform)
}

export const isDarkMode = () => matchMedia('(prefers-color-scheme: dark)').matches
