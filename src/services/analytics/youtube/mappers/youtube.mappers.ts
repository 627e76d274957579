/*
 * Turns the raw records of YouTube videos, competitor channels and traffic sources into the shapes
 * that the analytics tables use. The mappers of video lists share one helper for identity and
 * picture and another for the figures, and differ in the form of the publishing date and in what
 * they add. Text fields that the service leaves null become undefined, while in the revenue total
 * a missing part counts as zero.
 */
import type { DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import { accountFields } from '@/services/analytics/common/competitors/fields'
import { sharesOf } from '@/services/analytics/common/distribution/counts'
import { toFigure } from '@/services/analytics/common/figure'
import type { TrafficSource } from '@/services/analytics/common/distribution/models'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import { typeAndIcon } from '@/services/analytics/common/table/table.mappers'
import type {
  VideoRaw,
  WatchedVideoRaw,
  YoutubeCompetitorRaw,
  YoutubeCompetitorVideoRaw,
  YouTubeGlobalVideoRaw,
  YouTubeVideoRaw,
} from '@/services/analytics/youtube/models'
import { networkSites } from '@/settings/build'

const videoOf = (raw: VideoRaw) => ({
  id: raw.videoId ?? undefined,
  link: raw.watchUrl ?? undefined,
  ...typeAndIcon('video'),
  imageSrc: raw.thumbnailUrl ?? undefined,
  text: raw.title ?? undefined,
})

/**
 * Minutes become seconds here, so 2.5 watchMinutes give 150. The test against null lets a real 0
 * through, while a missing value leaves the key out instead of yielding NaN or a false 0.
 */
const figuresOf = (raw: WatchedVideoRaw) => ({
  ...present(raw, 'views', 'likes', 'dislikes', 'comments', 'shares'),
  ...present(raw, { averageWatchTimeSeconds: 'averageViewDuration' }),
  ...(raw.watchMinutes != null && { watchTimeSeconds: raw.watchMinutes * 60 }),
})

/** The service writes the date on the clock that the request named, which is the device's. */
export const mapYouTubeVideoRawToTableData = (raw: YouTubeVideoRaw): TableData => ({
  ...videoOf(raw),
  date: rowDate(raw.publishedAt?.dateTime),
  metrics: figuresOf(raw),
})

/**
 * Either revenue part counts as 0 when toFigure finds none: 1.5 and nothing add up to 1.5, and a
 * video with neither shows 0.
 */
export const mapYouTubeVideoRawToVideoRevenue = (raw: YouTubeVideoRaw): TableData => ({
  id: raw.videoId ?? undefined,
  date: rowDate(raw.publishedAt?.dateTime),
  imageSrc: raw.thumbnailUrl ?? undefined,
  text: raw.title ?? undefined,
  metrics: {
    ...present(raw, 'estimatedRedPartnerRevenue', 'estimatedAdRevenue'),
    ...present(raw, 'adImpressions', 'monetizedPlaybacks'),
    hasRevenueData: raw.hasRevenueData ?? undefined,
    totalRevenue: (toFigure(raw.estimatedRedPartnerRevenue) ?? 0) + (toFigure(raw.estimatedAdRevenue) ?? 0),
  },
})

export const mapYouTubeGlobalVideoRawToTableData = (raw: YouTubeGlobalVideoRaw): TableData => ({
  ...videoOf(raw),
  date: rowDate(raw.publishedAt),
  metrics: figuresOf(raw),
})

/**
 * The raw competitor video declares no watchMinutes, so figuresOf leaves watchTimeSeconds out of
 * its row.
 */
export const mapYoutubeCompetitorVideoRawToTableData = (raw: YoutubeCompetitorVideoRaw): TableData => ({
  ...mapYouTubeGlobalVideoRawToTableData(raw),
  title: raw.ownerDisplayName ?? undefined,
  titleImageSrc: raw.ownerPicture ?? undefined,
})

/**
 * A null or empty providerId gives no link, instead of an address that breaks off after /channel/.
 */
export const mapYoutubeCompetitorRawToTableData = (raw: YoutubeCompetitorRaw): TableData => ({
  ...accountFields(raw),
  link: raw.providerId ? `${networkSites.youtube}/channel/${raw.providerId}` : undefined,
  metrics: {
    ...present(raw, { subscriptions: 'followers', views: 'totalViews', videos: 'posts' }),
    ...present(raw, 'likes', 'dislikes', 'comments'),
  },
})

/** The largest first. */
export const mapTrafficSourceRawArrayToTrafficSourceArray = (counts: DistributionRaw): TrafficSource[] =>
  sharesOf(counts).map(({ key, ...count }) => ({ source: key, ...count }))
