/*
 * Supplies the web analytics pages with timelines, distributions, posts, real-time figures and the
 * own-visit filter. For a distribution, the range becomes API days, `call` runs the request,
 * `sharesOf` or `countsOf` turns the counts into entries, and a mapper gives the key its name.
 * Calls for a range carry percentages, real-time ones only counts. The one field that changes,
 * `filterChanges`, is a promise chain that keeps filter changes in order and that reads of the
 * filter wait for.
 */
import { web, webGrowth } from '@/api/v1/evolution/web/WebRepository'
import { webRealtime } from '@/api/v1/realtime/web/WebRealtimeRepository'
import { ipFiltersRepository } from '@/api/v2/settings/brands/IpFiltersRepository'
import { countsOf, sharesOf } from '@/services/analytics/common/distribution/counts'
import { olderRows } from '@/services/analytics/common/table/rows'
import { sum } from '@/services/analytics/common/timeline/aggregations'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import {
  mapActivityRawToActivityTimelineAndSessions,
  mapCurrentValuesRawToCurrentPageViewValues,
  mapEntriesToCities,
  mapEntriesToCountries,
  mapEntriesToPageViews,
  mapEntriesToTrafficSources,
  mapHoursRawToPageViewsPerHour,
  mapWebPostRawToTableData,
} from './mappers/web.mappers'

/**
 * The metric is also the name of the webGrowth method to call, and its points are added up to give
 * the figure of the period.
 */
const summed = (key: string, metric: 'pageViews' | 'visits' | 'visitors' | 'posts' | 'comments') =>
  series(
    key,
    older(range => webGrowth[metric](range)),
    sum,
  )

class WebService extends BaseService {
  readonly logName = 'WebService'

  readonly webAnalyticsPageViewsTimelineHandler = summed('webAnalyticsPageViews', 'pageViews')
  readonly webAnalyticsVisitsTimelineHandler = summed('webAnalyticsVisits', 'visits')
  readonly webAnalyticsVisitorsTimelineHandler = summed('webAnalyticsVisitors', 'visitors')
  readonly webAnalyticsPostsTimelineHandler = summed('webAnalyticsPosts', 'posts')
  readonly webAnalyticsCommentsTimelineHandler = summed('webAnalyticsComments', 'comments')

  readonly getPosts = olderRows(days => web.posts(days), mapWebPostRawToTableData)

  /** Ends with the last change of the own-visit filter that was asked for. */
  private filterChanges: Promise<unknown> = Promise.resolve()

  async getPageViews(range: DateRange) {
    const days = this.getApiRangeDateFormat(range)
    return mapEntriesToPageViews(sharesOf(await this.call(() => web.pageViews(days))))
  }

  async getTrafficSources(range: DateRange) {
    const days = this.getApiRangeDateFormat(range)
    return mapEntriesToTrafficSources(sharesOf(await this.call(() => web.sources(days))))
  }

  /**
   * Uses the request of getTrafficSources with `source` added, so the percentages are shares of
   * that one source and not of all traffic.
   */
  async getTrafficSourceDetails(range: DateRange, source: string) {
    const params = { ...this.getApiRangeDateFormat(range), source }
    return mapEntriesToTrafficSources(sharesOf(await this.call(() => web.sources(params))))
  }

  /**
   * Shares are taken before the mapper drops visitors without a country, so they can add up to
   * less than 100: { '': 3, ES: 7 } gives a single row, ES with 70 percent.
   */
  async getCountriesDistribution(range: DateRange) {
    const days = this.getApiRangeDateFormat(range)
    return mapEntriesToCountries(sharesOf(await this.call(() => web.countries(days))))
  }

  /**
   * With a country added, the request for countries answers with the cities of that country.
   */
  async getCitiesDistribution(range: DateRange, country: string) {
    const params = { ...this.getApiRangeDateFormat(range), country }
    return mapEntriesToCities(sharesOf(await this.call(() => web.countries(params))))
  }

  async getCurrentPageViewsNow() {
    return mapEntriesToPageViews(countsOf(await this.call(() => webRealtime.currentPageViewsNow())))
  }

  async getCurrentPageViewsToday() {
    return mapEntriesToPageViews(countsOf(await this.call(() => webRealtime.currentPageViewsToday())))
  }

  async getCurrentTrafficSource() {
    return mapEntriesToTrafficSources(countsOf(await this.call(() => webRealtime.currentTrafficSource())))
  }

  async getCurrentCountriesDistribution() {
    return mapEntriesToCountries(countsOf(await this.call(() => webRealtime.currentCountriesDistribution())))
  }

  async getStatsPageToday() {
    return mapCurrentValuesRawToCurrentPageViewValues(
      (await this.call(() => webRealtime.statsPageToday())) || {},
    )
  }

  async getPageViewsLast24Hours() {
    return mapHoursRawToPageViewsPerHour(await this.call(() => webRealtime.pagesViewsPerHour()))
  }

  /**
   * An empty answer such as '' is replaced by {}, which the mapper turns into an empty timeline
   * and no sessions.
   */
  async getActivityTimelineAndSessions() {
    return mapActivityRawToActivityTimelineAndSessions(
      (await this.call(() => webRealtime.activityLast30Minutes())) || {},
    )
  }

  /** Waits for the changes under way, which another page may have asked for. */
  async areOwnVisitsExcluded(brandId: number): Promise<boolean> {
    // This promise never rejects, so a change that failed doesn't make the read fail too.
    await this.filterChanges
    // Only an explicit true counts; a missing answer reads as not excluded.
    return (await this.call(() => ipFiltersRepository.retrieve(brandId)))?.data?.filtered === true
  }

  /** One after the other, or a quick "on, off" could arrive as "off, on". */
  async setOwnVisitsExcluded(brandId: number, excluded: boolean): Promise<void> {
    // The change joins the chain before anything is awaited, so calls made right after each other
    // keep their order. It also holds on to its own `brandId`, whatever brand is current when its
    // turn comes.
    const change = this.filterChanges.then(() =>
      this.call(() =>
        excluded ? ipFiltersRepository.create(brandId) : ipFiltersRepository.destroy(brandId),
      ),
    )
    // The chain goes on from a copy that swallows the failure, or one failed change would stop all
    // later ones. The caller still gets the error, from `change` itself.
    this.filterChanges = change.catch(() => undefined)
    await change
  }
}

/**
 * Shared by its callers, because the order of filter changes is kept per instance.
 */
export const webService = new WebService()
