import type { StatsRaw } from '@/api/raw'
import type { CompetitorRaw } from '@/services/analytics/common/competitors/fields'

/** An account that followed or unfollowed the brand's. */
export interface TwitterUser {
  twitterId?: string
  /** Without the "@". */
  screenName: string
  fullName?: string
  picture?: string
  followers?: number
  isFollowedByMe: boolean
  isFollowingMe: boolean
}

export type TwitterEventKind = 'follows' | 'unfollows'

export type TwitterEventRaw = StatsRaw<
  {
    twitterId: string
    screenName: string
    fullName: string
    picture: string
    isFollowedByMe: boolean
    isFollowingMe: boolean
  },
  'followers'
>

export interface TweetFields {
  idStr: string
  blogId: number
  createdAt: number
  text: string
  promoted: boolean
}

/** The keys of `metricsV2` are a slice and a figure in small letters, such as `organic_linkclicks`. */
export type TweetRaw = StatsRaw<TweetFields & { metricsV2: Record<string, number | null> }, never>

export type CompetitorTweetRaw = StatsRaw<TweetFields, 'favoriteCount' | 'retweetCount' | 'engagement'>

export type TwitterCompetitorRaw = CompetitorRaw<
  'likes' | 'posts' | 'followers' | 'following' | 'retweets' | 'engagement'
>

export type TwitterCompetitorTweetRaw = StatsRaw<
  { idStr: string; screenName: string; ownerPicture: string; created: number; text: string },
  'favorites' | 'retweets' | 'engagement'
>
