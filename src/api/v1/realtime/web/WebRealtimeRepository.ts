/*
 * Reads a website's live figures: page views, sources and countries as breakdowns, views per hour,
 * the day's values and recent activity. No method takes a parameter.
 */
import { Repository } from '@/api/Repository'
import type { DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import type { ActivityRaw, CurrentValuesRaw } from '@/services/analytics/web/models'

/** Nothing here takes a range: the service decides which day is today. */
class WebRealtimeRepository extends Repository {
  currentPageViewsNow() {
    return this.get<DistributionRaw>('api/stats/rt/distribution/currentpageviews')
  }

  /**
   * The keys come back just as the service sends them. The breakdowns in `WebRepository` ask for
   * encoded keys and decode them; nothing here does.
   */
  currentPageViewsToday() {
    return this.get<DistributionRaw>('api/stats/rt/distribution/referers')
  }

  currentTrafficSource() {
    return this.get<DistributionRaw>('api/stats/rt/distribution/sources')
  }

  currentCountriesDistribution() {
    return this.get<DistributionRaw>('api/stats/rt/distribution/countries')
  }

  pagesViewsPerHour() {
    return this.get<DistributionRaw>('api/stats/rt/pvperhour')
  }

  /**
   * Without figures the body may be null or an empty text, so test for a value before reading a
   * field. The same goes for `activityLast30Minutes`.
   */
  statsPageToday() {
    return this.get<CurrentValuesRaw | null | ''>('api/stats/rt/values')
  }

  activityLast30Minutes() {
    return this.get<ActivityRaw | null | ''>('api/stats/rt/sessions')
  }
}

export const webRealtime = new WebRealtimeRepository()
