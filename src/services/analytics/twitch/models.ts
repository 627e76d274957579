import type { StatsRaw } from '@/api/raw'
import type { CompetitorRaw } from '@/services/analytics/common/competitors/fields'

export type TwitchDistributionRaw = StatsRaw<
  object,
  `total${'Tier1' | 'Tier2' | 'Tier3' | 'Gift'}Subscriptions`
>

export type TwitchSubscriberRaw = StatsRaw<
  {
    subscriberId: string
    broadcasterId: string
    profileUrl: string
    date: number
    picture: string
    subscriberName: string
    type: string
    isGift: boolean
  },
  never
>

/** What videos and clips have in common. A clip's `videoId` is that of the video which it was cut from. */
export type RecordingRaw = StatsRaw<
  { videoId: string; channelId: string; createdTimestamp: number; thumbnailUrl: string; title: string },
  'views'
>

/** `duration` is in seconds. */
export type TwitchVideoRaw = RecordingRaw & StatsRaw<{ videoUrl: string }, 'duration'>

export type TwitchClipRaw = RecordingRaw & StatsRaw<{ clipUrl: string; game: string }, never>

export type TwitchCompetitorVideoRaw = Omit<TwitchVideoRaw, 'createdTimestamp'> &
  StatsRaw<{ createdAtTimestamp: number; ownerDisplayName: string; ownerPicture: string }, never>

export type TwitchCompetitorRaw = CompetitorRaw<'followers' | 'posts' | 'clips' | 'totalViews'>
