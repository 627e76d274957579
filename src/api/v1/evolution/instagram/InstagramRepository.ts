/*
 * Reads Instagram's lists for a range of days: posts, reels, stories, hashtags and the competitors
 * with theirs. Each method passes its range on as the query parameters and returns what `get`
 * gives; the type argument only describes the body and checks nothing at run time. One shared
 * instance serves all callers.
 */
import { AudienceRepository } from '@/api/v1/evolution/AudienceRepository'
import type {
  InstagramCompetitorRaw,
  InstagramHashtagRaw,
  InstagramPostRaw,
  InstagramStoryRaw,
} from '@/services/analytics/instagram/models'
import type { DayRange } from '@/services/BaseService'

class InstagramRepository extends AudienceRepository {
  constructor() {
    super('instagram')
  }

  posts(params: DayRange) {
    return this.get<InstagramPostRaw[]>('api/stats/instagram/posts', { params })
  }

  /**
   * Reels come in the same raw shape as posts, so a change to `InstagramPostRaw` touches both, and
   * the competitors' lists as well.
   */
  reels(params: DayRange) {
    return this.get<InstagramPostRaw[]>('api/stats/instagram/reels', { params })
  }

  competitors(params: DayRange) {
    return this.get<InstagramCompetitorRaw[]>('api/stats/influencers/instagram', { params })
  }

  /** The posts of the competitor that `idCompetitor` names. */
  competitor(params: DayRange) {
    return this.get<InstagramPostRaw[]>('api/stats/instagram/posts/competitor', { params })
  }

  competitorReels(params: DayRange) {
    return this.get<InstagramPostRaw[]>('api/stats/instagram/reels/competitor', { params })
  }

  stories(params: DayRange) {
    return this.get<InstagramStoryRaw[]>('api/stats/instagram/stories', { params })
  }

  hashtags(params: DayRange) {
    return this.get<InstagramHashtagRaw[]>('api/stats/instagram/hashtags', { params })
  }
}

export const instagram = new InstagramRepository()
