/*
 * Ties Instagram metrics to a loader and a rule for their single figure, and lists to a call and a
 * row mapper. A timeline loads either through `older`, from a call of its own, or through `newer`,
 * from the shared timelines repository by metric name; `series` joins that loader with a key and
 * an aggregation. The figure is worked out from the points by `sum`, `avg` or `last`, or fetched
 * by `apiCall` with a second request. Lists turn raw answers into table rows, and the two
 * impression stats at the end are computed from those rows, not from further endpoints.
 */
import { instagram } from '@/api/v1/evolution/instagram/InstagramRepository'
import {
  instagramFollowers,
  instagramGrowth,
  instagramInteractions,
  instagramPosts,
  instagramProfile,
  instagramStories,
} from '@/api/v1/evolution/instagram/timelines'
import { AnalyticsAggregationsRepository } from '@/api/v2/analytics/AnalyticsAggregationsRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { ReelsRepository } from '@/api/v2/analytics/ReelsRepository'
import { AudienceService } from '@/services/analytics/common/audience/AudienceService'
import { competitorOperations, competitorPostRows } from '@/services/analytics/common/competitors/operations'
import { newerRows, olderRows } from '@/services/analytics/common/table/rows'
import { collectOrganicVsPromotedMetric } from '@/services/analytics/common/table/table.mappers'
import { apiCall, avg, last, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import type { DateRange } from '@/services/range/models'
import {
  mapInstagramCompetitorPostRawToTableData,
  mapInstagramCompetitorRawToTableData,
  mapInstagramHashtagRawToTableData,
  mapInstagramPostRawToTableData,
  mapInstagramReelRawToTableData,
  mapInstagramStoryRawToTableData,
} from './mappers/instagram.mappers'
import type { InstagramReelRaw } from './models'

const instagramTimelinesRepository = new AnalyticsTimelinesRepository('instagram')
const instagramAggregationsRepository = new AnalyticsAggregationsRepository('instagram')
const instagramReelsRepository = new ReelsRepository<InstagramReelRaw>('instagram')

/**
 * The subject is fixed here so that a handler gives only the metric's name. The same name under
 * another subject is another figure: `engagement` for reels is not that of the account.
 */
const accountMetric = (metric: string) => newer(instagramTimelinesRepository, metric, { subject: 'account' })
const reelsMetric = (metric: string) => newer(instagramTimelinesRepository, metric, { subject: 'reels' })
/**
 * These metrics are requested without a subject, unlike the account and reels ones.
 */
const clicksMetric = (metric: string) => newer(instagramTimelinesRepository, metric)
/**
 * Fetches one figure for the whole range instead of deriving it from the points of the line. It
 * suits metrics whose daily values can't be added up. The answer wraps the number in `data`, which
 * the second callback takes out.
 */
const reelsFigure = (metric: string) =>
  apiCall(
    range => instagramAggregationsRepository.search(range.toIso8601(), metric, { subject: 'reels' }),
    (_key, { data }) => data,
  )

/**
 * Built once, before the class is instantiated below, because the instance's fields copy its
 * operations while they are being initialised.
 */
const competitors = competitorOperations('instagram', mapInstagramCompetitorRawToTableData)

class InstagramService extends AudienceService {
  readonly logName = 'InstagramService'

  /**
   * A follower count is a level, not a gain, so the figure is the `last` one. With 100 on one day
   * and 105 on the next, adding them up would count the same people twice.
   */
  readonly growthFollowersTimelineHandler = series(
    'instagramGrowthFollowers',
    older(range => instagramGrowth.followers(range)),
    last,
  )
  readonly growthFollowingTimelineHandler = series(
    'instragramGrowthFollowing',
    older(range => instagramGrowth.following(range)),
    last,
  )
  readonly growthPostsTimelineHandler = series('instragramGrowthPosts', accountMetric('postsCount'), sum)
  readonly growthReelsTimelineHandler = series(
    'growthReels',
    older(range => instagramGrowth.reels(range)),
    sum,
  )
  /**
   * These are gains per day, so they do add up: 5 new followers and then 3 make 8. Compare the
   * follower level above, which takes `last`.
   */
  readonly newFollowersTimelineHandler = series(
    'instagramNewFollowers',
    older(range => instagramFollowers.newFollowers(range)),
    sum,
  )

  readonly impressionsTimelineHandler = series(
    'instagramImpressions',
    older(range => instagramProfile.impressions(range)),
    sum,
  )
  /**
   * Reach counts people, and the same person can be reached on several days. Daily values of 100
   * and 120 therefore give an average of 110, where a sum of 220 could count people twice.
   */
  readonly reachTimelineHandler = series(
    'instagramReach',
    older(range => instagramProfile.reach(range)),
    avg,
  )
  readonly profileViewsTimelineHandler = series(
    'instagramProfileViews',
    older(range => instagramProfile.profileViews(range)),
    sum,
  )
  readonly websiteClicksTimelineHandler = series(
    'instagramWebsiteClicks',
    older(range => instagramProfile.websiteClicks(range)),
    sum,
  )

  readonly directionsClicksTimelineHandler = series(
    'directionsClicks',
    clicksMetric('get_directions_clicks'),
    sum,
  )
  readonly callClicksTimelineHandler = series('callClicks', clicksMetric('phone_call_clicks'), sum)
  readonly emailContactsTimelineHandler = series('emailContacts', clicksMetric('email_contacts'), sum)
  readonly messageClicksTimelineHandler = series('messageClicks', clicksMetric('text_message_clicks'), sum)
  /**
   * The total is a metric of its own, `clicks_total`; it isn't added up from the four click
   * handlers above.
   */
  readonly totalClicksTimelineHandler = series('totalClicks', clicksMetric('clicks_total'), sum)

  /**
   * Engagement is a rate, and days with few posts must not weigh as much as busy ones. The figure
   * therefore comes from a separate aggregation request over the same range, while the line shows
   * the daily values.
   */
  readonly summaryEngagementTimelineHandler = series(
    'instagramSummaryEngagement',
    older(range => instagramPosts.engagement(range)),
    apiCall(range => instagramPosts.engagementAggregation(range)),
  )
  readonly summaryInteractionsTimelineHandler = series(
    'instagramSummaryInteractions',
    accountMetric('postsInteractions'),
    sum,
  )
  /**
   * Reach over a range can't be had by adding up daily reaches, so the figure is requested
   * ready-made. This differs from the profile's reach above, which averages its points.
   */
  readonly summaryReachTimelineHandler = series(
    'instagramSummaryReach',
    older(range => instagramPosts.reach(range)),
    apiCall(range => instagramPosts.reachAggregation(range)),
  )
  /**
   * Impressions count showings, not people, so the days can simply be added.
   */
  readonly summaryImpressionsTimelineHandler = series(
    'instagramSummaryImpressions',
    older(range => instagramPosts.impressions(range)),
    sum,
  )

  readonly interactionsLikesTimelineHandler = series(
    'instagramInteractionsLikes',
    older(range => instagramInteractions.likes(range)),
    sum,
  )
  readonly interactionsCommentsTimelineHandler = series(
    'instagramInteractionsReach',
    older(range => instagramInteractions.comments(range)),
    sum,
  )
  readonly interactionsSavedTimelineHandler = series(
    'instagramInteractionsEngagement',
    older(range => instagramInteractions.saved(range)),
    sum,
  )

  /**
   * The line and the figure are two requests for the same metric name, one to the timelines and
   * one to the aggregations repository. Change both names together, or the card would show a
   * figure that doesn't belong to its line.
   */
  readonly reelsSummaryEngagementTimelineHandler = series(
    'reelsSummaryEngagement',
    reelsMetric('engagement'),
    reelsFigure('engagement'),
  )
  readonly reelsSummaryInteractionsTimelineHandler = series(
    'reelsSummaryInteractions',
    reelsMetric('interactions'),
    sum,
  )
  readonly reelsSummaryReachTimelineHandler = series(
    'reelsSummaryReach',
    reelsMetric('reach'),
    reelsFigure('reach'),
  )
  readonly reelsSummaryVideoViewsTimelineHandler = series(
    'reelsSummaryVideoViews',
    reelsMetric('videoviews'),
    sum,
  )
  readonly reelsInteractionsLikesTimelineHandler = series('reelsInteractionsLikes', reelsMetric('likes'), sum)
  readonly reelsInteractionsCommentsTimelineHandler = series(
    'reelsInteractionsReach',
    reelsMetric('comments'),
    sum,
  )
  readonly reelsInteractionsSavedTimelineHandler = series(
    'reelsInteractionsEngagement',
    reelsMetric('saved'),
    sum,
  )
  readonly reelsInteractionsSharesTimelineHandler = series(
    'reelsInteractionsShares',
    reelsMetric('shares'),
    sum,
  )

  readonly storiesImpressionsTimelineHandler = series(
    'instagramStoriesImpressions',
    older(range => instagramStories.impressions(range)),
    sum,
  )
  /**
   * As with posts, the reach of the whole range is requested and not summed from the days.
   */
  readonly storiesReachTimelineHandler = series(
    'instagramStoriesReach',
    older(range => instagramStories.reach(range)),
    apiCall(range => instagramStories.reachAggregation(range)),
  )
  readonly storiesTimelineHandler = series(
    'instagramStories',
    older(range => instagramStories.stories(range)),
    sum,
  )

  /**
   * The competitor handlers hand `extra` on to the call, since it carries the filter that tells
   * which competitor is meant. The handlers for the own account leave it out.
   */
  readonly competitorGrowthFollowersTimelineHandler = series(
    'instagramCompetitorGrowthFollowers',
    older((range, extra) => instagramGrowth.userFollowers(range, extra)),
    last,
  )
  readonly competitorGrowthPostsTimelineHandler = series(
    'instagramCompetitorGrowthPosts',
    older((range, extra) => instagramGrowth.userPosts(range, extra)),
    sum,
  )
  readonly competitorGrowthReelsTimelineHandler = series(
    'instagramCompetitorGrowthReels',
    older((range, extra) => instagramGrowth.userReels(range, extra)),
    sum,
  )
  /**
   * Both callbacks must pass `extra`. The aggregation is the same method that the own summary
   * uses, so without the filter the figure would be requested just as for the own account, beside
   * a competitor's line.
   */
  readonly competitorEngagementTimelineHandler = series(
    'instagramCompetitorEngagement',
    older((range, extra) => instagramInteractions.userEngagement(range, extra)),
    apiCall((range, extra) => instagramPosts.engagementAggregation(range, extra)),
  )
  readonly competitorLikesTimelineHandler = series(
    'instagramCompetitorLikes',
    older((range, extra) => instagramInteractions.userLikes(range, extra)),
    sum,
  )
  readonly competitorCommentsTimelineHandler = series(
    'instagramCompetitorComments',
    older((range, extra) => instagramInteractions.userComments(range, extra)),
    sum,
  )

  readonly getPosts = olderRows(days => instagram.posts(days), mapInstagramPostRawToTableData)
  readonly getStories = olderRows(days => instagram.stories(days), mapInstagramStoryRawToTableData)
  readonly getHashtags = olderRows(days => instagram.hashtags(days), mapInstagramHashtagRawToTableData)
  /**
   * Reels come from the newer repository, which takes times and a timezone, where the older lists
   * take plain days.
   */
  readonly getReels = newerRows(
    (times, timezone, extra) => instagramReelsRepository.search(times, timezone, extra),
    mapInstagramReelRawToTableData,
  )

  /**
   * The competitor operations are shared between networks; they are exposed here unchanged,
   * already bound to Instagram and its row mapper.
   */
  readonly getCompetitors = competitors.getCompetitors
  readonly addCompetitor = competitors.addCompetitor
  readonly updateCompetitor = competitors.updateCompetitor
  readonly removeCompetitor = competitors.removeCompetitor
  /** Those of all competitors. */
  readonly getCompetitorsPosts = competitorPostRows(
    'instagram',
    mapInstagramCompetitorPostRawToTableData,
    'publications',
  )
  /** Those of the one that the filter names. */
  readonly getCompetitorPosts = olderRows(
    (days, extra) => instagram.competitor({ ...days, ...extra }),
    mapInstagramPostRawToTableData,
  )
  /**
   * The same call as for the own hashtags, narrowed by `extra`. It is spread after the days, so a
   * key of the same name in it would win.
   */
  readonly getCompetitorsHashtags = olderRows(
    (days, extra) => instagram.hashtags({ ...days, ...extra }),
    mapInstagramHashtagRawToTableData,
  )

  /**
   * Works on the mapped rows because the mapper has already put organic and paid impressions under
   * the same name, in two separate groups.
   */
  async getImpressionsStats(range: DateRange, timezone: string) {
    return collectOrganicVsPromotedMetric(await this.getPosts(range, timezone), 'impressions')
  }

  /** Unlike a post, a reel has its paid views as a metric of their own. */
  async getReelsImpressionsStats(range: DateRange, timezone: string) {
    // Goes through the mapped rows, where the mapper leaves both view counts side by side in
    // `metrics`.
    const reels = await this.getReels(range, timezone)
    // A reel without the metric counts as 0. Paid views of 40 on one reel and none on another give
    // 40, and an empty list gives 0 for both totals.
    const total = (key: string) => reels.reduce((views, { metrics }) => views + Number(metrics[key] ?? 0), 0)
    return { organic: total('videoViews'), promoted: total('videoViewsPaid') }
  }
}

/**
 * The one shared instance. The Instagram repository goes to the constructor, which the class
 * inherits from `AudienceService`.
 */
export const instagramService = new InstagramService(instagram)
