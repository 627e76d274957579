import { CompetitorsPostsRepository } from '@/api/v2/analytics/CompetitorsPostsRepository'
import { CompetitorsRepository } from '@/api/v2/analytics/CompetitorsRepository'
import type { RowId, RowMapper, TableData } from '@/services/analytics/common/table/models'
import { newerRows } from '@/services/analytics/common/table/rows'
import type { ServiceError } from '@/services/errors/ServiceError'
import { getDateRangeFromRangeConfig } from '@/services/range/RangeResolver'
import type { Suggestion } from '@/services/search/models'
import { getBrowserTimezone } from '@/utils/timezone'
import { competitorsService } from './CompetitorsService'

/** The most records that a list of competitors or of their posts is asked for. */
export const COMPETITORS_LIMIT = 1000

/** A name may be typed as "@CafeSol", or pasted as an address that ends in it. */
const plainName = (name: RowId) => String(name).split('/').findLast(Boolean)?.replace(/^@/, '').toLowerCase()

const isNamed = (row: TableData, name?: string) =>
  name !== undefined &&
  [row.parentId, row.text, row.link].some(own => own && plainName(own) === plainName(name))

/**
 * The list of a network's competitors and the three changes to it. A change goes to the brand that it's given,
 * whichever is current by then.
 */
export function competitorOperations<Raw>(network: string, mapper: RowMapper<Raw>, addTimeout?: number) {
  const repository = new CompetitorsRepository<Raw>(network)
  const getCompetitors = newerRows(
    (times, timezone, extra) => repository.search(times, COMPETITORS_LIMIT, timezone, extra),
    mapper,
  )

  async function find(blogId: number, matches: (row: TableData) => boolean) {
    const range = getDateRangeFromRangeConfig({ rangeShortcutKey: 'last30Days' })
    return (await getCompetitors(range, getBrowserTimezone(), undefined, { blogId })).find(matches)
  }

  return {
    getCompetitors,

    addCompetitor: async ({ id, description }: Suggestion, brandId: number) =>
      Boolean(id) &&
      competitorsService.change({
        key: `add ${network} ${brandId} ${id}`,
        send: () => repository.create(brandId, id, addTimeout),
        // A YouTube channel is added by its address, but listed by the identifier that describes it.
        isMade: async () =>
          Boolean(await find(brandId, row => isNamed(row, id) || isNamed(row, description))),
      }),

    updateCompetitor: (id: RowId, favorite: boolean, brandId: number) =>
      competitorsService.change({
        key: `${favorite ? 'star' : 'unstar'} ${network} ${brandId} ${id}`,
        send: () => repository.updatePartial(brandId, id, { id: Number(id), favorite }, ['favorite']),
        isMade: async () => (await find(brandId, row => row.id === id))?.favorite === favorite,
      }),

    removeCompetitor: (id: RowId, brandId: number) =>
      competitorsService
        .change({
          key: `remove ${network} ${brandId} ${id}`,
          send: () => repository.destroy(brandId, id),
          isMade: async () => !(await find(brandId, row => row.id === id)),
        })
        .catch((error: ServiceError) => {
          // Somebody else was faster.
          if (error.kind === 'not-found') return true
          throw error
        }),
  }
}

/** The posts of all of a network's competitors. */
export function competitorPostRows<Raw>(network: string, mapper: RowMapper<Raw>, path?: string) {
  const repository = new CompetitorsPostsRepository<Raw>(network, path)
  return newerRows(
    (times, timezone, extra) => repository.search(times, COMPETITORS_LIMIT, timezone, extra),
    mapper,
  )
}
