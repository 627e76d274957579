/*
 * Joins each metric of a group to the way its card's figure is made. Every series asks the older
 * API through a request that takes only the range, so the page's extra parameters have no effect
 * on it. Building the fields only wraps these requests in functions, which run when a handler is
 * called.
 */
import { fbGroup, fbGroupGrowth, fbGroupPosts } from '@/api/v1/evolution/facebook/FacebookGroupRepository'
import { olderRows } from '@/services/analytics/common/table/rows'
import { last, sum } from '@/services/analytics/common/timeline/aggregations'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import { mapFacebookGroupPostRawToTableData } from './mappers/facebook.mappers'

class FacebookGroupService extends BaseService {
  readonly logName = 'FacebookGroupService'

  /**
   * Members are a standing count, so adding up the days would count the same people again and
   * again. Requests and posts below are daily amounts and are summed.
   */
  readonly groupGrowthMembersTimelineHandler = series(
    'groupGrowthMembers',
    older(range => fbGroupGrowth.members(range)),
    last,
  )
  readonly groupGrowthRequestsTimelineHandler = series(
    'groupGrowthRequests',
    older(range => fbGroupGrowth.requests(range)),
    sum,
  )
  readonly groupGrowthPostsTimelineHandler = series(
    'groupGrowthPosts',
    older(range => fbGroupGrowth.posts(range)),
    sum,
  )

  readonly postsEngagementTimelineHandler = series(
    'postsEngagement',
    older(range => fbGroupPosts.engagement(range)),
    last,
  )
  readonly postsInteractionsTimelineHandler = series(
    'postsInteractions',
    older(range => fbGroupPosts.interactions(range)),
    sum,
  )
  readonly postsReactionsTimelineHandler = series(
    'postsReactions',
    older(range => fbGroupPosts.reactions(range)),
    sum,
  )
  readonly postsCommentsTimelineHandler = series(
    'postsComments',
    older(range => fbGroupPosts.comments(range)),
    sum,
  )
  readonly postsTimelineHandler = series(
    'posts',
    older(range => fbGroupPosts.posts(range)),
    sum,
  )

  readonly getPosts = olderRows(days => fbGroup.posts(days), mapFacebookGroupPostRawToTableData)
}

export const facebookGroupService = new FacebookGroupService()
