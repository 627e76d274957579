/*
 * Collects the figures of business profiles for the analytics pages and handles the answers to
 * reviews. The timeline handlers are fields that join a key, a way to load points and a way to
 * reduce them to one figure; building them sends nothing, and the requests follow when a handler
 * is called. Reach, clicks and actions come from the newer API, while reviews, photos and posts
 * come from the older one. Changes to an answer go through callOnce, together with a check that
 * reads the review again.
 */
import { gmb } from '@/api/v1/evolution/gmb/GoogleMyBusinessRepository'
import { photosAndVideos, posts, reviews } from '@/api/v1/evolution/gmb/timelines'
import { AnalyticsDistributionsRepository } from '@/api/v2/analytics/AnalyticsDistributionsRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { KeywordsRepository } from '@/api/v2/analytics/KeywordsRepository'
import { distributionService } from '@/services/analytics/common/distribution/DistributionService'
import { toFigure } from '@/services/analytics/common/figure'
import { olderRows } from '@/services/analytics/common/table/rows'
import { avg, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import {
  mapGmbPostRawToTableData,
  mapGmbReviewRawToGmbReview,
  mapGmbReviewRawToTableData,
} from './mappers/gmb.mappers'
import type { GmbKeyword, GmbReview } from './models'

/**
 * The handlers capture this repository while the instance at the end of the module is being
 * created, so it has to be defined before that.
 */
const googleMyBusinessTimelinesRepository = new AnalyticsTimelinesRepository('gmb')
const googleMyBusinessDistributionsRepository = new AnalyticsDistributionsRepository('gmb')
const googleBusinessProfileKeywordsRepository = new KeywordsRepository<GmbKeyword>('gbp')

/**
 * The key names the series for the caller and the metric is what the API is asked for; the two are
 * independent. The points are added up to one figure.
 */
const counted = (key: string, metric: string) =>
  series(key, newer(googleMyBusinessTimelinesRepository, metric), sum)

class GmbService extends BaseService {
  readonly logName = 'GmbService'

  readonly mapsReachTimelineHandler = counted('gmbMapsReach', 'BUSINESS_IMPRESSIONS_MAPS')
  readonly searchReachTimelineHandler = counted('gmbSearchReach', 'BUSINESS_IMPRESSIONS_SEARCH')
  /**
   * Asked for as a metric of its own; nothing here adds up the maps and search figures.
   */
  readonly totalReachTimelineHandler = counted('gmbTotalViews', 'BUSINESS_IMPRESSIONS_TOTAL')

  readonly websiteClicksTimelineHandler = counted('gmbWebsiteClicks', 'WEBSITE_CLICKS')
  readonly phoneClicksTimelineHandler = counted('gmbPhoneClicks', 'CALL_CLICKS')
  readonly drivingDirectoryClicksTimelineHandler = counted(
    'gmbDrivingDirectoryClicks',
    'BUSINESS_DIRECTION_REQUESTS',
  )
  readonly totalClicksTimelineHandler = counted('gmbTotalClicks', 'CLICKS_TOTAL')

  readonly conversationsActionsTimelineHandler = counted('gmbConversationsActions', 'BUSINESS_CONVERSATIONS')
  readonly bookingsActionsTimelineHandler = counted('gmbBookingsActions', 'BUSINESS_BOOKINGS')
  readonly foodOrdersActionsTimelineHandler = counted('gmbFoodOrdersActions', 'BUSINESS_FOOD_ORDERS')
  readonly totalActionsTimelineHandler = counted('gmbTotalActions', 'BUSINESS_ACTIONS_TOTAL')

  /**
   * Ratings are averaged because their sum means nothing: points of 4 and 5 give 4.5, not 9. The
   * other series of this class are sums.
   */
  readonly starRatingTimelineHandler = series(
    'gmbStarRating',
    older(range => reviews.starRating(range)),
    avg,
  )
  /**
   * The arrow function delays the request until a range is known and calls the method on its own
   * object, which passing the bare method would not do.
   */
  readonly totalReviewsTimelineHandler = series(
    'gmbTotalReviews',
    older(range => reviews.total(range)),
    sum,
  )
  readonly photosAndVideosTimelineHandler = series(
    'gmbPhotosAndVideos',
    older(range => photosAndVideos.photos(range)),
    sum,
  )
  readonly totalPhotosAndVideosTimelineHandler = series(
    'gmbTotalPhotosAndVideos',
    older(range => photosAndVideos.total(range)),
    sum,
  )
  readonly postsViewsTimelineHandler = series(
    'gmbPostsViews',
    older(range => posts.views(range)),
    sum,
  )
  readonly totalPostsTimelineHandler = series(
    'gmbTotalPosts',
    older(range => posts.total(range)),
    sum,
  )

  /**
   * These are functions that take a range and a time zone and give table rows. Photos and posts
   * share a mapper because their raw records have the same shape.
   */
  readonly getReviews = olderRows(days => gmb.reviews(days), mapGmbReviewRawToTableData)
  readonly getPhotosAndVideos = olderRows(days => gmb.photos(days), mapGmbPostRawToTableData)
  readonly getPosts = olderRows(days => gmb.posts(days), mapGmbPostRawToTableData)

  async getReview(id: string, brandId: number): Promise<GmbReview> {
    // An empty answer becomes an empty record, which maps to a review without an id and with
    // replied false. hasReply depends on that missing id.
    return mapGmbReviewRawToGmbReview((await this.call(() => gmb.review(id, brandId))) || {})
  }

  /** Gives a first answer, or replaces the one that is there. */
  updateReply(id: string, createdTimestamp: number | undefined, message: string, brandId: number) {
    // Sending and checking are both passed as functions, so callOnce decides when each of them
    // runs.
    const send = () => gmb.reply(id, message, createdTimestamp, brandId)
    return this.callOnce<unknown>(send, () => this.hasReply(id, brandId, message))
  }

  removeReply(id: string, createdTimestamp: number | undefined, brandId: number) {
    const send = () => gmb.removeReply(id, createdTimestamp, brandId)
    // Without a message, the check asks whether the review has no answer text left.
    return this.callOnce<unknown>(send, () => this.hasReply(id, brandId))
  }

  /** Customers may read a change whose answer was lost: only the review knows. */
  private async hasReply(reviewId: string, brandId: number, message?: string) {
    const { id, replyText } = await this.getReview(reviewId, brandId)
    // The id comes first: an unknown review has no answer text either, and would otherwise pass
    // for a completed removal. Both texts are trimmed, so 'Thanks ' as sent matches 'Thanks' as
    // read.
    return !!id && replyText?.trim() === message?.trim()
  }

  getDistributionStats(dateRange: DateRange) {
    // One request brings all sources together. The formatter is handed over for the distribution
    // service to use, whereas getKeywords applies it itself.
    return distributionService.getDistributionSeries(
      dateRange,
      times => googleMyBusinessDistributionsRepository.search(times, 'BUSINESS_IMPRESSIONS_DISTRIBUTION'),
      undefined,
      this.getApiRangeISO8601LocalFormat,
    )
  }

  /** The most frequent first. */
  async getKeywords(range: DateRange): Promise<GmbKeyword[]> {
    const times = this.getApiRangeISO8601LocalFormat(range)
    const keywords = (await this.call(() => googleBusinessProfileKeywordsRepository.search(times)))?.data
    // An empty list is a valid answer and passes; only a missing one is an error, so that callers
    // can tell a failure from a profile without keywords.
    if (!keywords) throw new Error('The answer has no list of keywords')
    // The counts become numbers before sorting, since they may come as texts. A missing count
    // sorts as 0 but stays undefined in the result: 3, none, '40' and 15 come out as 40, 15, 3 and
    // none. The sort changes the new array that map made, not the answer.
    return keywords
      .map(({ keyword, value }) => ({ keyword, value: toFigure(value) }))
      .sort((one, other) => (other.value ?? 0) - (one.value ?? 0))
  }
}

export const gmbService = new GmbService()
