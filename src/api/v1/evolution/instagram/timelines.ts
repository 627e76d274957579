/*
 * Ties metric names to the service's paths, one class for each group of Instagram metrics.
 * `metricsOf` takes a base class and a table and gives back a class to extend, so most bodies stay
 * empty. The growth, profile, interactions and posts groups build on the first class and carry its
 * post and reel metrics too, while stories and followers start from the plain timeline repository.
 * Only the follower change needs a method of its own, because it alters the range it asks for.
 */
import { format, subDays } from 'date-fns'
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'
import type { WrappedRange } from '@/services/BaseService'

// The metrics that begin with "user" are a competitor's, named by `igcompetitorid`.
class InstagramEvolutionRepository extends metricsOf(EvolutionTimelineRepository, {
  posts: 'timeline/igPosts',
  reels: 'timeline/igReels',
  userPosts: 'timeline/postNumber',
  userReels: 'timeline/reels.postNumber',
}) {}

class InstagramGrowthRepository extends metricsOf(InstagramEvolutionRepository, {
  followers: 'timeline/igFollowers',
  following: 'timeline/igFollowing',
  userFollowers: 'timeline/followers',
}) {}

class InstagramProfileRepository extends metricsOf(InstagramEvolutionRepository, {
  impressions: 'timeline/igimpressions',
  reach: 'timeline/igreach',
  profileViews: 'timeline/igprofile_views',
  websiteClicks: 'timeline/igwebsite_clicks',
}) {}

class InstagramInteractionsRepository extends metricsOf(InstagramEvolutionRepository, {
  likes: 'timeline/igLikes',
  comments: 'timeline/igComments',
  saved: 'timeline/igSaved',
  userEngagement: 'timeline/igEngagement',
  userLikes: 'timeline/instaLikes',
  userComments: 'timeline/Comments',
}) {}

/**
 * `reach` and `impressions` are those of the posts here; the profile group uses the same two names
 * for other paths. `engagement` shares its path with `userEngagement` of the interactions group,
 * so a change to that path concerns both.
 */
class InstagramPostsRepository extends metricsOf(InstagramEvolutionRepository, {
  engagement: 'timeline/igEngagement',
  engagementAggregation: 'aggregation/igEngagement',
  interactions: 'timeline/igInteractions',
  reach: 'timeline/igPostsReach',
  reachAggregation: 'aggregation/igPostsReach',
  impressions: 'timeline/igPostsImpressions',
}) {}

/**
 * Built on the plain timeline repository, so it has no `posts` or `reels` metric, unlike the
 * groups above.
 */
class InstagramStoriesRepository extends metricsOf(EvolutionTimelineRepository, {
  impressions: 'timeline/igStoriesImpressions',
  reach: 'timeline/igStoriesReach',
  reachAggregation: 'aggregation/igStoriesReach',
  stories: 'timeline/igStoriesCount',
}) {}

class InstagramFollowersRepository extends EvolutionTimelineRepository {
  /** The service tells the change from day to day, so it needs the day before the first. */
  newFollowers(range: WrappedRange) {
    // A range that begins on 1 March 2024 asks from `20240229`: `subDays` counts in calendar days,
    // so months and leap years come out right.
    const start = format(subDays(range.start, 1), 'yyyyMMdd')
    // The caller's range goes along unchanged; only the extra `start` holds the earlier day.
    return this.getWithRange('api/stats/timeline/igDeltaFollowers', range, { start })
  }
}

export const instagramGrowth = new InstagramGrowthRepository()
export const instagramProfile = new InstagramProfileRepository()
export const instagramInteractions = new InstagramInteractionsRepository()
export const instagramPosts = new InstagramPostsRepository()
export const instagramStories = new InstagramStoriesRepository()
export const instagramFollowers = new InstagramFollowersRepository()
