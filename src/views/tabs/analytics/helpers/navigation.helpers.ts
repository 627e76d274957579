import type { RouteRecord } from '@/router/records'
import type { NetworkConnection } from '@/services/settings/brand/models'

/** The records whose kind of connection, and one of whose network tags, are found among these connections. */
export function getRecordsServing(records: RouteRecord[], connections: NetworkConnection[]): RouteRecord[] {
  const tags = connections.flatMap(({ network }) => network.tags ?? [])
  return records.filter(
    ({ meta: { connectionKind, networkTags } = {} }) =>
      (!connectionKind || connections.some(({ kind }) => kind === connectionKind)) &&
      (!networkTags || networkTags.some(tag => tags.includes(tag))),
  )
}
