/*
 * Adds to the audience figures what is particular to Facebook pages: impressions, posts,
 * competitors and the boosting of a post.
 */
import { AudienceRepository } from '@/api/v1/evolution/AudienceRepository'
import type { TimelineRaw } from '@/services/analytics/common/timeline/models'
import type {
  FacebookBoostParams,
  FacebookCompetitorPostRaw,
  FacebookCompetitorRaw,
  FacebookPostRaw,
} from '@/services/analytics/facebook/models'
import type { DayRange } from '@/services/BaseService'

class FacebookPageRepository extends AudienceRepository {
  impressions(params: DayRange) {
    return this.get<TimelineRaw>('api/stats/timeline/dailyImpressions', { params })
  }

  posts(params: DayRange) {
    return this.get<FacebookPostRaw[]>('api/stats/facebook/posts', { params })
  }

  competitors(params: DayRange) {
    return this.get<FacebookCompetitorRaw[]>('api/stats/influencers/facebook', { params })
  }

  competitorPosts(params: DayRange) {
    return this.get<FacebookCompetitorPostRaw[]>('api/stats/facebook/posts/competitor', { params })
  }

  /** A GET that spends money: nothing may repeat it. It boosts Instagram posts, too. */
  boost(params: FacebookBoostParams, blogId: number) {
    // Encoding keeps an id that contains a slash within one segment of the path. The id is also
    // repeated in the query, as `params` is spread whole.
    return this.get(`api/stats/facebook/boost/${encodeURIComponent(params.postId)}`, {
      params: { blogId, ...params },
    })
  }
}

/**
 * The name completes the inherited paths: `gender()` asks for `api/stats/gender/facebook`.
 */
export const fbPage = new FacebookPageRepository('facebook')
