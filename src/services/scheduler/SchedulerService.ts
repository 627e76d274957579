/*
 * Turns the planner's questions into repository requests and the raw answers into the app's
 * models. Calendar days become clock times first: post searches send them as text with the zone
 * beside them, best hours as instants in milliseconds. Requests run through the base class's call,
 * or callOnce for a new board, and the mappers work on what comes back. The brand is a default
 * parameter, settled when a method is called, so a later switch of brand doesn't redirect work
 * under way.
 */
import { plannerRepository } from '@/api/v1/PlannerRepository'
import { boardsRepository } from '@/api/v2/scheduler/BoardsRepository'
import { countersRepository } from '@/api/v2/scheduler/CountersRepository'
import { notificationsConfigurationRepository } from '@/api/v2/scheduler/NotificationsConfigurationRepository'
import { postsRepository } from '@/api/v2/scheduler/PostsRepository'
import { BaseService } from '@/services/BaseService'
import { mapDateTimeInfoToZonedTime, toDayKey } from '@/services/range/dateTimeInfo.mappers'
import type { DateRange } from '@/services/range/models'
import { BEST_HOURS_SUPPORTED_NETWORKS, mapBestTimesRawToBestHours } from '@/services/scheduler/best-hours'
import type { BestHours, PlannerNotificationConfiguration } from '@/services/scheduler/models'
import {
  mapScheduledPostRawArrayToScheduledPostMap,
  mapScheduledPostRawToScheduledPost,
} from '@/services/scheduler/scheduled-post.mapper'
import type { NetworkKey } from '@/services/settings/brand/models'
import { currentBrandId } from '@/services/StatusManager'

/** From the first second of one calendar day to the last of another, as a zone's clock shows them. */
const wholeDays = ({ start, end }: DateRange) => ({
  start: `${toDayKey(start)}T00:00:00`,
  end: `${toDayKey(end)}T23:59:59`,
})

/**
 * The zone is both source and target, so the clock reading stays and only the instant is worked
 * out: midnight of 2030-05-01 in New York is 04:00 UTC.
 */
const onClockOf = (timezone: string, { start, end }: { start: string; end: string }): DateRange => ({
  start: mapDateTimeInfoToZonedTime({ dateTime: start, timezone }, timezone),
  end: mapDateTimeInfoToZonedTime({ dateTime: end, timezone }, timezone),
})

/** The planner's gateway. Each call is about the brand that it began with, whichever is current later. */
class SchedulerService extends BaseService {
  readonly logName = 'SchedulerService'

  /** Of whole days, which are taken by their calendar fields. */
  async getScheduledPostsByDay(dateRange: DateRange, timezone: string, brandId = currentBrandId()) {
    // One pair of limits serves both the request and the mapper, which leaves out posts beyond
    // them even if the service sends some.
    const asked = wholeDays(dateRange)
    const answer = await this.call(() => postsRepository.search(asked, timezone, brandId)).catch(
      this.throwServiceError,
    )
    // Outside the catch above, so an error in the mapper reaches the caller as it is. An answer
    // without data counts as no posts.
    return mapScheduledPostRawArrayToScheduledPostMap(answer.data ?? [], timezone, onClockOf(timezone, asked))
  }

  /** Of any of the user's brands. */
  getScheduledPostById(id: number, timezone: string) {
    // Here the catch follows the mapping, so a post that can't be mapped also ends in
    // throwServiceError.
    return this.call(() => postsRepository.find(id))
      .then(({ data }) => mapScheduledPostRawToScheduledPost(data, timezone))
      .catch(this.throwServiceError)
  }

  async getRetrieveCounters(brandId = currentBrandId()) {
    return (await this.call(() => countersRepository.retrieve(brandId))).data
  }

  /** Judged by the date's month. Networks without best hours, or with too little data, have no entry. */
  async getBestHoursByNetworkAndWeekday(
    networkKeys: NetworkKey[],
    date: Date,
    timezone: string,
    brandId = currentBrandId(),
  ): Promise<Map<NetworkKey, BestHours>> {
    // Day 0 is the last day of the month before: for 9 May, (0, 1) gives 1 May and (1, 0) gives 31
    // May. In December the month runs over into January of the next year, and day 0 leads back to
    // 31 December. Noon stays clear of clock changes around midnight.
    const noonOf = (monthsOn: number, day: number) =>
      new Date(date.getFullYear(), date.getMonth() + monthsOn, day, 12)
    const { start, end } = onClockOf(timezone, wholeDays({ start: noonOf(0, 1), end: noonOf(1, 0) }))
    const month = { start: start.getTime(), end: end.getTime() }
    const entries = networkKeys
      .filter(key => BEST_HOURS_SUPPORTED_NETWORKS.has(key))
      .map(async key => {
        const raw = await this.call(() => plannerRepository.bestTimes(key, month, timezone, brandId))
        const hours = mapBestTimesRawToBestHours(raw)
        // The pair sits in a list of its own because flat() takes one level away: a network with
        // hours leaves its pair, one without leaves nothing.
        return hours ? [[key, hours] as const] : []
      })
    // The requests run side by side, yet the entries keep the order of networkKeys. If one request
    // fails, the whole call fails.
    return new Map((await Promise.all(entries)).flat())
  }

  async getPinterestBoards(brandId = currentBrandId()) {
    return (await this.call(() => boardsRepository.retrieve(brandId))).data ?? []
  }

  async createPinterestBoard(name: string, brandId = currentBrandId()) {
    const create = () => boardsRepository.create(name, brandId)
    // Looks for a board of exactly this name and wraps it like an answer, so that both functions
    // give the same shape. The brand is passed on, since the current one may have changed by then.
    const find = async () => {
      const data = (await this.getPinterestBoards(brandId)).find(board => board.name === name)
      return data && { data }
    }
    // The brand is part of the key, so boards of the same name on two brands, such as "5 Recipes"
    // and "6 Recipes", are told apart.
    const answer = await this.callOnce(create, find, `${brandId} ${name}`).catch(this.throwServiceError)
    return answer.data
  }

  async getNotificationsConfig(brandId = currentBrandId()) {
    const request = () => notificationsConfigurationRepository.search(brandId)
    return (await this.call(request).catch(this.throwServiceError)).data
  }

  /** Saves, and gives what the service has stored. With `test` it sends a test reminder as well. */
  async processNotificationsConfig(
    config: PlannerNotificationConfiguration,
    test: boolean,
    brandId = currentBrandId(),
  ) {
    // Only these four fields of a device go back; its label, model and versions stay here. Below,
    // the list must follow the spread of config, or the full one would win.
    const deviceList = config.deviceList.map(({ id, userId, username, status }) => ({
      id,
      userId,
      username,
      status,
    }))
    const request = () =>
      notificationsConfigurationRepository.update({ ...config, deviceList, sendTest: test }, brandId)
    return (await this.call(request).catch(this.throwServiceError)).data
  }
}

export const schedulerService = new SchedulerService()
