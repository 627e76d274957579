/*
 * Reads or changes one brand's member of an entry that holds a record by brand id, leaving the
 * other brands' members as they are.
 */
import type { StorageObject } from '@/store/StorageObject'

type BrandsEntry<T> = StorageObject<Record<string, T>>

export const read = async <T>(entry: BrandsEntry<T>, brandId: number) =>
  (await entry.getReadable())?.[brandId]

/** A brand without choices has no member, and an entry without brands is removed. */
export const change = <T>(entry: BrandsEntry<T>, brandId: number, next: (stored?: T) => T | undefined) =>
  entry.update(brands => withoutAbsent({ ...brands, [brandId]: next(brands?.[brandId]) }) as typeof brands)

/**
 * Only undefined counts as absent: { 4: undefined, 5: null } becomes { 5: null }, and { 4:
 * undefined } becomes undefined.
 */
export function withoutAbsent<T extends object>(record: T): T | undefined {
  const members = Object.entries(record).filter(([, value]) => value !== undefined)
  return members.length ? (Object.fromEntries(members) as T) : undefined
}

export const unlessEmpty = <T>(list?: T[]) => (list?.length ? list : undefined)
