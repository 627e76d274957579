import { Clipboard } from '@capacitor/clipboard'
import { isPhone } from './device'

export async function writeToClipboard(text: string) {
  if (isPhone()) await Clipboard.write({ string: text, label: text })
  else await navigator.clipboard.writeText(text)
}
