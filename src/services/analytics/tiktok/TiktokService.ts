/*
 * Supplies the TikTok timelines, the table of videos and the audience figures. Follower and
 * profile timelines load through the v1 endpoints, while those about videos name a metric of the
 * v2 repository. Each timeline also says how its card gets one figure: the last value, the sum, or
 * a request of its own. Audience data and distributions skip the timelines and return plain
 * objects of names and values.
 */
import { AudienceRepository } from '@/api/v1/evolution/AudienceRepository'
import {
  tiktokFollowers,
  tiktokGrowth,
  tiktokProfile,
  tiktokVideos,
} from '@/api/v1/evolution/tiktok/timelines'
import { AnalyticsDistributionsRepository } from '@/api/v2/analytics/AnalyticsDistributionsRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { PostsRepository } from '@/api/v2/analytics/PostsRepository'
import { toShares } from '@/services/analytics/common/audience/AudienceService'
import { distributionService } from '@/services/analytics/common/distribution/DistributionService'
import { newerRows } from '@/services/analytics/common/table/rows'
import { apiCall, last, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import { mapTiktokVideoRawToVideoTableData } from './mappers/tiktok.mappers'
import type { TiktokVideoRaw } from './models'

/**
 * Audience data is asked for under 'tiktokbusiness', whereas the v2 repositories below use
 * 'tiktok'. The two names aren't interchangeable.
 */
const tiktok = new AudienceRepository('tiktokbusiness')
const tikTokTimelinesRepository = new AnalyticsTimelinesRepository('tiktok')
const tikTokDistributionsRepository = new AnalyticsDistributionsRepository('tiktok')
const tiktokPostsRepository = new PostsRepository<TiktokVideoRaw>('tiktok')

const videosMetric = (metric: string) => newer(tikTokTimelinesRepository, metric)

class TiktokService extends BaseService {
  readonly logName = 'TiktokService'

  /**
   * Followers are a running total, so the card shows the last value. Adding up the days would
   * count the same followers again and again.
   */
  readonly followersTimelineHandler = series(
    'followers',
    older((range, extra) => tiktokGrowth.followers(range, extra)),
    last,
  )
  readonly newFollowersTimelineHandler = series(
    'newFollowers',
    older((range, extra) => tiktokFollowers.newFollowers(range, extra)),
    sum,
  )
  readonly profileViewsTimelineHandler = series(
    'profileViews',
    older((range, extra) => tiktokProfile.profileViews(range, extra)),
    sum,
  )

  /**
   * The points are the 'engagement' metric in spite of the name 'posts', and the card's figure is
   * asked for separately, as a rate can't be summed over days.
   */
  readonly postsTimelineHandler = series(
    'posts',
    videosMetric('engagement'),
    apiCall((range, extra) => tiktokVideos.engagementAggregation(range, extra)),
  )
  /**
   * The card's figure is an average per video from the service, so it doesn't match the sum of the
   * points.
   */
  readonly reachTimelineHandler = series(
    'reach',
    videosMetric('reach'),
    apiCall((range, extra) => tiktokVideos.reachAggregation(range, extra)),
  )
  readonly viewsTimelineHandler = series('views', videosMetric('views'), sum)
  readonly videosTimelineHandler = series('videos', videosMetric('videos'), sum)
  readonly interactionsTimelineHandler = series('interactions', videosMetric('interactions'), sum)
  readonly likesTimelineHandler = series('likes', videosMetric('likes'), sum)
  readonly commentsTimelineHandler = series('comments', videosMetric('comments'), sum)
  readonly sharesTimelineHandler = series('shares', videosMetric('shares'), sum)

  readonly getVideos = newerRows(
    (times, timezone, extra) => tiktokPostsRepository.search(times, timezone, extra),
    mapTiktokVideoRawToVideoTableData,
  )

  /**
   * Takes no range. The counts become percentages: M 1, F 3 and U 0 give 25, 75 and 0.
   */
  async getGenderStats() {
    return toShares(await this.call(() => tiktok.gender()))
  }

  async getFollowersByCountry() {
    // The values are passed on without `toShares`, and an empty answer such as null becomes
    // undefined.
    return (await this.call(() => tiktok.followersByCountry())) || undefined
  }

  async getImpressionSources(range: DateRange) {
    const shares = await this.getDistribution(range, 'impressionSources')
    // Zero shares are dropped only after the distribution has been worked out, so the remaining
    // ones keep their values and their order: 9, 0 and 91 leave 9 and 91.
    return Object.fromEntries(Object.entries(shares).filter(([, share]) => share > 0))
  }

  /** How long a video is watched on average, and how long it lasts, in seconds. */
  getAverageVideoViews(range: DateRange) {
    return this.getDistribution(range, 'averageVideoViews')
  }

  /**
   * Both distributions differ only in the metric's name. The range is formatted by the local
   * variant of the ISO 8601 helpers before it reaches the search.
   */
  private getDistribution(range: DateRange, metric: string) {
    return distributionService.getDistributionSeries(
      range,
      times => tikTokDistributionsRepository.search(times, metric),
      undefined,
      this.getApiRangeISO8601LocalFormat,
    )
  }
}

export const tiktokService = new TiktokService()
