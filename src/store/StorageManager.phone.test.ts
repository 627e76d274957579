/*
 * Drives the stored entries on a simulated Android phone, then looks into the simulated storages
 * to see where each text ended up. The hoisted bridge answers the plug-ins' native calls from two
 * maps, one for the preferences and one for the keystore, and rejects a method whose name a test
 * has put in `failing`. The module's single `storageManager` and its queue serve all the tests;
 * only the maps and the failures start afresh.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { stgAuthData, stgBlogId, storageManager } from '@/store/StorageManager'

/** The bridge to a phone's plug-ins, which they look for when they load. */
const phone = vi.hoisted(() => {
  const preferences = new Map<string, string>()
  const keystore = new Map<string, string>()
  const failing = new Set<string>()
  type Options = { key: string; value: string; prefixedKey: string; data: string }
  const methods: Record<string, Record<string, (options: Options) => unknown>> = {
    Preferences: {
      get: ({ key }) => ({ value: preferences.get(key) ?? null }),
      set: ({ key, value }) => void preferences.set(key, value),
      remove: ({ key }) => void preferences.delete(key),
      migrate: () => ({ migrated: [], existing: [] }),
      removeOld: () => undefined,
    },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }) => ({ data: keystore.get(prefixedKey) ?? null }),
      internalSetItem: ({ prefixedKey, data }) => void keystore.set(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }) => ({ success: keystore.delete(prefixedKey) }),
    },
  }
  // Hoisting puts these globals in place before the imports run. The headers are derived from
  // `methods`, so a handler added there is announced too.
  Object.assign(globalThis, {
    CapacitorCustomPlatform: { name: 'android' },
    Capacitor: {
      PluginHeaders: Object.entries(methods).map(([name, all]) => ({
        name,
        methods: Object.keys(all).map(method => ({ name: method, rtype: 'promise' })),
      })),
      nativePromise: async (plugin: string, method: string, options: Options) => {
        if (failing.has(method)) throw new Error('key lost')
        return methods[plugin]?.[method]?.(options)
      },
    },
  })
  return { preferences, keystore, failing }
})

const authData = { userId: 7, userName: 'ana', userToken: 't' }
/**
 * Goes by the values, because the keys arrive here with a prefix.
 */
const secured = () => [...phone.keystore.values()].map(text => JSON.parse(text) as unknown)

beforeEach(() => {
  phone.preferences.clear()
  phone.keystore.clear()
  phone.failing.clear()
})

it('keeps the credentials, and only them, in the secure storage', async () => {
  await stgAuthData.set(authData)
  await stgBlogId.set(42)
  expect(secured()).toEqual([authData])
  expect([...phone.preferences]).toEqual([['blogId', '42']])
})

it('moves credentials of an earlier version at their first read, and clears both places', async () => {
  phone.preferences.set('authData', JSON.stringify(authData))
  expect(await stgAuthData.get()).toEqual(authData)
  expect(secured()).toEqual([authData])
  expect(phone.preferences.size).toBe(0)

  phone.preferences.set('authData', 'left behind')
  // The secure copy is found first, so the leftover is never parsed, yet `remove` empties both
  // storages.
  await stgAuthData.clear()
  expect(phone.preferences.size + phone.keystore.size).toBe(0)
})

it('is not overtaken by a sign-out while it moves them', async () => {
  phone.preferences.set('authData', JSON.stringify(authData))
  void stgAuthData.get()
  // Queued behind the whole move: between its steps, a removal could be followed by the write that
  // brings the credentials back.
  void stgAuthData.clear()
  expect(await stgAuthData.get()).toBeUndefined()
})

it('leaves them where they are when the secure storage refuses them', async () => {
  phone.preferences.set('authData', JSON.stringify(authData))
  // The secure write comes before the removal of the plain text, so its failure leaves that text
  // in place.
  phone.failing.add('internalSetItem')
  expect(await stgAuthData.getReadable()).toEqual(authData)
  expect(phone.preferences.has('authData')).toBe(true)
})

it('takes credentials without their key for absent, so that somebody can sign in', async () => {
  await stgAuthData.set(authData)
  phone.failing.add('internalGetItem')
  await expect(stgAuthData.get()).rejects.toThrow('key lost')
  // The second read fails too, and the entry is then removed, which works because only
  // `internalGetItem` fails.
  expect(await stgAuthData.getReadable()).toBeUndefined()
  expect(phone.keystore.size).toBe(0)
})

it('forgets credentials that outlived an uninstall', async () => {
  // Pairs a key left in the preferences with the expected size of the keystore: any one of the
  // three proves an earlier start of this installation.
  for (const [trace, kept] of [
    ['', 0],
    ['appInstalled', 1],
    ['lastUserName', 1],
    ['authData', 1],
  ] as const) {
    phone.preferences.clear()
    await stgAuthData.set(authData)
    if (trace) phone.preferences.set(trace, 'true')
    await storageManager.clearCredentialsOfPreviousInstallation()
    expect(phone.keystore.size).toBe(kept)
  }
})
