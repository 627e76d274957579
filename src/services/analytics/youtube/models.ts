/*
 * Describes the raw YouTube records that the table mappers read, in layers: a common video, one
 * with watch figures, and kinds that add a date, revenue or an owner.
 */
import type { StatsRaw } from '@/api/raw'
import type { CompetitorRaw } from '@/services/analytics/common/competitors/fields'
import type { DateTimeInfo } from '@/services/range/dateTimeInfo.mappers'

/** What every list tells of a video. */
export type VideoRaw = StatsRaw<
  { videoId: string; watchUrl: string; thumbnailUrl: string; title: string },
  'views' | 'likes' | 'dislikes' | 'comments'
>

/** `averageViewDuration` is in seconds. */
export type WatchedVideoRaw = VideoRaw & StatsRaw<object, 'watchMinutes' | 'averageViewDuration' | 'shares'>

/**
 * The date is a plain number here, which the mapper hands to rowDate as it is.
 */
export type YouTubeGlobalVideoRaw = WatchedVideoRaw & { publishedAt?: number | null }

/**
 * The date is an object here, of which the mappers read dateTime.
 */
export type YouTubeVideoRaw = WatchedVideoRaw &
  StatsRaw<
    { publishedAt: DateTimeInfo; hasRevenueData: boolean },
    'estimatedRedPartnerRevenue' | 'estimatedAdRevenue' | 'adImpressions' | 'monetizedPlaybacks'
  >

/**
 * Built on VideoRaw, so it promises no watch figures or shares.
 */
export type YoutubeCompetitorVideoRaw = VideoRaw &
  StatsRaw<{ publishedAt: number; ownerDisplayName: string; ownerPicture: string }, never>

export type YoutubeCompetitorRaw = CompetitorRaw<
  'followers' | 'totalViews' | 'posts' | 'likes' | 'dislikes' | 'comments'
>
