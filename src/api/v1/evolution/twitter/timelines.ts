/*
 * Ties the metric names of Twitter to timeline paths in four groups, each built by `metricsOf`
 * over the timeline repository. Growth and interactions mix the brand's own metrics with a
 * competitor's, while followers and summary have only the brand's own. The spelling of a path is
 * part of the service's interface, odd plurals and capitals included.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

// The metrics that begin with "user" are a competitor's, named by `twcompetitorid`. Only the capital tells their
// followers from the brand's own.
class TwitterGrowthRepository extends metricsOf(EvolutionTimelineRepository, {
  followers: 'timeline/twitterFollowers',
  following: 'timeline/twFriends',
  secondLevelFollowers: 'timeline/2ndLevelFollowers',
  tweets: 'timeline/twTweets',
  userFollowers: 'timeline/TwitterFollowers',
  userFollowing: 'timeline/TwitterFollowins',
  userTweets: 'timeline/TwitterPosts',
}) {}

/**
 * Gains and losses are two separate series, and their paths carry no prefix for the network.
 */
class TwitterFollowersRepository extends metricsOf(EvolutionTimelineRepository, {
  acquired: 'timeline/follows',
  lost: 'timeline/unfollows',
}) {}

/**
 * Only likes and retweets have a competitor's counterpart here. In this group the brand's own
 * paths begin with `tw` and the competitor's with `Twitter`.
 */
class TwitterInteractionsRepository extends metricsOf(EvolutionTimelineRepository, {
  likes: 'timeline/twFavorites',
  retweets: 'timeline/twRetweets',
  replies: 'timeline/twReplies',
  mentions: 'timeline/twMentions',
  quotes: 'timeline/twQuotes',
  profileClicks: 'timeline/twProfileClicks',
  linkClicks: 'timeline/twLinkClicks',
  userLikes: 'timeline/TwitterFavorites',
  userRetweets: 'timeline/TwitterRetweets',
}) {}

class TwitterSummaryRepository extends metricsOf(EvolutionTimelineRepository, {
  engagement: 'timeline/twEngagement',
  impressions: 'timeline/twImpressions',
  interactions: 'timeline/twInteractions',
}) {}

export const twitterGrowth = new TwitterGrowthRepository()
export const twitterFollowers = new TwitterFollowersRepository()
export const twitterInteractions = new TwitterInteractionsRepository()
export const twitterSummary = new TwitterSummaryRepository()
