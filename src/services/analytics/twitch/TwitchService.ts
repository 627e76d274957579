import { secondsInHour } from 'date-fns/constants'
import { twitchGrowth, twitchStreams, twitchSubscribers } from '@/api/v1/evolution/twitch/timelines'
import { twitch } from '@/api/v1/evolution/twitch/TwitchRepository'
import { competitorOperations, competitorPostRows } from '@/services/analytics/common/competitors/operations'
import { olderRows } from '@/services/analytics/common/table/rows'
import { last, sum } from '@/services/analytics/common/timeline/aggregations'
import { older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import {
  mapTwitchClipRawToClipTableData,
  mapTwitchCompetitorRawToTableData,
  mapTwitchCompetitorVideoRawToTableData,
  mapTwitchDistributionRawToCounts,
  mapTwitchSubscriberRawToTableData,
  mapTwitchVideoRawToVideoTableData,
} from './mappers/twitch.mappers'

const competitors = competitorOperations('twitch', mapTwitchCompetitorRawToTableData)

class TwitchService extends BaseService {
  readonly logName = 'TwitchService'

  readonly growthFollowersTimelineHandler = series(
    'twitchGrowthFollowers',
    older(range => twitchGrowth.followers(range)),
    last,
  )
  readonly growthSubscribersTimelineHandler = series(
    'twitchGrowthSubscribers',
    older(range => twitchGrowth.subscribers(range)),
    last,
  )
  readonly growthVideosTimelineHandler = series(
    'twitchGrowthVideos',
    older(range => twitchGrowth.videos(range)),
    sum,
  )
  readonly balanceNewFollowersTimelineHandler = series(
    'twitchBalanceNewFollowers',
    older(range => twitchGrowth.newFollowers(range)),
    sum,
  )

  readonly subscribersTier1TimelineHandler = series(
    'twitchSubscribersTier1',
    older(range => twitchSubscribers.tier1(range)),
    last,
  )
  readonly subscribersTier2TimelineHandler = series(
    'twitchSubscribersTier2',
    older(range => twitchSubscribers.tier2(range)),
    last,
  )
  readonly subscribersTier3TimelineHandler = series(
    'twitchSubscribersTier3',
    older(range => twitchSubscribers.tier3(range)),
    last,
  )
  readonly subscribersGiftsTimelineHandler = series(
    'twitchSubscribersGifts',
    older(range => twitchSubscribers.gifts(range)),
    last,
  )

  readonly streamsViewsTimelineHandler = series(
    'twitchStreamsViews',
    older(range => twitchStreams.views(range)),
    sum,
  )
  readonly streamsDurationTimelineHandler = series(
    'twitchStreamsDuration',
    older(
      range => twitchStreams.duration(range),
      seconds => seconds / secondsInHour,
    ),
    sum,
  )

  readonly competitorGrowthFollowersTimelineHandler = series(
    'twitchCompetitorPageGrowthLikes',
    older((range, extra) => twitchGrowth.followers(range, extra)),
    last,
  )
  readonly competitorGrowthVideosTimelineHandler = series(
    'twitchCompetitorPageGrowthPosts',
    older((range, extra) => twitchGrowth.videos(range, extra)),
    sum,
  )

  readonly getSubscribers = olderRows(days => twitch.subscriptions(days), mapTwitchSubscriberRawToTableData)
  readonly getVideos = olderRows(days => twitch.videos(days), mapTwitchVideoRawToVideoTableData)
  readonly getClips = olderRows(days => twitch.clips(days), mapTwitchClipRawToClipTableData)
  readonly getVideoClips = olderRows(
    (days, extra) => twitch.videoClips(days, extra?.videoId),
    mapTwitchClipRawToClipTableData,
  )

  readonly getCompetitors = competitors.getCompetitors
  readonly addCompetitor = competitors.addCompetitor
  readonly updateCompetitor = competitors.updateCompetitor
  readonly removeCompetitor = competitors.removeCompetitor
  /** Those of all competitors. */
  readonly getCompetitorsVideos = competitorPostRows('twitch', mapTwitchCompetitorVideoRawToTableData)
  /** Those of the channel that the filter names. */
  readonly getCompetitorVideos = olderRows(
    (days, extra) => twitch.videos({ ...days, ...extra }),
    mapTwitchVideoRawToVideoTableData,
  )
  readonly getCompetitorClips = olderRows(
    (days, extra) => twitch.clips({ ...days, ...extra }),
    mapTwitchClipRawToClipTableData,
  )

  async getDistributionStats(range: DateRange) {
    const days = this.getApiRangeDateFormat(range)
    return mapTwitchDistributionRawToCounts(await this.call(() => twitch.stats(days)))
  }
}

export const twitchService = new TwitchService()
