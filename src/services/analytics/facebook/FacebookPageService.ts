/*
 * Brings together the page's series, its post and reel tables, the competitors, the audience
 * inherited from `AudienceService` and the paid boost. Each series pairs a source of points with a
 * way to make the card's figure, either from the points or by a request of its own. The
 * repositories and helpers above the class have to exist before the single instance at the end is
 * built, because its fields use them at that moment. The series only wrap their requests in
 * functions, which run when a handler is called.
 */
import { API_LONG_OPERATION_TIMEOUT } from '@/api/http'
import { fbPage } from '@/api/v1/evolution/facebook/FacebookPageRepository'
import {
  fbPageClicksOnPage,
  fbPageFollowers,
  fbPageGrowth,
  fbPageInteractions,
  fbPagePosts,
  fbPageReels,
} from '@/api/v1/evolution/facebook/page-timelines'
import { fbAdsAccountRepository } from '@/api/v2/advertising/FacebookAdsAccountRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { CompetitorsPostsRepository } from '@/api/v2/analytics/CompetitorsPostsRepository'
import { PostsRepository } from '@/api/v2/analytics/PostsRepository'
import { ReelsRepository } from '@/api/v2/analytics/ReelsRepository'
import { AudienceService } from '@/services/analytics/common/audience/AudienceService'
import {
  competitorOperations,
  competitorPostRows,
  COMPETITORS_LIMIT,
} from '@/services/analytics/common/competitors/operations'
import type { RowId, RowsHandler } from '@/services/analytics/common/table/models'
import { newerRows } from '@/services/analytics/common/table/rows'
import { collectOrganicVsPromotedMetric } from '@/services/analytics/common/table/table.mappers'
import { apiCall, last, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import type { DateRange } from '@/services/range/models'
import {
  mapFacebookCompetitorPostRawToTableData,
  mapFacebookCompetitorRawToTableData,
  mapFacebookPostRawToTableData,
  mapFacebookReeltRawToTableData,
} from './mappers/facebook.mappers'
import type {
  FacebookBoostParams,
  FacebookCompetitorPostRaw,
  FacebookPostRaw,
  FacebookReelRaw,
} from './models'

const fbPageTimelinesRepository = new AnalyticsTimelinesRepository('facebook')
const fbPagePostsRepository = new PostsRepository<FacebookPostRaw>('facebook')
const fbPageReelsRepository = new ReelsRepository<FacebookReelRaw>('facebook')
const facebookCompetitorsPostsRepository = new CompetitorsPostsRepository<FacebookCompetitorPostRaw>(
  'facebook',
)

/** The service may take minutes to add a page. */
const competitors = competitorOperations(
  'facebook',
  mapFacebookCompetitorRawToTableData,
  API_LONG_OPERATION_TIMEOUT,
)

/**
 * Asks with times that carry no offset, such as 2026-03-01T00:00:00. The `undefined` leaves
 * nothing fixed, so a `subject` given by the page goes out as it is.
 */
const inLocalTime = (metric: string) => newer(fbPageTimelinesRepository, metric, undefined, 'local')

class FacebookPageService extends AudienceService {
  readonly logName = 'FacebookPageService'

  /**
   * Likes and followers are standing totals: 100 on Monday and 102 on Tuesday mean 102, not 202.
   * So their cards use `last`, while amounts counted per day, such as impressions, use `sum`. The
   * request takes only the range, so a `fbcompetitorid` from the page is not sent.
   */
  readonly pageGrowthLikesTimelineHandler = series(
    'pageGrowthLikes',
    older(range => fbPageGrowth.likes(range)),
    last,
  )
  readonly pageGrowthFollowersTimelineHandler = series(
    'pageGrowthFollowers',
    older(range => fbPageGrowth.followers(range)),
    last,
  )
  readonly pageGrowthImpressionsTimelineHandler = series(
    'pageGrowthImpressions',
    older(range => fbPageGrowth.impressions(range)),
    sum,
  )
  readonly pageGrowthPageViewsTimelineHandler = series(
    'pageGrowthPageViews',
    older(range => fbPageGrowth.pageViews(range)),
    sum,
  )
  readonly pageGrowthPostsTimelineHandler = series(
    'pageGrowthPosts',
    older(range => fbPageGrowth.posts(range)),
    sum,
  )
  /**
   * Unlike the older series above, this one sends on the page's extra parameters, since `newer`
   * merges them into its request.
   */
  readonly pageGrowthReelsTimelineHandler = series(
    'pageGrowthReels',
    newer(fbPageTimelinesRepository, 'count'),
    sum,
  )
  /**
   * The fixed `subject` replaces the page's: called with `subject: 'page'`, it still asks for
   * 'account'. Without it the count would follow whatever the page sends.
   */
  readonly pageGrowthPostsAndReelsTimelineHandler = series(
    'pageGrowthPostsAndReels',
    newer(fbPageTimelinesRepository, 'postsCount', { subject: 'account' }),
    sum,
  )

  readonly acquiredFollowersTimelineHandler = series(
    'acquiredFollowers',
    older(range => fbPageFollowers.acquired(range)),
    sum,
  )
  readonly lostFollowersTimelineHandler = series(
    'lostFollowers',
    older(range => fbPageFollowers.lost(range)),
    sum,
  )

  readonly callToActionTimelineHandler = series(
    'callToAction',
    older(range => fbPageClicksOnPage.callToAction(range)),
    sum,
  )
  readonly websiteClicksTimelineHandler = series(
    'websiteClicks',
    older(range => fbPageClicksOnPage.website(range)),
    sum,
  )
  readonly pageViewsTimelineHandler = series(
    'pageViews',
    older(range => fbPageClicksOnPage.pageViews(range)),
    sum,
  )

  readonly postsInteractionsTimelineHandler = series(
    'postsInteractions',
    older(range => fbPagePosts.interactions(range)),
    sum,
  )
  /**
   * A person reached on two days is still one person, so daily reach can't be added up. The figure
   * comes from a second request over the whole range.
   */
  readonly postsReachTimelineHandler = series(
    'postsReach',
    older(range => fbPagePosts.reach(range)),
    apiCall(range => fbPagePosts.reachAggregation(range)),
  )
  readonly postsEngagementTimelineHandler = series(
    'postsEngagement',
    older(range => fbPagePosts.engagement(range)),
    apiCall(range => fbPagePosts.engagementAggregation(range)),
  )
  readonly postsImpressionsTimelineHandler = series(
    'postsImpressions',
    older(range => fbPagePosts.impressions(range)),
    sum,
  )

  readonly reactionsTimelineHandler = series(
    'reactions',
    older(range => fbPageInteractions.reactions(range)),
    sum,
  )
  readonly commentsTimelineHandler = series(
    'comments',
    older(range => fbPageInteractions.comments(range)),
    sum,
  )
  readonly sharedTimelineHandler = series(
    'shared',
    older(range => fbPageInteractions.shared(range)),
    sum,
  )
  readonly clicksTimelineHandler = series(
    'clicks',
    older(range => fbPageInteractions.clicks(range)),
    sum,
  )

  /**
   * The points come from the newer API but the figure from `fbPageReels` in the older one, so
   * either can fail without the other.
   */
  readonly reelsSummaryEngagementTimelineHandler = series(
    'reelsSummaryEngagement',
    inLocalTime('engagement'),
    apiCall(range => fbPageReels.engagementAggregation(range)),
  )
  readonly reelsSummaryInteractionsTimelineHandler = series(
    'reelsSummaryInteractions',
    inLocalTime('interactions'),
    sum,
  )
  readonly reelsSummaryReachTimelineHandler = series(
    'reelsSummaryReach',
    inLocalTime('post_impressions_unique'),
    apiCall(range => fbPageReels.reachAggregation(range)),
  )
  readonly reelsSummaryVideoViewsTimelineHandler = series(
    'reelsSummaryVideoViews',
    inLocalTime('blue_reels_play_count'),
    sum,
  )
  readonly postsAndReelsInteractionsTimelineHandler = series(
    'postsAndReelsInteractions',
    inLocalTime('postsInteractions'),
    sum,
  )
  readonly reelsInteractionsLikesTimelineHandler = series(
    'reelsInteractionsLikes',
    inLocalTime('post_video_likes_by_reaction_type'),
    sum,
  )
  readonly reelsInteractionsActionsTimelineHandler = series(
    'reelsInteractionsReach',
    inLocalTime('post_video_social_actions'),
    sum,
  )
  readonly reelsInteractionsSavedTimelineHandler = series(
    'reelsInteractionsEngagement',
    inLocalTime('saved'),
    sum,
  )

  /**
   * From here to `competitorShared` the request takes `extra` as well, because that is where the
   * page names the competitor, for example `fbcompetitorid: 7`. A request shortened to take only
   * the range would still compile, but lose the competitor.
   */
  readonly competitorPageGrowthLikesTimelineHandler = series(
    'competitorPageGrowthLikes',
    older((range, extra) => fbPageGrowth.userFollowers(range, extra)),
    last,
  )
  readonly competitorPageGrowthPostsTimelineHandler = series(
    'competitorPageGrowthPosts',
    older((range, extra) => fbPageGrowth.userPosts(range, extra)),
    sum,
  )
  readonly competitorReactionsTimelineHandler = series(
    'competitorReactions',
    older((range, extra) => fbPageInteractions.userReactions(range, extra)),
    sum,
  )
  readonly competitorCommentsTimelineHandler = series(
    'competitorComments',
    older((range, extra) => fbPageInteractions.userComments(range, extra)),
    sum,
  )
  readonly competitorSharedTimelineHandler = series(
    'competitorShared',
    older((range, extra) => fbPageInteractions.userShared(range, extra)),
    sum,
  )

  readonly getPosts = newerRows(
    (times, timezone, extra) => fbPagePostsRepository.search(times, timezone, extra),
    mapFacebookPostRawToTableData,
  )
  readonly getReels = newerRows(
    (times, timezone, extra) => fbPageReelsRepository.search(times, timezone, extra),
    mapFacebookReeltRawToTableData,
  )
  readonly getCompetitorsPosts = competitorPostRows('facebook', mapFacebookCompetitorPostRawToTableData)

  /**
   * The four are assigned as plain values, so an operation written as a method that reads `this`
   * would see this service and not `competitors`.
   */
  readonly getCompetitors = competitors.getCompetitors
  readonly addCompetitor = competitors.addCompetitor
  readonly updateCompetitor = competitors.updateCompetitor
  readonly removeCompetitor = competitors.removeCompetitor

  /**
   * A method and not a field, because the id differs from call to call: it is bound into a fresh
   * handler, which runs at once with the remaining arguments. These are typed after `RowsHandler`,
   * so the two signatures stay in step.
   */
  getCompetitorPosts(id: RowId, ...query: Parameters<RowsHandler>) {
    return newerRows(
      (times, timezone, extra) =>
        facebookCompetitorsPostsRepository.competitorSearch(id, times, COMPETITORS_LIMIT, timezone, extra),
      mapFacebookCompetitorPostRawToTableData,
    )(...query)
  }

  /**
   * Works on the mapped rows of `getPosts`, whose mapper keeps organic and promoted impressions
   * apart. No extra parameters are passed, so a filter on the page's table doesn't carry over.
   */
  async getImpressionsStats(range: DateRange, timezone: string) {
    return collectOrganicVsPromotedMetric(await this.getPosts(range, timezone), 'impressions')
  }

  /**
   * Gives undefined when the call yields nothing or the answer has no currency, so the caller has
   * to cope with a missing one.
   */
  async getCurrency(facebookAdsId: string, brandId: number) {
    return (await this.call(() => fbAdsAccountRepository.find(facebookAdsId, brandId)))?.data?.currency
  }

  /** Spends the brand's money. A failure is passed on as it came, and only a refusal says that nothing was spent. */
  async boost(params: FacebookBoostParams, brandId: number): Promise<void> {
    // Called directly and not through `this.call`, so a rejection reaches the caller untouched.
    // After a timeout the money may or may not be spent, and a blind repeat could spend it twice.
    await fbPage.boost(params, brandId)
  }
}

export const facebookPageService = new FacebookPageService(fbPage)
