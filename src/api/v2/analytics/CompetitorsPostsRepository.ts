/*
 * Fetches competitors' posts, or another list such as reels or clips, for one network. Each list
 * can be had for all competitors or for one, and as a typed body or as a CSV stream. The four
 * public methods share `pathOf` for the address and the helpers of `list-query` for the
 * parameters.
 */
import { Repository } from '@/api/Repository'
import type { InstagramCompetitorPostRaw } from '@/services/analytics/instagram/models'
import type { TwitchClipRaw } from '@/services/analytics/twitch/models'
import { csvQuery, type ListBody, listQuery, type Query } from './list-query'

export class CompetitorsPostsRepository<Raw> extends Repository {
  constructor(
    private readonly network: string,
    private readonly path = 'posts',
  ) {
    super()
  }

  /** The posts of all competitors. */
  search(range: Query, limit: number, timezone?: string, extra?: Query) {
    return this.get<ListBody<Raw>>(this.pathOf(), listQuery(range, timezone, extra, limit))
  }

  /**
   * Takes the same arguments as `search`, so the same selection can be exported. Mind that the
   * helpers want the limit last, not second.
   */
  searchCsv(range: Query, limit: number, timezone?: string, extra?: Query) {
    return this.getStream(this.pathOf(), csvQuery(range, timezone, extra, limit))
  }

  competitorSearch(
    competitorId: string | number,
    range: Query,
    limit: number,
    timezone?: string,
    extra?: Query,
  ) {
    return this.get<ListBody<Raw>>(this.pathOf(competitorId), listQuery(range, timezone, extra, limit))
  }

  competitorSearchCsv(
    competitorId: string | number,
    range: Query,
    limit: number,
    timezone?: string,
    extra?: Query,
  ) {
    return this.getStream(this.pathOf(competitorId), csvQuery(range, timezone, extra, limit))
  }

  private pathOf(competitorId?: string | number) {
    // Compared with undefined, so that an id of 0 still counts as one. For `twitch` and `clips`,
    // competitor 42 gives `api/v2/analytics/competitors/twitch/42/clips`; without an id the `/42`
    // drops out.
    const competitor = competitorId === undefined ? '' : `/${encodeURIComponent(competitorId)}`
    return `api/v2/analytics/competitors/${this.network}${competitor}/${this.path}`
  }
}

// Lists that no screen shows yet.
export const instagramCompetitorsPostsRepository = new CompetitorsPostsRepository<InstagramCompetitorPostRaw>(
  'instagram',
)
export const instagramCompetitorsReelsRepository = new CompetitorsPostsRepository<InstagramCompetitorPostRaw>(
  'instagram',
  'reels',
)
export const twitchCompetitorsClipsRepository = new CompetitorsPostsRepository<TwitchClipRaw>(
  'twitch',
  'clips',
)
