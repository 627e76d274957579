import type { StatsRaw } from '@/api/raw'

/** Where on TikTok a video is found, in the order in which these places are listed. */
export const IMPRESSION_SOURCES = [
  'forYou',
  'follow',
  'hashtag',
  'sound',
  'personalProfile',
  'search',
] as const

export type TiktokVideoRaw = StatsRaw<
  {
    videoId: string
    shareUrl: string
    createTime: number | string
    coverImageUrl: string
    videoDescription: string
    /** Each one's share of the views, in percent. */
    impressionSources: Partial<Record<(typeof IMPRESSION_SOURCES)[number], number | null>>
  },
  | 'duration'
  | 'likeCount'
  | 'commentCount'
  | 'shareCount'
  | 'viewCount'
  | 'reach'
  | 'engagement'
  | 'fullVideoWatchedRate'
  | 'totalTimeWatched'
  | 'averageTimeWatched'
>
