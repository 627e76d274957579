/*
 * Reads the statistics of Facebook groups: the posts themselves as a list, and figures over time
 * as timelines. `metricsOf` makes the timeline methods, each asking for its path below
 * `api/stats/`.
 */
import { Repository } from '@/api/Repository'
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'
import type { FacebookGroupPostRaw } from '@/services/analytics/facebook/models'
import type { DayRange } from '@/services/BaseService'

class FacebookGroupRepository extends Repository {
  posts(params: DayRange) {
    return this.get<FacebookGroupPostRaw[]>('api/stats/fbgroup/posts', { params })
  }
}

/**
 * The two classes below inherit this `posts`, so `fbGroupGrowth` and `fbGroupPosts` ask for the
 * same timeline. The `posts` of `fbGroup` is the list instead.
 */
class FacebookGroupEvolutionRepository extends metricsOf(EvolutionTimelineRepository, {
  posts: 'timeline/fbGroupsPosts',
}) {}

class FacebookGroupGrowthRepository extends metricsOf(FacebookGroupEvolutionRepository, {
  members: 'timeline/fb_group_members',
  requests: 'timeline/fb_group_members_req',
}) {}

class FacebookGroupPostsRepository extends metricsOf(FacebookGroupEvolutionRepository, {
  engagement: 'timeline/fbGroupsEngagement',
  interactions: 'timeline/fbGroupsInteractions',
  reactions: 'timeline/fbGroupsReactions',
  comments: 'timeline/fbGroupsComments',
}) {}

export const fbGroup = new FacebookGroupRepository()
export const fbGroupGrowth = new FacebookGroupGrowthRepository()
export const fbGroupPosts = new FacebookGroupPostsRepository()
