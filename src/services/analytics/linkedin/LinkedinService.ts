/*
 * Ties LinkedIn metrics to their loaders and to the rule for their single figure, and supplies
 * posts and stories as table rows. Account and post metrics come from the timelines repository by
 * name, while the stories use older calls of their own. Most handlers fold their points with
 * `sum`, but engagement has no folding of its own: it is a ratio of two other handlers' figures,
 * found by their keys. This makes the order of the fields matter, as those handlers must exist
 * first.
 */
import { linkedin } from '@/api/v1/evolution/linkedin/LinkedinRepository'
import { linkedinInteractions, linkedinStories } from '@/api/v1/evolution/linkedin/timelines'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { olderRows } from '@/services/analytics/common/table/rows'
import { last, ratio, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import { mapLinkedinPostRawToTableData, mapLinkedinStoryRawToTableData } from './mappers/linkedin.mappers'

const linkedinTimelinesRepository = new AnalyticsTimelinesRepository('linkedin')

/**
 * The metric type set here holds even if the caller passes another one in its filter; a test
 * relies on that.
 */
const accountMetric = (metric: string) =>
  newer(linkedinTimelinesRepository, metric, { metricType: 'account' })
const postsMetric = (metric: string) => newer(linkedinTimelinesRepository, metric, { metricType: 'posts' })

class LinkedinService extends BaseService {
  readonly logName = 'LinkedinService'

  /**
   * The number of followers is a level, so the figure is the last one and not a sum.
   */
  readonly growthFollowersTimelineHandler = series(
    'linkedinGrowthFollowers',
    accountMetric('Followers'),
    last,
  )
  readonly growthPaidFollowersTimelineHandler = series(
    'linkedinGrowthPaidFollowers',
    accountMetric('PaidFollowers'),
    sum,
  )
  readonly growthImpressionsTimelineHandler = series(
    'linkedinGrowthImpressions',
    accountMetric('CompanyImpressions'),
    sum,
  )
  readonly growthPostsTimelineHandler = series('linkedinGrowthPosts', postsMetric('posts'), sum)
  /**
   * These are daily changes, so they add up to the net change over the range: +5 and then -2 make
   * 3.
   */
  readonly followersFollowersTimelineHandler = series(
    'followersFollowers',
    accountMetric('DeltaFollowers'),
    sum,
  )

  readonly summaryInteractionsTimelineHandler = series(
    'summaryInteractions',
    postsMetric('interactions'),
    sum,
  )
  readonly summaryImpressionsTimelineHandler = series('summaryImpressions', postsMetric('impressions'), sum)
  /**
   * Engagement here is interactions per 1000 impressions: 30 interactions over 6000 impressions
   * give 30 * 1000 / 6000 = 5. Averaging the daily rates would weigh a quiet day like a busy one.
   * Fields are initialised from top to bottom, so the two handlers whose keys are read must stay
   * above this one; otherwise reading `key` of undefined throws while the module loads.
   */
  readonly summaryEngagementTimelineHandler = series(
    'summaryEngagement',
    postsMetric('engagement'),
    undefined,
    {
      second: ratio(
        this.summaryInteractionsTimelineHandler.key,
        this.summaryImpressionsTimelineHandler.key,
        1000,
      ),
    },
  )

  readonly reactionsTimelineHandler = series('reactions', postsMetric('likes'), sum)
  readonly commentsTimelineHandler = series('comments', postsMetric('comments'), sum)
  readonly clicksTimelineHandler = series('clicks', postsMetric('clicks'), sum)
  readonly sharesTimelineHandler = series('shares', postsMetric('shares'), sum)

  readonly storiesTimelineHandler = series(
    'stories',
    older(range => linkedinInteractions.stories(range)),
    sum,
  )
  readonly storiesClicksTimelineHandler = series(
    'storiesClicks',
    older(range => linkedinInteractions.storiesClicks(range)),
    sum,
  )
  readonly storiesReactionsTimelineHandler = series(
    'storiesReactions',
    older(range => linkedinInteractions.storiesLikes(range)),
    sum,
  )
  readonly storiesCommentsTimelineHandler = series(
    'storiesComments',
    older(range => linkedinInteractions.storiesComments(range)),
    sum,
  )
  readonly storiesSummaryInteractionsTimelineHandler = series(
    'storiesSummaryInteractions',
    older(range => linkedinStories.interactions(range)),
    sum,
  )
  readonly storiesSummaryImpressionsTimelineHandler = series(
    'storiesSummaryImpressions',
    older(range => linkedinStories.impressions(range)),
    sum,
  )
  /**
   * The same ratio as for posts, over the figures of the stories. It too has to stay below the two
   * handlers that it reads.
   */
  readonly storiesSummaryEngagementTimelineHandler = series(
    'storiesSummaryEngagement',
    older(range => linkedinStories.engagement(range)),
    undefined,
    {
      second: ratio(
        this.storiesSummaryInteractionsTimelineHandler.key,
        this.storiesSummaryImpressionsTimelineHandler.key,
        1000,
      ),
    },
  )

  /**
   * Posts come from the repository's `updates` call.
   */
  readonly getPosts = olderRows(days => linkedin.updates(days), mapLinkedinPostRawToTableData)
  readonly getStories = olderRows(days => linkedin.stories(days), mapLinkedinStoryRawToTableData)
}

export const linkedinService = new LinkedinService()
