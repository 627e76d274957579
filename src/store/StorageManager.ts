import type { AppInfo } from '@capacitor/app'
import { isPhone } from '@/platform/device'
import { preferences } from '@/platform/preferences'
import { secureStorage } from '@/platform/secure-storage'
import { getLogger } from '@/plugins/logger'
import type { InboxFilterStatus, InboxFilterType } from '@/services/inbox/models/Inbox'
import type { RangeConfig } from '@/services/range/models'
import type { NetworkKey } from '@/services/settings/brand/models'
import { StorageObject } from '@/store/StorageObject'
import { StoredBrand, StoredUser } from '@/store/WindowObject'

const logger = getLogger('StorageManager')

/** The one entry that carries a secret. */
const AUTH_DATA = 'authData'

/** A browser has neither keychain nor keystore. */
const isSecure = (key: string) => key === AUTH_DATA && isPhone()

function parse<T>(key: string, text: string | undefined): T | undefined {
  if (!text) return undefined
  try {
    return JSON.parse(text) as T
  } catch {
    // The parser's own message quotes the text, which may be a secret.
    throw new SyntaxError(`Item "${key}" is not valid JSON`)
  }
}

/**
 * What the device remembers, as JSON texts. All requests go through one queue: a read sees every write issued
 * before it, awaited or not, and what takes several steps is never interrupted.
 */
export class StorageManager {
  private queue: Promise<unknown> = Promise.resolve()
  /** The client reads two entries for every request: reads of a key share one answer until it's written. */
  private readonly sharedReads = new Map<string, Promise<string | undefined>>()

  constructor() {
    void this.migratePreviousStorage()
  }

  migratePreviousStorage(): Promise<void> {
    return this.enqueue(async () => {
      try {
        const { migrated, existing } = await preferences.migrate()
        logger.info(`Migrated ${migrated.length} keys of ${existing.length} existing keys`)
        await preferences.removeOld()
      } catch (error) {
        logger.warn('Migration failed, the next start tries again', error)
      }
    })
  }

  getItem(key: string): Promise<string | undefined> {
    const shared = this.sharedReads.get(key)
    if (shared) return shared
    const read = this.enqueue(() => this.read(key))
    const forget = () => {
      if (this.sharedReads.get(key) === read) this.sharedReads.delete(key)
    }
    this.sharedReads.set(key, read)
    read.then(forget, forget)
    return read
  }

  setItem(key: string, text: string): Promise<void> {
    return this.enqueueChange(key, () => this.write(key, text))
  }

  removeItem(key: string): Promise<void> {
    return this.enqueueChange(key, () => this.remove(key))
  }

  async getObject<T>(key: string): Promise<T | undefined> {
    return parse<T>(key, await this.getItem(key))
  }

  setObject(key: string, value: unknown): Promise<void> {
    return this.setItem(key, JSON.stringify(value))
  }

  /** What can't be read (a backup restored without its key, a torn text) is removed and counts as absent. */
  async getReadableObject<T>(key: string): Promise<T | undefined> {
    try {
      return await this.getObject<T>(key)
    } catch {
      // Somebody may have written it since.
      return this.enqueueChange(key, () => this.readOrRemove<T>(key))
    }
  }

  /** Replaces a value by what `change` makes of it, absent to remove it. No other request comes between. */
  updateObject<T>(key: string, change: (value: T | undefined) => T | undefined): Promise<void> {
    return this.enqueueChange(key, async () => {
      const value = await this.readOrRemove<T>(key)
      const before = JSON.stringify(value)
      const after = JSON.stringify(change(value))
      if (after === before) return
      await (after === undefined ? this.remove(key) : this.write(key, after))
    })
  }

  /**
   * iOS keeps the keychain when the app is uninstalled, so a new installation would start signed in. Call it at
   * the start, before anything reads the credentials.
   */
  clearCredentialsOfPreviousInstallation(): Promise<void> {
    return this.enqueueChange(AUTH_DATA, async () => {
      if (!isSecure(AUTH_DATA)) return
      for (const { key } of [stgAppInstalled, stgLastUserName, stgAuthData]) {
        if (await preferences.get(key)) return
      }
      await this.remove(AUTH_DATA)
    })
  }

  private enqueue<T>(work: () => Promise<T>): Promise<T> {
    const result = this.queue.then(work)
    this.queue = result.catch(() => undefined)
    return result
  }

  private enqueueChange<T>(key: string, work: () => Promise<T>): Promise<T> {
    this.sharedReads.delete(key)
    return this.enqueue(work)
  }

