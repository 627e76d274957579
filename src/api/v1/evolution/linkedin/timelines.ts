/*
 * Ties LinkedIn's metric names to timeline paths in two groups, whose whole behaviour comes from
 * `metricsOf` and the timeline repository.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

class LinkedinInteractionsRepository extends metricsOf(EvolutionTimelineRepository, {
  likes: 'timeline/inPostsLikes',
  comments: 'timeline/inComments',
  // The service spells its clicks so.
  clicks: 'timeline/inCliks',
  posts: 'timeline/inPosts',
  stories: 'timeline/inStories',
  storiesClicks: 'timeline/inStoriesCliks',
  storiesLikes: 'timeline/inStoriesLikes',
  storiesComments: 'timeline/inStoriesComments',
}) {}

/**
 * These are the stories' figures too, but without the `stories` prefix that sets them apart from
 * the posts' in the group above.
 */
class LinkedinStoriesRepository extends metricsOf(EvolutionTimelineRepository, {
  interactions: 'timeline/inStoriesInteractions',
  impressions: 'timeline/inStoriesImpressions',
  engagement: 'timeline/inStoriesEngagement',
}) {}

export const linkedinInteractions = new LinkedinInteractionsRepository()
export const linkedinStories = new LinkedinStoriesRepository()
