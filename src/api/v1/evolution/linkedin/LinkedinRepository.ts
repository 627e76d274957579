/*
 * Fetches LinkedIn's posts and stories for a range of days, which goes out as the query
 * parameters.
 */
import { Repository } from '@/api/Repository'
import type { LinkedinPostRaw, LinkedinStoryRaw } from '@/services/analytics/linkedin/models'
import type { DayRange } from '@/services/BaseService'

class LinkedinRepository extends Repository {
  /**
   * What is called updates here are posts to the service, in the path as in the raw type.
   */
  updates(params: DayRange) {
    return this.get<LinkedinPostRaw[]>('api/stats/linkedin/posts', { params })
  }

  stories(params: DayRange) {
    return this.get<LinkedinStoryRaw[]>('api/stats/linkedin/stories', { params })
  }
}

export const linkedin = new LinkedinRepository()
