import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

class LinkedinInteractionsRepository extends metricsOf(EvolutionTimelineRepository, {
  stories: 'timeline/inStories',
  // The service spells it so.
  storiesClicks: 'timeline/inStoriesCliks',
}) {}

class LinkedinStoriesRepository extends metricsOf(EvolutionTimelineRepository, {
  interactions: 'timeline/inStoriesInteractions',
  impressions: 'timeline/inStoriesImpressions',
  engagement: 'timeline/inStoriesEngagement',
}) {}

export const linkedinInteractions = new LinkedinInteractionsRepository()
export const linkedinStories = new LinkedinStoriesRepository()
