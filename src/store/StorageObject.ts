import type { StorageManager } from '@/store/StorageManager'

/** One remembered item. */
export class StorageObject<T> {
  constructor(
    readonly key: string,
    private readonly store: StorageManager,
    /** For a value whose readers would fail on another shape. */
    private readonly isWhole: (value: Partial<T>) => boolean = () => true,
  ) {}

  get() {
    return this.store.getObject<T>(this.key)
  }

  /** Like `get`, but an unreadable value is removed and counts as absent, like one that lacks a part. */
  async getReadable(): Promise<T | undefined> {
    const value = await this.store.getReadableObject<T>(this.key)
    return value != null && this.isWhole(value) ? value : undefined
  }

  set(value: T) {
    return this.store.setObject(this.key, value)
  }

  /** Replaces the value by what `change` makes of it, without another request between; absent removes it. */
  update(change: (value: T | undefined) => T | undefined) {
    return this.store.updateObject(this.key, change)
  }

  clear() {
    return this.store.removeItem(this.key)
  }
}
