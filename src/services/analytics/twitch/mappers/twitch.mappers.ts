import { competitorFields } from '@/services/analytics/common/competitors/fields'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import { typeAndIcon } from '@/services/analytics/common/table/table.mappers'
import type {
  RecordingRaw,
  TwitchClipRaw,
  TwitchCompetitorRaw,
  TwitchCompetitorVideoRaw,
  TwitchDistributionRaw,
  TwitchSubscriberRaw,
  TwitchVideoRaw,
} from '@/services/analytics/twitch/models'
import { networkSites } from '@/settings/build'

/** Those that the catalogue has a text for. */
const SUBSCRIPTION_TYPES: unknown[] = ['1000', '2000', '3000', 'gift']

export const mapTwitchDistributionRawToCounts = (raw: TwitchDistributionRaw | null) =>
  present(raw, {
    tier1: 'totalTier1Subscriptions',
    tier2: 'totalTier2Subscriptions',
    tier3: 'totalTier3Subscriptions',
    gifts: 'totalGiftSubscriptions',
  })

export const mapTwitchSubscriberRawToTableData = (raw: TwitchSubscriberRaw): TableData => ({
  id: raw.subscriberId ?? undefined,
  parentId: raw.broadcasterId ? Number(raw.broadcasterId) : undefined,
  link: raw.profileUrl ?? undefined,
  date: rowDate(raw.date),
  imageSrc: raw.picture ?? undefined,
  text: raw.subscriberName ? `@${raw.subscriberName}` : undefined,
  metrics: {
    ...(SUBSCRIPTION_TYPES.includes(raw.type) && {
      subscription: `evolution.twitch.stats.subscribers.type.${raw.type}`,
    }),
    gift: raw.isGift ?? false,
  },
})

const recordingOf = (raw: RecordingRaw) => ({
  id: raw.videoId ?? undefined,
  parentId: raw.channelId ?? undefined,
  ...typeAndIcon('video'),
  date: rowDate(raw.createdTimestamp),
  imageSrc: raw.thumbnailUrl ?? undefined,
  text: raw.title ?? undefined,
})

export const mapTwitchVideoRawToVideoTableData = (raw: TwitchVideoRaw): TableData => ({
  ...recordingOf(raw),
  link: raw.videoUrl ?? undefined,
  metrics: present(raw, 'views', 'duration'),
})

export const mapTwitchClipRawToClipTableData = (raw: TwitchClipRaw): TableData => ({
  ...recordingOf(raw),
  link: raw.clipUrl ?? undefined,
  metrics: { ...present(raw, 'views'), game: raw.game ?? undefined },
})

export const mapTwitchCompetitorVideoRawToTableData = (raw: TwitchCompetitorVideoRaw): TableData => ({
  ...mapTwitchVideoRawToVideoTableData(raw),
  title: raw.ownerDisplayName ?? undefined,
  titleImageSrc: raw.ownerPicture ?? undefined,
  date: rowDate(raw.createdAtTimestamp),
  metrics: { views: 0, duration: 0, ...present(raw, 'views', 'duration') },
})

export const mapTwitchCompetitorRawToTableData = (raw: TwitchCompetitorRaw): TableData => ({
  ...competitorFields(raw, networkSites.twitch),
  // A channel's handle is only its name in small letters.
  text: undefined,
  metrics: present(raw, 'followers', 'clips', { videos: 'posts', views: 'totalViews' }),
})

/** A competitor's row without its star. */
export const mapTwitchInfluencerRawToTableData = (raw: TwitchCompetitorRaw): TableData => ({
  ...mapTwitchCompetitorRawToTableData(raw),
  favorite: undefined,
})
