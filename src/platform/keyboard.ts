import { Keyboard } from '@capacitor/keyboard'
import { isPhone } from './device'

/** A browser closes its keyboard by itself. */
export async function hideKeyboard() {
  if (isPhone()) await Keyboard.hide()
}

/** Tells when the keyboard has come or gone, or with `early` when it starts to. Gives what ends the listening. */
export function onKeyboardToggle(toggled: (shown: boolean) => void, { early = false } = {}): () => void {
  if (!isPhone()) return () => {}
  const show = () => toggled(true)
  const hide = () => toggled(false)
  const listeners = early
    ? [Keyboard.addListener('keyboardWillShow', show), Keyboard.addListener('keyboardWillHide', hide)]
    : [Keyboard.addListener('keyboardDidShow', show), Keyboard.addListener('keyboardDidHide', hide)]
  return () => {
    for (const listener of listeners) void listener.then(handle => handle.remove())
  }
}
