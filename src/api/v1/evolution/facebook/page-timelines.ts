/*
 * Groups the timelines of Facebook pages by subject, one class and one shared instance for each.
 * `metricsOf` turns every key into a method that takes a range and asks for the path below
 * `api/stats/`. Classes built on the first one share its `posts`.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

// The methods that begin with "user" tell of the competitor that the extra parameters name.

class FacebookPageEvolutionRepository extends metricsOf(EvolutionTimelineRepository, {
  posts: 'timeline/fbPosts',
}) {}

/**
 * `posts` and `userPosts` read different paths, 'timeline/fbPosts' and 'timeline/facebookPost',
 * which can't stand in for each other.
 */
class FacebookPageGrowthRepository extends metricsOf(FacebookPageEvolutionRepository, {
  likes: 'timeline/facebookLikes',
  followers: 'timeline/fbFollowers',
  impressions: 'timeline/pageImpressions',
  pageViews: 'timeline/pageViews',
  userFollowers: 'timeline/facebookfollowers',
  userPosts: 'timeline/facebookPost',
}) {}

class FacebookPageFollowersRepository extends metricsOf(FacebookPageEvolutionRepository, {
  acquired: 'timeline/fbFollows',
  lost: 'timeline/fbUnfollows',
}) {}

/**
 * Built on the plain base, so it has no `posts`.
 */
class FacebookPageClicksOnPageRepository extends metricsOf(EvolutionTimelineRepository, {
  callToAction: 'timeline/ctaClicks',
  website: 'timeline/page_website_clicks_logged_in_unique',
  pageViews: 'timeline/pageViews',
}) {}

/**
 * The singular 'aggregation/' matters to the types: it yields one number or an empty text, where
 * 'aggregations/' would yield a record. `impressions` isn't the path of the same name in the
 * growth class.
 */
class FacebookPagePostsRepository extends metricsOf(FacebookPageEvolutionRepository, {
  engagement: 'timeline/fbDailyEngagement',
  engagementAggregation: 'aggregation/fbDailyEngagement',
  interactions: 'timeline/fbDailyInteractions',
  reach: 'timeline/dailyImpressionsUnique',
  reachAggregation: 'aggregation/dailyImpressionsUnique',
  impressions: 'timeline/dailyImpressions',
}) {}

class FacebookPageInteractionsRepository extends metricsOf(FacebookPageEvolutionRepository, {
  reactions: 'timeline/dailyReactions',
  comments: 'timeline/fbComments',
  shared: 'timeline/dailyShares',
  clicks: 'timeline/dailyClicks',
  userReactions: 'timeline/facebookReactions',
  userComments: 'timeline/facebookComments',
  userShared: 'timeline/facebookShares',
}) {}

/**
 * Besides the inherited `posts` it has single figures only, no timelines.
 */
class FacebookPageReelsRepository extends metricsOf(FacebookPageEvolutionRepository, {
  engagementAggregation: 'aggregation/fbReelsEngagement',
  reachAggregation: 'aggregation/fbReelsReach',
}) {}

/**
 * Call the methods on these instances: they reach `getWithRange` through `this`, which a detached
 * method would lose.
 */
export const fbPageGrowth = new FacebookPageGrowthRepository()
export const fbPageFollowers = new FacebookPageFollowersRepository()
export const fbPageClicksOnPage = new FacebookPageClicksOnPageRepository()
export const fbPagePosts = new FacebookPagePostsRepository()
export const fbPageInteractions = new FacebookPageInteractionsRepository()
export const fbPageReels = new FacebookPageReelsRepository()
