/**
 * Turns a record into a list of pairs and back; where a key repeats, the last value wins.
 */
export interface KeyValue<T> {
  key: string
  value: T
}

export const mapRecordToKeyValueArray = <T>(record: Record<string, T>): KeyValue<T>[] =>
  Object.entries(record).map(([key, value]) => ({ key, value }))

export const mapKeyValueArrayToRecord = <T>(pairs: readonly KeyValue<T>[]): Record<string, T> =>
  Object.fromEntries(pairs.map(({ key, value }) => [key, value]))