  private async read(key: string): Promise<string | undefined> {
    if (!isSecure(key)) return preferences.get(key)
    const text = await secureStorage.get(key)
    if (text) return text

    const plain = await preferences.get(key)
    if (!plain) return undefined
    try {
      await this.write(key, plain)
      logger.info(`Removing item "${key}"`)
      await preferences.remove(key)
    } catch (error) {
      // It stays where it is, and the user signed in.
      logger.warn(`Item "${key}" could not be moved`, error)
    }
    return plain
  }

  private async readOrRemove<T>(key: string): Promise<T | undefined> {
    try {
      return parse<T>(key, await this.read(key))
    } catch (error) {
      logger.warn(`Item "${key}" is unreadable`, error)
      await this.remove(key).catch(failure => logger.warn(`Item "${key}" stays`, failure))
      return undefined
    }
  }

  private async write(key: string, text: string) {
    logger.info(`Setting item "${key}"`)
    await (isSecure(key) ? secureStorage : preferences).set(key, text)
  }

  private async remove(key: string) {
    logger.info(`Removing item "${key}"`)
    await preferences.remove(key)
    if (isSecure(key)) await secureStorage.remove(key)
  }
}

export const storageManager = new StorageManager()

export interface AuthData {
  userId: number
  userName: string
  userToken: string
}

export type MutableAlert = 'changeBrandHint' | 'tiktokPublishingSteps'

/** Records by the brand's id. */
type PerBrand<T> = Record<string, T>

const entry = <T>(key: string, isWhole?: (value: Partial<T>) => boolean) =>
  new StorageObject<T>(key, storageManager, isWhole)

const isDateText = (text: unknown) => typeof text === 'string' && !Number.isNaN(Date.parse(text))

export const stgAuthData = new StoredUser<AuthData>(AUTH_DATA, storageManager)
export const stgBlogId = new StoredBrand('blogId', storageManager)
export const stgLastUserName = entry<string>('lastUserName')
export const stgRangeConfig = entry<RangeConfig>('rangeConfig', ({ fixedRange, rangeShortcutKey }) =>
  fixedRange ? isDateText(fixedRange.start) && isDateText(fixedRange.end) : !!rangeShortcutKey,
)
export const stgDeveloperData = entry<{ options: { mode: 'ios' | 'android' } }>(
  'developerData',
  data => !!data.options,
)
export const stgUserDevice = entry<{ id: number; label: string }>('userDeviceData')
export const stgLastSliderVersionSeen = entry<number>('lastSliderVersionSeen')
export const stgLastAppInfoSaved = entry<AppInfo>('lastAppInfoSaved')
export const stgLastDayAppOpen = entry<number>('lastDayAppOpen')
export const stgAppInstalled = entry<true>('appInstalled')
/** By brand and network. */
export const stgBrandsHashtagsCache =
  entry<PerBrand<Partial<Record<NetworkKey, { timestamp: number; entries: string[] }>>>>(
    'brandsHashtagsCache',
  )
export const stgBrandsSchedulerSectionBestHoursConfig = entry<PerBrand<NetworkKey | null>>(
  'brandsSchedulerSectionBestHoursConfig',
)
export const stgBrandsSchedulerSectionFilterConfig = entry<
  PerBrand<{ networks?: NetworkKey[]; statuses?: string[] }>
>('brandsSchedulerSectionFilterConfig')
export const stgBrandsSchedulerPostEditorConfig = entry<
  PerBrand<{ networks?: NetworkKey[]; shortener?: boolean; autoPublish?: boolean }>
>('brandsSchedulerPostEditorConfig')
export const stgMutedAlerts = entry<MutableAlert[]>('mutedAlerts')
export const stgInboxFilterNetworks = entry<PerBrand<NetworkKey[]>>('inboxFilterNetworks')
export const stgInboxFilterTypes = entry<PerBrand<InboxFilterType[]>>('inboxFilterTypes')
export const stgInboxFilterStatus = entry<PerBrand<InboxFilterStatus>>('inboxFilterStatus')
export const stgInboxAuthNetworkToShow = entry<PerBrand<NetworkKey[]>>('inboxAuthNetworkToShow')
export const stgAiAssistantLanguage = entry<PerBrand<string>>('brandAiAssistantLanguage')

export async function getByKey<T>(
  item: StorageObject<Record<string, T>>,
  key: string | number,
): Promise<T | undefined> {
  return (await item.get())?.[key]
}

export async function isAlertMuted(kind: MutableAlert): Promise<boolean> {
  return (await stgMutedAlerts.get())?.includes(kind) ?? false
}

/** False when it was muted already. */
export async function addMutedAlert(kind: MutableAlert): Promise<boolean> {
  let added = false
  await stgMutedAlerts.update((kinds = []) => {
    added = !kinds.includes(kind)
    return added ? [...kinds, kind] : kinds
  })
  return added
}
