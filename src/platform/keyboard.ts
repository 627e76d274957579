import { Keyboard } from '@capacitor/keyboard'
import { isPhone } from './device'

/** A browser closes its keyboard by itself. */
export async function hideKeyboard() {
  if (isPhone()) await Keyboard.hide()
}

/** For the life of the app. */
export async function onKeyboardToggle(toggled: (shown: boolean) => void) {
  if (!isPhone()) return
  await Keyboard.addListener('keyboardDidShow', () => toggled(true))
  await Keyboard.addListener('keyboardDidHide', () => toggled(false))
}
