import { KeychainAccess, SecureStorage } from '@aparajita/capacitor-secure-storage'

/** The keychain on iOS, storage under a key of the keystore on Android. */
export const secureStorage = {
  get: async (key: string) => (await SecureStorage.getItem(key)) || undefined,
  async set(key: string, value: string) {
    // A push may wake the app behind the lock screen, where the default access would find nothing.
    await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlock)
    await SecureStorage.setItem(key, value)
  },
  remove: (key: string) => SecureStorage.removeItem(key),
}
