import { registerPlugin } from '@capacitor/core'
import type { PreferencesPlugin } from '@capacitor/preferences'
import { PreferencesWeb } from '@capacitor/preferences/dist/esm/web'

/** The package would fetch its form for browsers only now, and the first screen waits for what is stored. */
const Preferences = registerPlugin<PreferencesPlugin>('Preferences', { web: () => new PreferencesWeb() })

/** The device's key-value store of texts; a browser's local storage. */
export const preferences = {
  get: async (key: string) => (await Preferences.get({ key })).value || undefined,
  set: (key: string, value: string) => Preferences.set({ key, value }),
  remove: (key: string) => Preferences.remove({ key }),
  /** Copies what the store's previous format holds, except where the current one has a value. */
  migrate: () => Preferences.migrate(),
  removeOld: () => Preferences.removeOld(),
}
