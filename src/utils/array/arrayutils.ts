type Comparable = number | string | Date

/** Reads from a list's item the value to compare. */
export type Extractor<T> = (item: T) => Comparable | undefined

function compare(a: Comparable | undefined, b: Comparable | undefined) {
  if (a === undefined || b === undefined) return Number(b === undefined) - Number(a === undefined)
  return a < b ? -1 : a > b ? 1 : 0
}

/**
 * Sorts in place by the first extractor, ties by the next ones. An `ascending` flag of false turns its
 * extractor's order round. Absent values come first in ascending order.
 */
export function sort<T>(list: T[], extractors: Extractor<T>[], ascending: boolean[] = []) {
  list.sort((a, b) => {
    for (let index = 0; index < extractors.length; index++) {
      const extract = extractors[index]!
      const order = compare(extract(a), extract(b))
      if (order) return ascending[index] === false ? -order : order
    }
    return 0
  })
}

export function filterContainsCaseInsensitive<T>(
  items: readonly T[],
  query: string,
  extract: (item: T) => string | null | undefined,
): T[] {
  const wanted = query.toLowerCase()
  return items.filter(item => {
    const text = extract(item)
    return text ? text.toLowerCase().includes(wanted) : false
  })
}

export const sortRecordByKey = <T>(record: Record<string, T>): Record<string, T> =>
  Object.fromEntries(Object.entries(record).sort(([a], [b]) => compare(a, b)))

/** Repeated elements aren't counted. */
export function arraysContainSameValues<T>(a?: readonly T[] | null, b?: readonly T[] | null): boolean {
  if (!a || !b) return !a && !b
  return a.length === b.length && a.every(element => b.includes(element))
}

export const isEmptyIntersection = <T>(a?: readonly T[] | null, b?: readonly T[] | null): boolean =>
  !a || !b || !a.some(element => b.includes(element))
