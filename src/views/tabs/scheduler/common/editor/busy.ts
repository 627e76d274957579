import { reactive } from 'vue'

/** What the editor shows over itself while the user must wait. */
export interface Busy {
  /** The key of what is being done. While there is one, nothing in the editor can be touched. */
  labelKey?: string
  /** Items finished, and how many there are; a total of 0 shows no count. */
  done: number
  total: number
  /** Of the current item, from 0 to 1. */
  fraction?: number
  start: (labelKey: string, total?: number) => void
  end: () => void
}

export function createBusy(): Busy {
  function reset(labelKey?: string, total = 0) {
    Object.assign(busy, { labelKey, done: 0, total, fraction: undefined })
  }
  const busy: Busy = reactive({ done: 0, total: 0, start: reset, end: () => reset() })
  return busy
}
