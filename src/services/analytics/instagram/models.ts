/*
 * Describes the raw Instagram records that the mappers read. Each type gives `StatsRaw` or
 * `CompetitorRaw` the descriptive fields, where there are any, and the names of the metrics.
 * Because the mappers pass these names to `present` as strings, a metric added to a table must be
 * listed here too.
 */
import type { StatsRaw } from '@/api/raw'
import type { CompetitorRaw } from '@/services/analytics/common/competitors/fields'
import type { DateTimeInfo } from '@/services/range/dateTimeInfo.mappers'

/** `impressions` and `videoViews` are the organic figures. The totals come only with a promoted post. */
export type InstagramPostRaw = StatsRaw<
  {
    /**
     * The mapper takes this as the row's id and falls back to `reelId` when it is null or missing.
     */
    postId: string
    reelId: string
    blogId: number
    url: string
    type: string
    timestamp: number
    imageUrl: string
    content: string
  },
  | 'reach'
  | 'reachPaid'
  | 'likes'
  | 'saved'
  | 'comments'
  | 'clicks'
  | 'interactions'
  | 'postInteractionsPaid'
  | 'engagement'
  | 'postClicksPaid'
  | 'spend'
  | `${'impressions' | 'videoViews'}${'' | 'Paid' | 'Total'}`
>

export type InstagramStoryRaw = StatsRaw<
  {
    postId: string
    blogId: number
    permalink: string
    type: string
    timestamp: number
    thumbnailUrl: string
    content: string
  },
  'impressions' | 'reach' | 'reachPaid' | 'replies' | 'tapsBack' | 'tapsForward' | 'exits'
>

export type InstagramHashtagRaw = StatsRaw<
  { blogId: number; hashtag: string; posts: { imageUrl?: string | null }[] },
  'count' | 'likes' | 'commentsCount' | 'impressions'
>

/**
 * The last template type stands for six names: `impressions` and `videoViews`, each plain, with
 * `Paid` and with `Total`.
 */
export type InstagramReelRaw = StatsRaw<
  {
    reelId: string
    userId: string
    url: string
    /**
     * A structured date and time, where the posts and stories above carry a number.
     */
    publishedAt: DateTimeInfo
    imageUrl: string
    content: string
  },
  | 'comments'
  | 'engagement'
  | 'likes'
  | 'interactions'
  | 'reach'
  | 'reachPaid'
  | 'saved'
  | 'shares'
  | 'postClicksPaid'
  | 'postInteractionsPaid'
  | 'spend'
  | `${'impressions' | 'videoViews'}${'' | 'Paid' | 'Total'}`
>

export type InstagramCompetitorRaw = CompetitorRaw<
  'followers' | 'posts' | 'reels' | 'likes' | 'comments' | 'engagement'
>

export type InstagramCompetitorPostRaw = StatsRaw<
  {
    postId: string
    blogId: number
    url: string
    ownerDisplayName: string
    ownerPicture: string
    timestamp: number
    imageUrl: string
    content: string
  },
  'comments' | 'engagement' | 'likes' | 'interactions'
>
