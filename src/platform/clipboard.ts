/*
 * Uses the Capacitor plug-in in the native shell and the browser's clipboard elsewhere, both with
 * the same result shape.
 */
import { Clipboard, type ReadResult } from '@capacitor/clipboard'
import { isPhone } from './device'

export async function writeToClipboard(text: string) {
  // Only Android uses the label.
  if (isPhone()) await Clipboard.write({ string: text, label: text })
  else await navigator.clipboard.writeText(text)
}

/** A browser gives only the text. */
export async function readClipboard(): Promise<ReadResult> {
  if (isPhone()) return Clipboard.read()
  return { type: 'text/plain', value: await navigator.clipboard.readText() }
}
