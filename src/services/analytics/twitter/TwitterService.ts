import {
  twitterFollowers,
  twitterGrowth,
  twitterInteractions,
  twitterSummary,
} from '@/api/v1/evolution/twitter/timelines'
import { twitter } from '@/api/v1/evolution/twitter/TwitterRepository'
import { competitorOperations, competitorPostRows } from '@/services/analytics/common/competitors/operations'
import { olderRows } from '@/services/analytics/common/table/rows'
import { collectOrganicVsPromotedMetric } from '@/services/analytics/common/table/table.mappers'
import { addAggregationToTrend, last, ratio, sum } from '@/services/analytics/common/timeline/aggregations'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import {
  mapCompetitorTweetRawToTableData,
  mapTweetRawToTableData,
  mapTwitterCompetitorRawToTableData,
  mapTwitterCompetitorTweetRawToTableData,
  mapTwitterEventRawArrayToTwitterUserArray,
} from './mappers/twitter.mappers'
import type { TwitterEventKind } from './models'

const competitors = competitorOperations('twitter', mapTwitterCompetitorRawToTableData)

class TwitterService extends BaseService {
  readonly logName = 'TwitterService'

  readonly growthFollowersTimelineHandler = series(
    'twitterGrowthFollowers',
    older(range => twitterGrowth.followers(range)),
    last,
  )
  readonly growthFollowingTimelineHandler = series(
    'twitterGrowthFollowing',
    older(range => twitterGrowth.following(range)),
    last,
  )
  readonly growthSecondLevelFollowersTimelineHandler = series(
    'twitterGrowthSecondLevelFollowers',
    older(range => twitterGrowth.secondLevelFollowers(range)),
    last,
  )
  readonly growthTweetsTimelineHandler = series(
    'twitterGrowthTweets',
    older(range => twitterGrowth.tweets(range)),
    sum,
  )

  readonly lostFollowersTimelineHandler = series(
    'twitterLostFollowers',
    older(range => twitterFollowers.lost(range)),
    sum,
  )
  /** Its figure is the lost followers plus the change in followers, so its page needs both of those series. */
  readonly acquiredFollowersTimelineHandler = series(
    'twitterAcquiredFollowers',
    older(range => twitterFollowers.acquired(range)),
    undefined,
    { third: addAggregationToTrend('twitterLostFollowers', 'twitterGrowthFollowers') },
  )

  readonly summaryInteractionsTimelineHandler = series(
    'twitterSummaryInteractions',
    older(range => twitterSummary.interactions(range)),
    sum,
  )
  readonly summaryImpressionsTimelineHandler = series(
    'twitterSummaryImpressions',
    older(range => twitterSummary.impressions(range)),
    sum,
  )
  readonly summaryEngagementTimelineHandler = series(
    'twitterSummaryEngagement',
    older(range => twitterSummary.engagement(range)),
    undefined,
    { second: ratio('twitterSummaryInteractions', 'twitterSummaryImpressions', 1000) },
  )

  readonly likesTimelineHandler = series(
    'twitterLikes',
    older(range => twitterInteractions.likes(range)),
    sum,
  )
  readonly retweetsTimelineHandler = series(
    'twitterRetweets',
    older(range => twitterInteractions.retweets(range)),
    sum,
  )
  readonly repliesTimelineHandler = series(
    'twitterReplies',
    older(range => twitterInteractions.replies(range)),
    sum,
  )
  readonly quotesTimelineHandler = series(
    'twitterQuotes',
    older(range => twitterInteractions.quotes(range)),
    sum,
  )
  readonly profileClicksTimelineHandler = series(
    'twitterProfileClicks',
    older(range => twitterInteractions.profileClicks(range)),
    sum,
  )
  readonly linkClicksTimelineHandler = series(
    'twitterLinkClicks',
    older(range => twitterInteractions.linkClicks(range)),
    sum,
  )

  readonly mentionsMentionsTimelineHandler = series(
    'twitterMentionsMentions',
    older(range => twitterInteractions.mentions(range)),
    sum,
  )
  readonly mentionsTweetsTimelineHandler = series(
    'twitterMentionsTweets',
    older(range => twitterGrowth.tweets(range)),
    sum,
  )

  readonly competitorGrowthFollowersTimelineHandler = series(
    'twitterCompetitorGrowthLFollowers',
    older((range, extra) => twitterGrowth.userFollowers(range, extra)),
    last,
  )
  readonly competitorGrowthFollowingTimelineHandler = series(
    'twitterCompetitorGrowthFollowing',
    older((range, extra) => twitterGrowth.userFollowing(range, extra)),
    last,
  )
  readonly competitorGrowthTweetsTimelineHandler = series(
    'twitterCompetitorGrowthTweets',
    older((range, extra) => twitterGrowth.userTweets(range, extra)),
    sum,
  )
  readonly competitorLikesTimelineHandler = series(
    'twitterCompetitorLikes',
    older((range, extra) => twitterInteractions.userLikes(range, extra)),
    sum,
  )
  readonly competitorRetweetsTimelineHandler = series(
    'twitterCompetitorRetweets',
    older((range, extra) => twitterInteractions.userRetweets(range, extra)),
    sum,
  )

  readonly getTweets = olderRows(days => twitter.tweets(days), mapTweetRawToTableData)

  readonly getCompetitors = competitors.getCompetitors
  readonly addCompetitor = competitors.addCompetitor
  readonly updateCompetitor = competitors.updateCompetitor
  readonly removeCompetitor = competitors.removeCompetitor
  /** Those of all competitors. */
  readonly getCompetitorsTweets = competitorPostRows('twitter', mapTwitterCompetitorTweetRawToTableData)
  /** Those of the one that the filter names. */
  readonly getCompetitorPosts = olderRows(
    (days, extra) => twitter.competitorTweets({ ...days, ...extra }),
    mapCompetitorTweetRawToTableData,
  )

  async getTypesStats(range: DateRange) {
    return (await this.call(() => twitter.tweetTypes(this.getApiRangeDateFormat(range)))) || undefined
  }

  async getImpressionsStats(range: DateRange, timezone: string) {
    return collectOrganicVsPromotedMetric(await this.getTweets(range, timezone), 'impressions')
  }

  /** One page of those who came or left. A short page needn't be the last: events without a handle are dropped. */
  async getTwitterUsers(kind: TwitterEventKind, range: DateRange, page: number) {
    const events = await this.call(() => twitter.events(kind, this.getApiRangeDateFormat(range), page))
    return mapTwitterEventRawArrayToTwitterUserArray(events || [])
  }

  /** `isMade` is asked where the answer is lost. */
  userFollow(userId: string, screenName: string, brandId: number, isMade = async () => false) {
    return this.callOnce<unknown>(() => twitter.follow(userId, screenName, brandId), isMade)
  }

  userUnfollow(userId: string, screenName: string, brandId: number, isMade = async () => false) {
    return this.callOnce<unknown>(() => twitter.unfollow(userId, screenName, brandId), isMade)
  }
}

export const twitterService = new TwitterService()
