import { isPhone } from '@/platform/device'
import { StorageObject } from '@/store/StorageObject'

/**
 * All windows of a browser share one store. Each keeps to its own user and its own brand from its start to the
 * sign-out, over reloads too, and a new window takes the last ones. It remembers whose value is its own, not the value:
 * a secret stays in one place.
 */
abstract class WindowObject<T> extends StorageObject<T> {
  /** Null while nobody is signed in here: what others store meanwhile is theirs. */
  private own?: number | null

  protected abstract idOf(value: T): number

  /** Undefined until the first read. */
  protected get id() {
    return this.own === undefined ? Number(sessionStorage.getItem(this.key)) || undefined : this.own
  }

  protected keep(id: number | null) {
    // A phone has one window.
    if (isPhone()) return
    this.own = id
    if (id === null) sessionStorage.removeItem(this.key)
    else sessionStorage.setItem(this.key, String(id))
  }

  /** Absent where the stored value is another window's. */
  override async getReadable() {
    const value = await super.getReadable()
    const id = value === undefined ? null : this.idOf(value)
    if (this.id === undefined) this.keep(id)
    return this.id === undefined || this.id === id ? value : undefined
  }

  override set(value: T) {
    this.keep(this.idOf(value))
    return super.set(value)
  }

  /** Leaves another window's value alone. */
  override update(change: (value: T | undefined) => T | undefined) {
    const { id } = this
    return super.update(value =>
      value && id !== undefined && this.idOf(value) !== id ? value : change(value),
    )
  }

  override clear() {
    const cleared = this.update(() => undefined)
    this.keep(null)
    return cleared
  }
}

/** The credentials. All windows of a user share them, so that each has the newest. */
export class StoredUser<T extends { userId: number }> extends WindowObject<T> {
  protected idOf({ userId }: T) {
    return Number(userId)
  }

  /** Signs out this window, and no other. */
  leave() {
    this.keep(null)
  }
}

export class StoredBrand extends WindowObject<number> {
  protected idOf(id: number) {
    return id
  }

  override async getReadable() {
    return this.id ?? super.getReadable()
  }
}
