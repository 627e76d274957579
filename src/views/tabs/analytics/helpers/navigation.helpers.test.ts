/*
 * Checks which page records are kept for a set of network connections, by running the filter over
 * five small records and comparing the paths that remain, in order.
 */
import { expect, it } from 'vitest'
import type { RouteMeta, RouteRecord } from '@/router/records'
import { FACEBOOK, GOOGLE_ADS, PINTEREST, WEB } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkConnection } from '@/services/settings/brand/models'
import { getRecordsServing } from './navigation.helpers'

/**
 * Each key becomes a path. Only plain has no meta, which exercises the default that keeps a record
 * without conditions.
 */
const metas: Record<string, RouteMeta | undefined> = {
  plain: undefined,
  page: { connectionKind: 'page' },
  group: { connectionKind: 'group' },
  account: { networkTags: ['account'] },
  content: { networkTags: ['posts', 'ads'] },
}
const records = Object.entries(metas).map(([path, meta]): RouteRecord => ({ path, components: {}, meta }))

// The last column lists expected paths separated by spaces. A Facebook group drops page, because
// its kind differs, but keeps account and content through the network's tags.
it.each<[string, NetworkConnection[], string]>([
  ['no connection', [], 'plain'],
  ['a network without tags', [{ network: WEB }], 'plain'],
  ['a group', [{ network: FACEBOOK, kind: 'group' }], 'plain group account content'],
  ['a connection whose kind is not known yet', [{ network: FACEBOOK }], 'plain account content'],
  ['several networks', [{ network: WEB }, { network: PINTEREST }, { network: GOOGLE_ADS }], 'plain content'],
])('lists the pages for %s', (_case, connections, paths) => {
  expect(getRecordsServing(records, connections).map(({ path }) => path)).toEqual(paths.split(' '))
})
