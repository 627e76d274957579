import { AudienceRepository } from '@/api/v1/evolution/AudienceRepository'
import type { FacebookBoostParams } from '@/services/analytics/facebook/models'

class FacebookPageRepository extends AudienceRepository {
  /** A GET that spends money: nothing may repeat it. It boosts Instagram posts, too. */
  boost(params: FacebookBoostParams, blogId: number) {
    return this.get(`api/stats/facebook/boost/${encodeURIComponent(params.postId)}`, {
      params: { blogId, ...params },
    })
  }
}

export const fbPage = new FacebookPageRepository('facebook')
