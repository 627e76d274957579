/*
 * Supplies the YouTube pages with timelines, video rows, revenue, competitors and audience
 * figures. A timeline joins a key, a loader and an aggregation: `older` wraps the calls of the
 * growth and subscriber repositories, `newer` those of the v2 timelines. Video rows come from one
 * search and differ only in their mapper. The competitor operations are made once for the network
 * and handed on as fields, while the audience methods make their requests through `call`.
 */
import { youtubeGrowth, youtubeSubscribers } from '@/api/v1/evolution/youtube/timelines'
import { youtube } from '@/api/v1/evolution/youtube/YoutubeRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { PostsRepository } from '@/api/v2/analytics/PostsRepository'
import { largestFirst } from '@/services/analytics/common/audience/AudienceService'
import { competitorOperations, competitorPostRows } from '@/services/analytics/common/competitors/operations'
import type { RowMapper, RowsHandler } from '@/services/analytics/common/table/models'
import { newerRows, olderRows } from '@/services/analytics/common/table/rows'
import { last, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import {
  mapTrafficSourceRawArrayToTrafficSourceArray,
  mapYoutubeCompetitorRawToTableData,
  mapYoutubeCompetitorVideoRawToTableData,
  mapYouTubeGlobalVideoRawToTableData,
  mapYouTubeVideoRawToTableData,
  mapYouTubeVideoRawToVideoRevenue,
} from './mappers/youtube.mappers'
import type { YouTubeVideoRaw } from './models'

const youTubeTimelinesRepository = new AnalyticsTimelinesRepository('youtube')
const youtubePostsRepository = new PostsRepository<YouTubeVideoRaw>('youtube')

// A page's `postsType` says which videos these two count: those published in the range, or all.
const videosMetric = (metric: string) => newer(youTubeTimelinesRepository, metric)
/**
 * Ties a mapper to the search for the brand's videos. The time zone and the page's extra
 * parameters go through unchanged, so `postsType` works for plain and for revenue rows alike.
 */
const videoRows = (mapper: RowMapper<YouTubeVideoRaw>) =>
  newerRows((times, timezone, extra) => youtubePostsRepository.search(times, timezone, extra), mapper)

const revenueRows = videoRows(mapYouTubeVideoRawToVideoRevenue)
const competitors = competitorOperations('youtube', mapYoutubeCompetitorRawToTableData)

class YouTubeService extends BaseService {
  readonly logName = 'YouTubeService'

  /**
   * Each point is the number of subscribers at that time, so the last one is the figure; a sum
   * would count the same people once per point.
   */
  readonly growthSubscribersTimelineHandler = series(
    'youtubeGrowthSubscribers',
    older(range => youtubeGrowth.subscribers(range)),
    last,
  )
  readonly growthVideoViewsTimelineHandler = series(
    'youtubeGrowthVideoViews',
    older(range => youtubeGrowth.videoViews(range)),
    sum,
  )
  readonly growthRevenueTimelineHandler = series(
    'youtubeGrowthRevenue',
    older(range => youtubeGrowth.revenue(range)),
    sum,
  )
  /**
   * Here the points are videos newly published, so their sum is the number published in the range.
   * `extra` is passed on to the request.
   */
  readonly growthVideosTimelineHandler = series(
    'youtubeGrowthVideos',
    older((range, extra) => youtubeGrowth.videos(range, extra)),
    sum,
  )
  /**
   * Gained and lost subscribers are amounts per point, so unlike the number of subscribers they
   * are added up.
   */
  readonly gainedSubscribersTimelineHandler = series(
    'youtubeGainedSubscribers',
    older(range => youtubeSubscribers.gained(range)),
    sum,
  )
  readonly lostSubscribersTimelineHandler = series(
    'youtubeLostSubscribers',
    older(range => youtubeSubscribers.lost(range)),
    sum,
  )

  // For the brand summary.
  readonly interactionsTimelineHandler = series(
    'youtubeInteractions',
    range => videosMetric('interactions')(range),
    sum,
  )
  /**
   * Loads the same points as growthVideoViewsTimelineHandler, under a key of its own.
   */
  readonly viewsTimelineHandler = series(
    'youtubeViews',
    older(range => youtubeGrowth.videoViews(range)),
    sum,
  )

  /**
   * These five hand the page's `extra` to the loader, so their figures follow `postsType`. The
   * interactions above pass the range alone and stay the same whatever the page has chosen.
   */
  readonly youtubeViewsTimelineHandler = series('views', videosMetric('views'), sum)
  readonly youtubeLikesTimelineHandler = series('likes', videosMetric('likes'), sum)
  readonly youtubeDislikesTimelineHandler = series('dislikes', videosMetric('dislikes'), sum)
  readonly youtubeCommentsTimelineHandler = series('comments', videosMetric('comments'), sum)
  readonly youtubeSharesTimelineHandler = series('shares', videosMetric('shares'), sum)

  /**
   * The competitor comes in `extra`, for example as { ytcompetitorid: id }. Without it the request
   * would be the same as the one for the brand's own subscribers.
   */
  readonly competitorGrowthSubscribersTimelineHandler = series(
    'youtubeCompetitorGrowthSubscribers',
    older((range, extra) => youtubeGrowth.subscribers(range, extra)),
    last,
  )
  /**
   * A running total of views, so the last point is the figure, whereas the brand's video views are
   * summed.
   */
  readonly competitorGrowthTotalVideoViewsTimelineHandler = series(
    'youtubeCompetitorGrowthTotalVideoViews',
    older((range, extra) => youtubeGrowth.totalVideoViews(range, extra)),
    last,
  )
  readonly competitorGrowthVideosTimelineHandler = series(
    'youtubeCompetitorGrowthVideos',
    older((range, extra) => youtubeGrowth.videos(range, extra)),
    sum,
  )

  readonly getYouTubeVideos = videoRows(mapYouTubeVideoRawToTableData)
  /**
   * Filters after the mapping, on the flag that the mapper leaves in `metrics`. Rows where it is
   * false or missing are dropped, while a video that has the flag but lacks a part of its revenue
   * stays.
   */
  readonly getVideosWithPeriodRevenue: RowsHandler = async (...asked) =>
    (await revenueRows(...asked)).filter(row => row.metrics.hasRevenueData === true)

  readonly getCompetitors = competitors.getCompetitors
  readonly addCompetitor = competitors.addCompetitor
  readonly updateCompetitor = competitors.updateCompetitor
  readonly removeCompetitor = competitors.removeCompetitor
  /** Those of all competitors. */
  readonly getCompetitorsVideos = competitorPostRows('youtube', mapYoutubeCompetitorVideoRawToTableData)
  /** Those of the one that the filter names. */
  readonly getCompetitorVideos = olderRows(
    (days, extra) => youtube.videos({ ...days, ...extra }),
    mapYouTubeGlobalVideoRawToTableData,
  )

  // Unlike Facebook's and Instagram's, ages and genders come as percentages.
  async getAgeStats() {
    // An empty answer, be it null or '', becomes undefined, so the caller has one case of "no
    // data" to handle.
    return (await this.call(() => youtube.age())) || undefined
  }

  async getGenderStats() {
    return (await this.call(() => youtube.gender())) || undefined
  }

  /**
   * The answer goes to `largestFirst` as it comes, without a check for an empty one here.
   */
  async getViewersByCountry() {
    return largestFirst(await this.call(() => youtube.followersByCountry()))
  }

  /**
   * The mapper works out the shares and the order: { A: 30, B: 10, C: 160 } becomes C with 80
   * percent, A with 15 and B with 5. An answer of null ends as an empty list.
   */
  async getTrafficSources() {
    return mapTrafficSourceRawArrayToTrafficSourceArray(await this.call(() => youtube.traffic()))
  }
}

export const youtubeService = new YouTubeService()
